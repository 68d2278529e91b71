/*
 * Shows the active repeat orders from the shared `studio` document and lets the shopper skip the
 * next one or stop the order altogether. `Subscriptions` opens the document once and hands it to
 * each card, so the cards' actions and the error in the footer go through the same object. An
 * order stores only the id of its offer; title, currency and price are looked up in the document's
 * current offers. That lookup can fail, and each card must still work without an offer.
 */
import { useRouter } from 'expo-router';
import Repeat from 'lucide-react-native/icons/repeat';

import { money } from '@/core/amounts';
import { studio } from '@/core/documents';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { StudioState } from '@/core/wire/studio/document';
import type { RecurringOrder } from '@/core/wire/studio/orders';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Empty, Feedback, Loaded } from '@/kit/data/states';
import { useDocument, type LiveDocument } from '@/kit/data/useDocument';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted, countedAfterPreposition } from '@/locale/counted';
import { joined } from '@/locale/joined';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { dayLabel } from './dayLabel';
import { govName } from './rules/governorates';

/** Lists the shopper's automatic repeat orders and their reminders to order again. */
export function SubscriptionsScreen() {
  return (
    <MemberScreen title="اشتراكاتي" scroll={false}>
      <Subscriptions />
    </MemberScreen>
  );
}

/**
 * The list counts as empty when no order is active, even if stopped ones remain in the document.
 * This has to agree with the filter in `automaticFirst`, or the page could show neither cards nor
 * the empty message.
 */
function Subscriptions() {
  const shop = useDocument(studio);
  return (
    <ScreenBody footer={shop.error ? <Feedback error={shop.error} /> : null}>
      <Text size={13} color={colors.ink2}>
        ننبهك قبل كل طلب بيوم، ثم يُنشأ الطلب تلقائيًا بخصم الاشتراك ويمكنك إلغاؤه قبل الشحن.
      </Text>
      <Loaded
        of={shop.document}
        isEmpty={({ recurring }) => !recurring.some(({ active }) => active)}
        empty={
          <Empty
            glyph={Repeat}
            title="لا اشتراكات نشطة"
            message="تبدأ من صفحة أي منتج عليه زر الاشتراك."
          />
        }
      >
        {({ recurring, offers }) =>
          automaticFirst(recurring).map((order) => (
            <Subscription
              key={order.id}
              order={order}
              offer={offers.find(({ id }) => id === order.offer)}
              shop={shop}
            />
          ))
        }
      </Loaded>
    </ScreenBody>
  );
}

/**
 * Drops stopped orders, then puts those with `auto` terms before plain reminders. Each group keeps
 * the document's order: reminder A, automatic B, reminder C becomes B, A, C. It builds new arrays
 * and leaves the document's own untouched.
 */
function automaticFirst(recurring: readonly RecurringOrder[]): RecurringOrder[] {
  const active = recurring.filter((order) => order.active);
  return [...active.filter(({ auto }) => auto), ...active.filter(({ auto }) => !auto)];
}

interface SubscriptionProps {
  order: RecurringOrder;
  /** Undefined if the offer no longer exists. */
  offer: CatalogOffer | undefined;
  /**
   * The document shared by all cards; its busy state is told apart by key.
   */
  shop: LiveDocument<StudioState>;
}

/**
 * Without an offer the card shows a fixed title and no link to a product page, but skip and stop
 * remain, since they need only the order's id.
 */
function Subscription({ order, offer, shop }: SubscriptionProps) {
  const router = useRouter();
  const { id, quantity, days, next } = order;
  // The key joins the order's id and the action, so only the pressed button turns busy, not its
  // neighbour or the same button on another card. `act` and `busyWith` must get the same key. The
  // action name is sent as it stands, with the id as its only field.
  const stepButton = (action: string, title: string) => (
    <Box style={styles.step}>
      <Button
        outline
        title={title}
        busy={shop.busyWith(id + action)}
        onPress={() => void shop.act(action, { id }, { key: id + action })}
      />
    </Box>
  );
  return (
    <Card about={offer?.title}>
      <Box style={styles.row}>
        <Icon of={Repeat} size={20} color={colors.navy} />
        {offer ? (
          <Text userContent weight="bold" size={16} style={styles.title}>
            {offer.title}
          </Text>
        ) : (
          <Text weight="bold" size={16} style={styles.title}>
            عرض غير متاح حاليًا
          </Text>
        )}
      </Box>
      <Text size={13}>
        {joined([
          `${counted(quantity, 'قطعة')} كل ${countedAfterPreposition(days, 'يوم')}`,
          `الموعد القادم ${dayLabel(next)}`,
        ])}
      </Text>
      <Terms order={order} offer={offer} />
      <Box style={styles.steps}>
        {stepButton('recurring.skip', 'تخطي المرة القادمة')}
        {stepButton('recurring.stop', say('إيقاف', 'Stop'))}
      </Box>
      {offer ? (
        <Button
          outline
          title="صفحة المنتج"
          onPress={() => router.push(`/shop/${encodeURIComponent(offer.product)}`)}
        />
      ) : null}
    </Card>
  );
}

/**
 * An order without `auto` only reminds, so it has no discount, address or last error to show, and
 * the function returns before reading them.
 */
function Terms({ order: { auto, quantity }, offer }: Pick<SubscriptionProps, 'order' | 'offer'>) {
  if (!auto) {
    return (
      <Text size={13} color={colors.ink2}>
        تذكير فقط بلا طلب تلقائي.
      </Text>
    );
  }
  const { percent, governorate, address, lastError } = auto;
  const place = govName(governorate);
  // The discount applies to today's price, not to the price when the order began: 200 at 10
  // percent gives 200 × 90 / 100 = 180. Without an offer this is undefined and the price text is
  // left out, while the discount still shows.
  const price = offer && money((offer.price * (100 - percent)) / 100, offer.currency);
  // The price is for one piece and isn't multiplied by the quantity, so orders of two or more
  // pieces say so.
  const perPiece = quantity > 1 ? ` ${translate('للقطعة')}` : '';
  // A percentage of 0 drops the mention of a discount. The last error appears only if there is
  // one.
  return (
    <>
      <Text color={colors.ok}>
        {joined([
          percent > 0 ? `طلب تلقائي بخصم ${percent}%` : 'طلب تلقائي',
          price && `السعر الحالي ${price}${perPiece}`,
        ])}
      </Text>
      <Text size={13} color={colors.ink2}>
        {joined([place, address], ' — ')}
      </Text>
      {lastError ? <Text size={13} color={colors.red}>{`آخر محاولة: ${lastError}`}</Text> : null}
    </>
  );
}

/**
 * The two buttons share a line and grow to fill it; with long titles they wrap onto separate
 * lines.
 */
const styles = {
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
  steps: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  step: { flexGrow: 1 },
} as const;
