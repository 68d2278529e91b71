import { isEnglish } from './language';
import { inEnglish } from './phrasebook';

const MAX_REMEMBERED = 4000;
const translations = new Map<string, string>();

/** Translates an interface text into the app's language. Texts without an English entry stay Arabic. */
export function translate(text: string): string {
  if (!isEnglish() || typeof text !== 'string') return text;
  const cached = translations.get(text);
  if (cached !== undefined) return cached;
  const translation = inEnglish(text);
  if (translations.size >= MAX_REMEMBERED) translations.clear();
  translations.set(text, translation);
  return translation;
}

/** The locale in which numbers and dates are written. */
export function appLocale(): 'en-US' | 'ar-EG' {
  return isEnglish() ? 'en-US' : 'ar-EG';
}
