import { useRouter } from 'expo-router';

import { money } from '@/core/amounts';
import { shareFile } from '@/core/privateFiles';
import type { StudioCompany } from '@/core/wire/studio/companies';
import type { CommerceOrder, OrderLine } from '@/core/wire/studio/orders';
import { Card } from '@/kit/content/Card';
import { Pill } from '@/kit/content/Pill';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { notifyError } from '@/kit/data/errors';
import { dayText, momentText } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import type { Tone } from '@/kit/look/tones';
import { ui } from '@/kit/look/ui';
import { hasKey } from '@/lib/collections';
import { asWritten } from '@/lib/ltr';
import { joined } from '@/locale/joined';
import { translate } from '@/locale/translate';
import { share } from '@/platform/share';

import { fullTitle, useStudio } from '../studio';
import { buyAgain } from './buyAgain';
import { branchIssueForm, reviewForm } from './forms';
import { receiptText, shippingLabelText } from './labelAndReceipt';
import { OrderExtras } from './OrderExtras';
import { OrderPaymentPanel } from './OrderPaymentPanel';
import { OrderSteps } from './OrderSteps';
import { OtherSums, TermsLine } from './OrderSummary';
import { carrierName, isComing, isTrial, statusLabel, storeNameOf } from './orderTexts';
import { isOver, orderRolesOf } from './steps';

export function OrderCard({ order }: { order: CommerceOrder }) {
  const studio = useStudio();
  const { state, me, open, send } = studio;
  const roles = orderRolesOf(order, state.companies, me.id);
  const { status, currency, lines, commerce, carrier, tracking } = order;
  const isBuyer = order.buyer === me.id;
  const isTrialOrder = isTrial(order);
  const storeName = storeNameOf(order, studio.offers);
  const company = state.companies.find(({ id }) => id === order.company);

  return (
    <Card>
      <Box style={[ui.between, styles.head]}>
        <Pill label={statusLabel(order, status)} tone={toneOf(status)} />
        <Text size={12} color={colors.ink2}>
          {dayText(order.at)}
        </Text>
      </Box>
      <Text size={13} color={colors.ink2}>
        {joined([sideText(order, state.companies, me.id), storeName && asWritten(storeName)])}
      </Text>
      {lines.map((line) => (
        <Line key={line.offer} line={line} currency={currency} />
      ))}
      <Text size={13} color={colors.ink2}>
        {`الشحن: ${money(order.shipping, currency)} · الخصم: ${money(order.discount, currency)}`}
      </Text>
      <OtherSums order={order} />
      <Text weight="bold" size={18}>{`الإجمالي ${money(order.total, currency)}`}</Text>
      {order.refunded > 0 ? (
        <Text>
          {isTrialOrder
            ? `مسترد تجريبيًا ${money(order.refunded, currency)}`
            : `مسترد ${money(order.refunded, currency)}`}
        </Text>
      ) : null}
      <TermsLine order={order} />
      <OrderExtras
        order={order}
        isSeller={!isBuyer}
        onBuyAgain={
          isBuyer && (status === 'completed' || status === 'delivered')
            ? () => buyAgain(order, studio)
            : undefined
        }
      />
      <Text userContent size={13} color={colors.ink2}>
        {order.address}
      </Text>
      {order.deliveryEstimate && isComing(order) ? (
        <Text size={13}>
          {joined([
            `${translate(isTrialOrder ? 'تاريخ وصول تجريبي:' : 'تاريخ الوصول المتوقع:')} ${dayText(order.deliveryEstimate)}`,
            carrierName(carrier),
          ])}
        </Text>
      ) : null}
      {tracking && (isTrialOrder || carrier === 'standard') ? (
        <Text size={13}>
          {isTrialOrder ? `تتبع تجريبي: ${tracking}` : `رقم التتبع: ${tracking}`}
        </Text>
      ) : null}
      {status === 'approval' ? (
        <Text size={13}>
          {isTrialOrder
            ? `المخزون محجوز حتى ${momentText(order.expires)}. لا توجد عملية دفع حقيقية.`
            : `المخزون محجوز حتى ${momentText(order.expires)}.`}
        </Text>
      ) : null}
      <OrderPaymentPanel order={order} isSeller={roles.includes('sales')} />
      <OrderSteps order={order} roles={roles} />
      <ReviewButtons order={order} />
      <SmallButtons>
        {roles.includes('admin') && company && commerce?.branch && !isOver(status) ? (
          <SmallButton
            title="إسناد استثناء فرع"
            onPress={() => open(branchIssueForm(order, company, send))}
          />
        ) : null}
        <SmallButton
          title={isTrialOrder ? 'تصدير ملصق الشحنة التجريبية' : 'تصدير ملصق الشحنة'}
          onPress={() =>
            void shareFile(
              `tavrio-label-${order.id}.txt`,
              shippingLabelText(order),
              'text/plain',
            ).catch(notifyError)
          }
        />
        <SmallButton
          title={isTrialOrder ? 'مشاركة إيصال المعاينة' : 'مشاركة الإيصال'}
          onPress={() => void share.text(receiptText(order)).catch(notifyError)}
        />
      </SmallButtons>
      {order.history.map(({ at, status: pastStatus }) => (
        <Text key={at + pastStatus} size={12} color={colors.ink2}>
          {`${dayText(at)} · ${statusLabel(order, pastStatus)}`}
        </Text>
      ))}
    </Card>
  );
}

/** Says whether the user or their company has bought the goods, or sells them. */
function sideText(
  order: CommerceOrder,
  companies: readonly StudioCompany[],
  userId: number,
): string {
  if (order.buyer === userId) return 'مشترياتي';
  const sells = order.seller === userId || companies.some(({ id }) => id === order.company);
  const isCompanyPurchase = !sells && companies.some(({ id }) => id === order.buyerCompany);
  return isCompanyPurchase ? 'مشتريات الشركة' : 'مبيعات المتجر';
}

function Line({ line, currency }: { line: OrderLine; currency: string }) {
  const { quantity, total, returned, warranty } = line;
  return (
    <Box>
      <Text userContent weight="medium">
        {`${fullTitle(line)} × ${quantity}`}
      </Text>
      <Text size={13} color={colors.ink2}>
        {returned > 0 ? `${money(total, currency)} · مرتجع ${returned}` : money(total, currency)}
      </Text>
      {warranty ? (
        <Text userContent size={13} color={colors.ink2}>
          {warranty}
        </Text>
      ) : null}
    </Box>
  );
}

/** Buttons for reviewing the goods that the buyer has kept and not reviewed yet. */
function ReviewButtons({ order: { id, buyer, status, lines } }: { order: CommerceOrder }) {
  const router = useRouter();
  const { state, me, open, send } = useStudio();
  if (status !== 'completed' || buyer !== me.id) return null;
  const unreviewedLines = lines.filter(
    ({ product, returned, quantity }) =>
      returned < quantity &&
      !state.reviews.some((review) => review.order === id && review.product === product),
  );
  return unreviewedLines.map(({ offer, product, title }) => (
    <SmallButtons key={offer}>
      <SmallButton
        opensPage
        title={`قيّم ${title} بالصور والفيديو`}
        onPress={() => router.push({ pathname: '/review', params: { order: id, product, title } })}
      />
      <SmallButton
        title={`تقييم ${asWritten(title)}`}
        onPress={() => open(reviewForm(id, product, send))}
      />
    </SmallButtons>
  ));
}

const toneOf = (status: string): Tone => (hasKey(TONES, status) ? TONES[status] : 'navy');

const TONES = {
  approval: 'amber',
  held: 'amber',
  shipped: 'blue',
  delivered: 'blue',
  completed: 'green',
  disputed: 'red',
  cancelled: 'grey',
  refunded: 'grey',
} as const satisfies Record<string, Tone>;

/** With a large font, the date wraps below the status. */
const styles = { head: { flexWrap: 'wrap' } } as const;
