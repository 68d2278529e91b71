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
  const isDenied = /^(لا|لم|غير) /.test(value);
  const deniedWords = WORDS_AFTER_WITHOUT[key];
  if (isDenied && deniedWords) return deniedWords.map((word) => `بدون ${word}`).join(' ');
  if (IGNORED.includes(key)) return '';
  // Part numbers are also typed without their hyphens.
  if (key === 'partNumber') return `${value} ${value.replace(/\W/g, '')}`;
  const unit = UNIT_WORDS[key] ?? '';
  // A screen of 15.6 inches is also found by "15".
  const [wholeNumber] = value.split('.');
  return wholeNumber === value ? `${value} ${unit}` : `${value} ${unit} ${wholeNumber} ${unit}`;
}
