import { uniqueKey } from '@/lib/randomPart';
import { Unreadable } from '@/lib/read';

import { ApiError, isFromProxy } from './api';

/** The id of the signed-in user. An equal write by another user gets its own key. */
let keyOwner: number | null = null;
export const setKeyOwner = (user: number | null) => void (keyOwner = user);

interface KeyEntry {
  key: string;
  /** The `Idempotency-Key` header of writes that have the `key` in their body: see `send`. */
  attempt: string;
  /** When the key expires, by `performance.now()`: users can change the phone's clock. */
  until: number;
  /** The last try failed without telling whether the server has carried out the write. */
  lost?: boolean;
  /** The write has succeeded. Its key is kept for a moment, in case of a double tap. */
  done?: boolean;
}

/**
 * Prevents a write from being carried out twice: the server carries out each key only once. If no reply came,
 * an equal write gets the same key again, unless a later write has succeeded meanwhile.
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
  const keys = new Map<string, KeyEntry>();

  /** Calls `ask`. On success, forgets the keys of earlier unanswered writes that weren't retried since. */
  async function settleOnSuccess<T>(
    oldKeys: [string, KeyEntry][],
    ask: () => Promise<T>,
  ): Promise<T> {
    const reply = await ask();
    for (const [json, entry] of oldKeys)
      if (entry.lost && keys.get(json) === entry) keys.delete(json);
    return reply;
  }

  /** Loads data that shows the successful writes. An equal write right after that is still a double tap. */
  async function loadResults<T>(load: () => Promise<T>): Promise<T> {
    const now = performance.now();
    const justDone = [...keys.values()].filter(({ done, until }) => done && until > now);
    const reply = await load();
    for (const entry of justDone) entry.until = performance.now() + doubleTapMs;
    return reply;
  }

  return {
    /**
     * Calls `post` with the write's key. If `post` sends the key in the body, it sends `attempt` as the
     * `Idempotency-Key` header. `attempt` changes after a server error, or the server might repeat its error
     * for ever.
     */
    async send<T>(write: object, post: (key: string, attempt: string) => Promise<T>): Promise<T> {
      const now = performance.now();
      for (const [old, { until }] of keys) if (until <= now) keys.delete(old);
      const json = JSON.stringify([keyOwner, write]);
      const freshKey = newKey();
      const knownKey = keys.get(json);
      const { key, attempt } = knownKey ?? { key: freshKey, attempt: freshKey };
      const isRetry = knownKey !== undefined && !knownKey.done;
      const until = isRetry ? knownKey.until : now + keptMs;
      keys.set(json, { key, attempt, until });
      const oldKeys = [...keys].slice(0, [...keys.keys()].indexOf(json));
      try {
        const reply = await settleOnSuccess(oldKeys, () => post(key, attempt));
        if (doubleTapMs) {
          keys.set(json, { key, attempt, until: performance.now() + doubleTapMs, done: true });
        } else {
          keys.delete(json);
        }
        return reply;
      } catch (failure) {
        // If another try with this key has succeeded meanwhile, its state stays.
        if (keys.get(json)?.key !== key) throw failure;
        const next = isServerError(failure) ? `${attempt}-` : attempt;
        if (isOutcomeUnknown(failure)) keys.set(json, { key, attempt: next, until, lost: true });
        else keys.delete(json);
        throw failure;
      }
    },
    /** Loads data that shows if unanswered writes succeeded. An equal write after that gets a new key. */
    settleAfter: <T>(load: () => Promise<T>) => settleOnSuccess([...keys], () => loadResults(load)),
    loadResults,
    /**
     * Forgets the keys of unanswered writes. Call it when a page has shown the user how they ended. Does
     * nothing while a form is open, since the form hides the page.
     */
    settle(): void {
      if (openFormCount) return;
      for (const [json, { lost }] of keys) if (lost) keys.delete(json);
    },
  };
}

let openFormCount = 0;

/** Makes `settle` keep all keys while a form is open. Returns the function to call when the form closes. */
export function holdKeys(): () => void {
  openFormCount++;
  return () => void openFormCount--;
}

/** How long the key of a lost write is kept: people retry sooner, and make the same purchase again later. */
export const KEY_LIFETIME_MS = 30 * 60_000;

/** Whether the server may have carried out a failed request. A refusal (4xx) means that it hasn't. */
export const mayHaveArrived = (failure: unknown) =>
  failure instanceof ApiError && !(failure.status >= 400 && failure.status < 500);

/** Whether the server itself has failed. After a proxy's 502 to 504 it may still be at work. */
const isServerError = (failure: unknown) => failure instanceof ApiError && failure.status === 500;

/**
 * Whether it is unknown if the server has carried out a write. It sends 401, 408 and 429 before it looks at
 * the key, so they say nothing about an earlier try.
 */
export const isOutcomeUnknown = (failure: unknown) =>
  mayHaveArrived(failure) ||
  isFromProxy(failure) ||
  failure instanceof Unreadable ||
  (failure instanceof ApiError && [401, 408, 429].includes(failure.status));
