import { flag, list, maybe, number, or, record, table, text, type Read } from '@/lib/read';

/** A model of goods, which several sellers may offer. */
export type CatalogProduct = Read<typeof readProduct>;
export const readProduct = record({
  id: text,
  /** The account that made it. */
  owner: number,
  title: text,
  brand: or(text, ''),
  /** The maker's exact number. */
  model: or(text, ''),
  gtin: maybe(text),
  /** A category's slug. */
  category: text,
  specs: table(text),
  catalogVersion: maybe(number),
});

/** What one seller asks for one kind of a model. Amounts are minor units, times ISO texts. */
export type CatalogOffer = Read<typeof readOffer>;
export const readOffer = record({
  id: text,
  product: text,
  seller: number,
  sellerName: or(text, ''),
  /** When it is sold in a company's name. */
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
  /** The seller's own figure: only in their inventory. */
  cost: maybe(number),
  shipping: or(number, 0),
  stock: or(number, 0),
  /** From here on down the seller is warned. */
  lowStock: or(number, 0),
  deliveryDays: or(number, 0),
  defects: or(text, ''),
  warranty: or(text, ''),
  /** Percent off from a quantity on. */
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
  /** What the store asks of this shopper alone for a piece, when so many are bought. */
  ownPrice: maybe(number),
});

/** What a model sold for lately, without shipping. */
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
  /** Orders behind it. */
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
