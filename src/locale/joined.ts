import { asWritten, hasArabic } from '@/lib/ltr';

import { isEnglish } from './language';
import { translate } from './translate';

/** Translates facts and joins them into a line that runs in the app's direction, whatever it begins with. */
export function joined(parts: readonly (string | false | undefined)[], separator = ' · '): string {
  const texts = parts.flatMap((part) => (part ? translate(part) : []));
  if (!isEnglish()) return withStartMark(texts.map(withEndMark).join(separator));
  if (!texts.some(hasArabic)) return texts.join(separator);
  return LEFT_TO_RIGHT + texts.map(isolateArabic).join(separator);
}

const isolateArabic = (text: string) => (hasArabic(text) ? asWritten(text) : text);

/** Ends a Latin part with a direction mark: "1,800 EGP" and "16 م²" would mix otherwise. */
const withEndMark = (text: string, index: number, texts: readonly string[]) =>
  LATIN_LAST.test(text) && LATIN_OR_NUMBER.test(texts[index + 1] ?? '')
    ? text + RIGHT_TO_LEFT
    : text;

const withStartMark = (line: string) =>
  LATIN_FIRST.test(line) && hasArabic(line) ? RIGHT_TO_LEFT + line : line;

const LATIN_FIRST = /^[^\u0600-\u06FF]*[a-z]/i;
const LATIN_LAST = /[a-z][^a-z\u0600-\u06FF]*$/i;
const LATIN_OR_NUMBER = /^[a-z\d]/i;
const LEFT_TO_RIGHT = '\u200E';
const RIGHT_TO_LEFT = '\u200F';
