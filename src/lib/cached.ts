interface Cached<K, V> {
  /** Returns the value while it is fresh, otherwise loads it. `force` loads it in any case. */
  get(key: K, force?: boolean): Promise<V>;
  /** The value loaded last, however old. */
  peek(key: K): V | undefined;
}

/** A cache that runs one request per key at a time. If a load fails, it returns the old value, if any. */
export function cached<K, V>({
  load,
  ttl,
}: {
  load: (key: K) => Promise<V>;
  /** How long a value stays fresh, in milliseconds. */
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
      const entry = values.get(key);
      if (entry && !force && Date.now() - entry.at < ttl) return Promise.resolve(entry.value);
      const running = pending.get(key);
      if (running) return running;
      const reply = request(key);
      pending.set(key, reply);
      return reply;
    },
    peek: (key) => values.get(key)?.value,
  };
}
