/** One of several runs of the same work, such as a load. Only the newest may use what it found. */
export interface Run {
  readonly current: boolean;
}

/** `next()` starts a run and retires those before it; `stop()` retires them all. */
export function latest() {
  let newest = 0;
  return {
    next(): Run {
      const mine = ++newest;
      return {
        get current() {
          return mine === newest;
        },
      };
    },
    stop(): void {
      newest++;
    },
  };
}
