import type { MetaCategory } from '@/core/wire/meta';
import { holds, looseText } from '@/locale/searchText';
import { translate } from '@/locale/translate';

import { EVERYDAY_NAMES } from './everydayNames';

/**
 * The categories that match every typed word by their name, a subcategory's name or an everyday name. Those
 * that match by everyday names come first.
 */
export function matchingCategories(
  cats: readonly MetaCategory[],
  typed: string,
): readonly MetaCategory[] {
  const words = looseText(typed).split(' ');
  const means = ({ slug }: MetaCategory, word: string) =>
    ` ${looseText(EVERYDAY_NAMES[slug])}`.includes(` ${word}`);

  const found = cats.filter((category) => {
    const { name, subs } = category;
    const held = looseText([name, ...subs.map((sub) => sub.name)].map(translate).join(' '));
    return words.every((word) => holds(held, word) || means(category, word));
  });
  const meant = found.filter((category) => words.every((word) => means(category, word)));
  return [...new Set([...meant, ...found])];
}
