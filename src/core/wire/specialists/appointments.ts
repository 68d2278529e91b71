import { asNumber, list, maybe, number, or, record, text, type Read } from '@/lib/read';

import { readId } from '../id';

/** A meeting of two people about a listing: a viewing, an interview or a service. */
export type SpecialistAppointment = Read<typeof readAppointment>;
const readAppointment = record({
  id: readId,
  listing: or(number, 0),
  kind: or(text, ''),
  /** An ISO time. */
  at: text,
  /** In minutes. */
  duration: or(asNumber, 0),
  /** An address, or the link to an online interview. */
  place: or(text, ''),
  note: or(text, ''),
  /** "proposed", "confirmed", "cancelled" or "done". */
  status: text,
  /** The id of the listing's owner. */
  host: maybe(number),
  /** The id of the visitor or candidate. */
  guest: maybe(number),
  guestName: or(text, ''),
});

export const appointmentFields = { appointments: list(readAppointment) };
