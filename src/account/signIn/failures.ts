import { ApiError } from '@/core/api';
import { isLost } from '@/core/keyedWrites';
import { message } from '@/kit/data/errors';
import { Alert } from '@/kit/frames/Alert';
import { countedAfter } from '@/locale/counted';

export const hasStatus = (failure: unknown, status: number): failure is ApiError =>
  failure instanceof ApiError && failure.status === status;

/** Tells who was too quick how long to wait; any other failure speaks for itself. */
export async function patiently<T>(request: Promise<T>): Promise<T> {
  try {
    return await request;
  } catch (failure) {
    if (!hasStatus(failure, 429)) throw failure;
    throw new Error(
      failure.retryAfter
        ? `محاولات كثيرة. حاول مجددًا بعد ${countedAfter(failure.retryAfter, 'ثانية')}.`
        : 'محاولات كثيرة. انتظر قليلًا ثم حاول مجددًا.',
      { cause: failure },
    );
  }
}

/** The account asks for a second code, so the new password is set but nobody is signed in. */
export async function orSignInAgain(reset: Promise<unknown>, lead: () => void): Promise<void> {
  try {
    await reset;
  } catch (failure) {
    if (!hasStatus(failure, 428)) throw failure;
    Alert.alert('تم تعيين كلمة المرور', message(failure));
    lead();
  }
}

/**
 * A code counts once. Where the reply to it was lost, the next try is refused, and the password opens
 * what the first one has made. `lostReply` remembers from one try to the next.
 */
export async function orByPassword(
  request: Promise<void>,
  lostReply: { current: boolean },
  enter: () => Promise<void>,
): Promise<void> {
  try {
    await request;
  } catch (refusal) {
    const wasLost = lostReply.current;
    lostReply.current ||= isLost(refusal);
    if (!wasLost || isLost(refusal)) throw refusal;
    await enter().catch((failure: unknown) => {
      throw hasStatus(failure, 428) ? failure : refusal;
    });
  }
}
