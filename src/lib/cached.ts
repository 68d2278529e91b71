interface Cached<K, V> {
  /** Gives the fresh value, or else loads it, once for all callers. `force` always loads. */
  get(key: K, force?: boolean): Promise<V>;
  /** The value last loaded, however old. */
  peek(key: K): V | undefined;
}

/** A cache that runs one request per key at a time. If a load fails, it gives the old value, if any. */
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
