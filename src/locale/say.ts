import { isEnglish } from './language';

/** Returns the text in the app's language. For texts with numbers or names, which no dictionary can hold. */
export function say(arabic: string, english: string): string {
  return isEnglish() ? english : arabic;
}
