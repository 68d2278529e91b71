import { useFocusEffect } from 'expo-router';
import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';

import { isMissing } from '@/core/api';
import { askWithRetry } from '@/core/connection';
import { mayHaveArrived } from '@/core/keyedWrites';
import { useSession } from '@/core/SessionProvider';
import { freshReads } from '@/lib/freshReads';
import { keepSame } from '@/lib/keepSame';
import { latest } from '@/lib/latest';
import { usePreferences } from '@/locale/preferences';

import { message } from './errors';
import { onPageOld } from './lateReturn';
import { useHidePartsBelow } from './RevealInOrder';

/**
 * The object changes after every load, but `reload` never does, and `setData` only with the `deps`. So callbacks
 * should use destructured functions, as in `const { reload } = listing`.
 */
export interface ResourceState<T> {
  /** Null until the first success. Kept during the next load, and if that fails. */
  data: T | null;
  /** Replaces the data after an action, for example with the server's reply. */
  setData: (next: T | null | ((now: T | null) => T | null)) => void;
  /** The error message of the last load; empty if it succeeded. */
  error: string;
  loading: boolean;
  /** The server says that the data doesn't exist. */
  missing?: boolean;
  /** Loads again. Resolves when that has ended, and never rejects. */
  reload: () => Promise<void>;
}

/**
 * Loads the data of a screen whenever it gains focus, the market changes, or the session's `revision` rises.
 *
 *     const listing = useResource(() => Api.listing(id).then(readListingPageData), [id]);
 *
 * - `load` may be a new function at every render.
 * - `deps` identify the data. When they change, `data` is null until the new data has loaded, so that one
 *   listing is never shown as another.
 * - `view` is the order or filter. When it changes, the old data stays until the new data has loaded.
 *
 * A load without a connection is repeated automatically: see `askWithRetry`. When the app returns after a
 * long time, the data loads again: see `onPageOld`.
 */
export function useResource<T>(
  load: () => Promise<T>,
  deps: readonly unknown[] = [],
  view = '',
): ResourceState<T> {
  // The load doesn't read market, revision and view, so the React compiler would ignore a change of them. But it
  // must start a new load.
  'use no memo';
  const revision = useSession((session) => session.revision);
  const market = usePreferences((preferences) => preferences.market);

  const [lastState, setLastState] = useState<LoadState<T>>(() => initialState(deps));
  // With new `deps`, not even this render returns the old data.
  const state = sameItems(lastState.subject, deps) ? lastState : initialState<T>(deps);
  if (state !== lastState) setLastState(state);
  const { subject, data, error, loading, missing } = state;
  useHidePartsBelow(loading && data === null);

  const newest = useRef({ load, subject, loading });
  useLayoutEffect(() => {
    newest.current = { load, subject, loading };
  });

  const [runs] = useState(latest);
  const [{ read, changed }] = useState(freshReads);
  const start = useCallback(
    async function startLoad(quiet: boolean): Promise<void> {
      const run = runs.next();
      const { load, subject } = newest.current;
      const update = (change: Partial<LoadState<T>>) => {
        if (!run.current) return;
        setLastState((previous) =>
          previous.subject === subject ? keepSame(previous, { ...previous, ...change }) : previous,
        );
      };
      if (!quiet) update({ loading: true, error: '', missing: false });
      try {
        const reply = await read(() => askWithRetry(run, load, () => startLoad(true)));
        update({ data: reply, error: '', missing: false, loading: false });
      } catch (failure) {
        // The user didn't start a quiet load, so a missing connection isn't reported.
        if (quiet && mayHaveArrived(failure)) return;
        update({ error: message(failure), missing: isMissing(failure), loading: false });
      }
    },
    [runs, read],
  );
  const reload = useCallback(() => start(false), [start]);

  useFocusEffect(
    useCallback(() => {
      void reload();
      const stop = onPageOld(() => {
        if (!newest.current.loading) void start(true);
      });
      return () => {
        stop();
        runs.stop();
      };
    }, [reload, start, runs, subject, revision, market, view]),
  );

  const setData = useCallback<ResourceState<T>['setData']>(
    (next) => {
      changed();
      setLastState((previous) => {
        if (previous.subject !== subject) return previous;
        return keepSame(previous, {
          ...previous,
          data: next instanceof Function ? next(previous.data) : next,
        });
      });
    },
    [changed, subject],
  );

  return useMemo(
    () => ({ data, setData, error, loading, missing, reload }),
    [data, setData, error, loading, missing, reload],
  );
}

/** For data that a screen can do without: a failure shows no error and keeps the old data. */
export function useQuietResource<T>(
  load: () => Promise<T>,
  deps: readonly unknown[] = [],
  view = '',
): Pick<ResourceState<T>, 'data' | 'setData' | 'reload'> {
  const { data, setData, reload } = useResource(load, deps, view);
  return { data, setData, reload };
}

interface LoadState<T> {
  subject: readonly unknown[];
  data: T | null;
  error: string;
  loading: boolean;
  missing?: boolean;
}

function initialState<T>(subject: readonly unknown[]): LoadState<T> {
  return { subject, data: null, error: '', loading: true };
}

function sameItems(a: readonly unknown[], b: readonly unknown[]): boolean {
  return a === b || (a.length === b.length && a.every((item, index) => Object.is(item, b[index])));
}
