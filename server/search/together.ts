import { ORDINALS } from './names';

// Words that say something only together, in the spelling of `fold`.

const DENIAL =
  'من غير|بدون|بلا|غير|مش محتاج[هة]?|مش|لا [يت]شترط|ما?فيهاش|مفيهوش|خالي[هة]? من|without|no';
const DENIED = new RegExp(`(?<= |^)(?:${DENIAL}) (?=\\p{L})`, 'gu');
const NOT = 'غير';

/** "بدون حوادث" becomes one word: it is no answer to "حوادث". */
export const joinDenials = (text: string): string => text.replace(DENIED, NOT);

/** What a joined word denies; undefined when it denies nothing. */
export const deniedBy = (word: string): string | undefined =>
  word.startsWith(NOT) && word.length > NOT.length + 1 ? word.slice(NOT.length) : undefined;

export const deny = (word: string): string => NOT + word;

const FLOORS = ORDINALS.map((names) => names.split('|')[0]!);
const VALUE = `(\\d+|${FLOORS.join('|')})`;
const VALUED = '(رام|بوصه|حمام|دور)';
const VALUES = new RegExp(
  `(?<= |^)(?:${VALUE} (?:جيجا )?${VALUED}|${VALUED} ${VALUE})(?= |$)`,
  'g',
);

/**
 * Adds each value joined with its word, whichever comes first: eight gigabytes of memory are no 8 of
 * anything else, and a first floor is no first owner.
 */
export const joinValues = (text: string): string =>
  text.replace(VALUES, (said: string, before = '', word = '', wordFirst = '', after = '') => {
    const [thing, number] = [word || wordFirst, before || after];
    // "الدور 3" is "الدور الثالث".
    const value = thing === 'دور' ? (FLOORS[Number(number)] ?? number) : number;
    return `${said.replace(number, value)} ${thing}${value}`;
  });

const PIECES = new RegExp(
  `(?:(?<!\\S)(?:${DENIAL}|(?:ال)?دور|\\d+(?=\\s+(?:بوص[هة]|انش|inch|رام|ram)))\\s+)?\\S+`,
  'gu',
);

/** A typed text in pieces that stay or go as one: "ايفون" and "بدون خدوش". */
export const piecesOf = (typed: string): string[] => typed.match(PIECES) ?? [];
