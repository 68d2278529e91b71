import { asWritten } from '@/lib/ltr';

import { isEnglish } from './language';
import { translate } from './translate';

/**
 * Joins facts to one line, each translated by itself; missing ones are left out. The line keeps the app's
 * direction, also when it begins with a name in the other script.
 */
export function joined(parts: readonly (string | false | undefined)[], by = ' · '): string {
  const words = parts.flatMap((part) => (part ? translate(part) : []));
  if (!isEnglish()) return inArabic(words.join(by));
  if (!words.some((word) => ARABIC.test(word))) return words.join(by);
  return LEFT_TO_RIGHT + words.map(apart).join(by);
}

const apart = (word: string) => (ARABIC.test(word) ? asWritten(word) : word);

const inArabic = (line: string) =>
  LATIN_FIRST.test(line) && ARABIC.test(line) ? RIGHT_TO_LEFT + line : line;

const ARABIC = /[\u0600-\u06FF]/;
const LATIN_FIRST = /^[^\u0600-\u06FF]*[a-z]/i;
const LEFT_TO_RIGHT = '\u200E';
const RIGHT_TO_LEFT = '\u200F';
