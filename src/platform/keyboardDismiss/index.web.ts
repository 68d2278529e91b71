import type { KeyboardDismissMode } from './types';

// With 'on-drag' any scrolling would end typing, even when the browser scrolls the field into view.
export const dismissOnDrag: KeyboardDismissMode = 'none';
