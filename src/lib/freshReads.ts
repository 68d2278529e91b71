/** Prevents outdated replies: `read` repeats its request if something has changed in the meantime. */
export function freshReads() {
  let changes = 0;
  const changed = () => void changes++;
  return {
    /** Marks replies that are still on their way as outdated. */
    changed,
    /** Wraps a request that changes something: calls `changed` when it starts and when it ends. */
    change<T>(request: Promise<T>): Promise<T> {
      changed();
      return request.finally(changed);
    },
    /** Repeats the request until nothing changes during it. */
    async read<T>(ask: () => Promise<T>): Promise<T> {
      for (;;) {
        const before = changes;
        const reply = await ask();
        if (before === changes) return reply;
      }
    },
  };
}
