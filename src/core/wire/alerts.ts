import {
  anything,
  flag,
  itemsOf,
  maybe,
  number,
  oneOf,
  or,
  orNull,
  record,
  table,
  text,
  type Read,
} from '@/lib/read';

export type AlertFrequency = Read<typeof readFrequency>;
const readFrequency = oneOf('instant', 'daily', 'weekly');

const alertFields = {
  frequency: maybe(readFrequency),
  /** Whether Android also shows a notification; on if missing. */
  push: maybe(flag),
  /** Whether the member saved the search because it had found few or no listings. */
  available: maybe(flag),
};

export type SearchAlerts = Read<typeof readSearchAlerts>;
const readSearchAlerts = record(alertFields);

/** A saved search: the server notifies the member of new listings that match it. */
export type SavedSearch = Read<typeof readSavedSearch>;
const readSavedSearch = record({
  ...alertFields,
  id: number,
  title: text,
  query: table(anything),
  paused: maybe(flag),
  /** Whether the server itself saved the member's latest search. It then ends after a month. */
  automatic: maybe(flag),
  /** The number of matches since the member last opened the results. */
  fresh: maybe(number),
  /** The number of matches since the search was saved. */
  matched: maybe(number),
});
export const readSavedSearches = itemsOf(readSavedSearch);

/** A member's price alert for a listing. */
export type PriceWatch = Read<typeof readPriceWatch>;
export const readPriceWatch = record({
  watching: flag,
  /** The price to wait for; null for any reduction. */
  target: orNull(number),
  /** Whether the listing is watched because it is saved. */
  favorite: or(flag, false),
});

export type WatchedListing = Read<typeof readWatchedListing>;
const readWatchedListing = record({
  listing: number,
  title: text,
  price: number,
  /** The price at the start of the watch. */
  base_price: number,
  target_price: orNull(number),
  /** The listing's status: "active" while it is for sale. */
  status: text,
});
export const readWatchedListings = itemsOf(readWatchedListing);
