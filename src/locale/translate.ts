import { isEnglish } from './language';
import { inEnglish } from './phrasebook';

const MAX_REMEMBERED = 4000;
const english = new Map<string, string>();

/** Translates an interface text into the app's language. Texts without an English entry stay Arabic. */
export function translate(text: string): string {
  if (!isEnglish() || typeof text !== 'string') return text;
  const known = english.get(text);
  if (known !== undefined) return known;
  const found = inEnglish(text);
  if (english.size >= MAX_REMEMBERED) english.clear();
  english.set(text, found);
  return found;
}

/** The locale in which numbers and dates are written. */
export function appLocale(): 'en-US' | 'ar-EG' {
  return isEnglish() ? 'en-US' : 'ar-EG';
}
