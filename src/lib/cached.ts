interface Cached<K, V> {
  /** The fresh value, else the request already under way, else a new one. `force` skips the freshness test. */
  get(key: K, force?: boolean): Promise<V>;
  /** The value last loaded, however old. */
  peek(key: K): V | undefined;
}

/** One value and at most one request in flight per key. A failed load gives the old value when there is one. */
export function cached<K, V>({
  load,
  ttl,
}: {
  load: (key: K) => Promise<V>;
  /** Milliseconds for which a value is fresh. */
  ttl: number;
}): Cached<K, V> {
  const values = new Map<K, { value: V; at: number }>();
  const pending = new Map<K, Promise<V>>();

  async function request(key: K): Promise<V> {
    try {
      const value = await load(key);
      values.set(key, { value, at: Date.now() });
      return value;
    } catch (failure) {
      const old = values.get(key);
      if (old) return old.value;
      throw failure;
    } finally {
      pending.delete(key);
    }
  }

  return {
    get(key, force = false) {
      const held = values.get(key);
      if (held && !force && Date.now() - held.at < ttl) return Promise.resolve(held.value);
      const running = pending.get(key);
      if (running) return running;
      const mine = request(key);
      pending.set(key, mine);
      return mine;
    },
    peek: (key) => values.get(key)?.value,
  };
}
