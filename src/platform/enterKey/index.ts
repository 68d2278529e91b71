import type { EnterSends } from './types';

/** On a phone Enter starts a new line, and a button sends the text. */
export const enterSends: EnterSends = () => ({});
