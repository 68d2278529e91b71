import type { MarketCode } from '@/locale/markets';

import { sectionOf } from '../categories';
import type { Listing } from '../state';
import { editDistance } from './editDistance';
import { SYNONYMS } from './synonyms';
import { AREA, asBudget, FILLERS, ROOMS } from './phrases';
import { isCalled, isKind } from './relevance';
import { isConfusable, phoneticDistance } from './sound';
import { piecesOf } from './together';
import { understand } from './understand';
import { bare, begins, fold, isCommon, wordsOf } from './words';

/** Other wordings for a search that finds nothing, the nearest first. */
export function rewordings(
  typed: string,
  market: MarketCode,
  listings: readonly Listing[],
): string[] {
  const corrected = correct(typed, market, listings);
  return [...(corrected ? [corrected] : []), ...shortened(corrected ?? typed, market, listings)];
}

/** The typed text with each unknown word replaced by its nearest known one, or null. */
export function correct(
  typed: string,
  market: MarketCode,
  listings: readonly Listing[],
): string | null {
  const known = knownWords(listings);
  const { words: meant } = understand(typed, market);
  const corrected = typed.split(/\s+/).map((piece) => {
    const word = wordsOf(piece).find((one) => !/\d/.test(one));
    const stands =
      !word || word.length < 3 || isCommon(word) || isKind(word) || !meant.includes(word);
    if (stands || known.some((one) => begins(one.word, word))) return piece;
    return (
      nearest(known, 0, (one) => (one.word === singular(word) ? 0 : Infinity)) ??
      nearest(known, piece.length > 7 ? 2 : 1, (one) => slips(bare(one.shown), bare(piece))) ??
      parted(piece, known) ??
      nearest(known, piece.length > 3 ? 2 : 0, (one) =>
        phoneticDistance(piece, one.shown, isCommon(one.word) || isKind(one.word)),
      ) ??
      piece
    );
  });
  const text = [...new Set(corrected)].join(' ');
  return text === typed ? null : text;
}

interface Known {
  /** The spelling for comparisons; `shown` is the one that people use. */
  word: string;
  shown: string;
  count: number;
}

function knownWords(listings: readonly Listing[]): Known[] {
  const known = new Map<string, Known>();
  const texts = listings.map(({ title, sub }) => `${title} ${sectionOf(sub).sub.name}`);
  for (const shown of [...texts, ...SYNONYMS].flatMap((text) => text.split(/[\s|]+/))) {
    const [word] = wordsOf(shown);
    if (!word || word.length < 3) continue;
    known.set(shown, { word, shown, count: (known.get(shown)?.count ?? 0) + 1 });
  }
  return [...known.values()];
}

/** The nearest known word, if its distance is at most `most`. */
function nearest(
  known: readonly Known[],
  most: number,
  away: (one: Known) => number,
): string | undefined {
  return known
    .map((one) => ({ ...one, away: away(one) }))
    .filter((one) => one.away <= most)
    .sort((a, b) => a.away - b.away || b.count - a.count)[0]?.shown;
}

/** The singular of irregular plurals: "حوض" for "أحواض", "عجل" for "عجول". */
const singular = (word: string) =>
  word.replace(/^ا(..)ا(.)$/, '$1$2').replace(/^(..)و(.)$/, '$1$2');

/** The number of typing errors; Infinity if the typed word is probably a different one. */
function slips(word: string, typed: string): number {
  const isAsLong = word.length === typed.length;
  const fewest = isAsLong ? 5 : 4;
  if (Math.min(word.length, typed.length) < fewest || word[0] !== typed[0]) return Infinity;
  const at = [...typed].findIndex((letter, index) => letter !== word[index]);
  const swapped = typed.slice(0, at) + typed[at + 1] + typed[at] + typed.slice(at + 2);
  if (word === swapped) return 1;
  const isAnother = isAsLong && typed.length < 7 && !isConfusable(word[at] ?? '', typed[at] ?? '');
  return isAnother ? Infinity : editDistance(word, typed, 2);
}

/** Splits words that were typed without a space, such as "شقةللإيجار". */
function parted(piece: string, known: readonly Known[]): string | undefined {
  const words = new Set(known.map(({ word }) => word));
  const isKnown = (text: string) => wordsOf(text).every((word) => words.has(word));
  for (let at = 3; at < piece.length - 2; at++) {
    const halves = [piece.slice(0, at), piece.slice(at)];
    if (halves.every(isKnown)) return halves.join(' ');
  }
  return undefined;
}

/** Shorter versions of a search, which keep the thing itself, its price, place and condition. */
export function shortened(
  typed: string,
  market: MarketCode,
  listings: readonly Listing[],
): string[] {
  const pieces = piecesOf(typed);
  const { words, cat } = understand(typed, market);
  const named = words.filter((word) => !/^\d+$/.test(word));
  const thing =
    named.find((word) => isKind(word) || listings.some((listing) => isCalled(word, listing))) ??
    (cat ? undefined : (named[0] ?? words[0]));
  const extras = pieces.filter((piece) => {
    const [word = ''] = wordsOf(piece);
    return word !== thing && words.includes(word);
  });
  const sizes = [ROOMS, AREA].flatMap((size) => size.exec(fold(typed))?.[0].split(' ') ?? []);
  // A preposition stays with its word: "على البحر".
  const without = (left: readonly string[]) =>
    pieces
      .filter((piece, at) => !left.includes(FILLERS.has(fold(piece)) ? pieces[at + 1]! : piece))
      .join(' ');
  return [
    // The number in "موبايل 15000" may be a budget.
    named.length ? asBudget(typed) : '',
    // Numbers aren't left out on their own: an iPhone 15 doesn't answer a search for an iPhone 13.
    ...extras.flatMap((extra) => (/\d/.test(extra) ? [] : without([extra]))).toReversed(),
    ...extras.map((_, at) => without(extras.slice(at))).toReversed(),
    without(pieces.filter((piece) => sizes.includes(fold(piece)))),
  ].filter((text) => text && text !== typed);
}
