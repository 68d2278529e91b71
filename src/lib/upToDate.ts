/** Keeps replies and changes in step: what is read always tells of the time after the last change. */
export function upToDate() {
  let changes = 0;
  const changed = () => void changes++;
  return {
    /** Something is otherwise than a reply on its way may tell. */
    changed,
    /** Counts when it begins, and again when the server has it. */
    change<T>(request: Promise<T>): Promise<T> {
      changed();
      return request.finally(changed);
    },
    /** Asks again when something was changed while the reply was on its way. */
    async read<T>(ask: () => Promise<T>): Promise<T> {
      for (;;) {
        const before = changes;
        const reply = await ask();
        if (before === changes) return reply;
      }
    },
  };
}
