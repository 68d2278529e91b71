import type { KeyboardDismissMode } from './types';

/** The keyboard makes room once a finger moves the page. */
export const onDrag: KeyboardDismissMode = 'on-drag';
