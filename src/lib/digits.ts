/** Removes the hidden direction marks that come along with copied numbers and addresses. */
export const withoutMarks = (text: string): string =>
  text.replace(/[\u061C\u200E\u200F\u202A-\u202E\u2066-\u2069]/g, '');

/** Turns Arabic-Indic and Persian digits into ASCII ones, and removes hidden direction marks. */
export const asciiDigits = (text: string): string =>
  withoutMarks(text).replace(/[\u0660-\u0669\u06F0-\u06F9]/g, (digit) =>
    String(digit.charCodeAt(0) & 0xf),
  );

/** Only the digits of a text, in ASCII. */
export const digitsIn = (text: string): string => asciiDigits(text).replace(/\D/g, '');

/** The code in an SMS: its first number with exactly `length` digits. */
export const codeIn = (message: string, length: number): string | undefined =>
  new RegExp(`(?<!\\d)\\d{${length}}(?!\\d)`).exec(asciiDigits(message))?.[0];

/*
 * Results of the functions below for typed texts:
 *
 *                      "1,500"   "12.5"   "8.500"   "2,5"
 *   readDecimal          1500     12.5      8.5      NaN
 *   readAmount           1500     12.5      NaN      NaN
 *   readLenientAmount    1500     12.5      NaN      2.5
 *   readWhole            1500      NaN      NaN      NaN
 */

/**
 * Reads a typed number: null if nothing was typed, NaN if it isn't a number. Understands both Arabic digit
 * sets, "٫" as the decimal point, and commas between thousands.
 */
export function readDecimal(text: string): number | null {
  const plain = asciiDigits(text).replace(/\s/g, '').replace('\u066B', '.');
  if (plain === '') return null;
  // "2,5" and "0,500" are refused: the comma may mean a decimal point, and 25 or 500 would be far too much.
  const isNumber = /^[+-]?((\d+|[1-9]\d{0,2}([,\u060C\u066C]\d{3})+)(\.\d*)?|\.\d+)$/.test(plain);
  return isNumber ? Number(plain.replace(/[^\d.+-]/g, '')) : NaN;
}

/** Like `readDecimal`, for money and kilometres: "8.500" gives NaN, because it may mean 8500 or 8.5. */
export const readAmount = (text: string): number | null =>
  /^[+-]?[1-9]\d{0,2}[.\u066B]\d{3}$/.test(asciiDigits(text).replace(/\s/g, ''))
    ? NaN
    : readDecimal(text);

/** True for a typed amount that is ambiguous or malformed, such as "8.500", "0,500" or "1.5.0". */
export const isUnclearAmount = (text: string): boolean =>
  /^[\d\s.,\u060C\u066B\u066C]+$/.test(asciiDigits(text)) && Number.isNaN(readAmount(text));

/** Like `readAmount`, for filters and calculators, where "2,5" is read as 2.5. */
export const readLenientAmount = (text: string): number | null =>
  readAmount(asciiDigits(text).replace(/^([^.,\u060C\u066B]*)[,\u060C](?!\d{3}$)(\d*)$/, '$1.$2'));

/** Like `readDecimal`, but a sign or a decimal point gives NaN. */
export function readWhole(text: string): number | null {
  const value = /[+.\u066B-]/.test(text) ? NaN : readDecimal(text);
  return value === null || Number.isSafeInteger(value) ? value : NaN;
}

/** Reads a number that a server may have sent as text. NaN for anything else, and for blank text. */
export function numberOf(value: unknown): number {
  if (typeof value === 'string') return value.trim() ? Number(value) : NaN;
  return typeof value === 'number' ? value : NaN;
}

/**
 * 1234.5678 → "1,234.57" with two decimals. Avoids `Intl.NumberFormat`, which loads slowly on cheap phones.
 */
export function decimalText(value: number, decimals: number): string {
  const unit = 10 ** decimals;
  const [integer = '', fraction] = String(Math.round(value * unit) / unit).split('.');
  return withCommas(integer) + (fraction ? `.${fraction}` : '');
}

/** Arabic-Indic digits: "-1,234.5" → "؜-١٬٢٣٤٫٥". A hidden mark keeps the minus in its place. */
export const arabicDigits = (number: string): string =>
  number
    .replace(/^-/, '\u061C-')
    .replace(/\d/g, (digit) => String.fromCharCode(0x660 + Number(digit)))
    .replace(/,/g, '\u066C')
    .replace('.', '\u066B');

/** 1234567 → "1,234,567". */
export const groupThousands = (value: number): string => withCommas(String(Math.round(value)));

/** Like `groupThousands`, for a whole number that is already a string. */
export const withCommas = (integer: string): string => integer.replace(/\B(?=(\d{3})+$)/g, ',');
