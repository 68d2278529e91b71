import { createStore, type StoreApi } from 'zustand/vanilla';

import { serial } from './serial';

/** The storage of one text: a secure key, a file, or a variable in a test. */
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
  update(change: (now: T) => T): Promise<T>;
  /** As `update`, but doesn't read the stored value first: it overwrites one that can't be read. */
  replace(change: (now: T) => T): Promise<T>;
}

/**
 * A value that is stored as JSON. `clean` makes a valid value of whatever was stored, and also checks each
 * value before it is written.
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
        // The storage may open later: the next call reads again.
        loaded = undefined;
        throw failure;
      });
      try {
        if (text) store.setState(clean(JSON.parse(text)), true);
      } catch {
        // Broken JSON counts as never written.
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
