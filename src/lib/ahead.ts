/** A reply that was asked for in advance. */
interface Ahead<T> {
  answer: Promise<T>;
  /** The reply itself once it is there, for a first drawing that can't wait for a promise. */
  known?: T;
}

const FRESH_MS = 60_000;

/**
 * Sends a request before the screen that needs it exists. `ask` sends it, `take` gives it to the first
 * caller. It is dropped after a minute, or when `circumstances`, which names all that the reply depends
 * on, gives another text than when it was sent.
 */
export function askedAhead<T extends object>(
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
        (answer) => (mine.known = answer),
        // A failure isn't handed out: the screen sends its own request.
        () => held === mine && (held = undefined),
      );
    },
    take() {
      const mine = held;
      held = undefined;
      const fits = mine?.asked === circumstances() && Date.now() - mine.at < FRESH_MS;
      return fits ? mine : undefined;
    },
  };
}
