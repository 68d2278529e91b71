import { Comms } from '@/core/accountApi';
import { Api } from '@/core/marketApi';
import {
  readAuthConfig,
  readSocialExchange,
  type AuthConfig,
  type SocialExchangeReply,
  type SocialSignup,
} from '@/core/wire/signIn';
import { message } from '@/kit/data/errors';
import type { Run } from '@/lib/latest';

import { hasStatus } from '../signIn/failures';
import { clearSocial, pendingSocial, type SocialSignInAttempt } from './attempt';

/** State of a sign-in after people have returned from the provider. */
export type Arrival =
  | { step: 'checking' }
  | { step: 'refused'; error: string }
  | { step: 'entered'; token: string }
  | { step: 'linked' }
  /** The account has two-factor sign-in. */
  | { step: 'guarded'; attempt: SocialSignInAttempt }
  /** There is no account yet. It needs a name and a phone number. */
  | { step: 'new'; attempt: SocialSignInAttempt; signup: SocialSignup; config: AuthConfig | null };

const MAX_TRIES = 5;
const PAUSE_MS = 800;

/** Exchanges the provider's code. The provider may need a moment to confirm it. */
export async function exchangeCode(
  state: string | undefined,
  code: string,
  run: Run,
): Promise<Arrival> {
  const attempt = await pendingSocial(state);
  if (!attempt) {
    return refused('انتهت صلاحية محاولة الدخول أو بدأت من جهاز آخر. ابدأ من جديد.');
  }
  for (let tries = 0; tries < MAX_TRIES && run.current; tries++) {
    try {
      const reply = await Comms.socialExchange(attempt.state, attempt.key, code);
      const arrival = await arrivalOf(readSocialExchange(reply), attempt);
      if (arrival) return arrival;
    } catch (failure) {
      if (hasStatus(failure, 428)) return { step: 'guarded', attempt };
      if (!hasStatus(failure, 409)) {
        await clearSocial();
        return refused(message(failure));
      }
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    }
  }
  return refused('لم يكتمل الدخول بعد. ارجع وحاول مرة أخرى.');
}

async function arrivalOf(
  { token, linked, signup }: SocialExchangeReply,
  attempt: SocialSignInAttempt,
): Promise<Arrival | null> {
  if (token) return { step: 'entered', token };
  if (linked) return { step: 'linked' };
  if (!signup) return null;
  // Without these settings no code is requested. The server refuses the account if it needs one.
  const config = await Api.authConfig().then(readAuthConfig, () => null);
  return { step: 'new', attempt, signup, config };
}

const refused = (error: string): Arrival => ({ step: 'refused', error });
