import { list, or, record, text, type Read } from '@/lib/read';

const textOrEmpty = or(text, '');

/** The details of a business that everybody may see. */
const publicFields = {
  type: textOrEmpty,
  subtype: textOrEmpty,
  /** The slugs of the categories in which the business sells. */
  sellCategories: list(text),
  country: or(text, 'EG'),
  /** Each text is a branch with its name, address and phone number. */
  branches: list(text),
  hours: textOrEmpty,
  brands: list(text),
  licenseNumber: textOrEmpty,
  /** Each text is a project with its name, place and status. */
  projects: list(text),
  /** The minimum order. */
  moq: textOrEmpty,
};

export type BusinessAttributes = Read<typeof readBusinessAttributes>;
const readBusinessAttributes = record({
  ...publicFields,
  commercialRegister: textOrEmpty,
  taxCard: textOrEmpty,
  tradeLicense: textOrEmpty,
});

export const emptyBusiness = () => readBusinessAttributes({});

/** An account's business details and gender, as the owner gets them. Others get a `SellerBusinessInfo`. */
export type AccountAttributes = Read<typeof readAccountAttributes>;
export const readAccountAttributes = record({
  gender: textOrEmpty,
  business: or(readBusinessAttributes, emptyBusiness()),
});
export const emptyAttributes = () => readAccountAttributes({});

/** A business as its seller's page shows it. */
export type SellerBusinessInfo = Read<typeof readSellerBusiness>;
export const readSellerBusiness = record({
  ...publicFields,
  /** The name of the subtype, or of the type if there is none. */
  label: textOrEmpty,
  labelEn: textOrEmpty,
  typeLabel: textOrEmpty,
});
