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
  /** Whether the phone shows a notification, too; on if missing. */
  push: maybe(flag),
  /** Whether the alert ends with the first matching listing. */
  available: maybe(flag),
};

export type SearchAlerts = Read<typeof readSearchAlerts>;
const readSearchAlerts = record(alertFields);

/** A saved search, for which the server looks for new listings: "/api/m/saved-searches". */
export type SavedSearch = Read<typeof readSavedSearch>;
const readSavedSearch = record({
  ...alertFields,
  id: number,
  title: text,
  query: table(anything),
  paused: maybe(flag),
  /** Whether the server saved it by itself from the latest search. It ends after a month. */
  automatic: maybe(flag),
  /** The matches since the results were last opened, and those since the search was saved. */
  fresh: maybe(number),
  matched: maybe(number),
});
export const readSavedSearches = itemsOf(readSavedSearch);

/** Whether the user is notified when a listing gets cheaper. */
export type PriceWatch = Read<typeof readPriceWatch>;
export const readPriceWatch = record({
  watching: flag,
  /** The price to wait for; null for any reduction. */
  target: orNull(number),
  /** Whether the listing is watched because it is saved. */
  favorite: or(flag, false),
});

export type WatchedPrice = Read<typeof readWatchedPrice>;
const readWatchedPrice = record({
  listing: number,
  title: text,
  price: number,
  /** The price at the start of the watch. */
  base_price: number,
  target_price: orNull(number),
  /** The listing's status: "active" while it is for sale. */
  status: text,
});
export const readWatchedPrices = itemsOf(readWatchedPrice);
