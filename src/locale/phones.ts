import { asciiDigits, digitsIn } from '@/lib/digits';
import { ltr } from '@/lib/ltr';

/** A country whose phone numbers people can sign in with. */
export interface CountryEntry {
  id: string;
  name: string;
  english: string;
  /** The calling code, without "+". */
  dial: string;
  /** A regular expression for the whole national number, without calling code and trunk prefix. */
  pattern: string;
  /** The trunk prefix dialled inside the country, or ''. */
  prefix: string;
}

const row = (
  id: string,
  name: string,
  english: string,
  dial: string,
  pattern: string,
  prefix = '0',
): CountryEntry => ({ id, name, english, dial, pattern, prefix });

// Only mobile numbers, since every account confirms its number by SMS.
// prettier-ignore
export const countries: readonly CountryEntry[] = [
  row('EG', 'مصر', 'Egypt', '20', '1[0125]\\d{8}'),
  row('SA', 'السعودية', 'Saudi Arabia', '966', '5\\d{8}'),
  row('AE', 'الإمارات', 'United Arab Emirates', '971', '5[024568]\\d{7}'),
  row('KW', 'الكويت', 'Kuwait', '965', '[4569]\\d{7}', ''),
  row('QA', 'قطر', 'Qatar', '974', '[3567]\\d{7}', ''),
  row('BH', 'البحرين', 'Bahrain', '973', '[36]\\d{7}', ''),
  row('OM', 'عُمان', 'Oman', '968', '[79]\\d{7}', ''),
  row('JO', 'الأردن', 'Jordan', '962', '7[789]\\d{7}'),
  row('LB', 'لبنان', 'Lebanon', '961', '3\\d{6}|7[0-9]\\d{6}|81\\d{6}'),
  row('SY', 'سوريا', 'Syria', '963', '9\\d{8}'),
  row('IQ', 'العراق', 'Iraq', '964', '7[3-9]\\d{8}'),
  row('PS', 'فلسطين', 'Palestine', '970', '5[69]\\d{7}'),
  row('YE', 'اليمن', 'Yemen', '967', '7[01378]\\d{7}'),
  row('LY', 'ليبيا', 'Libya', '218', '9[1-6]\\d{7}'),
  row('TN', 'تونس', 'Tunisia', '216', '[2459]\\d{7}', ''),
  row('DZ', 'الجزائر', 'Algeria', '213', '[567]\\d{8}'),
  row('MA', 'المغرب', 'Morocco', '212', '[67]\\d{8}'),
  row('MR', 'موريتانيا', 'Mauritania', '222', '[234]\\d{7}', ''),
  row('SD', 'السودان', 'Sudan', '249', '[19]\\d{8}'),
  row('SO', 'الصومال', 'Somalia', '252', '6\\d{8}|7\\d{8}|9\\d{7,8}'),
  row('DJ', 'جيبوتي', 'Djibouti', '253', '77\\d{6}', ''),
  row('KM', 'جزر القمر', 'Comoros', '269', '[34]\\d{6}', ''),
  row('TR', 'تركيا', 'Türkiye', '90', '5\\d{9}'),
  row('GB', 'المملكة المتحدة', 'United Kingdom', '44', '7[1-57-9]\\d{8}'),
  row('DE', 'ألمانيا', 'Germany', '49', '1[567]\\d{8,9}'),
  row('FR', 'فرنسا', 'France', '33', '[67]\\d{8}'),
  row('IT', 'إيطاليا', 'Italy', '39', '3\\d{8,9}', ''),
  row('ES', 'إسبانيا', 'Spain', '34', '[67]\\d{8}', ''),
  row('NL', 'هولندا', 'Netherlands', '31', '6\\d{8}'),
  row('SE', 'السويد', 'Sweden', '46', '7\\d{8}'),
  row('US', 'الولايات المتحدة', 'United States', '1', '[2-9]\\d{2}[2-9]\\d{6}', '1'),
  row('CA', 'كندا', 'Canada', '1', '[2-9]\\d{2}[2-9]\\d{6}', '1'),
  row('AU', 'أستراليا', 'Australia', '61', '4\\d{8}'),
  row('MY', 'ماليزيا', 'Malaysia', '60', '1\\d{8,9}'),
  row('PK', 'باكستان', 'Pakistan', '92', '3\\d{9}'),
  row('IN', 'الهند', 'India', '91', '[6-9]\\d{9}'),
];

const EGYPTIAN_MOBILE = /^01[0125]\d{8}$/;
const INTERNATIONAL = /^\+[1-9]\d{7,14}$/;

/**
 * Returns the form in which a number is stored and sent: an Egyptian mobile as "01…", any other with "+" if
 * it was typed with "+" or "00". Returns '' for a text with letters, but doesn't check the number itself: see
 * `validPhone`.
 */
export function normalizePhone(text: unknown): string {
  // Persian digits are refused here, as the server refuses them.
  const parsed = readDigits(
    String(text ?? '').replace(/[\u0660-\u0669]/g, (digit) => asciiDigits(digit)),
  );
  if (!parsed) return '';
  const { digits, international } = parsed;
  if (/^201[0125]\d{8}$/.test(digits)) return `0${digits.slice(2)}`;
  if (EGYPTIAN_MOBILE.test(digits)) return digits;
  return international ? `+${digits}` : digits;
}

export function validPhone(text: string): boolean {
  return EGYPTIAN_MOBILE.test(text) || INTERNATIONAL.test(text);
}

/** Returns the normal form of a number typed for a country, or '' if it isn't valid there. */
export function countryPhone(text: unknown, countryId: string): string {
  const country = countries.find(({ id }) => id === countryId);
  const parsed = readDigits(asciiDigits(String(text ?? '')));
  if (!country || !parsed) return '';
  const { dial, prefix } = country;
  const nationalPattern = new RegExp(`^(?:${country.pattern})$`);

  let nationalNumber = parsed.digits;
  if (parsed.international) {
    if (!nationalNumber.startsWith(dial)) return '';
    nationalNumber = nationalNumber.slice(dial.length);
  } else if (!nationalPattern.test(nationalNumber) && prefix && nationalNumber.startsWith(prefix)) {
    nationalNumber = nationalNumber.slice(prefix.length);
  }
  return nationalPattern.test(nationalNumber) ? normalizePhone(`+${dial}${nationalNumber}`) : '';
}

/** The user's preferences that tell which country a typed number is probably from. */
export interface HomeCountries {
  phoneCountry: string;
  market: string;
}

/**
 * Returns the normal form of a typed number, or ''. Tries the phone country, the market, then any country
 * whose calling code it has: people travel, and few set their phone country. An Egyptian mobile needs no
 * calling code, unless the phone country or market is Sudan, whose numbers begin alike but have one digit
 * fewer.
 */
export function typedPhone(text: unknown, { phoneCountry, market }: HomeCountries): string {
  const asciiText = asciiDigits(String(text ?? ''));
  // Many people leave out the plus before their calling code.
  const phoneIn = (id: string) => countryPhone(asciiText, id) || countryPhone(`+${asciiText}`, id);
  const localPhone = phoneIn(phoneCountry) || phoneIn(market);
  if (localPhone) return localPhone;
  if (readDigits(asciiText)?.international) {
    return countries.map(({ id }) => countryPhone(asciiText, id)).find(Boolean) ?? '';
  }
  const phone = normalizePhone(asciiText);
  const mayBeSudanese = [phoneCountry, market].includes('SD');
  return EGYPTIAN_MOBILE.test(phone) && !mayBeSudanese ? phone : '';
}

/** The placeholder for a number of this country: its calling code. */
export const phoneHint = (countryId: string): string => {
  const country = countries.find(({ id }) => id === countryId);
  return country ? ltr(`+${country.dial}…`) : '';
};

/** The placeholder for the user's own number, which Egyptians write without a calling code. */
export const ownNumberHint = (countryId: string): string =>
  countryId === 'EG' ? '01xxxxxxxxx' : phoneHint(countryId);

/** Hides the middle of the user's own number, since others may see the screen. */
export function maskPhone(phone: string): string {
  const number = phone.replace(/\s/g, '');
  const hiddenCount = Math.min(6, number.length - 6);
  return ltr(
    hiddenCount > 0 ? number.slice(0, 4) + '•'.repeat(hiddenCount) + number.slice(-2) : '••••',
  );
}

/** Returns the number with its calling code, which stored Egyptian mobiles lack. */
export const withCallingCode = (number: string): string =>
  EGYPTIAN_MOBILE.test(number) ? `+2${number}` : number;

/**
 * Returns the address of a WhatsApp chat with this number. A number without a calling code belongs to the
 * listing's market, except for an Egyptian mobile.
 */
export function whatsAppLink(number: string, market = 'EG'): string {
  const digits = digitsIn(number);
  const numberMarket = EGYPTIAN_MOBILE.test(digits) ? 'EG' : market;
  const country = countries.find(({ id }) => id === numberMarket);
  const internationalNumber = digits.startsWith('00')
    ? digits.slice(2)
    : digits.replace(/^0/, country?.dial ?? '20');
  return `https://wa.me/${internationalNumber}`;
}

function readDigits(text: string): { digits: string; international: boolean } | null {
  const trimmed = text.trim();
  if (!/^[+\d\s().-]+$/.test(trimmed)) return null;
  const startsWithZeros = trimmed.startsWith('00');
  return {
    digits: trimmed.replace(/\D/g, '').slice(startsWithZeros ? 2 : 0),
    international: startsWithZeros || trimmed.startsWith('+'),
  };
}
