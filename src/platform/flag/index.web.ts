import type { FlagOf } from './types';

/** Many computers have no flag symbols, so this returns the letters. */
export const flagOf: FlagOf = (country) => country;
