import { isEnglish } from './language';

/** For texts that carry a number or somebody's own words, which no dictionary can hold. */
export function say(arabic: string, english: string): string {
  return isEnglish() ? english : arabic;
}
