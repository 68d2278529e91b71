import { asciiDigits } from '@/lib/digits';

/** Prepares a text for comparison: lower case, ASCII digits, no hamzas, vowel marks or punctuation. */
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

/** Like `searchText`, but also treats "ة" as "ه", which many people type for it. */
export const looseText = (value: unknown): string => searchText(value).replaceAll('ة', 'ه');

/** Whether a `looseText` contains a typed one, or its plural: "غسالة" finds "غسالات". */
export const containsQuery = (text: string, query: string): boolean =>
  text.includes(query) || text.includes(query.replace(/ه$/, 'ات'));
