import type { MiddlewareHandler } from 'hono';

import type { Caller } from './http';

/** Whoever asks for the same again, since they heard no answer, gets the one that was lost. */
export function onceEach(): MiddlewareHandler<Caller> {
  /** By account, if any, and the name it gave the wish. */
  const answers = new Map<string, Response>();

  return async (call, next) => {
    const key = call.req.header('idempotency-key');
    if (!key) return next();
    const wish = `${call.get('viewer')?.id} ${key}`;
    const before = answers.get(wish);
    if (before) return before.clone();
    await next();
    if (call.res.ok || call.res.status === DONE_BUT_LOCKED) answers.set(wish, call.res.clone());
  };
}

/** A new password was set, and the account asks for its second code as well. */
const DONE_BUT_LOCKED = 428;
