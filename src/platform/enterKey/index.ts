import type { EnterKeyProps } from './types';

/** On a phone Enter starts a new line, and a button sends the text. */
export const enterKeyProps: EnterKeyProps = () => ({});
