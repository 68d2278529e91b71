import { createStore, type StoreApi } from 'zustand/vanilla';

import { serial } from './serial';

/** Stores one text in a secure key, a file, or a variable of a test. */
interface TextPlace {
  read(): Promise<string | null>;
  write(text: string): Promise<void>;
}

interface StoredJson<T> {
  /** The current value. Screens subscribe to it with zustand's `useStore`. */
  store: StoreApi<T>;
  /** Reads the stored value once; later calls give the one in memory. Never fails. */
  load(): Promise<T>;
  /**
   * Applies the change after all earlier ones, writes the result, and then puts it into `store`. Fails if
   * the stored value can't be read, since the change would overwrite it.
   */
  update(change: (value: T) => T): Promise<T>;
  /** Like `update`, but without reading first, so it also overwrites a stored value that can't be read. */
  replace(change: (value: T) => T): Promise<T>;
}

/**
 * A value that is stored as JSON. `clean` turns whatever was stored into a valid value, and also checks
 * each value before it is written.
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

  function readOnce(): Promise<void> {
    loaded ??= queue(async () => {
      const text = await where.read().catch((failure: unknown) => {
        // The storage may work again later, so the next call tries again.
        loaded = undefined;
        throw failure;
      });
      try {
        if (text) store.setState(clean(JSON.parse(text)), true);
      } catch {
        // Invalid JSON is ignored, as if nothing had been stored.
      }
    });
    return loaded;
  }

  const write = (change: (value: T) => T) =>
    queue(async () => {
      const next = clean(change(store.getState()));
      await where.write(JSON.stringify(next));
      store.setState(next, true);
      return next;
    });

  return {
    store,
    async load() {
      await readOnce().catch(() => undefined);
      return store.getState();
    },
    async update(change) {
      await readOnce();
      return write(change);
    },
    replace: write,
  };
}
