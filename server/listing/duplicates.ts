import type { DuplicateListing } from '@/core/wire/ownListings';

import { wordsOf } from '../search/words';
import type { Listing } from '../state';

/** The seller's listings that seem to offer the same item, the most similar first. */
export function duplicatesOf(
  { title, sub, price }: Pick<Listing, 'title' | 'sub' | 'price'>,
  ownListings: Listing[],
): DuplicateListing[] {
  const words = new Set(wordsOf(title));
  const isNearPrice = (otherPrice: number) =>
    Math.abs(otherPrice - price) <= Math.max(otherPrice, price) / 10;
  return (
    ownListings
      .filter((listing) => listing.sub === sub)
      .map((listing) => ({ listing, score: similarity(words, new Set(wordsOf(listing.title))) }))
      // The closer the prices are, the more the titles may differ.
      .filter(({ listing, score }) => score >= (isNearPrice(listing.price) ? 0.5 : 0.75))
      .sort((a, b) => b.score - a.score)
      .map(({ listing }) => ({ id: listing.id, title: listing.title, price: listing.price }))
  );
}

/** The share of the shorter title's words that the other title has, too. */
function similarity(a: Set<string>, b: Set<string>): number {
  const commonCount = [...a].filter((word) => b.has(word)).length;
  return commonCount / Math.max(1, Math.min(a.size, b.size));
}
