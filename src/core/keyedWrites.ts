import { ApiError } from './api';

/**
 * Gives each write a key, by which the server tells a new one from one that was sent again. A write
 * that no reply came for may have arrived: the same again keeps its key, for so many milliseconds.
 */
export function keyedWrites(newKey: () => string, keptFor = Infinity) {
  const unanswered = new Map<string, { key: string; at: number }>();
  return {
    async send<T>(write: object, post: (key: string) => Promise<T>): Promise<T> {
      const said = JSON.stringify(write);
      const lost = unanswered.get(said);
      const sent =
        lost && Date.now() - lost.at < keptFor ? lost : { key: newKey(), at: Date.now() };
      try {
        const reply = await post(sent.key);
        unanswered.delete(said);
        return reply;
      } catch (failure) {
        if (isLost(failure)) unanswered.set(said, sent);
        else unanswered.delete(said);
        throw failure;
      }
    },
    /** People see where they stand: a repeat is a new wish from now on. */
    settle: () => unanswered.clear(),
  };
}

/** Longer than anybody tries again, and shorter than it takes to want the same once more. */
export const KEPT_MS = 30 * 60_000;

/** Only a refusal is an answer: a broken connection or server, or a reply from elsewhere, tells nothing. */
export const isLost = (failure: unknown) =>
  failure instanceof ApiError && !(failure.status >= 400 && failure.status < 500);
