import { distance } from './distance';

// Names of things are typed in either script: "elantra" and "إلنترا", "3arabeya" and "عربية".

/**
 * How far two words sound apart; Infinity when their consonants, their beginnings or their ends differ.
 * A word that names no thing has to sound nearly the same.
 */
export function soundsApart(a: string, b: string, isName: boolean): number {
  if (ABBREVIATION.test(a) || ABBREVIATION.test(b)) return Infinity;
  // Whatever is sold has an Arabic name, too: no Arabic word is meant in English.
  if (LATIN.test(b) && !LATIN.test(a)) return Infinity;
  const [one, other] = [sounds(a), sounds(b)];
  const consonants = one.replace(VOWELS, '');
  // Within one script, short words of the same consonants are words of their own.
  const fewest = LATIN.test(a) === LATIN.test(b) ? 4 : 2;
  if (consonants.length < fewest || consonants !== other.replace(VOWELS, '')) return Infinity;
  // The shorter a word, the more others differ from it by a vowel alone.
  const longest = Math.max(one.length, other.length);
  const most = consonants.length > 2 ? longest - 3 : longest / 2 - 1;
  const apart = distance(one, other, Infinity);
  const isAlike = begin(one) === begin(other) && end(one) === end(other);
  // Vowels may be left out, "matbakh" is "مطبخ", but only in names is more than one taken for another.
  const isNear = isName || apart < 2 || Math.abs(one.length - other.length) === apart;
  return isAlike && isNear && apart <= most ? apart : Infinity;
}

const begin = (sound: string) => sound.charAt(0).replace(VOWELS, 'a');

/** An "a" more or less is the same word: "gadida" is "جديد", too. */
const end = (sound: string) => /[io]$/.exec(sound)?.[0];

/** A letter is typed for one that sounds the same, or for its neighbour on the keyboard. */
export const isMistaken = (a: string, b: string) =>
  soundAlike(a, b) || NEIGHBOURS.some((row) => row.includes(a + b) || row.includes(b + a));

const NEIGHBOURS = [
  // These sound the same in some countries: "سامسونق", "نضارة".
  'جقغك',
  'ضظذز',
  'ضصثقفغعهخحجد',
  'شسيبلاتنمكط',
  'ئءورىةوزظ',
  'qwertyuiop',
  'asdfghjkl',
  'zxcvbnm',
];

const soundAlike = (a: string, b: string) =>
  sounds(a).replace(VOWELS, 'a') === sounds(b).replace(VOWELS, 'a');

const LATIN = /[a-z]/i;
/** "GPS" is spelt out, not spoken. */
const ABBREVIATION = /^[b-df-hj-np-tv-xz]+$/i;
const VOWELS = /[aio]/g;

/** The word in a few letters, one for all that are written for each other. */
const sounds = (word: string) =>
  word
    .toLowerCase()
    .replace(/(?<=[a-z]{3})e$/, '')
    .replace(/sh|ch|kh|gh|ph|ee|c(?=[eiy])|x/g, (pair) => PAIRS[pair]!)
    .replace(/./gu, (letter) => LETTERS.get(letter) ?? '')
    .replace(/(.)\1+/g, '$1')
    // Arabic begins no word with two consonants: "studio" is "استوديو".
    .replace(/^a(?=s[^aio])/, '');

const PAIRS: Record<string, string> = {
  sh: 'ش',
  ch: 'ش',
  kh: 'k',
  gh: 'g',
  ph: 'f',
  ee: 'i',
  c: 's',
  x: 'ks',
};

/** Each sound, and what is written for it; digits are those of Arabic typed on a Latin keyboard. */
const LETTERS = new Map(
  [
    'a اأإآعةىe3',
    'i يئy',
    'o وؤuw',
    'b بp',
    't تطث6',
    'd دضذ',
    'g جغj',
    'k قكخcq258',
    's سصزظz9',
    'ش',
    'f فv',
    'r ر',
    'l ل',
    'm م',
    'n ن',
  ].flatMap((line) => [...line.replace(' ', '')].map((letter) => [letter, line[0]!] as const)),
);
