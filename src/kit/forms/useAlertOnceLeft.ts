import { useEffect, useRef } from 'react';

import { notifyError } from '../data/errors';

/**
 * Returns a function that wraps the task of a button. If the task fails after the user has left the page or closed
 * the form, an alert says so: the page's own error message is no longer there.
 */
export function useAlertOnceLeft(visible = true) {
  const hasLeft = useRef(false);
  useEffect(() => {
    hasLeft.current = !visible;
    return () => void (hasLeft.current = true);
  }, [visible]);
  return (task: () => unknown) => async (): Promise<void> => {
    try {
      await task();
    } catch (failure) {
      if (hasLeft.current) notifyError(failure);
      throw failure;
    }
  };
}
