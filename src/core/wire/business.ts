import { list, or, record, text, type Read } from '@/lib/read';

const words = or(text, '');

/** The details of a business that everybody may see. */
const publicFields = {
  type: words,
  subtype: words,
  /** The slugs of the categories. */
  sellCategories: list(text),
  country: or(text, 'EG'),
  /** Each text is a branch with its name, address and phone number. */
  branches: list(text),
  hours: words,
  brands: list(text),
  licenseNumber: words,
  /** Each text is a project with its name, place and status. */
  projects: list(text),
  /** The minimum order. */
  moq: words,
};

export type BusinessAttributes = Read<typeof readBusinessAttributes>;
const readBusinessAttributes = record({
  ...publicFields,
  commercialRegister: words,
  taxCard: words,
  tradeLicense: words,
});

export const emptyBusiness = () => readBusinessAttributes({});

/** An account's private details. The server sends all of them to the account's owner only. */
export type AccountAttributes = Read<typeof readAccountAttributes>;
export const readAccountAttributes = record({
  gender: words,
  business: or(readBusinessAttributes, emptyBusiness()),
});
export const emptyAttributes = () => readAccountAttributes({});

/** A business as its seller's page shows it. */
export type SellerBusinessInfo = Read<typeof readSellerBusiness>;
export const readSellerBusiness = record({
  ...publicFields,
  /** The name of the subtype, or of the type if there is none. */
  label: words,
  labelEn: words,
  typeLabel: words,
});
