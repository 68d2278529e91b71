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
    const word = wordsOf(piece).find((each) => !/\d/.test(each));
    if (!word || word.length < 3) return piece;
    // Words that became filters, such as a place, are spelt correctly.
    if (!meant.includes(word) || isCommon(word) || isKind(word)) return piece;
    if (known.some((entry) => begins(entry.word, word))) return piece;
    return correctWord(word, piece, known);
  });
  const text = [...new Set(corrected)].join(' ');
  return text === typed ? null : text;
}

/** The known word for an unknown one: its singular, or else the nearest by spelling, then by sound. */
function correctWord(word: string, piece: string, known: readonly Known[]): string {
  const maxSlips = piece.length > 7 ? 2 : 1;
  const maxPhonetic = piece.length > 3 ? 2 : 0;
  return (
    nearest(known, 0, (entry) => (entry.word === singular(word) ? 0 : Infinity)) ??
    nearest(known, maxSlips, (entry) => slips(bare(entry.shown), bare(piece))) ??
    parted(piece, known) ??
    nearest(known, maxPhonetic, (entry) =>
      phoneticDistance(piece, entry.shown, isCommon(entry.word) || isKind(entry.word)),
    ) ??
    piece
  );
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

/** The nearest known word, if it is near enough. */
function nearest(
  known: readonly Known[],
  maxDistance: number,
  distanceOf: (entry: Known) => number,
): string | undefined {
  return known
    .map((entry) => ({ ...entry, distance: distanceOf(entry) }))
    .filter(({ distance }) => distance <= maxDistance)
    .sort((a, b) => a.distance - b.distance || b.count - a.count)[0]?.shown;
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
  // In a short word, a different letter makes a different word, unless people mix these letters up.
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
  const isThing = (word: string) =>
    isKind(word) || listings.some((listing) => isCalled(word, listing));
  // If no word names a known thing, it is the category; without a category, the first word.
  const firstWord = cat ? undefined : (named[0] ?? words[0]);
  const thing = named.find(isThing) ?? firstWord;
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
  // The number in "موبايل 15000" may be a budget.
  const withBudget = named.length ? asBudget(typed) : '';
  // Numbers aren't left out on their own: an iPhone 15 doesn't answer a search for an iPhone 13.
  const droppable = extras.filter((extra) => !/\d/.test(extra)).toReversed();
  const withoutOne = droppable.map((extra) => without([extra]));
  // Without the last extra, then without the last two, and so on.
  const withoutMore = extras.map((_, index) => without(extras.slice(-1 - index)));
  const withoutSize = without(pieces.filter((piece) => sizes.includes(fold(piece))));
  return [withBudget, ...withoutOne, ...withoutMore, withoutSize].filter(
    (text) => text && text !== typed,
  );
}
