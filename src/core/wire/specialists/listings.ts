import {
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

import { readId } from '../id';

/** A listing as the specialist workspace knows it. */
export type SpecialistListing = Read<typeof readListing>;
const readListing = record({
  id: number,
  title: text,
  /** Slugs, and the subcategory as the server names or numbers it. */
  category: text,
  subSlug: maybe(text),
  subcategory: maybe(readId),
  city: maybe(text),
  /** Whole units of its currency; 0 when none is told. */
  price: or(number, 0),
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

export const listingFields = {
  listings: list(readListing),
  savedAreas: list(readArea),
};
