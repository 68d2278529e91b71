import { randomPart } from '@/lib/randomPart';

import { ApiError } from './api';

interface Key {
  key: string;
  until: number;
}

/**
 * Keeps a write from being done twice. Each goes out with a key, and the server does one key's write
 * once. Until its reply has come a write may have arrived: the same write again gets the same key.
 */
export function keyedWrites({
  newKey = () => `${Date.now()}-${randomPart()}-${randomPart()}`,
  keptMs = Infinity,
  doubleTapMs = 0,
}: {
  newKey?: () => string;
  /** How long the key of a lost write is kept. */
  keptMs?: number;
  /** For so long after a success, the same write counts as the second tap of a double tap. */
  doubleTapMs?: number;
} = {}) {
  /** Of writes without a reply, by the write as JSON. */
  const keys = new Map<string, Key>();
  return {
    async send<T>(write: object, post: (key: string) => Promise<T>): Promise<T> {
      const now = Date.now();
      for (const [old, { until }] of keys) if (until <= now) keys.delete(old);
      const said = JSON.stringify(write);
      const sent = keys.get(said) ?? { key: newKey(), until: now + keptMs };
      keys.set(said, sent);
      try {
        const reply = await post(sent.key);
        if (doubleTapMs) keys.set(said, { ...sent, until: Date.now() + doubleTapMs });
        else keys.delete(said);
        return reply;
      } catch (failure) {
        if (isLost(failure)) keys.set(said, sent);
        else keys.delete(said);
        throw failure;
      }
    },
    /** The user has seen how things stand: the same write again is a new one from now on. */
    settle: () => keys.clear(),
  };
}

/** Longer than people keep trying, and shorter than it takes to want the same thing once more. */
export const KEPT_MS = 30 * 60_000;

/**
 * Whether a write may have arrived although it failed. Only a refusal (4xx) says that it didn't: no
 * reply, a broken one and a server error leave it open.
 */
export const isLost = (failure: unknown) =>
  failure instanceof ApiError && !(failure.status >= 400 && failure.status < 500);
