import { flag, list, maybe, number, or, record, table, text, type Read } from '@/lib/read';

/** A product that several sellers may offer. */
export type CatalogProduct = Read<typeof readProduct>;
export const readProduct = record({
  id: text,
  /** The id of the account that created it. */
  owner: number,
  title: text,
  brand: or(text, ''),
  /** The manufacturer's exact model number. */
  model: or(text, ''),
  gtin: maybe(text),
  /** The slug of a category. */
  category: text,
  specs: table(text),
  catalogVersion: maybe(number),
});

/** A seller's offer of one variant of a product. Amounts are in minor units, times are ISO strings. */
export type CatalogOffer = Read<typeof readOffer>;
export const readOffer = record({
  id: text,
  product: text,
  seller: number,
  sellerName: or(text, ''),
  /** The id of the company that sells the product; missing for a private seller. */
  company: maybe(text),
  title: text,
  image: or(text, ''),
  /** Size, colour or capacity. */
  variant: or(text, ''),
  sku: or(text, ''),
  condition: or(text, 'new'),
  country: or(text, 'EG'),
  currency: or(text, 'EGP'),
  price: number,
  /** The seller's own cost. Only their own inventory contains it. */
  cost: maybe(number),
  shipping: or(number, 0),
  stock: or(number, 0),
  /** The seller gets a warning when the stock falls to this number. */
  lowStock: or(number, 0),
  deliveryDays: or(number, 0),
  defects: or(text, ''),
  warranty: or(text, ''),
  /** Discounts in percent, each from a minimum quantity on. */
  tiers: list(record({ quantity: number, percent: number })),
  availableFrom: maybe(text),
  availableUntil: maybe(text),
  fulfillment: or(text, 'seller'),
  active: or(flag, false),
});

export type CartLine = Read<typeof readCartLine>;
export const readCartLine = record({
  offer: text,
  quantity: number,
  /** The shopper's personal price per item at this quantity. */
  ownPrice: maybe(number),
});

/** Recent sale prices of a product, without shipping. */
export type PriceReference = Read<typeof readPriceReference>;
export const readPriceReference = record({
  product: text,
  variant: or(text, ''),
  condition: or(text, ''),
  country: or(text, ''),
  currency: or(text, 'EGP'),
  median: number,
  min: or(number, 0),
  max: or(number, 0),
  /** The number of orders that the figures are based on. */
  sample: or(number, 0),
  from: or(text, ''),
  to: or(text, ''),
});

export type StudioCoupon = Read<typeof readCoupon>;
export const readCoupon = record({
  id: text,
  code: text,
  percent: number,
  budget: or(number, 0),
  spent: or(number, 0),
  currency: or(text, 'EGP'),
  expires: or(text, ''),
});
