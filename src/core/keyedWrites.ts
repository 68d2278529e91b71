import { uniqueKey } from '@/lib/randomPart';
import { Unreadable } from '@/lib/read';

import { ApiError, isFromProxy } from './api';

/** The signed-in user. An equal write of the next user gets a new key. */
let keyOwner: number | null = null;
export const setKeyOwner = (user: number | null) => void (keyOwner = user);

interface Key {
  key: string;
  /** The `Idempotency-Key` header of writes that have the `key` in their body: see `send`. */
  attempt: string;
  /** When the key expires, by `performance.now()`: users can change the phone's clock. */
  until: number;
  /** The last try failed, and the server may have carried it out or not. */
  open?: boolean;
  /** The write has succeeded. Its key is kept for a moment, in case of a double tap. */
  done?: boolean;
}

/**
 * Keeps a write from being done twice. Each write has a key, and the server carries out each key once. If no
 * reply came, the same write gets the same key again, unless a later write has succeeded meanwhile.
 */
export function keyedWrites({
  newKey = uniqueKey,
  keptMs = Infinity,
  doubleTapMs = 0,
}: {
  newKey?: () => string;
  /** How long the key of a lost write is kept. */
  keptMs?: number;
  /** An equal write within this time after a success counts as a double tap. */
  doubleTapMs?: number;
} = {}) {
  /** The keys of unanswered and recent writes, by the write as JSON; the oldest first. */
  const keys = new Map<string, Key>();

  /** Once `ask` succeeds, forgets those `earlier` keys that were open before it and weren't tried since. */
  async function ending<T>(earlier: [string, Key][], ask: () => Promise<T>): Promise<T> {
    const reply = await ask();
    for (const [said, key] of earlier) if (key.open && keys.get(said) === key) keys.delete(said);
    return reply;
  }

  /** Loads a page that shows which writes succeeded. Until it's there, another tap is a double tap. */
  async function show<T>(load: () => Promise<T>): Promise<T> {
    const now = performance.now();
    const justDone = [...keys.values()].filter(({ done, until }) => done && until > now);
    const reply = await load();
    for (const key of justDone) key.until = performance.now() + doubleTapMs;
    return reply;
  }

  return {
    /**
     * Calls `post` with the write's key. A write with the key in its body sends `attempt` as the header: a
     * server may repeat a stored error for ever, so `attempt` changes after one. Others send `key` there.
     */
    async send<T>(write: object, post: (key: string, attempt: string) => Promise<T>): Promise<T> {
      const now = performance.now();
      for (const [old, { until }] of keys) if (until <= now) keys.delete(old);
      const said = JSON.stringify([keyOwner, write]);
      const fresh = newKey();
      const known = keys.get(said);
      const { key, attempt } = known ?? { key: fresh, attempt: fresh };
      const until = known && !known.done ? known.until : now + keptMs;
      keys.set(said, { key, attempt, until });
      const earlier = [...keys].slice(0, [...keys.keys()].indexOf(said));
      try {
        const reply = await ending(earlier, () => post(key, attempt));
        const seen = performance.now() + doubleTapMs;
        if (doubleTapMs) keys.set(said, { key, attempt, until: seen, done: true });
        else keys.delete(said);
        return reply;
      } catch (failure) {
        // Another try with this key may have succeeded before this one failed.
        if (keys.get(said)?.key !== key) throw failure;
        const next = hasFailed(failure) ? `${attempt}-` : attempt;
        if (isOutcomeUnknown(failure)) keys.set(said, { key, attempt: next, until, open: true });
        else keys.delete(said);
        throw failure;
      }
    },
    /** Loads a page that shows how unanswered writes ended: equal writes after it are new ones. */
    settleAfter: <T>(load: () => Promise<T>) => ending([...keys], () => show(load)),
    show,
    /**
     * Forgets the keys of unanswered writes, since the user has seen how they ended. Pending writes keep
     * theirs. So do all while a form is open, which hides the page behind it.
     */
    settle(): void {
      if (forms) return;
      for (const [said, { open }] of keys) if (open) keys.delete(said);
    },
  };
}

/** The number of open forms. */
let forms = 0;

/** Keeps all keys while a form is open, whatever loads behind it. Returns the function that ends this. */
export function holdKeys(): () => void {
  forms++;
  return () => void forms--;
}

/** Longer than people keep retrying, and shorter than until they want to buy the same thing again. */
export const KEPT_MS = 30 * 60_000;

/** Whether a failed write may have arrived. Only a refusal (4xx) says that it didn't. */
export const mayHaveArrived = (failure: unknown) =>
  failure instanceof ApiError && !(failure.status >= 400 && failure.status < 500);

/** Whether the server itself has failed. A 502 to 504 comes from a proxy: the server may still be at work. */
const hasFailed = (failure: unknown) => failure instanceof ApiError && failure.status === 500;

/**
 * Whether the outcome of a write is still unknown. The server sends 401, 408 and 429 before it looks at the
 * key, so they say nothing about an earlier try.
 */
export const isOutcomeUnknown = (failure: unknown) =>
  mayHaveArrived(failure) ||
  isFromProxy(failure) ||
  failure instanceof Unreadable ||
  (failure instanceof ApiError && [401, 408, 429].includes(failure.status));
