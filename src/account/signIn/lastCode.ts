import { isLost } from '@/core/keyedWrites';

import { hasStatus } from './failures';

/** No other code goes out sooner. */
export const RESEND_MS = 60_000;

/** What the last code proves. */
let last = '';

/**
 * Where it is too early for another code the last one is still good: somebody has looked away from the
 * form, or the reply to the first request was lost. `goOn` hears when another can be asked for.
 */
export async function orLastCode<T>(
  what: string,
  request: Promise<T>,
  goOn: (resendAt: number) => T,
): Promise<T> {
  try {
    const sent = await request;
    last = what;
    return sent;
  } catch (failure) {
    const wait = hasStatus(failure, 429) ? (failure.retryAfter ?? Infinity) * 1000 : Infinity;
    if (last === what && wait <= RESEND_MS) return goOn(Date.now() + wait);
    if (isLost(failure)) last = what;
    throw failure;
  }
}
