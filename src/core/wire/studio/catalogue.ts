import { flag, list, maybe, number, or, record, table, text, type Read } from '@/lib/read';

/** A product model, which several sellers may offer. */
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

/** A seller's offer of one variant of a model. Amounts are minor units, times ISO texts. */
export type CatalogOffer = Read<typeof readOffer>;
export const readOffer = record({
  id: text,
  product: text,
  seller: number,
  sellerName: or(text, ''),
  /** The id of the company that sells it, if one does. */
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
  /** The seller's own cost, which only their inventory contains. */
  cost: maybe(number),
  shipping: or(number, 0),
  stock: or(number, 0),
  /** The seller is warned at this stock or less. */
  lowStock: or(number, 0),
  deliveryDays: or(number, 0),
  defects: or(text, ''),
  warranty: or(text, ''),
  /** Discounts in percent, each from a quantity on. */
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
  /** This shopper's own price for each item at this quantity. */
  ownPrice: maybe(number),
});

/** Recent sale prices of a model, without shipping. */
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
  /** The number of orders in these figures. */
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
