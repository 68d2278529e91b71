import type { SuggestItem } from '@/core/wire/search';
import type { MarketCode } from '@/locale/markets';
import { searchPlaces } from '@/locale/places';

import { CATEGORIES } from '../catalogue';
import { GOVERNORATES } from '../seed/egypt';
import type { Listing } from '../state';
import { wordsOf } from './words';

/** What somebody may be about to type: categories, makes, titles and places. */
export function suggestions(typed: string, market: MarketCode, listings: Listing[]): SuggestItem[] {
  const words = wordsOf(typed);
  const begins = (text: string) =>
    words.every((word) => wordsOf(text).some((one) => one.startsWith(word)));

  const sections = CATEGORIES.flatMap((cat): SuggestItem[] => [
    ...(begins(cat.name) ? [{ kind: 'category' as const, label: cat.name, cat: cat.slug }] : []),
    ...cat.subs
      .filter((sub) => begins(sub.name))
      .map((sub) => ({
        kind: 'category' as const,
        label: sub.name,
        cat: sub.slug,
        hint: cat.name,
      })),
  ]);

  const brands = new Map<string, SuggestItem & { count: number }>();
  for (const { attrs, sub } of listings) {
    const brand = typeof attrs.brand === 'string' ? attrs.brand : '';
    if (!brand || !begins(brand)) continue;
    const cat = CATEGORIES.find(({ subs }) => subs.some(({ slug }) => slug === sub))!;
    const held = brands.get(`${brand} ${cat.slug}`);
    const count = (held?.count ?? 0) + 1;
    brands.set(`${brand} ${cat.slug}`, {
      kind: 'brand',
      label: brand,
      q: brand,
      cat: cat.slug,
      hint: `${cat.name} · ${count}`,
      count,
    });
  }

  const terms = [...listings]
    .sort((a, b) => b.views - a.views)
    .map(({ title }) => title.split(' ').slice(0, 2).join(' '))
    .filter((term) => begins(term) && !/\d{3}/.test(term));

  const places = searchPlaces(typed, market, GOVERNORATES, 2);
  return [
    ...sections.slice(0, 3),
    ...[...brands.values()]
      .sort((a, b) => b.count - a.count)
      .slice(0, 2)
      .map(({ count: _count, ...brand }) => brand),
    ...[...new Set(terms)]
      .slice(0, 4)
      .map((term) => ({ kind: 'term' as const, label: term, q: term })),
    ...places.map(({ name, parent }) => ({
      kind: 'place' as const,
      label: name,
      q: name,
      hint: parent,
    })),
  ].slice(0, 8);
}
