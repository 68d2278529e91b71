import { isEnglish } from './language';

/**
 * Returns the text in the app's language. For texts that the dictionaries can't translate correctly, such as a
 * word with several meanings, or a text that is put together from parts.
 */
export function say(arabic: string, english: string): string {
  return isEnglish() ? english : arabic;
}
