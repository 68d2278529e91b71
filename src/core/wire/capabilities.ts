import { anything, flag, list, maybe, record, text, type Read } from '@/lib/read';

/** What the server offers in a market. A missing switch is off. */
export type CapabilityFlags = Read<typeof readCapabilities>;
export const readCapabilities = record({
  pushAndroid: maybe(flag),
  emailRecovery: maybe(flag),
  socialGoogle: maybe(flag),
  socialApple: maybe(flag),
  socialFacebook: maybe(flag),
  payments: maybe(flag),
  /** Follows `payments` when the server doesn't tell. */
  paymentHistory: maybe(flag),
  promotions: maybe(flag),
  /** Why promotions are off, and for which market. */
  eligibility: maybe(record({ reason: maybe(text), market: maybe(text) })),
  escrow: maybe(flag),
  courier: maybe(flag),
  /** The catalogue shop: only an explicit `false` closes it. */
  commerce: maybe(flag),
  protectionPlans: maybe(flag),
  maskedCalls: maybe(flag),
  partnerServices: maybe(list(anything)),
});
