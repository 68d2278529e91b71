import {
  list,
  listOrThrow,
  maybe,
  number,
  openRecord,
  or,
  orNull,
  record,
  text,
  type Read,
} from '@/lib/read';

import { readId } from '../id';

export type SpecialistListing = Read<typeof readListing>;
const readListing = record({
  id: number,
  title: text,
  /** A slug. */
  category: text,
  subSlug: maybe(text),
  /** An id or a name, depending on the server. Only for comparing listings; else use `subSlug`. */
  subcategory: maybe(readId),
  city: maybe(text),
  /** In whole units of the listing's currency; 0 if unknown. */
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
  polygon: maybe(listOrThrow(record({ lat: number, lng: number }))),
});

export const listingFields = {
  listings: list(readListing),
  savedAreas: list(readArea),
};
