import { flag, itemsOf, maybe, number, or, orNull, record, text, type Read } from '@/lib/read';

/** An offer with a reduced price for a short time. Amounts are in minor units, times are ISO strings. */
export type FlashDealItem = Read<typeof readFlashDeal>;
const readFlashDeal = record({
  id: text,
  product: text,
  title: text,
  image: or(text, ''),
  dealPrice: number,
  price: number,
  currency: or(text, 'EGP'),
  percent: or(number, 0),
  starts: text,
  ends: text,
  live: flag,
  /** The number of items left at this price; null for no limit. */
  remaining: orNull(number),
  sold: or(number, 0),
  stock: or(number, 0),
  /** 0 for no limit. */
  perBuyer: or(number, 0),
  store: record({ name: or(text, ''), official: or(flag, false) }),
});
export const readFlashDeals = itemsOf(readFlashDeal);

/** A product that the shopper has bought before. */
export type BuyAgainItem = Read<typeof readBoughtItem>;
const readBoughtItem = record({
  offer: text,
  /** The id of the offer to buy now: another seller's if the original one is gone, empty if there is none. */
  offerNow: or(text, ''),
  sameOffer: or(flag, false),
  seller: or(text, ''),
  product: text,
  image: or(text, ''),
  title: text,
  variant: or(text, ''),
  /** The ISO time of the last order. */
  last: text,
  /** The number of orders. */
  times: number,
  quantity: number,
  available: flag,
  price: or(number, 0),
  regular: or(number, 0),
  currency: or(text, 'EGP'),
  stock: or(number, 0),
  inCart: maybe(number),
});
export const readBoughtItems = itemsOf(readBoughtItem);
