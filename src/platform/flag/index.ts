import type { FlagOf } from './types';

/** Phones draw two "regional indicator" letters as a flag. */
export const flagOf: FlagOf = (country) =>
  country.replace(/[A-Z]/g, (letter) => String.fromCodePoint(127397 + letter.charCodeAt(0)));
