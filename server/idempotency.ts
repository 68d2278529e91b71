import type { MiddlewareHandler } from 'hono';

import type { HonoEnv } from './http';

/** Middleware that runs requests with the same `Idempotency-Key` only once, and repeats the first reply. */
export function idempotency(): MiddlewareHandler<HonoEnv> {
  /** Replies by account and key; null for refused requests, which may be tried again. */
  const replies = new Map<string, Promise<Response | null>>();

  return async (call, next) => {
    const key = call.req.header('idempotency-key');
    if (!key) return next();
    const requestKey = `${call.get('viewer')?.id} ${key}`;
    // If `get` finds nothing, no `await` may come before `set`, or two equal requests would both run.
    const firstRequest = replies.get(requestKey);
    if (firstRequest) {
      const firstReply = await firstRequest;
      if (firstReply) return firstReply.clone();
    }
    const reply = next().then(() => {
      const isDone = call.res.ok || call.res.status === DONE_BUT_LOCKED;
      return isDone ? call.res.clone() : null;
    });
    replies.set(requestKey, reply);
    await reply;
  };
}

/** The status of a password reset that worked, but still needs the second factor for the sign-in. */
const DONE_BUT_LOCKED = 428;
