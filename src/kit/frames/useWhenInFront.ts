import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';

import { useInFront } from './useInFront';

/**
 * Returns a function that runs a step after a reply: at once if this screen is in front, else when the user
 * returns to it. Without that they would find the form that they have already sent.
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
