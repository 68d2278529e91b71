import { ApiError } from '@/core/api';
import { mayHaveArrived } from '@/core/keyedWrites';
import { message } from '@/kit/data/errors';
import { Alert } from '@/kit/frames/Alert';
import { countedAfterPreposition } from '@/locale/counted';

export const hasStatus = (failure: unknown, status: number): failure is ApiError =>
  failure instanceof ApiError && failure.status === status;

/** Tells people who tried too often how long to wait. Other errors stay as they are. */
export async function withWaitingTime<T>(request: Promise<T>): Promise<T> {
  try {
    return await request;
  } catch (failure) {
    if (!hasStatus(failure, 429)) throw failure;
    throw new Error(
      failure.retryAfter
        ? `محاولات كثيرة. حاول مجددًا بعد ${countedAfterPreposition(failure.retryAfter, 'ثانية')}.`
        : 'محاولات كثيرة. انتظر قليلًا ثم حاول مجددًا.',
      { cause: failure },
    );
  }
}

/**
 * Waits for a registration or a password reset. An account with two-factor sign-in isn't signed in by that, so the
 * sign-in form opens.
 */
export async function openSignInIfNeeded(
  request: Promise<unknown>,
  openSignIn: () => void,
): Promise<void> {
  try {
    await request;
  } catch (failure) {
    if (!hasStatus(failure, 428)) throw failure;
    Alert.alert('تم تعيين كلمة المرور', message(failure));
    openSignIn();
  }
}

/**
 * Waits for a registration or a password reset. If its reply gets lost, the server may have carried it out.
 * Then the next try is refused, because its code is used up. In that case, this signs in with the password.
 * `lostReply` remembers that a reply was lost.
 */
export async function orSignInWithPassword(
  request: Promise<void>,
  lostReply: { current: boolean },
  signIn: () => Promise<void>,
): Promise<void> {
  try {
    await request;
  } catch (failure) {
    if (mayHaveArrived(failure)) {
      lostReply.current = true;
      throw failure;
    }
    if (!lostReply.current) throw failure;
    await signInAfterLostReply(signIn, failure);
  }
}

/** Signs in. If that fails, too, throws the `refusal` of the second try. */
async function signInAfterLostReply(signIn: () => Promise<void>, refusal: unknown): Promise<void> {
  await signIn().catch((failure: unknown) => {
    // The password is right, but a two-factor code is needed.
    if (hasStatus(failure, 428)) throw failure;
    throw refusal;
  });
}
