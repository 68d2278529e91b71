/** Keeps a number, address or name in left-to-right order within Arabic text. */
export const ltr = (text: string): string => `\u2066${text}\u2069`;

/** Isolates a user's text within a sentence of the app, so that each keeps its own text direction. */
export const asWritten = (text: string): string => `\u2068${text}\u2069`;

export const hasArabic = (text: string): boolean => /[\u0600-\u06FF]/.test(text);
