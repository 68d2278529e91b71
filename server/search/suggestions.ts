import type { SuggestItem } from '@/core/wire/search';
import type { MarketCode } from '@/locale/markets';
import { searchPlaces } from '@/locale/places';

import { CATEGORIES } from '../categories';
import { GOVERNORATES } from '../seed/egypt';
import type { Listing } from '../state';
import { isMainSynonym, stripArticles, synonymsOf, wordsOf } from './words';

/** Suggestions for a search that is being typed: categories, makes, titles and places. */
export function suggestions(input: string, market: MarketCode, listings: Listing[]): SuggestItem[] {
  const pieces = stripArticles(input)
    .split(' ')
    .map((piece) => ({ piece, meant: wordsOf(piece) }));
  const isMatch = (text: string) => rankOf(text, pieces) < Infinity;

  const categories = CATEGORIES.flatMap((cat) => [
    { name: cat.name, item: { kind: 'category' as const, label: cat.name, cat: cat.slug } },
    ...cat.subs.map(({ name }) => ({
      name,
      item: { kind: 'category' as const, label: name, cat: cat.slug, hint: cat.name },
    })),
  ])
    .map(({ name, item }) => ({ item, rank: rankOf(name, pieces) }))
    .filter(({ rank }) => rank < Infinity)
    .sort((a, b) => a.rank - b.rank);

  const brands = new Map<string, SuggestItem & { count: number }>();
  for (const { attrs, sub } of listings) {
    const brand = typeof attrs.brand === 'string' ? attrs.brand : '';
    if (!brand || !isMatch(brand)) continue;
    const cat = CATEGORIES.find(({ subs }) => subs.some(({ slug }) => slug === sub))!;
    const key = `${brand} ${cat.slug}`;
    const count = (brands.get(key)?.count ?? 0) + 1;
    brands.set(key, {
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
    .filter((term) => isMatch(term) && !/\d{3}/.test(term));

  const places = searchPlaces(input, market, GOVERNORATES, 2);
  return [
    ...categories.slice(0, 3).map(({ item }) => item),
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

/** A typed word, perhaps unfinished, and the words that it means. */
interface Piece {
  piece: string;
  meant: string[];
}

/**
 * The rank of a suggestion; lower is better. Whole words come before unfinished ones, and words at the
 * beginning of the text before later ones. Infinity if a typed word isn't in the text.
 */
function rankOf(text: string, pieces: readonly Piece[]): number {
  const words = wordsOf(text);
  const ranks = pieces.map((piece) => {
    const wholeIndex = words.findIndex((word) => isMainSynonym(word) && piece.meant.includes(word));
    if (wholeIndex >= 0) return wholeIndex;
    const begunIndex = words.findIndex((word) => isBegun(word, piece));
    return begunIndex >= 0 ? begunIndex + UNFINISHED : Infinity;
  });
  return Math.max(...ranks);
}

/** Added to the rank of an unfinished word. */
const UNFINISHED = 10;

/** Whether the word or, from three letters on, a synonym begins with the typed one: "عرب" finds cars. */
function isBegun(word: string, { piece, meant }: Piece): boolean {
  if (word.startsWith(meant[0] ?? '')) return true;
  return piece.length > 2 && synonymsOf(word).some((name) => name.startsWith(piece));
}
