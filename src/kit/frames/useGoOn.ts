import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';

import { useInFront } from './useInFront';

/**
 * Gives a function that leads on once a reply has come: at once from a screen in front, else when
 * somebody comes back to it. Left standing, its form would ask to send again what has been sent.
 */
export function useGoOn(): (step: () => void) => void {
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
