import type { EnterSends } from './types';

/** On a computer. With Shift, Enter begins a new line. */
export const enterSends: EnterSends = (send) => ({
  onKeyPress(event) {
    const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
    if (key !== 'Enter' || shiftKey || isComposing || !atComputer()) return;
    event.preventDefault();
    send();
  },
});

const atComputer = () => matchMedia('(hover: hover) and (pointer: fine)').matches;
