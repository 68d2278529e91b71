import { KEYCHAIN } from '@/core/build';
import { mayHaveArrived } from '@/core/keyedWrites';
import { MINUTE } from '@/lib/durations';
import { flag, number, orNull, record, text } from '@/lib/read';
import { storedJson } from '@/lib/storedJson';
import { secureStore } from '@/platform/secureStore';

import { hasStatus } from './failures';

/** Shortest time between two codes. */
export const RESEND_MS = MINUTE;

const VALID_MS = 5 * MINUTE;

/** Shown if it is unknown whether a code was sent. */
export const UNSURE = 'إن وصلك رمز من 6 أرقام فاكتبه هنا. الرمز صالح لمدة 5 دقائق.';

const KEY = 'tavrio.last-code';

/** The last requested code. Saved, because Android may end the app while people read the SMS. */
const storedCode = storedJson({
  where: {
    read: () => secureStore.get(KEY),
    write: (json) =>
      (json === 'null' ? secureStore.delete(KEY) : secureStore.set(KEY, json, KEYCHAIN)).catch(
        () => undefined,
      ),
  },
  /** `what` names the code's purpose and receiver; `sent` is true if a reply has confirmed the code. */
  clean: orNull(record({ what: text, at: number, sent: flag })),
  fallback: null,
});

export const forgetLastCode = () => storedCode.replace(() => null);

/** Remembers the request for a code. If the reply is lost, the code may have been sent all the same. */
export async function rememberCode<T>(codeId: string, request: Promise<T>): Promise<T> {
  const time = Date.now();
  try {
    const reply = await request;
    void storedCode.replace(() => ({ what: codeId, at: time, sent: true }));
    return reply;
  } catch (failure) {
    if (mayHaveArrived(failure)) {
      void storedCode.replace(() => ({ what: codeId, at: time, sent: false }));
    }
    throw failure;
  }
}

/** Requests a code. If it is too early for a new one, the last one is used, if it is still valid. */
export async function requestCode<T>(
  codeId: string,
  request: Promise<T>,
  reuseLast: (resendAt: number, isConfirmed: boolean) => T,
): Promise<T> {
  try {
    return await rememberCode(codeId, request);
  } catch (failure) {
    const code = await storedCode.load();
    const isValid = code?.what === codeId && Date.now() < code.at + VALID_MS;
    if (!isValid || !hasStatus(failure, 429)) throw failure;
    return reuseLast(Date.now() + (failure.retryAfter ?? 0) * 1000, code.sent);
  }
}
