import { asciiDigits } from '@/lib/digits';
import { isEnglish } from '@/locale/language';
import { countries, type CountryEntry } from '@/locale/phones';

export const nameOf = ({ name, english }: CountryEntry): string => (isEnglish() ? english : name);

/** Countries that match the search: the current one first, the others by name. */
export function findCountries(current: CountryEntry, search: string): CountryEntry[] {
  const wanted = folded(search);
  return countries
    .filter(({ name, english, id, dial }) =>
      folded(`${name} ${english} ${id} +${dial}`).includes(wanted),
    )
    .sort(
      (a, b) =>
        Number(b === current) - Number(a === current) ||
        nameOf(a).localeCompare(nameOf(b), isEnglish() ? 'en' : 'ar'),
    );
}

const folded = (text: string) =>
  asciiDigits(text).toLowerCase().trim().replace(/[أإآ]/g, 'ا').replaceAll('ة', 'ه');
