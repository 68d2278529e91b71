import type { KeyboardDismissMode } from './types';

/** Scrolling hides the keyboard. */
export const dismissOnDrag: KeyboardDismissMode = 'on-drag';
