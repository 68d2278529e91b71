import {
  flag,
  list,
  maybe,
  number,
  oneOf,
  or,
  orNull,
  record,
  table,
  text,
  type Read,
} from '@/lib/read';

/*
 * The shops' settings. Amounts are minor units, times ISO texts in UTC; a governorate is its slug.
 * A store's key is its seller, a colon, and its company, if there is one.
 */

export type ShippingRules = Read<typeof readShippingRules>;
const readShippingRules = record({
  /** "flat" or "governorate". */
  mode: text,
  flat: or(number, 0),
  byGov: table(number),
  /** Zero is never. */
  freeAbove: or(number, 0),
});

export type DeliveryRules = Read<typeof readDeliveryRules>;
const readDeliveryRules = record({
  processingDays: number,
  /** Cairo's time: who orders later waits a day more. */
  cutoff: text,
  defaultDays: number,
  localDays: number,
  zones: table(number),
  /** Days off, Sunday being 0. */
  closed: list(number),
});

/** When bulky goods are brought. */
export type DeliverySlot = Read<typeof readSlot>;
const readSlot = record({
  id: text,
  label: or(text, ''),
  from: text,
  to: text,
  days: list(number),
  /** Orders on one day. */
  capacity: number,
});

/** What `mine` says is the viewer's affair, and no part of the rules. */
export type StoreRules = Omit<Read<typeof readStoreRules>, 'mine'>;
const readStoreRules = record({
  key: text,
  seller: number,
  company: maybe(text),
  slots: list(readSlot),
  /** Branch to the governorate where it stands. */
  branchGov: table(text),
  at: or(text, ''),
  shipping: maybe(readShippingRules),
  delivery: maybe(readDeliveryRules),
  /** A fee, zero too; absent where the store doesn't wrap. */
  giftWrap: maybe(number),
  /** The viewer may change them. */
  mine: or(flag, false),
});

/** What an offer has beyond its price. A service that is absent isn't offered; zero is free. */
export type OfferExtras = Read<typeof readExtras>;
const readExtras = record({
  install: maybe(number),
  haul: maybe(number),
  /** Percent off for who subscribes. */
  subscribe: maybe(number),
  bulky: maybe(flag),
  /** Centimetres. */
  dims: maybe(record({ w: number, d: number, h: number })),
  /** "brand/model", in small letters. */
  compat: maybe(list(text)),
  sizeChart: maybe(text),
  sample: maybe(record({ fee: or(number, 0), colors: list(text) })),
  group: maybe(record({ price: number, size: number, hours: number })),
  branchStock: maybe(table(number)),
});

export type FlashDeal = Omit<FlashDealView, 'sold' | 'remaining' | 'mine' | 'live'>;
/** A flash deal as one member sees it. */
export type FlashDealView = Read<typeof readFlashDeal>;
const readFlashDeal = record({
  id: text,
  offer: text,
  seller: number,
  company: maybe(text),
  title: or(text, ''),
  price: number,
  starts: text,
  ends: text,
  /** Zero is as long as there are any. */
  limit: or(number, 0),
  perBuyer: or(number, 0),
  active: or(flag, false),
  sold: or(number, 0),
  /** Null without a limit. */
  remaining: orNull(number),
  /** Pieces that the member bought. */
  mine: or(number, 0),
  live: or(flag, false),
});

/** Offers of one store that cost less together: a furnished room, an outfit. */
export type ShopLook = Read<typeof readLook>;
const readLook = record({
  id: text,
  seller: number,
  company: maybe(text),
  title: or(text, ''),
  room: or(text, ''),
  image: or(text, ''),
  offers: list(record({ id: text, quantity: number })),
  price: number,
  currency: or(text, 'EGP'),
  country: or(text, 'EG'),
  active: or(flag, false),
});

export type SizeChart = Read<typeof readChart>;
const readChart = record({
  id: text,
  seller: number,
  company: maybe(text),
  category: or(text, ''),
  name: or(text, ''),
  columns: list(text),
  rows: list(list(text)),
  fit: or(text, ''),
});

/** How a shopper wants the next orders. */
export type CartOptions = Read<typeof readCartOptions>;
const readCartOptions = record({
  governorate: maybe(text),
  /** By offer. */
  addons: maybe(table(list(oneOf('install', 'haul')))),
  gift: maybe(
    record({
      wrap: or(flag, false),
      message: or(text, ''),
      to: or(text, ''),
      hidePrices: or(flag, true),
    }),
  ),
  /** By store key, as are the branches. */
  slots: maybe(table(record({ id: text, date: text }))),
  branches: maybe(table(text)),
  points: maybe(number),
});

/** The shops' settings as one member may see them. */
export type StoreCommerceView = Read<typeof readCommerceView>;
export const readCommerceView = record({
  deals: list(readFlashDeal),
  /** By offer. */
  meta: table(readExtras),
  slotUse: list(record({ key: text, id: text, date: text, used: number })),
  rules: list(readStoreRules),
  charts: list(readChart),
  looks: list(readLook),
  /** By company. */
  official: table(record({ label: or(text, ''), at: or(text, '') })),
  cart: or(readCartOptions, readCartOptions({})),
  constants: or(
    record({
      pointValue: number,
      earnPerMinor: number,
      redeemMin: number,
      redeemMax: number,
      redeemMaxPercent: number,
    }),
    null,
  ),
});
