/**
 * Drops replies that a change has overtaken: `read` gives one that was asked for after the last change.
 */
export function upToDate() {
  let changes = 0;
  const changed = () => void changes++;
  return {
    /** Replies on their way are out of date now. */
    changed,
    /** For a request that changes something: makes replies out of date as it goes out and as it ends. */
    change<T>(request: Promise<T>): Promise<T> {
      changed();
      return request.finally(changed);
    },
    /** Asks again for as long as something changes while the reply is on its way. */
    async read<T>(ask: () => Promise<T>): Promise<T> {
      for (;;) {
        const before = changes;
        const reply = await ask();
        if (before === changes) return reply;
      }
    },
  };
}
