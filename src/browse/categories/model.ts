import type { MetaCategory } from '@/core/wire/catalog';
import { searchText } from '@/locale/searchText';
import { translate } from '@/locale/translate';

/** The categories that hold every typed word, in their own name or in a subcategory's. */
export function matchingCategories(
  cats: readonly MetaCategory[],
  typed: string,
): readonly MetaCategory[] {
  const words = searchText(typed).split(' ');
  return cats.filter(({ name, subs }) => {
    const shown = [name, ...subs.map((sub) => sub.name)].map(translate).join(' ');
    const held = searchText(shown);
    return words.every((word) => held.includes(word));
  });
}
