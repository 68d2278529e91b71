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

/** Amounts are in minor units, times are ISO strings in UTC. A store's key is made by `sellerKey`. */

export type ShippingRules = Read<typeof readShippingRules>;
const readShippingRules = record({
  /** "flat" or "governorate". */
  mode: text,
  flat: or(number, 0),
  byGov: table(number),
  /** From this order amount on, shipping is free; 0 if it never is. */
  freeAbove: or(number, 0),
});

export type DeliveryRules = Read<typeof readDeliveryRules>;
const readDeliveryRules = record({
  processingDays: number,
  /** A time of day in Cairo. Later orders take a day longer. */
  cutoff: text,
  defaultDays: number,
  localDays: number,
  zones: table(number),
  /** The weekdays on which the store is closed; 0 is Sunday. */
  closed: list(number),
});

/** A time slot for the delivery of bulky goods. */
export type DeliverySlot = Read<typeof readSlot>;
const readSlot = record({
  id: text,
  label: or(text, ''),
  from: text,
  to: text,
  days: list(number),
  /** The maximum number of orders on one day. */
  capacity: number,
});

/** The rules without `mine`, which depends on the viewer. */
export type StoreRules = Omit<Read<typeof readStoreRules>, 'mine'>;
const readStoreRules = record({
  key: text,
  seller: number,
  company: maybe(text),
  slots: list(readSlot),
  /** The governorate of each branch. */
  branchGov: table(text),
  at: or(text, ''),
  shipping: maybe(readShippingRules),
  delivery: maybe(readDeliveryRules),
  /** The fee for gift wrap, which may be 0; missing if the store doesn't offer it. */
  giftWrap: maybe(number),
  /** Whether the viewer may change the rules. */
  mine: or(flag, false),
});

/** An offer's additional services and data. Fees are 0 for a free service, missing if it isn't offered. */
export type OfferExtras = Read<typeof readExtras>;
const readExtras = record({
  install: maybe(number),
  haul: maybe(number),
  /** The discount for a subscription in percent. */
  subscribe: maybe(number),
  bulky: maybe(flag),
  /** In centimetres. */
  dims: maybe(record({ w: number, d: number, h: number })),
  /** The devices that the product fits, as "brand/model" in lower case. */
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
  /** The number of items for sale at this price; 0 for no limit. */
  limit: or(number, 0),
  perBuyer: or(number, 0),
  active: or(flag, false),
  sold: or(number, 0),
  /** Null for no limit. */
  remaining: orNull(number),
  /** The number of items that the member has bought at this price. */
  mine: or(number, 0),
  live: or(flag, false),
});

/** Offers of one store that are cheaper as a set, such as a furnished room or an outfit. */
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

/** The shopper's choices for the orders from this cart. */
export type CartOptions = Read<typeof readCartOptions>;
const readCartOptions = record({
  governorate: maybe(text),
  /** The chosen services by offer id. */
  addons: maybe(table(list(oneOf('install', 'haul')))),
  gift: maybe(
    record({
      wrap: or(flag, false),
      message: or(text, ''),
      to: or(text, ''),
      hidePrices: or(flag, true),
    }),
  ),
  /** The chosen delivery times by store key. */
  slots: maybe(table(record({ id: text, date: text }))),
  /** The chosen pickup branches by store key. */
  branches: maybe(table(text)),
  points: maybe(number),
});

/** The shops' settings as one member may see them. */
export type StoreCommerceView = Read<typeof readCommerceView>;
export const readCommerceView = record({
  deals: list(readFlashDeal),
  /** Additional data by offer id. */
  meta: table(readExtras),
  slotUse: list(record({ key: text, id: text, date: text, used: number })),
  rules: list(readStoreRules),
  charts: list(readChart),
  looks: list(readLook),
  /** The badges of official stores, by company id. */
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
