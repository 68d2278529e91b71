/*
 * Shows the cart lines, adds them up per store and leads the buyer through the checkout. The cart
 * and offers from `useStudio` pass through `storesInCart` and `storeTotals` into the store cards
 * and the footer. The checkout button opens a form that calls `requestQuote`, which saves the
 * order options, asks for the prices and hands back a callback that shows them in
 * `CheckoutReview`. The quote and the form's entries are kept here, so they outlive the form. Each
 * line changes its own quantity through `cart.set`.
 */
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import { useRef, useState } from 'react';

import { money } from '@/core/amounts';
import type { CartLine } from '@/core/wire/studio/catalogue';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Empty } from '@/kit/data/states';
import type { Entries } from '@/kit/forms/formModel';
import { ScreenBody } from '@/kit/frames/Screen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { sum } from '@/lib/figures';
import { asWritten } from '@/lib/ltr';
import { counted } from '@/locale/counted';
import { joined } from '@/locale/joined';
import { cartSetFields } from '@/shop/cart';
import { ProductImage } from '@/shop/ProductImage';

import { offerTitle, useStudio } from '../studio';
import { CartExtras, type CheckoutAnswers, type OrderOptions } from './CartExtras';
import { checkoutForm, type PendingCheckout } from './checkoutForm';
import { CurrencyNote } from './CheckoutPayment';
import { CheckoutReview, type QuotedCheckout } from './CheckoutReview';
import { storesInCart } from './storeOptions';
import { missesDeal, storeTotals, unitPriceInCart, type StoreTotals } from './storeTotals';

/** The cart, with the total of each store and the button that leads to the checkout. */
export function CartSection() {
  const { state, offers, open, send, newest, show, busy } = useStudio();
  // A copy of the quote, apart from the studio state, so that a later reply with another quote or
  // an emptied cart doesn't take the prices off the screen.
  const [quotedCheckout, setQuotedCheckout] = useState<QuotedCheckout>();
  // What was typed in the checkout form, given back to it when it opens again after being left or
  // after a quote.
  const [checkoutEntries, setCheckoutEntries] = useState<Entries>({});
  // Filled by `CartExtras` and null until that is mounted, hence the fallbacks where it is read.
  const optionsRef = useRef<OrderOptions>(null);
  const { cart, companies, commerce } = state;
  // An empty cart alone isn't enough to leave: an order whose reply was lost also empties it, and
  // `CheckoutReview` must stay mounted to notice that and move on to the orders.
  if (!cart.length && !quotedCheckout) {
    return (
      <Empty
        glyph={ShoppingCart}
        title="السلة فارغة. اختر عروضًا من الكتالوج."
        action={<Button title="اكتشف المنتجات" onPress={() => show('catalog')} />}
      />
    );
  }
  const stores = storeTotals(storesInCart(cart, offers), commerce);
  // Amounts in different currencies can't be added up.
  const currencies = new Set(cart.flatMap(({ offer }) => offers.get(offer)?.currency ?? []));
  // The order matters: the options are saved first, because the quote is to reflect them. If
  // saving fails, for example on 12.5 points, the error goes to the caller and no quote is
  // requested.
  const requestQuote = async (checkout: PendingCheckout, answers: CheckoutAnswers = {}) => {
    await optionsRef.current?.save(answers);
    await send('checkout.quote', checkout);
    // The form calls this once it has closed.
    return () => {
      // Reads `newest()` because `state` here still belongs to the render in which the request
      // began, before the reply.
      setQuotedCheckout({ checkout, quote: newest()?.quote ?? [] });
      setCheckoutEntries({ ...checkout });
    };
  };
  // The review has no form to wait for, so the new prices are shown at once. If the request fails,
  // the old quote stays.
  const refresh = async (checkout: PendingCheckout) => {
    const showQuote = await requestQuote(checkout);
    showQuote();
  };
  // The ref is read at the press, so the form gets the options as they stand then and not as of
  // the last render.
  const openCheckout = () =>
    open(
      checkoutForm({
        companies,
        typedEntries: checkoutEntries,
        onLeave: setCheckoutEntries,
        lacksGovernorate: optionsRef.current?.lacksGovernorate ?? false,
        undatedStores: optionsRef.current?.undatedStores ?? [],
        requestQuote,
      }),
    );
  // The footer adds up the stores only if the known offers share one currency: EGP alone gives a
  // total, EGP with SAR gives none. The review is rendered only for a quote with at least one
  // order.
  return (
    <ScreenBody
      footer={
        <>
          {currencies.size === 1 ? (
            <Text weight="bold" style={styles.total}>
              {`الإجمالي قبل الكوبون: ${money(sum(stores.map(totalOf)), stores[0]?.currency)}`}
            </Text>
          ) : null}
          <Button
            title="مراجعة وإتمام طلب المعاينة"
            disabled={busy || !cart.length}
            onPress={openCheckout}
          />
        </>
      }
    >
      {cart.map((line) => (
        <Line key={line.offer} line={line} />
      ))}
      <Text size={13} color={colors.ink2}>
        يُنشأ طلب وشحنة لكل بائع. خصم الكمية يُحسب عند تأكيد الطلب.
      </Text>
      {stores.map((store) => (
        <Card key={store.key}>
          <Text userContent weight="bold">
            {store.name}
          </Text>
          <Text>{`السلع بعد خصم الكمية: ${money(store.goods, store.currency)}`}</Text>
          <Text>{`شحن تجريبي: ${money(store.shipping, store.currency)}`}</Text>
          <Text weight="bold">{`الإجمالي قبل الكوبون: ${money(totalOf(store), store.currency)}`}</Text>
        </Card>
      ))}
      <CurrencyNote orders={stores} />
      <CartExtras optionsRef={optionsRef} />
      {quotedCheckout?.quote.length ? (
        <CheckoutReview
          {...quotedCheckout}
          refresh={() => refresh(quotedCheckout.checkout)}
          onClose={() => setQuotedCheckout(undefined)}
        />
      ) : null}
    </ScreenBody>
  );
}

/**
 * One cart line. An offer missing from `offers` still gets its quantity and buttons, so it can be
 * removed, but no price or warnings.
 */
function Line({ line: { offer: id, quantity, ownPrice } }: { line: CartLine }) {
  const { state, offers, act } = useStudio();
  const offer = offers.get(id);
  const storeLine = offer && { offer, quantity, ownPrice };
  const deals = state.commerce?.deals;
  // The price of one piece, multiplied by the quantity below: 3 pieces at 250 show 750. The note
  // about a special price appears only if this equals `ownPrice`, so not when another price
  // applies.
  const unitPrice = storeLine && unitPriceInCart(storeLine, deals);
  // `inTurn` queues quick presses, so that each starts from the quantity that the previous one saved.
  const changeQuantity = (delta: number) =>
    void act('cart.set', cartSetFields(id, delta), { inTurn: true });
  // Stock only adds a warning: with 2 in stock and 3 in the cart it names the 2 left, with 0 it
  // says sold out. Removing sends the quantity 0 outright, whereas plus and minus send a change of
  // one.
  return (
    <Card about={offerTitle(offer)}>
      <Box style={ui.row}>
        <ProductImage image={offer?.image ?? ''} size={76} />
        <Box style={styles.words}>
          <Text userContent={Boolean(offer)} weight="bold">
            {offerTitle(offer)}
          </Text>
          <Text color={colors.ink2}>
            {joined([offer && asWritten(offer.sellerName), counted(quantity, 'قطعة')])}
          </Text>
          {unitPrice === undefined ? null : (
            <Text weight="medium">{money(unitPrice * quantity, offer?.currency)}</Text>
          )}
          {storeLine && missesDeal(storeLine, deals) ? (
            <Text size={13} color={colors.red}>
              سعر عرض البرق لا يشمل هذه الكمية.
            </Text>
          ) : null}
          {offer && offer.stock < quantity ? (
            <Text size={13} color={colors.red}>
              {offer.stock ? `المتاح الآن ${offer.stock} فقط.` : 'نفدت الكمية.'}
            </Text>
          ) : null}
          {unitPrice !== undefined && unitPrice === ownPrice ? (
            <Text size={13} color={colors.ok}>
              سعر خاص لك من المتجر
            </Text>
          ) : null}
        </Box>
      </Box>
      <SmallButtons>
        <SmallButton title="+" accessibilityLabel="زيادة" onPress={() => changeQuantity(1)} />
        <Text weight="bold" size={16} style={styles.quantity}>
          {String(quantity)}
        </Text>
        <SmallButton title="−" accessibilityLabel="تقليل" onPress={() => changeQuantity(-1)} />
        <SmallButton
          danger
          title="إزالة"
          onPress={() => void act('cart.set', { offer: id, quantity: 0 }, { key: id })}
        />
      </SmallButtons>
    </Card>
  );
}

/**
 * Shared by the cards and the footer so that they agree: goods of 900 after the quantity discount
 * and shipping of 50 give 950, before any coupon.
 */
const totalOf = ({ goods, shipping }: StoreTotals) => goods + shipping;

/**
 * The minimum width keeps the plus and minus buttons in place when the quantity goes from 9 to 10.
 */
const styles = {
  total: { textAlign: 'center' },
  quantity: { alignSelf: 'center', minWidth: 28, textAlign: 'center' },
  words: { flex: 1, gap: 2 },
} as const;
