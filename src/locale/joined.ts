import { asWritten, hasArabic } from '@/lib/ltr';

import { isEnglish } from './language';
import { translate } from './translate';

/** Translates facts and joins them into a line that runs in the app's direction, whatever it begins with. */
export function joined(parts: readonly (string | false | undefined)[], by = ' · '): string {
  const words = parts.flatMap((part) => (part ? translate(part) : []));
  if (!isEnglish()) return inArabic(words.map(ended).join(by));
  if (!words.some(hasArabic)) return words.join(by);
  return LEFT_TO_RIGHT + words.map(apart).join(by);
}

const apart = (word: string) => (hasArabic(word) ? asWritten(word) : word);

/** Ends a Latin part with a direction mark: "1,800 EGP" and "16 م²" would mix otherwise. */
const ended = (word: string, at: number, words: readonly string[]) =>
  LATIN_LAST.test(word) && LATIN_OR_NUMBER.test(words[at + 1] ?? '') ? word + RIGHT_TO_LEFT : word;

const inArabic = (line: string) =>
  LATIN_FIRST.test(line) && hasArabic(line) ? RIGHT_TO_LEFT + line : line;

const LATIN_FIRST = /^[^\u0600-\u06FF]*[a-z]/i;
const LATIN_LAST = /[a-z][^a-z\u0600-\u06FF]*$/i;
const LATIN_OR_NUMBER = /^[a-z\d]/i;
const LEFT_TO_RIGHT = '\u200E';
const RIGHT_TO_LEFT = '\u200F';
