import { checked, flag, maybe, or, record, text, type Read } from '@/lib/read';

/** Whether SMS codes are needed for a new account, and available for a new password. */
export type AuthConfig = Read<typeof readAuthConfig>;
export const readAuthConfig = record({
  otpRequired: or(flag, false),
  resetAvailable: or(flag, false),
});

/** The server's message about the code that it has sent. */
export const readOtpRequest = record({ note: maybe(text) });

/** The names are the same in every language. */
export const SOCIAL_LABEL: Readonly<Record<string, string>> = {
  google: 'Google',
  apple: 'Apple',
  facebook: 'Facebook',
};

const filledText = checked(text, Boolean);

export type SocialBeginReply = Read<typeof readSocialBegin>;
/** `state` and `key` identify the attempt; `url` is the provider's page. */
export const readSocialBegin = record({ state: filledText, key: filledText, url: filledText });

/** The provider's data about a person who has no account on the marketplace yet. */
export type SocialSignup = Read<typeof readSocialSignup>;
const readSocialSignup = record({ provider: text, email: maybe(text), name: maybe(text) });

export type SocialExchangeReply = Read<typeof readSocialExchange>;
export const readSocialExchange = record({
  token: maybe(filledText),
  linked: maybe(flag),
  signup: maybe(readSocialSignup),
});

export const readToken = record({ token: filledText });

/** The reply to a password reset. If it contains a token, the user is signed in. */
export const readPasswordReset = record({ token: maybe(filledText) });
