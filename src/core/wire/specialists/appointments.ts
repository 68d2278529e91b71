import { asNumber, list, maybe, number, or, record, text, type Read } from '@/lib/read';

import { readId } from '../id';

/** Two people meet about a listing: a viewing, an interview or a service. */
export type SpecialistAppointment = Read<typeof readAppointment>;
const readAppointment = record({
  id: readId,
  listing: or(number, 0),
  kind: or(text, ''),
  /** ISO time. */
  at: text,
  /** Minutes. */
  duration: or(asNumber, 0),
  /** An address, or the link of an interview. */
  place: or(text, ''),
  note: or(text, ''),
  /** "proposed", "confirmed", "cancelled" or "done". */
  status: text,
  /** The listing's side. */
  host: maybe(number),
  /** The visitor or the candidate. */
  guest: maybe(number),
  guestName: or(text, ''),
});

export const appointmentFields = { appointments: list(readAppointment) };
