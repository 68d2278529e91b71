import { useEffect, useEffectEvent, useState } from 'react';

import { message } from '@/kit/errors';

/**
 * Loads what a form begins with, and never again once it is there: nothing that arrives later may
 * touch what somebody is typing.
 */
export function useStart<T>(load: () => Promise<T>) {
  const [start, setStart] = useState<T | null>(null);
  const [error, setError] = useState('');
  const [attempt, setAttempt] = useState(0);
  const newest = useEffectEvent(load);

  useEffect(() => {
    let left = false;
    newest().then(
      (found) => left || setStart(() => found),
      (failure: unknown) => left || setError(message(failure)),
    );
    return () => {
      left = true;
    };
  }, [attempt]);

  return {
    start,
    setStart,
    error,
    retry() {
      setError('');
      setAttempt(attempt + 1);
    },
  };
}
