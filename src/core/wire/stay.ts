import { either, flag, list, maybe, number, or, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** A range of dates such as "2026-05-31". `end` is the day of departure, when the next guest may arrive. */
export type StayRange = Read<typeof readRange>;
const rangeFields = { start: text, end: text };
const readRange = record(rangeFields);

const bookingFields = {
  id: readId,
  ...rangeFields,
  /** A key of `STAY_STATUS`. */
  status: text,
  /** Why the owner declined the booking. */
  reason: or(text, ''),
};

/** A booking as its guest sees it. */
export type GuestBooking = Read<typeof readGuestBooking>;
const readGuestBooking = record(bookingFields);

/** A booking as the owner sees it. */
export type OwnerBooking = Read<typeof readOwnerBooking>;
const readOwnerBooking = record({
  ...bookingFields,
  guest: or(text, ''),
  guests: or(number, 1),
  note: or(text, ''),
});

/** The booking calendar of a home that is rented by the night. */
export type StayCalendar = Read<typeof readStayCalendar>;
export const readStayCalendar = record({
  title: text,
  mine: or(flag, false),
  /** Whether the owner has saved settings. */
  configured: or(flag, false),
  enabled: or(flag, false),
  /** In the listing's currency; 0 if unknown. */
  nightlyPrice: or(number, 0),
  minNights: or(number, 1),
  /** 0 for no limit. */
  maxGuests: or(number, 0),
  rules: or(text, ''),
  today: or(text, ''),
  /** The days that are booked or closed. */
  busy: list(readRange),
  /** The days that the owner has closed. The server sends `blocks` and `bookings` to the owner only. */
  blocks: list(record({ id: readId, ...rangeFields, note: or(text, '') })),
  bookings: list(readOwnerBooking),
  /** The viewer's own bookings. */
  myBookings: list(readGuestBooking),
});

/** The reply to an action: the new calendar, with a message or alone. */
const readAnswer = record({ calendar: readStayCalendar, message: maybe(text) });
export type StayAnswer = Read<typeof readAnswer>;
export const readStayAnswer = either(readAnswer, (value) => ({
  calendar: readStayCalendar(value),
}));
