import type { Listing } from '../state';

/** The facts of a listing in the words that people look for. */
export const factsOf = (attrs: Listing['attrs']): string =>
  Object.entries(attrs)
    .filter(([key, value]) => !key.startsWith('_') && value !== null)
    .map(([key, value]) => factOf(key, String(value)))
    .join(' ');

/** Facts that would mislead: "never repaired" is no answer to "repair". */
const UNSAID = ['condition', 'serviced', 'repairHistory', 'accidents', 'listingPurpose'];

/** Numbers go by the word that people say with them. */
const SAID_WITH: Record<string, string> = {
  rooms: 'غرف',
  baths: 'حمام',
  floor: 'دور',
  ramGb: 'رام',
  storageGb: 'جيجا',
  screenInches: 'بوصة',
  km: 'كم',
};

/** What a listing may be without, in the words that people look for. */
const LACKS: Record<string, string[]> = {
  accidents: ['حوادث'],
  experience: ['خبرة'],
  serviced: ['صيانة'],
  furnished: ['مفروش', 'فرش', 'عفش'],
};

function factOf(key: string, value: string): string {
  if (LACKS[key] && /^(لا|لم|غير) /.test(value)) {
    return LACKS[key].map((thing) => `بدون ${thing}`).join(' ');
  }
  if (UNSAID.includes(key)) return '';
  // Also written without its hyphen.
  if (key === 'partNumber') return `${value} ${value.replace(/\W/g, '')}`;
  // A screen of 15.6 inches is one of 15.
  const numbers = new Set([value, value.split('.')[0]]);
  return [...numbers].map((number) => `${number} ${SAID_WITH[key] ?? ''}`).join(' ');
}
