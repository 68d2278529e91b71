import { asciiDigits } from '@/lib/digits';

/**
 * The form in which texts are compared: digits in ASCII, hamzas and vowel marks gone, punctuation
 * as blanks, lower case.
 */
export function searchText(value: unknown): string {
  return asciiDigits(String(value ?? ''))
    .normalize('NFKC')
    .toLowerCase()
    .replace(/[أإآ]/g, 'ا')
    .replace(/ى/g, 'ي')
    .replace(/[\u064B-\u065F\u0670]/g, '')
    .replace(/[^\p{L}\p{N}\s]/gu, ' ')
    .replace(/\s+/g, ' ')
    .trim();
}

/** The same for lists to choose from: people write "ه" for "ة" and leave it at that. */
export const looseText = (value: unknown): string => searchText(value).replaceAll('ة', 'ه');

/** Whether a loose text holds a typed one, which may name one of several: "غسالة" of "غسالات". */
export const holds = (text: string, typed: string): boolean =>
  text.includes(typed) || text.includes(typed.replace(/ه$/, 'ات'));
