import type { FlagOf } from './types';

/** Each letter as the symbol of which phones draw a pair as a flag. */
export const flagOf: FlagOf = (country) =>
  country.replace(/[A-Z]/g, (letter) => String.fromCodePoint(127397 + letter.charCodeAt(0)));
