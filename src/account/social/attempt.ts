import { Comms } from '@/core/accountApi';
import { API_URL } from '@/core/settings';
import { readSocialBegin } from '@/core/wire/signIn';
import { number, oneOf, record, text, type Read } from '@/lib/read';
import { links } from '@/platform/links';
import { secureStore } from '@/platform/secureStore';

// Signing in with an account at Google, Apple or Facebook leaves the app for the provider's page. What is
// needed at the return waits on the phone.

/** The one attempt under way. */
export type SocialSignInAttempt = Read<typeof readAttempt>;
const readAttempt = record({
  /** Comes back with the person. */
  state: text,
  /** Never leaves for the provider: proves that the attempt began on this phone. */
  key: text,
  mode: oneOf('login', 'link'),
  at: number,
});

const KEY = 'tavrio.social.pending';
const LIFE_MS = 900_000;

/** Where the phone's key store fails, people come back all the same, unless the app was closed. */
let underWay: SocialSignInAttempt | undefined;

/** Opens the provider's page. "link" adds the provider to the account that is signed in. */
export async function startSocial(
  provider: string,
  mode: SocialSignInAttempt['mode'] = 'login',
): Promise<void> {
  const { state, key, url } = readSocialBegin(await Comms.socialBegin(provider, mode));
  const attempt: SocialSignInAttempt = { state, key, mode, at: Date.now() };
  underWay = attempt;
  await secureStore.set(KEY, JSON.stringify(attempt)).catch(() => undefined);
  // A marketplace on the developer's own machine serves the page itself.
  if (!url.startsWith('https://') && !url.startsWith(`${API_URL}/`)) {
    throw new Error('رابط الدخول غير صالح.');
  }
  await links.leaveFor(url);
}

/** The attempt that a returning link belongs to; null when it is too old or another phone's. */
export async function pendingSocial(state?: string): Promise<SocialSignInAttempt | null> {
  try {
    const attempt = underWay ?? readAttempt(JSON.parse((await secureStore.get(KEY)) ?? 'null'));
    const age = Date.now() - attempt.at;
    return state && attempt.state === state && age <= LIFE_MS ? attempt : null;
  } catch {
    return null;
  }
}

/** It has come to its end: an app that starts anew right then doesn't follow its link again. */
export function clearSocial(): Promise<void> {
  links.forgetNewest();
  underWay = undefined;
  return secureStore.delete(KEY).catch(() => undefined);
}
