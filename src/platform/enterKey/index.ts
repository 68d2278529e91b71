import type { EnterSends } from './types';

/** On a phone the key begins a new line, and the button is under the thumb. */
export const enterSends: EnterSends = () => ({});
