import { anything, flag, list, maybe, record, text, type Read, type Reader } from '@/lib/read';

/** Reads a switch. Some servers send a number or a record of settings instead of `true`. */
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
  /** If missing, the same as `payments`. */
  paymentHistory: maybe(on),
  promotions: maybe(on),
  /** Why promotions are off, and in which market. */
  eligibility: maybe(record({ reason: maybe(text), market: maybe(text) })),
  escrow: maybe(on),
  courier: maybe(on),
  /** The catalogue shop. It is also on if this is missing. */
  commerce: maybe(on),
  protectionPlans: maybe(flag),
  maskedCalls: maybe(flag),
  partnerServices: maybe(list(anything)),
});
