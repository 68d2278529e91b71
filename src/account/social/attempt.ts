import { Comms } from '@/core/accountApi';
import { API_URL } from '@/core/settings';
import { readSocialBegin } from '@/core/wire/signIn';
import { number, oneOf, record, text, type Read } from '@/lib/read';
import { links } from '@/platform/links';
import { secureStore } from '@/platform/secureStore';

// Signing in with Google, Apple or Facebook leaves the app for the provider's page. The phone stores the
// attempt until the user returns.

/** A sign-in that has begun. There is only one at a time. */
export type SocialSignInAttempt = Read<typeof readAttempt>;
const readAttempt = record({
  /** Sent to the provider, which adds it to the link back to the app. */
  state: text,
  /** Never sent to the provider. Proves that the sign-in began on this phone. */
  key: text,
  mode: oneOf('login', 'link'),
  at: number,
});

const KEY = 'tavrio.social.pending';
const MAX_AGE_MS = 900_000;

/** A copy in memory, in case the phone's key store fails. */
let currentAttempt: SocialSignInAttempt | undefined;

/** Opens the provider's page. "link" adds the provider to the account that is signed in. */
export async function startSocial(
  provider: string,
  mode: SocialSignInAttempt['mode'] = 'login',
): Promise<void> {
  const { state, key, url } = readSocialBegin(await Comms.socialBegin(provider, mode));
  const attempt: SocialSignInAttempt = { state, key, mode, at: Date.now() };
  currentAttempt = attempt;
  await secureStore.set(KEY, JSON.stringify(attempt)).catch(() => undefined);
  // A local marketplace serves this page itself.
  if (!url.startsWith('https://') && !url.startsWith(`${API_URL}/`)) {
    throw new Error('رابط الدخول غير صالح.');
  }
  await links.leaveFor(url);
}

/** The sign-in that a returning link belongs to; null if it is too old or began on another phone. */
export async function pendingSocial(state?: string): Promise<SocialSignInAttempt | null> {
  try {
    const attempt =
      currentAttempt ?? readAttempt(JSON.parse((await secureStore.get(KEY)) ?? 'null'));
    const age = Date.now() - attempt.at;
    return state && attempt.state === state && age <= MAX_AGE_MS ? attempt : null;
  } catch {
    return null;
  }
}

/** Ends the sign-in. A restart of the app then doesn't open its link again. */
export function clearSocial(): Promise<void> {
  links.forgetNewest();
  currentAttempt = undefined;
  return secureStore.delete(KEY).catch(() => undefined);
}
