/*
 * Holds the rules for the gender of a person and the details of a business, and the option lists
 * that the form shares with them. validateAttributes takes untyped input and returns a complete
 * object in which fields that don't apply are empty. Wrong input ends at the first broken rule
 * with a sentence for the user. The kinds of business and their extra fields come from
 * businessKinds; this module adds the limits, the countries and the order of the checks.
 */
import { businessExtras, businessSubtype, businessType } from '@/classifieds/businessKinds';
import {
  emptyBusiness,
  type AccountAttributes,
  type BusinessAttributes,
} from '@/core/wire/business';
import { deny } from '@/lib/deny';

import { distinct, recordOf, textWithin } from '../textChecks';

type Options = readonly { value: string; label: string }[];

/**
 * Leaving gender out is allowed as well: validateAttributes accepts an empty one besides these
 * three.
 */
export const GENDERS: Options = [
  { value: 'male', label: 'ذكر' },
  { value: 'female', label: 'أنثى' },
  { value: 'unspecified', label: 'أفضّل عدم الذكر' },
];

/** Each country has its own fields for registration numbers. */
export const BUSINESS_COUNTRIES: Options = [
  { value: 'EG', label: 'مصر' },
  { value: 'SA', label: 'السعودية' },
  { value: 'AE', label: 'الإمارات' },
  { value: 'other', label: 'بلد آخر' },
];

/**
 * Shared with the form, so its limit and the check here stay equal.
 */
export const MAX_SELL_CATEGORIES = 5;

/**
 * Takes unknown because the form passes raw entries. Form and check both use it, so the licence
 * field is shown for the same countries whose number is kept.
 */
export const hasTradeLicense = (country: unknown) => country === 'SA' || country === 'AE';

/**
 * Whether this version of the app knows the kind of business and its country. The server may know newer ones.
 */
export function isKnownBusiness({ type, subtype, country }: BusinessAttributes): boolean {
  // With a subtype, the pair must be known, so a known type with a new subtype counts as unknown.
  // Without a type, only the country matters.
  const knownKind = subtype ? businessSubtype(type, subtype) : businessType(type);
  const knowsCountry = !country || isOneOf(BUSINESS_COUNTRIES, country);
  return (!type || Boolean(knownKind)) && knowsCountry;
}

/** Checks the attributes, and empties those that don't apply to the type of account or business. */
export function validateAttributes(
  input: unknown,
  accountType: string,
  isCategory?: (slug: string) => boolean,
): AccountAttributes {
  const attributes = recordOf(input);
  const gender = String(attributes.gender ?? '');
  // Checked before the account type is looked at, so a wrong value is refused for a business, too.
  if (gender && !isOneOf(GENDERS, gender)) deny('اختر الجنس من القائمة.');
  return {
    gender: accountType === 'individual' ? gender : '',
    business:
      accountType === 'business'
        ? validateBusiness(recordOf(attributes.business), isCategory)
        : emptyBusiness(),
  };
}

/**
 * Without isCategory, every category slug passes. A business without type and subtype is valid,
 * but a type needs a subtype and a subtype must belong to its type.
 */
function validateBusiness(
  business: Record<string, unknown>,
  isCategory: (slug: string) => boolean = () => true,
): BusinessAttributes {
  const type = text(business.type, 40);
  const subtype = text(business.subtype, 40);
  if (type && !businessType(type)) deny('اختر نوع النشاط من القائمة.');
  if (type && !subtype) deny('اختر النوع الفرعي للنشاط.');
  if (subtype && !businessSubtype(type, subtype)) {
    deny('النوع الفرعي لا يتبع نوع النشاط المختار.');
  }
  const sellCategories = texts(business.sellCategories, MAX_SELL_CATEGORIES, 60);
  if (!sellCategories.every(isCategory)) deny('اختر فئات البيع من فئات تافريو.');
  // The default comes before the check, so a missing country is treated as Egypt and its
  // registration numbers are kept.
  const country = text(business.country, 8) || 'EG';
  if (!isOneOf(BUSINESS_COUNTRIES, country)) deny('اختر بلد النشاط من القائمة.');
  // Decides which of the last four fields apply. The others become empty without being read, so an
  // overlong value in one of them is no error.
  const extras = businessExtras(type, subtype);
  // Checked in this order: the first wrong field gives the error message.
  return {
    type,
    subtype,
    sellCategories,
    country,
    branches: texts(business.branches, 20, 200),
    hours: text(business.hours, 300),
    commercialRegister: country === 'EG' ? text(business.commercialRegister, 40) : '',
    taxCard: country === 'EG' ? text(business.taxCard, 40) : '',
    tradeLicense: hasTradeLicense(country) ? text(business.tradeLicense, 40) : '',
    brands: extras.brands ? texts(business.brands, 20, 60) : [],
    licenseNumber: extras.license ? text(business.licenseNumber, 40) : '',
    projects: extras.projects ? texts(business.projects, 20, 200) : [],
    moq: extras.moq ? text(business.moq, 120) : '',
  };
}

/** Picks the wording for a man, a woman or an unknown gender: Arabic has different forms. */
export function wordingFor<T>(gender: string, forms: Record<'male' | 'female' | 'neutral', T>): T {
  // 'unspecified' and an empty gender both get the neutral form.
  return gender === 'male' || gender === 'female' ? forms[gender] : forms.neutral;
}

const isOneOf = (items: Options, value: string) => items.some((item) => item.value === value);

const text = (value: unknown, maxLength: number) =>
  textWithin(value, maxLength, 'بيانات النشاط غير صحيحة.', 'تجاوزت الحد المسموح لأحد حقول النشاط.');

function texts(value: unknown, maxCount: number, maxLength: number): string[] {
  // A missing list is an empty one, but any other value that isn't an array is refused.
  if (value === undefined || value === null) return [];
  if (!Array.isArray(value)) return deny('قائمة غير صحيحة في بيانات النشاط.');
  // Items that aren't text become blanks, and distinct drops blanks and repeats: [' cars ',
  // 'cars', '', 7] gives ['cars'].
  const items = distinct(value.map((item) => (typeof item === 'string' ? item.trim() : '')));
  // Counts what is left after cleaning, so six entries with one repeat still fit a limit of 5.
  if (items.length > maxCount || items.some(({ length }) => length > maxLength)) {
    deny(`حتى ${maxCount} عناصر في القائمة، وكل عنصر ${maxLength} حرفًا.`);
  }
  return items;
}
