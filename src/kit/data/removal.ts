import { DOUBLE_TAP_MS } from '@/platform/alerts/types';

let last = -Infinity;

/**
 * Wraps the `onPress` of a button that removes its row without asking. The next row moves up under the
 * finger, so the second tap of a double tap would remove that one, too: it is ignored.
 */
export const removal = (remove: () => void) => (): void => {
  const now = performance.now();
  const isSecondTap = now - last < DOUBLE_TAP_MS;
  last = now;
  if (!isSecondTap) remove();
};
