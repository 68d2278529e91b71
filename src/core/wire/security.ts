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

/** The ways into an account, and what is proven of them. */
export type SecurityOverview = Read<typeof readSecurity>;
export const readSecurity = record({
  phone: or(text, ''),
  phoneVerified: or(flag, false),
  /** Whether the server can send codes by SMS. */
  otpAvailable: or(flag, false),
  email: record({
    email: orNull(text),
    /** Waits for its code. */
    pendingEmail: orNull(text),
    verified: or(flag, false),
    /** Whether the server can send codes by mail. */
    available: or(flag, false),
    digest: or(readEmailDigest, 'off'),
  }),
  social: record({
    /** Providers that can be linked. */
    available: list(text),
    linked: list(record({ provider: text, email: maybe(text) })),
  }),
  identity: readIdentityStatus,
});

/** Whether a code is on its way to the new address. */
export const readEmailAdded = record({ sent: or(flag, false) });

export type TwoFactorStatus = Read<typeof readTwoFactor>;
export const readTwoFactor = record({ enabled: flag, backupRemaining: or(number, 0) });

/** What an authenticator app needs to know, in three forms. */
export type TwoFactorSetup = Read<typeof readTwoFactorSetup>;
export const readTwoFactorSetup = record({
  uri: text,
  /** Black squares as one path, in a drawing of `size` by `size`. */
  qr: record({ size: number, path: text }),
  secret: text,
});

/** Told once, and never again. */
export const readBackupCodes = record({ backupCodes: list(text) });

/** Who sees an advertiser's numbers: everybody, who is signed in, or nobody. */
export type ContactPolicy = Read<typeof readContactPolicy>['policy'];
export const readContactPolicy = record({ policy: oneOf('public', 'members', 'hidden') });

export type ActiveSession = Read<typeof readSession>;
const readSession = record({
  id: readId,
  /** This app's own. */
  current: or(flag, false),
  expires: maybe(text),
});
export const readSessions = itemsOf(readSession);
