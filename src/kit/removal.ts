import { DOUBLE_TAP_MS } from '@/platform/alerts/types';

let last = -Infinity;

/**
 * The press of a button that removes its row without a question. The rows below close up, and the
 * second tap of two lands on the next one's button: that counts for nothing.
 */
export const removal = (remove: () => void) => (): void => {
  const now = performance.now();
  const isSecondTap = now - last < DOUBLE_TAP_MS;
  last = now;
  if (!isSecondTap) remove();
};
