import { anything, flag, list, maybe, record, text, type Read, type Reader } from '@/lib/read';

/** Reads a switch. Some servers send a number or a record of settings instead of `true`. */
const asFlag: Reader<boolean> = Boolean;

/** The features that the server offers in a market. A missing switch is off. */
export type CapabilityFlags = Read<typeof readCapabilities>;
export const readCapabilities = record({
  pushAndroid: maybe(asFlag),
  emailRecovery: maybe(flag),
  socialGoogle: maybe(flag),
  socialApple: maybe(flag),
  socialFacebook: maybe(flag),
  payments: maybe(asFlag),
  /** If missing, the same as `payments`. */
  paymentHistory: maybe(asFlag),
  promotions: maybe(asFlag),
  /** Why promotions are off, and in which market. */
  eligibility: maybe(record({ reason: maybe(text), market: maybe(text) })),
  escrow: maybe(asFlag),
  courier: maybe(asFlag),
  /** The catalogue shop. It is also on if this is missing. */
  commerce: maybe(asFlag),
  protectionPlans: maybe(flag),
  maskedCalls: maybe(flag),
  partnerServices: maybe(list(anything)),
});
