import type { FlagOf } from './types';

/** Many computers have no flags to draw. */
export const flagOf: FlagOf = (country) => country;
