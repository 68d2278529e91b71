/** A browser is told where the letters stand when it gets the font. */
export const LETTER_RISE = 0;
