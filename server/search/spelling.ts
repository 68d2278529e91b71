import type { MarketCode } from '@/locale/markets';

import { sectionOf } from '../categories';
import type { Listing } from '../state';
import { editDistance } from './editDistance';
import { piecesOf } from './joinedPhrases';
import { AREA, asBudget, FILLERS, ROOMS } from './phrases';
import { isCalled, isSubcategoryName } from './relevance';
import { isConfusable, phoneticDistance } from './sound';
import { SYNONYMS } from './synonyms';
import { understand } from './understand';
import { beginsWith, fold, isMainSynonym, stripArticles, wordsOf } from './words';

/** Other wordings for a search that finds nothing, the nearest first. */
export function rewordings(
  input: string,
  market: MarketCode,
  listings: readonly Listing[],
): string[] {
  const corrected = correct(input, market, listings);
  return [...(corrected ? [corrected] : []), ...shorterTexts(corrected ?? input, market, listings)];
}

/** The typed text with each unknown word replaced by its nearest known one, or null. */
export function correct(
  input: string,
  market: MarketCode,
  listings: readonly Listing[],
): string | null {
  const vocabulary = vocabularyOf(listings);
  const { words: searchedWords } = understand(input, market);
  const corrected = input.split(/\s+/).map((piece) => {
    const word = wordsOf(piece).find((word) => !/\d/.test(word));
    if (!word || word.length < 3) return piece;
    // Words that became filters, such as a place, are spelt correctly.
    if (!searchedWords.includes(word) || isMainSynonym(word) || isSubcategoryName(word))
      return piece;
    if (vocabulary.some((entry) => beginsWith(entry.word, word))) return piece;
    return correctWord(word, piece, vocabulary);
  });
  const text = [...new Set(corrected)].join(' ');
  return text === input ? null : text;
}

/** The known word for an unknown one: its singular, or else the nearest by spelling, then by sound. */
function correctWord(word: string, piece: string, vocabulary: readonly KnownWord[]): string {
  const maxTypos = piece.length > 7 ? 2 : 1;
  const maxSoundDistance = piece.length > 3 ? 2 : 0;
  return (
    nearest(vocabulary, 0, (entry) => (entry.word === singularOf(word) ? 0 : Infinity)) ??
    nearest(vocabulary, maxTypos, (entry) =>
      countTypos(stripArticles(entry.written), stripArticles(piece)),
    ) ??
    splitWords(piece, vocabulary) ??
    nearest(vocabulary, maxSoundDistance, (entry) =>
      phoneticDistance(
        piece,
        entry.written,
        isMainSynonym(entry.word) || isSubcategoryName(entry.word),
      ),
    ) ??
    piece
  );
}

interface KnownWord {
  /** The spelling for comparisons; `written` is the one that people use. */
  word: string;
  written: string;
  count: number;
}

function vocabularyOf(listings: readonly Listing[]): KnownWord[] {
  const entries = new Map<string, KnownWord>();
  const texts = listings.map(({ title, sub }) => `${title} ${sectionOf(sub).sub.name}`);
  for (const spelling of [...texts, ...SYNONYMS].flatMap((text) => text.split(/[\s|]+/))) {
    const [word] = wordsOf(spelling);
    if (!word || word.length < 3) continue;
    entries.set(spelling, {
      word,
      written: spelling,
      count: (entries.get(spelling)?.count ?? 0) + 1,
    });
  }
  return [...entries.values()];
}

/** The nearest known word, if it is near enough. */
function nearest(
  vocabulary: readonly KnownWord[],
  maxDistance: number,
  distanceOf: (entry: KnownWord) => number,
): string | undefined {
  return vocabulary
    .map((entry) => ({ ...entry, distance: distanceOf(entry) }))
    .filter(({ distance }) => distance <= maxDistance)
    .sort((a, b) => a.distance - b.distance || b.count - a.count)[0]?.written;
}

/** The singular of irregular plurals: "حوض" for "أحواض", "عجل" for "عجول". */
const singularOf = (word: string) =>
  word.replace(/^ا(..)ا(.)$/, '$1$2').replace(/^(..)و(.)$/, '$1$2');

/** The number of typing errors; Infinity if the typed word is probably a different one. */
function countTypos(word: string, input: string): number {
  const isAsLong = word.length === input.length;
  const minLength = isAsLong ? 5 : 4;
  if (Math.min(word.length, input.length) < minLength || word[0] !== input[0]) return Infinity;
  // The first letter that differs. It may have changed places with the next one.
  const index = [...input].findIndex((letter, position) => letter !== word[position]);
  const swapped = input.slice(0, index) + input[index + 1] + input[index] + input.slice(index + 2);
  if (word === swapped) return 1;
  // In a short word, a different letter makes a different word, unless people mix these letters up.
  const isOtherWord =
    isAsLong && input.length < 7 && !isConfusable(word[index] ?? '', input[index] ?? '');
  return isOtherWord ? Infinity : editDistance(word, input, 2);
}

/** Splits words that were typed without a space, such as "شقةللإيجار". */
function splitWords(piece: string, vocabulary: readonly KnownWord[]): string | undefined {
  const words = new Set(vocabulary.map(({ word }) => word));
  const isKnown = (text: string) => wordsOf(text).every((word) => words.has(word));
  for (let index = 3; index < piece.length - 2; index++) {
    const halves = [piece.slice(0, index), piece.slice(index)];
    if (halves.every(isKnown)) return halves.join(' ');
  }
  return undefined;
}

/** Shorter versions of a search, which keep the thing itself, its price, place and condition. */
export function shorterTexts(
  input: string,
  market: MarketCode,
  listings: readonly Listing[],
): string[] {
  const pieces = piecesOf(input);
  const { words, cat } = understand(input, market);
  const nonNumbers = words.filter((word) => !/^\d+$/.test(word));
  const isThing = (word: string) =>
    isSubcategoryName(word) || listings.some((listing) => isCalled(word, listing));
  // If no word names a known thing, it is the category; without a category, the first word.
  const firstWord = cat ? undefined : (nonNumbers[0] ?? words[0]);
  const mainWord = nonNumbers.find(isThing) ?? firstWord;
  const extras = pieces.filter((piece) => {
    const [word = ''] = wordsOf(piece);
    return word !== mainWord && words.includes(word);
  });
  const sizes = [ROOMS, AREA].flatMap((size) => size.exec(fold(input))?.[0].split(' ') ?? []);
  // A preposition stays with its word: "على البحر".
  const textWithout = (omitted: readonly string[]) =>
    pieces
      .filter(
        (piece, index) => !omitted.includes(FILLERS.has(fold(piece)) ? pieces[index + 1]! : piece),
      )
      .join(' ');
  // The number in "موبايل 15000" may be a budget.
  const withBudget = nonNumbers.length ? asBudget(input) : '';
  // Numbers aren't left out on their own: an iPhone 15 doesn't answer a search for an iPhone 13.
  const droppable = extras.filter((extra) => !/\d/.test(extra)).toReversed();
  const withoutOne = droppable.map((extra) => textWithout([extra]));
  // Without the last extra, then without the last two, and so on.
  const withoutMore = extras.map((_, index) => textWithout(extras.slice(-1 - index)));
  const withoutSize = textWithout(pieces.filter((piece) => sizes.includes(fold(piece))));
  return [withBudget, ...withoutOne, ...withoutMore, withoutSize].filter(
    (text) => text && text !== input,
  );
}
