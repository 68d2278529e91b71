import { flag, list, maybe, number, or, orNull, record, text, type Read } from '@/lib/read';

/** A fee, where a service is offered: zero is free, null is not offered. */
const fee = orNull(number);

/** What one seller asks for a product. Amounts are minor units of its currency, days "YYYY-MM-DD". */
export type ShopOffer = Read<typeof readShopOffer>;
export const readShopOffer = record({
  id: text,
  seller: number,
  /** The viewer sells it, or works for the store that does. */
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

  /** The flash deal that runs now. */
  deal: maybe(
    record({
      price: number,
      ends: text,
      /** Pieces at this price; null without a limit. */
      remaining: orNull(number),
      perBuyer: or(number, 0),
    }),
  ),
  upcomingDeal: maybe(record({ price: number, starts: text, ends: text })),
  /** Who buys together pays this. `size` counts the one who begins. */
  group: maybe(record({ price: number, size: number })),

  shipping: record({
    fee: or(number, 0),
    /** Zero is never. */
    freeAbove: or(number, 0),
    /** "governorate" where the fee depends on it. */
    mode: or(text, 'flat'),
  }),
  promise: maybe(
    record({
      date: text,
      /** "local-stock" when it comes from a branch nearby. */
      basis: or(text, ''),
      /** For who orders by then, today. */
      cutoff: or(text, ''),
    }),
  ),
  addons: or(record({ install: fee, haul: fee }), { install: null, haul: null }),
  /** Brought at a time that the shopper chooses. */
  bulky: or(flag, false),
  slots: list(record({ next: list(record({ date: text })) })),
  /** Where it can be picked up. */
  branches: list(record({ name: text, quantity: number })),

  /** Percent off for who subscribes, zero too; null where one can't. */
  subscribe: orNull(number),
  sample: maybe(record({ colors: list(text), fee: or(number, 0) })),
  /** Centimetres. */
  dims: maybe(record({ w: number, d: number, h: number })),
});
