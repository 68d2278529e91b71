import { anything, flag, list, maybe, record, text, type Read, type Reader } from '@/lib/read';

/** On for a number or a record, too: what the server needs for a feature may stand in its place. */
const on: Reader<boolean> = Boolean;

/** What the server offers in a market. A missing switch is off. */
export type CapabilityFlags = Read<typeof readCapabilities>;
export const readCapabilities = record({
  pushAndroid: maybe(on),
  emailRecovery: maybe(flag),
  socialGoogle: maybe(flag),
  socialApple: maybe(flag),
  socialFacebook: maybe(flag),
  payments: maybe(on),
  /** Follows `payments` when the server doesn't tell. */
  paymentHistory: maybe(on),
  promotions: maybe(on),
  /** Why promotions are off, and for which market. */
  eligibility: maybe(record({ reason: maybe(text), market: maybe(text) })),
  escrow: maybe(on),
  courier: maybe(on),
  /** The catalogue shop: only an explicit `false` closes it. */
  commerce: maybe(on),
  protectionPlans: maybe(flag),
  maskedCalls: maybe(flag),
  partnerServices: maybe(list(anything)),
});
