/** A reply that was asked for in advance. */
interface Ahead<T> {
  answer: Promise<T>;
  /** The reply, once it has arrived. The first render needs it, because it can't wait for a promise. */
  known?: T;
}

const FRESH_MS = 60_000;

/**
 * Sends a request before the screen that needs it exists. `ask` sends it; `take` returns its reply, but
 * only once. The reply is dropped after a minute, or when `circumstances()`, a text with everything that
 * the reply depends on, has changed since the request.
 */
export function prefetcher<T extends object>(
  ask: () => Promise<T>,
  circumstances: () => string,
): { ask(): void; take(): Ahead<T> | undefined } {
  type Held = Ahead<T> & { asked: string; at: number };
  let held: Held | undefined;
  return {
    ask() {
      const mine: Held = { answer: ask(), asked: circumstances(), at: Date.now() };
      held = mine;
      mine.answer.then(
        (answer) => {
          mine.known = answer;
        },
        () => {
          // A failed reply is dropped: the screen sends its own request.
          if (held === mine) held = undefined;
        },
      );
    },
    take() {
      const mine = held;
      held = undefined;
      if (mine?.asked !== circumstances()) return undefined;
      return Date.now() - mine.at < FRESH_MS ? mine : undefined;
    },
  };
}
