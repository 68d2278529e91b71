/*
 * Filters the country list by a search text and orders the matches for display. Query and country
 * text pass through the same folding, so "٩٦٦" finds +966.
 */
import { asciiDigits } from '@/lib/digits';
import { isEnglish } from '@/locale/language';
import { countries, type CountryEntry } from '@/locale/phones';

export const nameOf = ({ name, english }: CountryEntry): string => (isEnglish() ? english : name);

/** Countries that match the search: the current one first, the others by name. */
export function findCountries(current: CountryEntry, search: string): CountryEntry[] {
  const query = folded(search);
  // An empty query is part of every text, so it keeps the whole list.
  const matches = countries.filter(({ name, english, id, dial }) =>
    folded(`${name} ${english} ${id} +${dial}`).includes(query),
  );
  const language = isEnglish() ? 'en' : 'ar';
  const otherCountries = matches
    .filter((country) => country !== current)
    .sort((a, b) => nameOf(a).localeCompare(nameOf(b), language));
  // Compared by identity: current has to be an element of countries, not a copy.
  return matches.includes(current) ? [current, ...otherCountries] : otherCountries;
}

const folded = (text: string) =>
  asciiDigits(text).toLowerCase().trim().replace(/[أإآ]/g, 'ا').replaceAll('ة', 'ه');
