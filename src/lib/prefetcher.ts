/** A reply that was asked for in advance. */
interface EarlyReply<T> {
  answer: Promise<T>;
  /** The reply, once it has arrived. The first render needs it, because it can't wait for a promise. */
  data?: T;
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
): { ask(): void; take(): EarlyReply<T> | undefined } {
  type Prefetched = EarlyReply<T> & { circumstances: string; at: number };
  let prefetched: Prefetched | undefined;
  return {
    ask() {
      const request: Prefetched = { answer: ask(), circumstances: circumstances(), at: Date.now() };
      prefetched = request;
      request.answer.then(
        (answer) => {
          request.data = answer;
        },
        () => {
          // A failed reply is dropped: the screen sends its own request.
          if (prefetched === request) prefetched = undefined;
        },
      );
    },
    take() {
      const request = prefetched;
      prefetched = undefined;
      if (request?.circumstances !== circumstances()) return undefined;
      return Date.now() - request.at < FRESH_MS ? request : undefined;
    },
  };
}
