import type { EnterSends } from './types';

/** At a desk; with Shift it begins a new line. */
export const enterSends: EnterSends = (send) => ({
  onKeyPress(event) {
    const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
    if (key !== 'Enter' || shiftKey || isComposing || !atDesk()) return;
    event.preventDefault();
    send();
  },
});

const atDesk = () => matchMedia('(hover: hover) and (pointer: fine)').matches;
