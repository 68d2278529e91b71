/** So much of their size do the app's letters stand above the middle of their line. */
export const LETTER_RISE = 0.1;
/** So much of their size may marks reach above the middle of their line. */
export const MARK_REACH = 1.15;
