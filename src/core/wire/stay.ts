import { either, flag, list, maybe, number, or, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** Days as "2026-05-31". The nights from `start` on; on the day of `end` somebody else may arrive. */
export type StayRange = Read<typeof readRange>;
const range = { start: text, end: text };
const readRange = record(range);

const own = {
  id: readId,
  ...range,
  /** A key of `STAY_STATUS`. */
  status: text,
  /** Why the owner said no. */
  reason: or(text, ''),
};

/** A request as its guest sees it. */
export type OwnStay = Read<typeof readOwnStay>;
const readOwnStay = record(own);

/** A request as the owner sees it. */
export type StayBooking = Read<typeof readBooking>;
const readBooking = record({
  ...own,
  guest: or(text, ''),
  guests: or(number, 1),
  note: or(text, ''),
});

/** The booking calendar of a home that is let by the night. */
export type StayCalendar = Read<typeof readStayCalendar>;
export const readStayCalendar = record({
  title: text,
  mine: or(flag, false),
  /** The owner has saved settings. */
  configured: or(flag, false),
  enabled: or(flag, false),
  /** In the money of its listing; 0 when it isn't told. */
  nightlyPrice: or(number, 0),
  minNights: or(number, 1),
  /** 0 is any number. */
  maxGuests: or(number, 0),
  rules: or(text, ''),
  today: or(text, ''),
  /** Booked or closed. */
  busy: list(readRange),
  /** What the owner closed; for the owner only, as are the bookings. */
  blocks: list(record({ id: readId, ...range, note: or(text, '') })),
  bookings: list(readBooking),
  /** The viewer's own requests. */
  myBookings: list(readOwnStay),
});

/** What every action answers. */
const readAnswer = record({ calendar: readStayCalendar, message: maybe(text) });
export type StayAnswer = Read<typeof readAnswer>;
export const readStayAnswer = either(readAnswer, (value) => ({
  calendar: readStayCalendar(value),
}));
