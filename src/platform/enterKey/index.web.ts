import type { EnterKeyProps } from './types';

/** Enter sends the text only on a computer, where Shift+Enter starts a new line. */
export const enterKeyProps: EnterKeyProps = (send) => ({
  onKeyPress(event) {
    const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
    if (key !== 'Enter' || shiftKey || isComposing || !isComputer()) return;
    event.preventDefault();
    send();
  },
});

const isComputer = () => matchMedia('(hover: hover) and (pointer: fine)').matches;
