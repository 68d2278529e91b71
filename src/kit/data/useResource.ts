import { useFocusEffect } from 'expo-router';
import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';

import { isMissing } from '@/core/api';
import { askUntilItComes } from '@/core/connection';
import { useSession } from '@/core/SessionProvider';
import { keepSame } from '@/lib/keepSame';
import { latest } from '@/lib/latest';
import { upToDate } from '@/lib/upToDate';
import { usePreferences } from '@/locale/preferences';

import { message } from './errors';
import { useHoldsBack } from './InOrder';

/**
 * Take out what a callback needs, as in `const { reload } = listing`: the functions are always the same
 * ones, while the object as a whole is a new one after every load.
 */
export interface ResourceState<T> {
  /** Null until the first success; kept while a later run loads or after it has failed. */
  data: T | null;
  /** Puts a server reply in place after an action, or changes what is there. */
  setData: (next: T | null | ((now: T | null) => T | null)) => void;
  /** The failure of the newest run, in words; the empty text when there is none. */
  error: string;
  loading: boolean;
  /** The server says that there is no such thing. */
  missing?: boolean;
  /** Settles when the run has ended; never rejects. */
  reload: () => Promise<void>;
}

/**
 * Loads what a screen shows: when it gains focus, and again when the market changes or the session's
 * `revision` rises.
 *
 *     const listing = useResource(() => Api.listing(id).then(readListingPageData), [id]);
 *
 * - `load` may be a new function at every render.
 * - `deps` names what is loaded. With other deps `data` is null again, so that one listing is never
 *   shown as another.
 * - `view` is how it is looked at, such as an order or a filter. Another view loads again, and the old
 *   data stays until the new has come.
 *
 * A load without a connection is repeated by itself; see `askUntilItComes`.
 */
export function useResource<T>(
  load: () => Promise<T>,
  deps: readonly unknown[] = [],
  view = '',
): ResourceState<T> {
  // The market, the revision and the view start a new run below without being read by it.
  'use no memo';
  const revision = useSession((session) => session.revision);
  const market = usePreferences((preferences) => preferences.market);

  const [held, setHeld] = useState<Held<T>>(() => nothing(deps));
  const state = sameItems(held.subject, deps) ? held : nothing<T>(deps);
  if (state !== held) setHeld(state);
  const { subject, data, error, loading, missing } = state;
  useHoldsBack(loading && data === null);

  const newest = useRef({ load, subject });
  useLayoutEffect(() => {
    newest.current = { load, subject };
  });

  const [runs] = useState(latest);
  const [{ read, changed }] = useState(upToDate);
  const start = useCallback(
    async function again(quiet: boolean): Promise<void> {
      const run = runs.next();
      const { load, subject } = newest.current;
      const write = (change: Partial<Held<T>>) => {
        if (!run.current) return;
        setHeld((now) => (now.subject === subject ? keepSame(now, { ...now, ...change }) : now));
      };
      if (!quiet) write({ loading: true, error: '', missing: false });
      try {
        const reply = await read(() => askUntilItComes(run, load, () => again(true)));
        write({ data: reply, error: '', loading: false });
      } catch (failure) {
        write({ error: message(failure), missing: isMissing(failure), loading: false });
      }
    },
    [runs, read],
  );
  const reload = useCallback(() => start(false), [start]);

  useFocusEffect(
    useCallback(() => {
      void reload();
      return runs.stop;
    }, [reload, runs, subject, revision, market, view]),
  );

  const setData = useCallback<ResourceState<T>['setData']>(
    (next) => {
      changed();
      setHeld((now) => {
        if (now.subject !== subject) return now;
        return keepSame(now, { ...now, data: next instanceof Function ? next(now.data) : next });
      });
    },
    [changed, subject],
  );

  return useMemo(
    () => ({ data, setData, error, loading, missing, reload }),
    [data, setData, error, loading, missing, reload],
  );
}

/** For the extras a screen can do without: a failure shows nothing and keeps what was there. */
export function useQuietResource<T>(
  load: () => Promise<T>,
  deps: readonly unknown[] = [],
  view = '',
): Pick<ResourceState<T>, 'data' | 'setData' | 'reload'> {
  const { data, setData, reload } = useResource(load, deps, view);
  return { data, setData, reload };
}

interface Held<T> {
  subject: readonly unknown[];
  data: T | null;
  error: string;
  loading: boolean;
  missing?: boolean;
}

function nothing<T>(subject: readonly unknown[]): Held<T> {
  return { subject, data: null, error: '', loading: true };
}

function sameItems(a: readonly unknown[], b: readonly unknown[]): boolean {
  return a === b || (a.length === b.length && a.every((item, at) => Object.is(item, b[at])));
}
