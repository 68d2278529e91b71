import type { EnterSends } from './types';

/** Enter sends the text only on a computer, where Shift+Enter starts a new line. */
export const enterSends: EnterSends = (send) => ({
  onKeyPress(event) {
    const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
    if (key !== 'Enter' || shiftKey || isComposing || !atComputer()) return;
    event.preventDefault();
    send();
  },
});

const atComputer = () => matchMedia('(hover: hover) and (pointer: fine)').matches;
