import {
  anything,
  asText,
  either,
  flag,
  itemsOf,
  list,
  listOrThrow,
  maybe,
  number,
  openRecord,
  or,
  orNull,
  record,
  table,
  text,
  type Read,
  type Reader,
} from '@/lib/read';

import { noteFromList, noteFromPage } from '../listingNews';
import { readParsedSearch } from './search';

/** The seller's choice of other markets besides their own. The server uses one-letter keys. */
export type MarketOptions = Read<typeof readMarketOptions>;
const readMarketOptions = record({
  /** Mode: "home", "plus" or "abroad". */
  v: maybe(text),
  /** Fulfilment. */
  f: maybe(text),
  /** Target markets. */
  t: maybe(listOrThrow(text)),
  /** Target cities by market. */
  c: maybe(table(list(text))),
  /** The seller's own price by market, in that market's currency. */
  p: maybe(table(either(number, text))),
  /** The way of working in a job: "onsite", "hybrid" or "remote". */
  w: maybe(text),
  /** The markets of a job: applicants have to live in one of them. */
  r: maybe(listOrThrow(text)),
});

/** Spec values by field key, beside the system keys that begin with "_". */
export type ListingAttrs = Read<typeof readAttrs>;
const readAttrs = openRecord({
  _free: maybe(asText),
  _swap: maybe(asText),
  _auction: maybe(asText),
  _pricedrop: maybe(asText),
  /** Any of "pickup", "seller" and "shipping", separated by commas. */
  _delivery: maybe(text),
  _reserved: maybe(flag),
  /** The market in which the item is. */
  _market: maybe(text),
  /** The market from which the seller posts. */
  _from: maybe(text),
  /** The markets in which the listing is shown. */
  _mk: maybe(listOrThrow(text)),
  _mko: maybe(readMarketOptions),
  _district: maybe(text),
  _street: maybe(text),
  _localCity: maybe(text),
  _region: maybe(text),
  _contact: maybe(text),
  _phone: maybe(text),
});

export const listingFields = {
  id: number,
  title: text,
  /** Whole units of `currency`. */
  price: maybe(number),
  currency: maybe(text),
  market: maybe(text),
  status: maybe(text),
  cat_slug: maybe(text),
  sub_slug: maybe(text),
  cat_name: maybe(text),
  sub_name: maybe(text),
  cat_id: maybe(number),
  sub_id: maybe(number),
  gov: maybe(text),
  city: maybe(text),
  /** The distance from the position in the query, in kilometres. */
  km: maybe(number),
  img: maybe(text),
  created_at: maybe(text),
  fav: maybe(flag),
  featured: maybe(flag),
  promotion: maybe(asText),
  catalogProduct: maybe(asText),
  catalogOffer: maybe(asText),
  negotiable: maybe(flag),
  /** By how many percent the price is above the subcategory's average; negative if below. */
  deal: maybe(number),
  /** The number of listings in that average. */
  n: maybe(number),
  account_type: maybe(text),
  seller: maybe(text),
  verified: maybe(flag),
  availability_confirmed_at: maybe(text),
  attrs: maybe(readAttrs),
};

/** A listing as lists show it. Only `id` and `title` are always there. */
export type ListingRecord = Read<typeof readListing>;
export const readListing = readAndNote(record(listingFields));

/** A reply that contains only listings. */
export const readListings = itemsOf(readListing);

/** The reply to a press on the heart: whether the listing is saved now. */
export const readHeart = record({ fav: flag });

export type ListingComment = Read<typeof readComment>;
const readComment = record({
  id: number,
  /** The author's name. */
  name: text,
  /** 1 to 5 stars; 0 or missing without a rating. */
  rating: maybe(number),
  body: text,
});

/** The share of messages that the seller answers, in percent, and how soon. */
export const readResponsiveness = record({ rate: number, minutes: maybe(number) });

/** A listing as its own page shows it. */
export type ListingDetail = Read<typeof readListingDetail>;
const readListingDetail = record({
  ...listingFields,
  body: maybe(text),
  images: list(text),
  lat: orNull(number),
  lng: orNull(number),
  views: maybe(number),
  inspected: maybe(flag),
  /** Oldest first; the last entry is the current price. */
  history: list(record({ at: text, price: number })),
  /** Whether to warn buyers that the price is far below the average. */
  price_alert: maybe(flag),
  avg: orNull(number),
  /** The price that the viewer has agreed on with the seller, as long as it is valid. */
  agreed_price: maybe(number),
  user_id: maybe(number),
  seller_avatar: orNull(text),
  seller_business: orNull(record({ label: maybe(text) })),
  seller_since: maybe(text),
  seller_count: maybe(number),
  seller_response: orNull(readResponsiveness),
  phone: orNull(text),
  /** "shown", or any other value to hide the number until the user presses a button. */
  phone_display: maybe(text),
  whatsapp: orNull(text),
  /** "chat" for sellers who accept messages only. */
  contact_mode: maybe(text),
  comments: list(readComment),
});

export type ListingPageData = Read<typeof readListingPageData>;
export const readListingPageData = record({
  listing: readAndNote(readListingDetail, noteFromPage),
  mine: or(flag, false),
  similar: list(readListing),
});

export type ListingsPage = Read<typeof readListingsPage>;
export const readListingsPage = record({
  items: list(readListing),
  page: number,
  pages: number,
  total: number,
  /** The filters that the server found in the search text, as labels, and the remaining words. */
  parsed: orNull(readParsedSearch),
  didYouMean: orNull(text),
  /** Whether the results are for `didYouMean`, not for the `originalQuery` that the user typed. */
  corrected: maybe(flag),
  originalQuery: maybe(text),
  /** The app sends this back if the user picks a wider search after one without results. */
  recovery: anything,
});

/** The ids of a seller's listings. */
export const readListingIds = record({ items: list(record({ id: number })), pages: number });

/** The number of listings that a search would find. */
export const readTotal = record({ total: or(number, 0) });

/** A page of home's endless feed. */
export type FeedPage = Read<typeof readFeedPage>;
export const readFeedPage = record({
  items: list(readListing),
  page: number,
  hasMore: flag,
  /** When the server built this feed, in milliseconds; sent as `since` at the next visit. */
  anchor: maybe(number),
  /** The number of new listings since the request's `since`. */
  newCount: maybe(number),
});

/** The number of new listings. */
export const readNewListingCount = record({ count: number });

/** Home's horizontal rows of listings. */
export type HomeRails = Read<typeof readHomeRails>;
export const readHomeRails = record({
  deals: list(readListing),
  near: list(readListing),
  jobs: list(readListing),
});

/** Wraps a reader of listings, so that all lists that show the listing get its newest state. */
export function readAndNote<T extends Parameters<typeof noteFromList>[0]>(
  read: Reader<T>,
  note = noteFromList,
): Reader<T> {
  return (value) => {
    const listing = read(value);
    note(listing);
    return listing;
  };
}
