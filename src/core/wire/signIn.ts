import { flag, maybe, or, record, text, where, type Read } from '@/lib/read';

/** How accounts are opened and recovered at the moment. */
export type AuthConfig = Read<typeof readAuthConfig>;
export const readAuthConfig = record({
  /** A new account first proves its number with an SMS code. */
  otpRequired: or(flag, false),
  /** A forgotten password can be replaced with the help of an SMS code. */
  resetAvailable: or(flag, false),
});

/** What the server says about a code it has sent. */
export const readOtpRequest = record({ note: maybe(text) });

/** The providers' names, which are the same in every language. */
export const SOCIAL_LABEL: Readonly<Record<string, string>> = {
  google: 'Google',
  apple: 'Apple',
  facebook: 'Facebook',
};

const filled = where(text, Boolean);

export type SocialBeginReply = Read<typeof readSocialBegin>;
/** `state` and `key` name the attempt; `url` is the provider's page. */
export const readSocialBegin = record({ state: filled, key: filled, url: filled });

/** Somebody the provider knows, and the marketplace doesn't yet. */
export type SocialSignup = Read<typeof readSocialSignup>;
const readSocialSignup = record({ provider: text, email: maybe(text), name: maybe(text) });

export type SocialExchangeReply = Read<typeof readSocialExchange>;
export const readSocialExchange = record({
  token: maybe(filled),
  linked: maybe(flag),
  signup: maybe(readSocialSignup),
});

export const readToken = record({ token: filled });

/** A new password signs in at once, as a rule. */
export const readRecovered = record({ token: maybe(filled) });
