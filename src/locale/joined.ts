import { asWritten } from '@/lib/ltr';

import { isEnglish } from './language';
import { translate } from './translate';

/**
 * A line of facts, each in the reader's language whatever the others hold; what is missing falls out.
 * The line runs in the direction of the app, also when it begins with somebody's name.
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
