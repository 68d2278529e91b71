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

/** A listing in the specialist workspace. */
export type SpecialistListing = Read<typeof readListing>;
const readListing = record({
  id: number,
  title: text,
  /** The category's slug, and the subcategory as its slug or the server's id. */
  category: text,
  subSlug: maybe(text),
  subcategory: maybe(readId),
  city: maybe(text),
  /** Whole units of its currency; 0 if unknown. */
  price: or(number, 0),
  lat: orNull(number),
  lng: orNull(number),
  /** The seller's id. */
  owner: maybe(number),
  createdAt: maybe(text),
  attrs: maybe(openRecord({})),
});

/** A search area: a polygon that the member has drawn, or a circle. */
export type SavedArea = Read<typeof readArea>;
export const readArea = record({
  name: text,
  lat: number,
  lng: number,
  /** In kilometres. */
  radius: number,
  polygon: maybe(rows(record({ lat: number, lng: number }))),
});

export const listingFields = {
  listings: list(readListing),
  savedAreas: list(readArea),
};
