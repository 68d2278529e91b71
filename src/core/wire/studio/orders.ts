import { asText, flag, list, maybe, number, or, orNull, record, text, type Read } from '@/lib/read';

import { readId } from '../id';

/** An order's discounts, add-ons, gift options, points, and pickup or delivery. */
export type OrderCommerceBlock = Read<typeof readOrderCommerce>;
const readOrderCommerce = record({
  /** The id of the checkout, which may have created several orders. */
  request: or(text, ''),
  governorate: maybe(text),
  /** The ids of the flash deals in the order. */
  deals: list(text),
  /** The ids of the offers that were bought at their group price. */
  group: list(text),
  addons: list(record({ offer: text, kind: text, quantity: number, fee: number, total: number })),
  lookDiscount: or(number, 0),
  look: maybe(text),
  subscribeSaving: or(number, 0),
  subscription: maybe(text),
  points: or(number, 0),
  pointsValue: or(number, 0),
  /** The price of add-ons and gift wrap together. */
  extras: or(number, 0),
  gift: maybe(
    record({
      wrap: or(flag, false),
      fee: or(number, 0),
      message: or(text, ''),
      to: or(text, ''),
      hidePrices: or(flag, false),
      /** Whether the buyer wanted gift wrap, but the store doesn't offer it. */
      wrapUnavailable: maybe(flag),
    }),
  ),
  branch: maybe(record({ id: text, name: or(text, ''), address: or(text, '') })),
  /** The promised delivery; `date` has no time. */
  promise: maybe(record({ date: text, basis: or(text, ''), governorate: maybe(text) })),
  slot: maybe(
    record({ id: text, date: text, label: or(text, ''), from: or(text, ''), to: or(text, '') }),
  ),
});

export type OrderLine = Read<typeof readOrderLine>;
const readOrderLine = record({
  offer: text,
  product: or(text, ''),
  title: or(text, ''),
  variant: or(text, ''),
  quantity: number,
  unit: number,
  total: number,
  /** The number of refunded items. */
  returned: or(number, 0),
  warranty: maybe(text),
  /** The id of the flash deal that the price comes from. */
  deal: maybe(text),
});

/** The seller's terms at the time of the order. */
export type OrderTerms = Read<typeof readTerms>;
const readTerms = record({
  revision: maybe(number),
  returns: or(text, ''),
  deliveryDays: maybe(number),
});

/**
 * An order from one seller; a checkout creates one per seller. Amounts are in minor units, times are ISO
 * strings.
 */
export type CommerceOrder = Read<typeof readOrder>;
export const readOrder = record({
  id: text,
  at: or(text, ''),
  buyer: number,
  seller: number,
  company: maybe(text),
  /** The company that the buyer ordered for. */
  buyerCompany: maybe(text),

  status: text,
  history: list(record({ at: text, status: text })),
  /** While the buyer's company has to approve the order, the stock is reserved until this time. */
  expires: maybe(text),
  /** Why the buyer complained. */
  reason: maybe(text),

  currency: or(text, 'EGP'),
  lines: list(readOrderLine),
  shipping: or(number, 0),
  discount: or(number, 0),
  total: number,
  refunded: or(number, 0),
  membershipSaving: maybe(number),
  /** The bundle or coupon behind the discount. */
  bundle: maybe(readId),
  coupon: maybe(readId),

  terms: maybe(readTerms),
  address: or(text, ''),
  /** "shipping" or "pickup". */
  method: or(text, 'shipping'),
  /** "standard", "express" or "collection". */
  carrier: or(text, 'standard'),
  tracking: maybe(asText),
  /** The code that the buyer shows when picking up the order. */
  pickup: maybe(asText),
  deliveryEstimate: maybe(text),
  promisedAt: maybe(text),

  /** A payment method, or "simulation". */
  payment: or(text, 'simulation'),
  paymentStatus: maybe(text),
  /** "tavrio" if the marketplace's own warehouse ships it. */
  fulfilledBy: maybe(text),
  commerce: maybe(readOrderCommerce),
});

/** An order that isn't placed yet. `sent` is the record exactly as the server sent it: see `quoteTerms`. */
export const readQuotedOrder = (value: unknown) => ({ ...readOrder(value), sent: value });

export type PurchaseReview = Read<typeof readPurchaseReview>;
export const readPurchaseReview = record({
  id: text,
  order: text,
  product: text,
  productRating: or(number, 0),
  sellerRating: or(number, 0),
  body: or(text, ''),
});

/** A repeated order. Without `auto` it is only a reminder; with it, the server places the orders. */
export type RecurringOrder = Read<typeof readRecurring>;
export const readRecurring = record({
  id: text,
  user: maybe(number),
  offer: or(text, ''),
  quantity: or(number, 1),
  /** The number of days between two orders. */
  days: or(number, 0),
  next: or(text, ''),
  active: or(flag, false),
  auto: maybe(
    record({
      percent: or(number, 0),
      governorate: maybe(text),
      address: or(text, ''),
      consentAt: or(text, ''),
      lastError: maybe(text),
    }),
  ),
});

/** An item of a pickup order that needs attention at the branch. */
export type BranchWorkItem = Read<typeof readBranchWork>;
export const readBranchWork = record({
  order: text,
  offer: text,
  branch: text,
  branchName: or(text, ''),
  title: or(text, ''),
  quantity: or(number, 0),
  /** "stock" (too few items), "count" (the stock count differs) or "holiday" (the branch is closed). */
  reason: or(text, ''),
  state: or(text, 'open'),
  ended: or(flag, false),
});

/** The sales of a company or of the member, in one currency. */
export type StoreReport = Read<typeof readStoreReport>;
export const readStoreReport = record({
  company: maybe(text),
  name: or(text, ''),
  currency: or(text, 'EGP'),
  from: or(text, ''),
  days: or(number, 0),
  revenue: or(number, 0),
  cost: or(number, 0),
  profit: or(number, 0),
  refunded: or(number, 0),
  orders: list(
    record({
      id: text,
      currency: or(text, 'EGP'),
      status: text,
      total: number,
      refunded: or(number, 0),
    }),
  ),
});

/** A store's quality of service. Figures are null if there is too little data. */
export type StoreQuality = Read<typeof readQuality>;
export const readQuality = record({
  orders: or(number, 0),
  cancelled: or(number, 0),
  disputed: or(number, 0),
  returns: or(number, 0),
  responseMinutes: orNull(number),
  responseSample: or(number, 0),
  onTimePercent: orNull(number),
  onTimeSample: or(number, 0),
});
