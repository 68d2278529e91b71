/** How far the font's letters stand above the middle of their line, as a share of the font size. */
export const LETTER_RISE = 0.1;
/** How far Arabic vowel marks may reach above the middle of their line, as a share of the font size. */
export const MARK_REACH = 1.15;
