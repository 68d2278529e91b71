import { searchText } from '@/locale/searchText';

import { deniedBy, joinDenials, joinValues, withNot } from './joinedPhrases';
import { SYNONYMS } from './synonyms';

/** Replaces letters that people mix up by one of them, such as "ة" by "ه". */
export const fold = (text: unknown) =>
  searchText(text)
    .replace(/ة/g, 'ه')
    .replace(/[ئؤ]/g, (letter) => (letter === 'ئ' ? 'ي' : 'و'))
    .replace(/[ءـ]/g, '');

/** Does the same as `fold`, and removes articles with the prepositions joined to them. */
export const stripArticles = (text: unknown) =>
  fold(text)
    .replace(/(^| )[بو]?ال(?=\p{L}{3})/gu, '$1')
    .replace(/(^| )لل(?=\p{L}{3})/gu, '$1');

const MEANING_OF = new Map<string, string>();
for (const group of SYNONYMS) {
  const names = group.split('|').map(stripArticles);
  const meaning = names[0]!.replace(/ /g, '');
  for (const name of names) if (!MEANING_OF.has(name)) MEANING_OF.set(name, meaning);
}

const PHRASES = new RegExp(
  `(?<= |^)(${[...MEANING_OF.keys()]
    .filter((name) => name.includes(' '))
    .sort((a, b) => b.length - a.length)
    .join('|')})(?= |$)`,
  'g',
);

const MEANINGS = new Set(MEANING_OF.values());

/** All synonyms of a word that are a single word. */
export const synonymsOf = (word: string): readonly string[] => SYNONYMS_OF.get(word) ?? [];

const SYNONYMS_OF = new Map([...MEANINGS].map((meaning) => [meaning, namesOf(meaning)]));

function namesOf(meaning: string): string[] {
  return [...MEANING_OF]
    .filter(([name, each]) => each === meaning && !name.includes(' '))
    .map(([name]) => name);
}

/** Whether the word is the first of a line of `SYNONYMS`. */
export const isMainSynonym = (word: string) => MEANINGS.has(word);

/** The words of a text for comparisons: without articles, in one spelling, and one word for all synonyms. */
export function wordsOf(text: unknown): string[] {
  const spaced = stripArticles(text)
    // "iphone13" and "128gb" are two words, "s23" is one.
    .replace(/(\p{Script=Arabic})(?=[a-z])/gu, '$1 ')
    .replace(/(\p{L}{3,}|(?<!\p{L})ps)(\d)/gu, '$1 $2')
    .replace(/(\d)(\p{L}{2,})/gu, '$1 $2')
    .replace(/(\d)م(?= |$)/gu, '$1 متر')
    .replace(/(\d) (?:st|nd|rd|th)(?= |$)/g, '$1')
    // After a number "حصان" is horsepower, not a horse.
    .replace(/(\d) حصان/g, '$1 قوة');
  const words = joinDenials(spaced)
    .replace(PHRASES, (name) => MEANING_OF.get(name)!)
    .split(' ')
    .filter(Boolean)
    .map(canonicalWord);
  return joinValues(words.join(' ')).split(' ').filter(Boolean);
}

/** The first of the word's synonyms, or else its stem. */
function canonicalWord(word: string): string {
  const denied = deniedBy(word);
  return denied ? withNot(canonicalWord(denied)) : (meaningOf(word) ?? stem(word));
}

/** The first synonym of a word, which may begin with "و" (and), be in the plural, or have "ا" for "ة". */
const meaningOf = (word: string) =>
  [word, word.replace(/^و(?=.{3})/, ''), word.replace(/ات?$/, 'ه'), word.replace(/ات$/, '')]
    .map((name) => MEANING_OF.get(name))
    .find(Boolean);

/** Removes plural endings: "غسالات", "محاسبين", "sofas". */
const stem = (word: string) =>
  word.length > 3 ? word.replace(/(?<=.{3})(ات|ه)$|(?<=.{4})ين$|(?<=[a-z]{3})s$/, '') : word;

/** Whether a word begins with another one. Numbers have to be equal: "iPhone 1" is no iPhone 13. */
export const beginsWith = (word: string, prefix: string) =>
  /^\d+$/.test(prefix) || prefix.length < 3
    ? word === prefix
    : word.startsWith(prefix) && (prefix.length > 3 || word.length < prefix.length + 2);
