/** A number, address or name that runs from left to right, also within Arabic words. */
export const ltr = (text: string): string => `\u2066${text}\u2069`;
