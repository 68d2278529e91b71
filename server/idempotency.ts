import type { MiddlewareHandler } from 'hono';

import type { Caller } from './http';

/** Middleware that runs requests with the same `Idempotency-Key` only once, and repeats the first reply. */
export function idempotency(): MiddlewareHandler<Caller> {
  /** Replies by account and key; null for refused requests, which may be tried again. */
  const answers = new Map<string, Promise<Response | null>>();

  return async (call, next) => {
    const key = call.req.header('idempotency-key');
    if (!key) return next();
    const requestKey = `${call.get('viewer')?.id} ${key}`;
    const first = answers.get(requestKey);
    // If `get` finds nothing, no `await` may come before `set`, or two equal requests would both run.
    const before = first && (await first);
    if (before) return before.clone();
    const answer = next().then(() =>
      call.res.ok || call.res.status === DONE_BUT_LOCKED ? call.res.clone() : null,
    );
    answers.set(requestKey, answer);
    await answer;
  };
}

/** The status of a password reset that worked, but still needs the second factor for the sign-in. */
const DONE_BUT_LOCKED = 428;
