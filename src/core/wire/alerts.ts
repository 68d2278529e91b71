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
  /** Also a notification on the phone; on when absent. */
  push: maybe(flag),
  /** Waits for the first listing that matches. */
  available: maybe(flag),
};

export type SearchAlerts = Read<typeof readSearchAlerts>;
const readSearchAlerts = record(alertFields);

/** A search that the server goes on with: "/api/m/saved-searches". */
export type SavedSearch = Read<typeof readSavedSearch>;
const readSavedSearch = record({
  ...alertFields,
  id: number,
  title: text,
  query: table(anything),
  paused: maybe(flag),
  /** Made by the server from the latest search; it ends after a month. */
  automatic: maybe(flag),
  /** Matches since the results were last opened, and since the search was saved. */
  fresh: maybe(number),
  matched: maybe(number),
});
export const readSavedSearches = itemsOf(readSavedSearch);

/** Whether somebody waits for a listing to get cheaper. */
export type PriceWatch = Read<typeof readPriceWatch>;
export const readPriceWatch = record({
  watching: flag,
  /** Null is any drop. */
  target: orNull(number),
  /** Saved listings are watched anyway. */
  favorite: or(flag, false),
});

export type WatchedPrice = Read<typeof readWatchedPrice>;
const readWatchedPrice = record({
  listing: number,
  title: text,
  price: number,
  /** The price when the watch began. */
  base_price: number,
  target_price: orNull(number),
  /** Of the listing: "active" while it is on sale. */
  status: text,
});
export const readWatchedPrices = itemsOf(readWatchedPrice);
