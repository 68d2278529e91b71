/** An answer that was asked for before anybody needed it. */
interface Ahead<T> {
  answer: Promise<T>;
  /** The answer itself, once it is there: a first drawing can show it. */
  known?: T;
}

const FRESH_MS = 60_000;

/**
 * Lets a request travel while the screen that shows it is still being made. `circumstances` names
 * what the answer depends on: when that has changed, or a minute has passed, it is of no use.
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
        // Whoever comes later asks anew.
        () => held === mine && (held = undefined),
      );
    },
    /** For whoever comes first. */
    take() {
      const mine = held;
      held = undefined;
      const fits = mine?.asked === circumstances() && Date.now() - mine.at < FRESH_MS;
      return fits ? mine : undefined;
    },
  };
}
