import { ApiError } from './api';

/**
 * Gives each write a key, by which the server tells a new one from one that was sent again. A write
 * that no reply came for may have arrived: the same again keeps its key, for so many milliseconds.
 * So does a second tap: the same again within `tapMs` of its answer.
 */
export function keyedWrites(newKey: () => string, keptFor = Infinity, tapMs = 0) {
  const known = new Map<string, { key: string; until: number }>();
  return {
    async send<T>(write: object, post: (key: string) => Promise<T>): Promise<T> {
      const said = JSON.stringify(write);
      const before = known.get(said);
      const sent =
        before && Date.now() < before.until
          ? before
          : { key: newKey(), until: Date.now() + keptFor };
      try {
        const reply = await post(sent.key);
        if (tapMs) known.set(said, { ...sent, until: Date.now() + tapMs });
        else known.delete(said);
        return reply;
      } catch (failure) {
        if (isLost(failure)) known.set(said, sent);
        else known.delete(said);
        throw failure;
      }
    },
    /** People see where they stand: a repeat is a new wish from now on. */
    settle: () => known.clear(),
  };
}

/** Longer than anybody tries again, and shorter than it takes to want the same once more. */
export const KEPT_MS = 30 * 60_000;

/** Only a refusal is an answer: a broken connection or server, or a reply from elsewhere, tells nothing. */
export const isLost = (failure: unknown) =>
  failure instanceof ApiError && !(failure.status >= 400 && failure.status < 500);
