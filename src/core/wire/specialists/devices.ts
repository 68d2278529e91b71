import {
  asNumber,
  list,
  maybe,
  number,
  or,
  orNull,
  record,
  table,
  text,
  type Read,
} from '@/lib/read';

import { readId } from '../id';

/** A device that a shop sells. */
export type SpecialistOffer = Read<typeof readOffer>;
const readOffer = record({ id: readId, title: text, category: maybe(text), seller: number });

/** The seller's statements about a device. */
export type DeviceReport = Read<typeof readReport>;
const readReport = record({
  offer: readId,
  grade: or(text, ''),
  /** In percent; null if the seller hasn't stated it. */
  battery: orNull(asNumber),
  /** "YYYY-MM-DD", or empty. */
  measuredAt: or(text, ''),
  batteryProof: or(text, ''),
  repairs: or(text, ''),
  defects: or(text, ''),
  /** "pass", "fail" or "unknown" for each part. */
  checks: table(text),
  warrantyBy: or(text, ''),
  warrantyUntil: or(text, ''),
  verificationPhoto: or(text, ''),
  /** For the seller only. */
  verificationCode: or(text, ''),
  privateSerial: or(text, ''),
  /** "preview_requested" or "preview_checked". */
  status: maybe(text),
});

/** A time at which the seller provides a service for an offer. */
export type ServiceSlot = Read<typeof readSlot>;
const readSlot = record({ id: readId, offer: readId, at: text, duration: or(asNumber, 0) });

/** A repair, an installation, a trade-in or a warranty claim. */
export type DeviceServiceRequest = Read<typeof readService>;
const readService = record({
  id: readId,
  offer: or(readId, ''),
  type: or(text, ''),
  description: or(text, ''),
  status: text,
  /** In minor units; 0 until the provider has made a quote. */
  quote: or(number, 0),
  currency: or(text, 'EGP'),
  provider: maybe(number),
  customer: maybe(number),
  /** The booked time. */
  appointment: orNull(record({ at: text, duration: or(asNumber, 0) })),
  history: list(record({ at: text, status: text })),
});

export const deviceFields = {
  offers: list(readOffer),
  devices: list(readReport),
  slots: list(readSlot),
  services: list(readService),
};
