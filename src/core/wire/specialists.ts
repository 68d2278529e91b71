import {
  either,
  flag,
  list,
  maybe,
  number,
  openRecord,
  or,
  orNull,
  record,
  rows,
  text,
  type Read,
} from '@/lib/read';

/** A listing as the specialist workspace knows it. */
export type SpecialistListing = Read<typeof readListing>;
const readListing = record({
  id: number,
  title: text,
  /** Slugs, and the subcategory's name. */
  category: text,
  subSlug: maybe(text),
  subcategory: maybe(text),
  city: maybe(text),
  /** Whole units of its currency. */
  price: number,
  lat: orNull(number),
  lng: orNull(number),
  /** The seller's id. */
  owner: maybe(number),
  createdAt: maybe(text),
  attrs: maybe(openRecord({})),
});

/** A search area that somebody drew, or a circle around a centre. */
export type SavedArea = Read<typeof readArea>;
export const readArea = record({
  name: text,
  lat: number,
  lng: number,
  /** Kilometres. */
  radius: number,
  polygon: maybe(rows(record({ lat: number, lng: number }))),
});

/** Ids come as numbers or as texts; either way they go back as they came. */
const id = either(number, text);

/** The member's own document: "/api/m/specialists". */
export type SpecialistsState = Read<typeof readSpecialists>;
export const readSpecialists = record({
  /** The server's time. */
  now: maybe(text),
  listings: list(readListing),
  savedAreas: list(readArea),
  /** `at`: ISO time; `status`: "proposed", "confirmed", "cancelled" or "done". */
  appointments: list(record({ id, at: text, status: text })),
  /** Devices under repair; the visit is agreed on later. */
  services: list(record({ id, status: text, appointment: orNull(record({ at: text })) })),
  /** News for somebody who looks for work. */
  careerNotices: list(
    record({ id, title: text, body: or(text, ''), read: or(flag, false), route: maybe(text) }),
  ),
  /** What they want to hear of; without an employer, of all. */
  careerWatches: list(
    record({ id, keyword: or(text, ''), employer: maybe(id), frequency: or(text, 'daily') }),
  ),
  employers: list(record({ owner: number, name: text })),
});
