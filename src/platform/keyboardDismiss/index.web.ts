import type { KeyboardDismissMode } from './types';

// Here any scrolling would count as a finger's, also what brings the field into sight.
export const onDrag: KeyboardDismissMode = 'none';
