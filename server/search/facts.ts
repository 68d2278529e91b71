import type { Listing } from '../state';

/** A listing's attributes as text for the search. */
export const factsOf = (attrs: Listing['attrs']): string =>
  Object.entries(attrs)
    .filter(([key, value]) => !key.startsWith('_') && value !== null)
    .map(([key, value]) => factOf(key, String(value)))
    .join(' ');

/** Attributes that the search ignores: "never repaired" shouldn't answer a search for "repair". */
const IGNORED = ['condition', 'serviced', 'repairHistory', 'accidents', 'listingPurpose'];

/** The word that people type with an attribute's number. */
const UNIT_WORDS: Record<string, string> = {
  rooms: 'غرف',
  baths: 'حمام',
  floor: 'دور',
  ramGb: 'رام',
  storageGb: 'جيجا',
  screenInches: 'بوصة',
  km: 'كم',
};

/** The words that people type after "بدون" (without) for an attribute. */
const WORDS_AFTER_WITHOUT: Record<string, string[]> = {
  accidents: ['حوادث'],
  experience: ['خبرة'],
  serviced: ['صيانة'],
  furnished: ['مفروش', 'فرش', 'عفش'],
};

function factOf(key: string, value: string): string {
  if (WORDS_AFTER_WITHOUT[key] && /^(لا|لم|غير) /.test(value)) {
    return WORDS_AFTER_WITHOUT[key].map((thing) => `بدون ${thing}`).join(' ');
  }
  if (IGNORED.includes(key)) return '';
  // Part numbers are also typed without their hyphens.
  if (key === 'partNumber') return `${value} ${value.replace(/\W/g, '')}`;
  // A screen of 15.6 inches is also found by "15".
  const numbers = new Set([value, value.split('.')[0]]);
  return [...numbers].map((number) => `${number} ${UNIT_WORDS[key] ?? ''}`).join(' ');
}
