import { editDistance } from './editDistance';

// People type names in either script: "elantra" and "إلنترا", "3arabeya" and "عربية".

/**
 * The phonetic distance of two words; Infinity if their consonants, beginnings or ends differ. Words that
 * aren't names have to sound nearly the same.
 */
export function phoneticDistance(a: string, b: string, isName: boolean): number {
  if (ABBREVIATION.test(a) || ABBREVIATION.test(b)) return Infinity;
  // An Arabic word is never replaced by an English one, because everything on sale has an Arabic name, too.
  if (LATIN.test(b) && !LATIN.test(a)) return Infinity;
  const [soundA, soundB] = [soundOf(a), soundOf(b)];
  const consonants = soundA.replace(VOWELS, '');
  // In the same script, short words with the same consonants are usually different words.
  const minConsonants = LATIN.test(a) === LATIN.test(b) ? 4 : 2;
  if (consonants.length < minConsonants || consonants !== soundB.replace(VOWELS, ''))
    return Infinity;
  // Many short words differ by a vowel alone, so they have to be closer.
  const longest = Math.max(soundA.length, soundB.length);
  const maxDistance = consonants.length > 2 ? longest - 3 : longest / 2 - 1;
  const distance = editDistance(soundA, soundB, Infinity);
  const isAlike = startOf(soundA) === startOf(soundB) && endOf(soundA) === endOf(soundB);
  // Vowels may be missing ("matbakh" for "مطبخ"), but only in names may more than one be replaced.
  const isNear = isName || distance < 2 || Math.abs(soundA.length - soundB.length) === distance;
  return isAlike && isNear && distance <= maxDistance ? distance : Infinity;
}

const startOf = (sound: string) => sound.charAt(0).replace(VOWELS, 'a');

/** The final vowel, but not "a": "gadida" is also "جديد". */
const endOf = (sound: string) => /[io]$/.exec(sound)?.[0];

/** Whether two letters sound the same or are neighbours on the keyboard. */
export const isConfusable = (a: string, b: string) =>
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
  soundOf(a).replace(VOWELS, 'a') === soundOf(b).replace(VOWELS, 'a');

const LATIN = /[a-z]/i;
/** Abbreviations such as "GPS" are spelt out, so they have no sound to compare. */
const ABBREVIATION = /^[b-df-hj-np-tv-xz]+$/i;
const VOWELS = /[aio]/g;

/** The sound of a word in few letters: letters that people mix up become the same one. */
const soundOf = (word: string) =>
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

/** Each sound with the letters for it. Digits stand for Arabic letters in Latin script, as in "3arabeya". */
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
