import { useEffect, useEffectEvent, useState } from 'react';

import { askWithRetry } from '@/core/connection';
import { message } from '@/kit/data/errors';
import { latest } from '@/lib/latest';

/** Loads the initial form only once, so that no later reply replaces what people have typed. */
export function useInitialForm<T>(load: () => Promise<T>) {
  const [initial, setInitial] = useState<T | null>(null);
  const [error, setError] = useState('');
  const [attempt, setAttempt] = useState(0);
  const latestLoad = useEffectEvent(load);

  useEffect(() => {
    const runs = latest();
    function startLoading() {
      const run = runs.next();
      // Without a connection, `askWithRetry` starts the loading again later.
      askWithRetry(run, () => latestLoad(), startLoading).then(
        (loaded) => run.current && setInitial(() => loaded),
        (failure: unknown) => run.current && setError(message(failure)),
      );
    }
    startLoading();
    return runs.stop;
  }, [attempt]);

  return {
    initial,
    setInitial,
    error,
    retry() {
      setInitial(null);
      setError('');
      setAttempt(attempt + 1);
    },
  };
}
