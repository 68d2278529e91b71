/** So much of their size do the app's letters stand above the middle of their line. */
export const LETTER_RISE = 0.1;
