import { uniqueKey } from '@/lib/randomPart';
import { Unreadable } from '@/lib/read';

import { ApiError, isForeign } from './api';

/** Whose writes they are: whoever has the phone next does the same anew. */
let writer: number | null = null;
export const setWriter = (user: number | null) => void (writer = user);

interface Key {
  key: string;
  /** What the header says in its place: see `send`. */
  attempt: string;
  /** Not by the clock: people set it. */
  until: number;
  /** Its last try has ended, and nobody knows how. */
  open?: boolean;
  /** It has gone through. */
  done?: boolean;
}

/**
 * Keeps a write from being done twice. Each goes out with a key, and the server does one key's write
 * once. Until its reply has come a write may have arrived: the same write again gets the same key,
 * unless a later one has gone through meanwhile.
 */
export function keyedWrites({
  newKey = uniqueKey,
  keptMs = Infinity,
  doubleTapMs = 0,
}: {
  newKey?: () => string;
  /** How long the key of a lost write is kept. */
  keptMs?: number;
  /** For so long after a success was seen, the same write counts as another tap of the same press. */
  doubleTapMs?: number;
} = {}) {
  /** Of writes without a reply, by the write as JSON; the oldest first. */
  const keys = new Map<string, Key>();

  /** A success of `ask` ends those of the keys that were open when it began, and not tried since. */
  async function ending<T>(earlier: [string, Key][], ask: () => Promise<T>): Promise<T> {
    const reply = await ask();
    for (const [said, key] of earlier) if (key.open && keys.get(said) === key) keys.delete(said);
    return reply;
  }

  /** Loads what shows the user which writes have gone through: until then they may go on tapping. */
  async function show<T>(load: () => Promise<T>): Promise<T> {
    const now = performance.now();
    const justDone = [...keys.values()].filter(({ done, until }) => done && until > now);
    const reply = await load();
    for (const key of justDone) key.until = performance.now() + doubleTapMs;
    return reply;
  }

  return {
    /**
     * A server may keep even a failure for the key in a header, and repeat it for ever: after one,
     * `attempt` is another. It is for writes that hold the `key` besides; others would be done twice.
     */
    async send<T>(write: object, post: (key: string, attempt: string) => Promise<T>): Promise<T> {
      const now = performance.now();
      for (const [old, { until }] of keys) if (until <= now) keys.delete(old);
      const said = JSON.stringify([writer, write]);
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
        // Another try with this key may have gone through before this one gave up.
        if (keys.get(said)?.key !== key) throw failure;
        const next = hasFailed(failure) ? `${attempt}-` : attempt;
        if (leavesOpen(failure)) keys.set(said, { key, attempt: next, until, open: true });
        else keys.delete(said);
        throw failure;
      }
    },
    /** Loads what shows the user how the writes that got no reply have ended. */
    look: <T>(load: () => Promise<T>) => ending([...keys], () => show(load)),
    show,
    /**
     * The user has seen how things stand: what they do next is new. Not so what is still on its way, nor
     * what a form in front of the page holds.
     */
    settle(): void {
      if (forms) return;
      for (const [said, { open }] of keys) if (open) keys.delete(said);
    },
  };
}

/** How many forms stand open. */
let forms = 0;

/** Until the function that it gives is called, whatever loads behind the form ends no key. */
export function holdKeys(): () => void {
  forms++;
  return () => void forms--;
}

/** Longer than people keep trying, and shorter than it takes to want the same thing once more. */
export const KEPT_MS = 30 * 60_000;

/**
 * Whether a write may have arrived although it failed. Only a refusal (4xx) says that it didn't: no
 * reply, a broken one and a server error leave it open.
 */
export const isLost = (failure: unknown) =>
  failure instanceof ApiError && !(failure.status >= 400 && failure.status < 500);

/** Whether the server itself has failed. What is said in its place (502 to 504) leaves it at work. */
const hasFailed = (failure: unknown) => failure instanceof ApiError && failure.status === 500;

/**
 * Whether it is still unknown what became of a write. Who is turned away at the door (not signed in, too
 * slow, too often) hears nothing about an earlier try.
 */
export const leavesOpen = (failure: unknown) =>
  isLost(failure) ||
  isForeign(failure) ||
  failure instanceof Unreadable ||
  (failure instanceof ApiError && [401, 408, 429].includes(failure.status));
