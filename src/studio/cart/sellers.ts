import type { CartLine, CatalogOffer } from '@/core/wire/studio/catalogue';
import { sellerKey } from '@/shop/rules/stores';

export interface SellerBox {
  /** Of the store: a seller may have two. */
  key: string;
  name: string;
  currency: string;
  /** After quantity discounts. */
  goods: number;
  shipping: number;
}

/** What each seller's part of the cart comes to, before coupons. */
export function sellerBoxes(
  cart: readonly CartLine[],
  offers: ReadonlyMap<string, CatalogOffer>,
): SellerBox[] {
  const boxes = new Map<string, SellerBox>();
  for (const { offer, quantity } of cart) {
    const of = offers.get(offer);
    if (!of) continue;
    const key = sellerKey(of.seller, of.company);
    const box = boxes.get(key) ?? {
      key,
      name: of.sellerName,
      currency: of.currency,
      goods: 0,
      shipping: 0,
    };
    boxes.set(key, {
      ...box,
      goods: box.goods + unitAfterTier(of, quantity) * quantity,
      // It all comes in one parcel.
      shipping: Math.max(box.shipping, of.shipping),
    });
  }
  return [...boxes.values()];
}

/** One piece, when so many are bought. */
export function unitAfterTier({ price, tiers }: CatalogOffer, quantity: number): number {
  const tier = tiers.findLast((one) => one.quantity <= quantity);
  return Math.round((price * (100 - (tier?.percent ?? 0))) / 100);
}
