import type { MiddlewareHandler } from 'hono';

import type { Caller } from './http';

/** Does each call with an `Idempotency-Key` once. The same key again gets the first answer. */
export function onceEach(): MiddlewareHandler<Caller> {
  /** By account, if any, and key. Null for what was refused: it may be tried again. */
  const answers = new Map<string, Promise<Response | null>>();

  return async (call, next) => {
    const key = call.req.header('idempotency-key');
    if (!key) return next();
    const wish = `${call.get('viewer')?.id} ${key}`;
    const first = answers.get(wish);
    // Nothing may come between this look and `set` below.
    const before = first && (await first);
    if (before) return before.clone();
    const answer = next().then(() =>
      call.res.ok || call.res.status === DONE_BUT_LOCKED ? call.res.clone() : null,
    );
    answers.set(wish, answer);
    await answer;
  };
}

/** A new password was set, and the account asks for its second code as well. */
const DONE_BUT_LOCKED = 428;
