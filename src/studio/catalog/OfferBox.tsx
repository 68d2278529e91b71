/*
 * Shows one seller's offer inside a product card: picture, condition and variant, price, the
 * matching price references, shipping, delivery, defects, warranty and the actions a shopper can
 * take. The offer comes in as a prop, while the cart, the price references and the signed-in
 * member come from the studio context, so the box changes when that shared state does. Adding to
 * the cart goes through the studio's act, contact and inspection details navigate to other routes,
 * and the reminder opens a form that sends its own action.
 */
import { useRouter } from 'expo-router';

import { money } from '@/core/amounts';
import { trackProduct } from '@/core/events';
import { thumb } from '@/core/media';
import { statusNames } from '@/core/statusNames';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import { RetryImage } from '@/kit/content/RetryImage';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { dayText } from '@/kit/look/format';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { labelOf } from '@/lib/collections';
import { asWritten } from '@/lib/ltr';
import { counted, countedAfterPreposition } from '@/locale/counted';
import { translate } from '@/locale/translate';
import { cartSetFields } from '@/shop/cart';

import { useStudio } from '../studio';
import { reminderForm } from './reminderForm';

/**
 * Three conditions decide the buttons: ownership hides the cart, contact and reminder buttons,
 * zero stock hides the cart button, and a used condition hides the reminder. The details button
 * stays in each case.
 */
export function OfferBox({ offer }: { offer: CatalogOffer }) {
  const router = useRouter();
  // The campaign is read from the route the shopper arrived on and is only passed along with the
  // contact event.
  const { campaign } = useRouteParams('campaign');
  const { me, act, busy, busyWith, open, send, state } = useStudio();
  const { id, currency, price, shipping, stock, condition, variant, warranty } = offer;
  // Sellers see their own offers in the catalogue too, so this flag keeps them from buying from or
  // contacting themselves.
  const isOwn = offer.seller === me.id;
  const picture = thumb(offer.image);
  // Undefined when the offer isn't in the cart, which hides the quantity line at the bottom of the
  // box.
  const cartQuantity = state.cart.find((line) => line.offer === id)?.quantity;
  // A median only says something about this price if it covers the same kind of item, so all five
  // fields must match. A reference for the same product in another condition or currency is left
  // out, and several periods can match at once, which is why the result is a list keyed by its
  // start.
  const references = state.priceReferences.filter(
    (reference) =>
      reference.product === offer.product &&
      reference.variant === variant &&
      reference.condition === condition &&
      reference.country === offer.country &&
      reference.currency === currency,
  );
  // The offer id is also the busy key, so busyWith(id) marks this offer's button and not those of
  // the other boxes on the page.
  const add = () => act('cart.set', cartSetFields(id), { key: id });
  const contact = () => {
    trackProduct(id, 'contact', campaign);
    router.push({ pathname: '/operations', params: { offer: id } });
  };

  return (
    <Box style={styles.box}>
      {picture ? <RetryImage source={picture} contentFit="contain" style={styles.picture} /> : null}
      <Text userContent weight="bold">
        {[translate(labelOf(statusNames, condition)), variant].filter(Boolean).join(' · ')}
      </Text>
      <Text userContent color={colors.ink2}>
        {offer.sellerName}
      </Text>
      <Text weight="black" size={20}>
        {money(price, currency)}
      </Text>
      {references.map((reference) => (
        <Box key={reference.from}>
          <Text size={13}>
            {`وسيط صفقات المعاينة المكتملة: ${money(reference.median, currency)}`}
          </Text>
          <Text size={12} color={colors.ink2}>
            {`العينة ${counted(reference.sample, 'طلب')} · من ${dayText(reference.from)} إلى ${dayText(reference.to)} · دون الشحن. ليست أسعار بيع حقيقية.`}
          </Text>
        </Box>
      ))}
      <Text size={13} color={colors.ink2}>
        {`مع الشحن التجريبي: ${money(price + shipping, currency)} · متاح ${stock}`}
      </Text>
      <Text size={13} color={colors.ink2}>
        {`موعد تجريبي خلال ${countedAfterPreposition(offer.deliveryDays, 'يوم')}`}
      </Text>
      {offer.defects ? <Text size={13}>{`العيوب: ${asWritten(offer.defects)}`}</Text> : null}
      <Text size={13} color={colors.ink2}>
        {warranty || 'لم يحدد البائع ضمانًا'}
      </Text>
      {stock > 0 && !isOwn ? (
        <Locked while={busy}>
          <Button title="أضف للسلة" busy={busyWith(id)} onPress={() => void add()} />
        </Locked>
      ) : null}
      {cartQuantity ? <Text size={13} color={colors.ok}>{`في السلة: ${cartQuantity}`}</Text> : null}
      <SmallButtons>
        {isOwn ? null : <SmallButton title="تواصل مع فريق المتجر" onPress={contact} />}
        <SmallButton
          title="تفاصيل الحالة والفحص"
          onPress={() =>
            router.push({ pathname: '/specialists', params: { section: 'devices', offer: id } })
          }
        />
        {isOwn || condition === 'used' ? null : (
          <SmallButton title="تذكير بإعادة الطلب" onPress={() => open(reminderForm(id, send))} />
        )}
      </SmallButtons>
    </Box>
  );
}

/**
 * Read only while rendering, by which time the module has been evaluated, so it can stand below
 * the component.
 */
const styles = {
  box: { ...ui.box, gap: 6 },
  picture: {
    width: '100%',
    aspectRatio: 4 / 3,
    borderRadius: 12,
    backgroundColor: bgTone('#F5F7F8'),
  },
} as const;
