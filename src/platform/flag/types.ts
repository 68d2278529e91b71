/** Returns the flag of a country from its two capital letters. */
export type FlagOf = (country: string) => string;
