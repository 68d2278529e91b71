import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';

import { useInFront } from './useInFront';

/**
 * Returns a function that runs a step after a reply, such as opening the next page. If another screen is in
 * front, the step waits until the user returns: they would otherwise find the form that they have already sent.
 */
export function useWhenInFront(): (step: () => void) => void {
  const isInFront = useInFront();
  const waiting = useRef<() => void>(undefined);
  useFocusEffect(
    useCallback(() => {
      const step = waiting.current;
      waiting.current = undefined;
      step?.();
    }, []),
  );
  return (step) => {
    if (isInFront()) step();
    else waiting.current = step;
  };
}
