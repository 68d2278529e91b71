import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';

import { useInFront } from './useInFront';

/**
 * Returns a function that runs a step after a reply, such as opening the next page: at once if this screen is
 * in front, otherwise when the user returns to it. They would else find a form that they have already sent.
 */
export function useWhenInFront(): (step: () => void) => void {
  const inFront = useInFront();
  const waiting = useRef<() => void>(undefined);
  useFocusEffect(
    useCallback(() => {
      const step = waiting.current;
      waiting.current = undefined;
      step?.();
    }, []),
  );
  return (step) => {
    if (inFront()) step();
    else waiting.current = step;
  };
}
