import { flag, list, maybe, number, or, orNull, record, text, type Read } from '@/lib/read';

/** The fee of a service: 0 if it is free, null if it isn't available. */
const fee = orNull(number);

/** A seller's offer of a product. Amounts are in minor units of its currency, days are "YYYY-MM-DD". */
export type ShopOffer = Read<typeof readShopOffer>;
export const readShopOffer = record({
  id: text,
  seller: number,
  /** Whether the viewer is the seller, or works for the store. */
  own: or(flag, false),
  title: text,
  variant: or(text, ''),
  image: or(text, ''),
  price: number,
  currency: or(text, 'EGP'),
  stock: or(number, 0),
  warranty: or(text, ''),
  store: record({
    name: or(text, ''),
    official: or(flag, false),
    verified: or(flag, false),
  }),

  /** The current flash deal. */
  deal: maybe(
    record({
      price: number,
      ends: text,
      /** The number of items left at this price; null for no limit. */
      remaining: orNull(number),
      perBuyer: or(number, 0),
    }),
  ),
  upcomingDeal: maybe(record({ price: number, starts: text, ends: text })),
  /** The price for a group of `size` buyers, including the one who starts it. */
  group: maybe(record({ price: number, size: number })),

  shipping: record({
    fee: or(number, 0),
    /** From this order amount on, shipping is free; 0 if it never is. */
    freeAbove: or(number, 0),
    /** "governorate" if the fee depends on the buyer's governorate, else "flat". */
    mode: or(text, 'flat'),
  }),
  promise: maybe(
    record({
      date: text,
      /** "local-stock" if a nearby branch delivers the order. */
      basis: or(text, ''),
      /** Orders before this time of day arrive on `date`. */
      cutoff: or(text, ''),
    }),
  ),
  addons: or(record({ install: fee, haul: fee }), { install: null, haul: null }),
  /** Whether the shopper chooses a delivery time, as for furniture. */
  bulky: or(flag, false),
  slots: list(record({ next: list(record({ date: text })) })),
  /** The branches where the buyer can pick up the order. */
  branches: list(record({ name: text, quantity: number })),

  /** The discount for a subscription in percent, which may be 0; null if there is no subscription. */
  subscribe: orNull(number),
  sample: maybe(record({ colors: list(text), fee: or(number, 0) })),
  /** In centimetres. */
  dims: maybe(record({ w: number, d: number, h: number })),
});
