import type { KeyboardDismissMode } from './types';

/** Scrolling hides the keyboard. */
export const onDrag: KeyboardDismissMode = 'on-drag';
