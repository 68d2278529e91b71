/** `fonts/index.web.ts` already moves the letters to the middle of their line. */
export const LETTER_RISE = 0;
/** A browser doesn't clip vowel marks that reach beyond their line. */
export const MARK_REACH = 0;
