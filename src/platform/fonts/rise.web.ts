/** A browser is told where the letters stand when it gets the font. */
export const LETTER_RISE = 0;
/** A browser also draws what reaches beyond a line. */
export const MARK_REACH = 0;
