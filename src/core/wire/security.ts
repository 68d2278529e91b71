import {
  flag,
  itemsOf,
  list,
  maybe,
  number,
  oneOf,
  or,
  orNull,
  record,
  text,
  type Read,
} from '@/lib/read';

import { readId } from './id';
import { readIdentityStatus } from './identity';

export type EmailDigest = Read<typeof readEmailDigest>;
export const readEmailDigest = oneOf('daily', 'weekly', 'off');

/** The ways to sign in to an account, and whether they are verified. */
export type SecurityOverview = Read<typeof readSecurity>;
export const readSecurity = record({
  phone: or(text, ''),
  phoneVerified: or(flag, false),
  /** Whether the server can send codes by SMS. */
  otpAvailable: or(flag, false),
  email: record({
    email: orNull(text),
    /** The new address, until the user has entered the code sent to it. */
    pendingEmail: orNull(text),
    verified: or(flag, false),
    /** Whether the server can send codes by e-mail. */
    available: or(flag, false),
    digest: or(readEmailDigest, 'off'),
  }),
  social: record({
    /** The providers that the user can link. */
    available: list(text),
    linked: list(record({ provider: text, email: maybe(text) })),
  }),
  identity: readIdentityStatus,
});

/** Whether the server has sent a code to the new address. */
export const readEmailAdded = record({ sent: or(flag, false) });

export type TwoFactorStatus = Read<typeof readTwoFactor>;
export const readTwoFactor = record({ enabled: flag, backupRemaining: or(number, 0) });

/** The secret for an authenticator app: as a link, a QR code and text. */
export type TwoFactorSetup = Read<typeof readTwoFactorSetup>;
export const readTwoFactorSetup = record({
  uri: text,
  /** The QR code's black squares as one SVG path; the image is `size` by `size`. */
  qr: record({ size: number, path: text }),
  secret: text,
});

/** The backup codes, which the server sends only once. */
export const readBackupCodes = record({ backupCodes: list(text) });

/** A seller's phone numbers are visible to everyone, to signed-in users, or to nobody. */
export type ContactPolicy = Read<typeof readContactPolicy>['policy'];
export const readContactPolicy = record({ policy: oneOf('public', 'members', 'hidden') });

export type ActiveSession = Read<typeof readSession>;
const readSession = record({
  id: readId,
  /** Whether it is the session of this app. */
  current: or(flag, false),
  expires: maybe(text),
});
export const readSessions = itemsOf(readSession);
