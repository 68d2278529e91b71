import type { MiddlewareHandler } from 'hono';

import type { Caller } from './http';

/** Whoever asks for the same again, since they heard no answer, gets the one that was lost. */
export function onceEach(): MiddlewareHandler<Caller> {
  /** By account and the name it gave the wish. */
  const answers = new Map<string, Response>();

  return async (call, next) => {
    const key = call.req.header('idempotency-key');
    const viewer = call.get('viewer');
    if (!key || !viewer) return next();
    const wish = `${viewer.id} ${key}`;
    const before = answers.get(wish);
    if (before) return before.clone();
    await next();
    if (call.res.ok) answers.set(wish, call.res.clone());
  };
}
