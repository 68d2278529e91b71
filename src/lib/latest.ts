/** One run of a task that may be started again, such as a load. Only the newest run may use its result. */
export interface Run {
  readonly current: boolean;
}

/** `next()` starts a run and makes the older ones outdated; `stop()` makes all of them outdated. */
export function latest() {
  let newest = 0;
  return {
    next(): Run {
      const run = ++newest;
      return {
        get current() {
          return run === newest;
        },
      };
    },
    stop(): void {
      newest++;
    },
  };
}
