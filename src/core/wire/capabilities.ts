import { anything, flag, list, maybe, record, text, type Read, type Reader } from '@/lib/read';

/** True for a number or a record, too: some servers send a feature's settings in place of a switch. */
const on: Reader<boolean> = Boolean;

/** The features that the server offers in a market. A missing switch is off. */
export type CapabilityFlags = Read<typeof readCapabilities>;
export const readCapabilities = record({
  pushAndroid: maybe(on),
  emailRecovery: maybe(flag),
  socialGoogle: maybe(flag),
  socialApple: maybe(flag),
  socialFacebook: maybe(flag),
  payments: maybe(on),
  /** Equals `payments` if it is missing. */
  paymentHistory: maybe(on),
  promotions: maybe(on),
  /** Why promotions are off, and in which market. */
  eligibility: maybe(record({ reason: maybe(text), market: maybe(text) })),
  escrow: maybe(on),
  courier: maybe(on),
  /** The catalogue shop: only an explicit `false` closes it. */
  commerce: maybe(on),
  protectionPlans: maybe(flag),
  maskedCalls: maybe(flag),
  partnerServices: maybe(list(anything)),
});
