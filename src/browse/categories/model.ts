import type { MetaCategory } from '@/core/wire/meta';
import { containsQuery, looseText } from '@/locale/searchText';
import { translate } from '@/locale/translate';

import { EVERYDAY_NAMES } from './everydayNames';

/**
 * The categories that match every typed word by their name, a subcategory's name or an everyday name. Those
 * that match by everyday names come first.
 */
export function matchingCategories(
  cats: readonly MetaCategory[],
  text: string,
): readonly MetaCategory[] {
  const words = looseText(text).split(' ');
  const hasEverydayName = ({ slug }: MetaCategory, word: string) =>
    ` ${looseText(EVERYDAY_NAMES[slug])}`.includes(` ${word}`);

  const matches = cats.filter((category) => {
    const { name, subs } = category;
    const names = looseText([name, ...subs.map((sub) => sub.name)].map(translate).join(' '));
    return words.every((word) => containsQuery(names, word) || hasEverydayName(category, word));
  });
  const everydayMatches = matches.filter((category) =>
    words.every((word) => hasEverydayName(category, word)),
  );
  return [...new Set([...everydayMatches, ...matches])];
}
