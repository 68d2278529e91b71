import { createStore, type StoreApi } from 'zustand/vanilla';

import { serial } from './serial';

/** Where a text is kept: a secure key, a file, or a plain variable in a test. */
interface TextPlace {
  read(): Promise<string | null>;
  write(text: string): Promise<void>;
}

interface StoredJson<T> {
  /** What screens read; subscribe to it with zustand's `useStore`. */
  store: StoreApi<T>;
  /** Reads the place once; later calls give the value in memory. Never fails. */
  load(): Promise<T>;
  /**
   * Queued: each change builds on the result of the one before. Published only once written. Fails where
   * the place can't be read: what it holds would be lost.
   */
  update(change: (now: T) => T): Promise<T>;
  /** The same, but what can't be read gives way. */
  replace(change: (now: T) => T): Promise<T>;
}

/**
 * A record that outlives the app. `clean` is the one place where outside data becomes a typed
 * record: what was stored passes through it, and so does what is about to be.
 */
export function storedJson<T>({
  where,
  clean,
  fallback,
}: {
  where: TextPlace;
  clean: (raw: unknown) => T;
  fallback: T;
}): StoredJson<T> {
  const store = createStore<T>(() => fallback);
  const queue = serial();
  let loaded: Promise<void> | undefined;

  function read(): Promise<void> {
    loaded ??= queue(async () => {
      const text = await where.read().catch((failure: unknown) => {
        // It may open later: the next call looks again.
        loaded = undefined;
        throw failure;
      });
      try {
        if (text) store.setState(clean(JSON.parse(text)), true);
      } catch {
        // Unreadable is the same as never written.
      }
    });
    return loaded;
  }

  const write = (change: (now: T) => T) =>
    queue(async () => {
      const next = clean(change(store.getState()));
      await where.write(JSON.stringify(next));
      store.setState(next, true);
      return next;
    });

  return {
    store,
    async load() {
      await read().catch(() => undefined);
      return store.getState();
    },
    async update(change) {
      await read();
      return write(change);
    },
    replace: write,
  };
}
