import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { StoreCommerceView } from '@/core/wire/studio/commerce';
import { sum } from '@/lib/figures';
import { shippingFee } from '@/shop/rules/shipping';
import { rulesFor } from '@/shop/rules/stores';

import type { StoreLine, StoreLines, StoresInCart } from './storeOptions';

export interface StoreTotals {
  /** The key of the store. A seller may have several. */
  key: string;
  name: string;
  currency: string;
  /** After flash deals and quantity discounts. */
  goods: number;
  shipping: number;
}

/** The price of the goods and the shipping fee for each store in the cart, before coupons. */
export const storeTotals = (stores: StoresInCart, commerce?: StoreCommerceView): StoreTotals[] =>
  [...stores].map(([key, lines]) => {
    const { sellerName: name, currency } = lines[0].offer;
    return { key, name, currency, ...amountsOf(lines, commerce) };
  });

function amountsOf(
  lines: StoreLines,
  commerce?: StoreCommerceView,
): Pick<StoreTotals, 'goods' | 'shipping'> {
  const [{ offer }] = lines;
  const deals = commerce?.deals;
  const goods = sum(
    lines.map((line) => {
      const tierPrice = unitPriceAfterTier(line.offer, line.quantity);
      return Math.min(unitPriceInCart(line, deals), tierPrice) * line.quantity;
    }),
  );
  const shipping = shippingFee(
    rulesFor({ commerce }, offer.seller, offer.company)?.shipping,
    lines.map((line) => line.offer),
    goodsValue(lines, deals),
    commerce?.cart.governorate,
  );
  return { goods, shipping };
}

/** Whether the store's shipping fee depends on the governorate and none is chosen. */
export function lacksGovernorate(commerce: StoreCommerceView, lines: StoreLines): boolean {
  const [{ offer }] = lines;
  const { mode, freeAbove = 0 } =
    rulesFor({ commerce }, offer.seller, offer.company)?.shipping ?? {};
  const isFree = freeAbove > 0 && goodsValue(lines, commerce.deals) >= freeAbove;
  return mode === 'governorate' && !isFree && !commerce.cart.governorate;
}

type Deals = StoreCommerceView['deals'];

/** The value that counts for free shipping. Quantity discounts don't reduce it. */
export const goodsValue = (lines: readonly StoreLine[], deals?: Deals): number =>
  sum(lines.map((line) => unitPriceInCart(line, deals) * line.quantity));

/** The price of one piece: the shopper's own price, or that of a flash deal which covers the whole line. */
export function unitPriceInCart(
  { offer, quantity, ownPrice }: StoreLine,
  deals: Deals = [],
): number {
  const deal = dealOn(offer, deals);
  const storePrice = deal && hasRoom(deal, quantity) ? deal.price : offer.price;
  return Math.min(storePrice, ownPrice ?? Infinity);
}

/** Whether a flash deal would apply to a smaller quantity. */
export function missesDeal({ offer, quantity }: StoreLine, deals: Deals = []): boolean {
  const deal = dealOn(offer, deals);
  return deal !== undefined && !hasRoom(deal, quantity);
}

const dealOn = ({ id, price }: CatalogOffer, deals: Deals) =>
  deals.find((deal) => deal.offer === id && deal.live && deal.price < price);

/** Whether a flash deal still has this many pieces, and lets the shopper buy them all. */
function hasRoom({ remaining, perBuyer, mine }: Deals[number], quantity: number): boolean {
  const enoughLeft = remaining === null || quantity <= remaining;
  const isAllowed = !perBuyer || mine + quantity <= perBuyer;
  return enoughLeft && isAllowed;
}

/** The price of one piece, with the discount for this quantity. */
export function unitPriceAfterTier({ price, tiers }: CatalogOffer, quantity: number): number {
  const tier = tiers.findLast((tier) => tier.quantity <= quantity);
  return Math.round((price * (100 - (tier?.percent ?? 0))) / 100);
}
