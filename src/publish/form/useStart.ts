/*
 * Runs `load` on mount and again after `retry`, and holds either its result or an error message.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { askWithRetry } from '@/core/connection';
import { message } from '@/kit/data/errors';
import { latest } from '@/lib/latest';

/** Loads the initial form only once, so that no later reply replaces what people have typed. */
export function useStart<T>(load: () => Promise<T>) {
  const [start, setStart] = useState<T | null>(null);
  const [error, setError] = useState('');
  const [attempt, setAttempt] = useState(0);
  const latestLoad = useEffectEvent(load);

  useEffect(() => {
    const runs = latest();
    function startLoading() {
      const run = runs.next();
      // Results of a run that is no longer current are ignored. The value is wrapped in a function
      // because React would call a bare function as an updater.
      askWithRetry(run, () => latestLoad(), startLoading).then(
        (newStart) => run.current && setStart(() => newStart),
        (failure: unknown) => run.current && setError(message(failure)),
      );
    }
    startLoading();
    return runs.stop;
  }, [attempt]);

  return {
    start,
    setStart,
    error,
    retry() {
      setStart(null);
      setError('');
      // The changed count is what makes the effect run again.
      setAttempt(attempt + 1);
    },
  };
}
