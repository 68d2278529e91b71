import { list, or, record, text, type Read } from '@/lib/read';

const words = or(text, '');

/** What visitors may know of a business. */
const publicFields = {
  type: words,
  subtype: words,
  /** Slugs of the catalogue's categories. */
  sellCategories: list(text),
  country: or(text, 'EG'),
  /** A branch an item: name, address, phone. */
  branches: list(text),
  hours: words,
  brands: list(text),
  licenseNumber: words,
  /** A project an item: name, place, state. */
  projects: list(text),
  /** The smallest order. */
  moq: words,
};

export type BusinessAttributes = Read<typeof readBusinessAttributes>;
const readBusinessAttributes = record({
  ...publicFields,
  commercialRegister: words,
  taxCard: words,
  tradeLicense: words,
});

/** Of which nothing is known yet. */
export const emptyBusiness = () => readBusinessAttributes({});

/** What an account tells of itself beside its public profile; only its owner reads it whole. */
export type AccountAttributes = Read<typeof readAccountAttributes>;
export const readAccountAttributes = record({
  gender: words,
  business: or(readBusinessAttributes, emptyBusiness()),
});
export const emptyAttributes = () => readAccountAttributes({});

/** A business on its seller's page. */
export type SellerBusinessInfo = Read<typeof readSellerBusiness>;
export const readSellerBusiness = record({
  ...publicFields,
  /** The kind of business: its subtype, or its type where that is all there is. */
  label: words,
  labelEn: words,
  typeLabel: words,
});
