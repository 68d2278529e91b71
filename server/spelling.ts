/*
 * Suggests a corrected search text, using the words of the listings' titles and section names as
 * its dictionary. Pieces that are short, common, contain digits or match a known word stay as
 * typed; the others are compared with the dictionary by edit distance.
 */
import type { MarketCode } from '@/locale/markets';

import { sectionOf } from './catalogue';
import type { Listing } from './state';
import { understand } from './understand';
import { begins, isCommon, wordsOf } from './words';

/** The typed text with each unknown word replaced by its nearest known one, or null. */
export function correct(
  typed: string,
  market: MarketCode,
  listings: readonly Listing[],
): string | null {
  const known = new Map<string, { shown: string; count: number }>();
  for (const { title, sub } of listings) {
    for (const shown of `${title} ${sectionOf(sub).sub.name}`.split(/\s+/)) {
      const [word] = wordsOf(shown);
      if (!word || word.length < 3) continue;
      // Counts how often the word occurs, which settles ties later. The spelling seen last is the
      // one shown.
      known.set(word, { shown, count: (known.get(word)?.count ?? 0) + 1 });
    }
  }
  const { words: meant } = understand(typed, market);
  let changed = false;
  const corrected = typed.split(/\s+/).map((piece) => {
    const [word] = wordsOf(piece);
    const stands =
      !word || word.length < 3 || /\d/.test(word) || isCommon(word) || !meant.includes(word);
    if (stands || [...known.keys()].some((one) => begins(one, word))) return piece;
    // Longer words may differ more: six letters or more allow 2 changes, four or five allow 1,
    // three allow none.
    const allowed = word.length > 5 ? 2 : word.length > 3 ? 1 : 0;
    // Fewest changes win, then the more frequent word.
    const [nearest] = [...known]
      .map(([one, { shown, count }]) => ({ shown, count, away: distance(one, word, allowed) }))
      .filter(({ away }) => away <= allowed)
      .sort((a, b) => a.away - b.away || b.count - a.count);
    if (!nearest) return piece;
    changed = true;
    return nearest.shown;
  });
  return changed ? corrected.join(' ') : null;
}

/** How many letters must change to turn one word into the other; more than `most` is not counted out. */
function distance(a: string, b: string, most: number): number {
  if (Math.abs(a.length - b.length) > most) return most + 1;
  // `row[j]` is the number of changes from the first `i` letters of `a` to the first `j` of `b`.
  // For "cat" and "car" the last row is 3, 2, 1, 1, so the distance is 1.
  let row = Array.from({ length: b.length + 1 }, (_, at) => at);
  for (let i = 1; i <= a.length; i++) {
    const next = [i];
    for (let j = 1; j <= b.length; j++) {
      next[j] = Math.min(
        row[j]! + 1,
        next[j - 1]! + 1,
        row[j - 1]! + Number(a[i - 1] !== b[j - 1]),
      );
    }
    row = next;
  }
  return row[b.length]!;
}
