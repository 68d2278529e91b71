import { ORDINALS } from './synonyms';

// Phrases that the search has to treat as one word, in the spelling that `fold` produces.

const DENIAL =
  'من غير|بدون|بلا|غير|مش محتاج[هة]?|مش|لا [يت]شترط|ما?فيهاش|مفيهوش|خالي[هة]? من|without|no';
const DENIED = new RegExp(`(?<= |^)(?:${DENIAL}) (?=\\p{L})`, 'gu');
const NOT = 'غير';

/** Joins "بدون حوادث" (no accidents) to one word, so that it doesn't match "حوادث". */
export const joinDenials = (text: string): string => text.replace(DENIED, NOT);

/** The word after "no" in a word that `joinDenials` made; undefined for other words. */
export const deniedBy = (word: string): string | undefined =>
  word.startsWith(NOT) && word.length > NOT.length + 1 ? word.slice(NOT.length) : undefined;

export const withNot = (word: string): string => NOT + word;

const FLOORS = ORDINALS.map((names) => names.split('|')[0]!);
const VALUE = `(\\d+|${FLOORS.join('|')})`;
const UNIT = '(رام|بوصه|حمام|دور)';
const VALUE_WITH_UNIT = new RegExp(
  `(?<= |^)(?:${VALUE} (?:جيجا )?${UNIT}|${UNIT} ${VALUE})(?= |$)`,
  'g',
);

/** Adds a word for each number with its unit, so that 8 GB of memory doesn't match 8 GB of storage. */
export const joinValues = (text: string): string =>
  text.replace(VALUE_WITH_UNIT, (phrase: string, ...groups: (string | undefined)[]) => {
    // The unit comes last in "8 رام" and first in "رام 8".
    const [numberBefore, unitAfter, unitBefore, numberAfter] = groups;
    const unit = unitAfter ?? unitBefore ?? '';
    const number = numberBefore ?? numberAfter ?? '';
    // "الدور 3" is "الدور الثالث".
    const value = unit === 'دور' ? (FLOORS[Number(number)] ?? number) : number;
    return `${phrase.replace(number, value)} ${unit}${value}`;
  });

const PIECES = new RegExp(
  `(?:(?<!\\S)(?:${DENIAL}|(?:ال)?دور|\\d+(?=\\s+(?:بوص[هة]|انش|inch|رام|ram)))\\s+)?\\S+`,
  'gu',
);

/** Splits a typed text into words and phrases: "ايفون" and "بدون خدوش". */
export const piecesOf = (input: string): string[] => input.match(PIECES) ?? [];
