/** A number, address or name that runs from left to right, also within Arabic words. */
export const ltr = (text: string): string => `\u2066${text}\u2069`;

/** Somebody's own words within a line of ours: they keep their direction, and their full stop. */
export const asWritten = (text: string): string => `\u2068${text}\u2069`;

export const hasArabic = (text: string): boolean => /[\u0600-\u06FF]/.test(text);
