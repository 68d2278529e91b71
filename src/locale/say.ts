import { getPreferences } from './preferences';

/** For texts that carry a number or somebody's own words, which no dictionary can hold. */
export function say(arabic: string, english: string): string {
  return getPreferences().language === 'en' ? english : arabic;
}
