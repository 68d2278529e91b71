import { ApiError } from '@/core/api';
import { Alert } from '@/kit/Alert';
import { message } from '@/kit/errors';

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
        ? `محاولات كثيرة. حاول مجددًا بعد ${failure.retryAfter} ثانية.`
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
