import { KEYCHAIN } from '@/core/build';
import { isLost } from '@/core/keyedWrites';
import { MINUTE } from '@/lib/durations';
import { flag, number, orNull, record, text } from '@/lib/read';
import { storedJson } from '@/lib/storedJson';
import { secureStore } from '@/platform/secureStore';

import { hasStatus } from './failures';

/** No other code goes out sooner. */
export const RESEND_MS = MINUTE;

const VALID_MS = 5 * MINUTE;

/** Said where nobody knows whether a code has gone out. */
export const UNSURE = 'إن وصلك رمز من 6 أرقام فاكتبه هنا. الرمز صالح لمدة 5 دقائق.';

const KEY = 'tavrio.last-code';

/** The last code that was asked for: the phone may end the app while somebody reads the SMS. */
const last = storedJson({
  where: {
    read: () => secureStore.get(KEY),
    write: (json) =>
      (json === 'null' ? secureStore.delete(KEY) : secureStore.set(KEY, json, KEYCHAIN)).catch(
        () => undefined,
      ),
  },
  /** `what` it proves, and whether a reply said that it was `sent`. */
  clean: orNull(record({ what: text, at: number, sent: flag })),
  fallback: null,
});

export const forgetLastCode = () => last.replace(() => null);

/** Remembers what a code was asked for; without a reply it may have gone out all the same. */
export async function noted<T>(what: string, request: Promise<T>): Promise<T> {
  const at = Date.now();
  try {
    const reply = await request;
    void last.replace(() => ({ what, at, sent: true }));
    return reply;
  } catch (failure) {
    if (isLost(failure)) void last.replace(() => ({ what, at, sent: false }));
    throw failure;
  }
}

/**
 * Where it is too early for another code the last one is still good. `goOn` hears when another can be
 * asked for, and whether the last is known to have been sent.
 */
export async function orLastCode<T>(
  what: string,
  request: Promise<T>,
  goOn: (resendAt: number, sent: boolean) => T,
): Promise<T> {
  try {
    return await noted(what, request);
  } catch (failure) {
    const code = await last.load();
    const isGood = code?.what === what && Date.now() < code.at + VALID_MS;
    if (!isGood || !hasStatus(failure, 429)) throw failure;
    return goOn(Date.now() + (failure.retryAfter ?? 0) * 1000, code.sent);
  }
}
