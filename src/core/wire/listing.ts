import {
  anything,
  asText,
  either,
  flag,
  itemsOf,
  list,
  maybe,
  number,
  openRecord,
  or,
  orNull,
  record,
  rows,
  table,
  text,
  type Read,
  type Reader,
} from '@/lib/read';

import { noteFromList, noteFromPage } from '../listingNews';
import { readUnderstood } from './search';

/** The seller's choice of markets beyond the item's own, in the server's short keys. */
export type MarketOptions = Read<typeof readMarketOptions>;
const readMarketOptions = record({
  /** Mode: "home", "plus" or "abroad". */
  v: maybe(text),
  /** Fulfilment. */
  f: maybe(text),
  /** Target markets. */
  t: maybe(rows(text)),
  /** Target cities by market. */
  c: maybe(table(list(text))),
  /** The seller's own price by market, in that market's currency. */
  p: maybe(table(either(number, text))),
  /** Workplace. */
  w: maybe(text),
  /** Residency. */
  r: maybe(rows(text)),
});

/** Spec values by field key, beside the system keys that begin with "_". */
export type ListingAttrs = Read<typeof readAttrs>;
const readAttrs = openRecord({
  _free: maybe(asText),
  _swap: maybe(asText),
  _auction: maybe(asText),
  _pricedrop: maybe(asText),
  /** "pickup", "seller", "shipping", joined by ",". */
  _delivery: maybe(text),
  _reserved: maybe(flag),
  /** The market where the item is. */
  _market: maybe(text),
  /** The market the seller posts from. */
  _from: maybe(text),
  /** The markets the listing is shown in. */
  _mk: maybe(rows(text)),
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
  /** Distance from the position of the query. */
  km: maybe(number),
  img: maybe(text),
  created_at: maybe(text),
  fav: maybe(flag),
  featured: maybe(flag),
  promotion: maybe(asText),
  catalogProduct: maybe(asText),
  catalogOffer: maybe(asText),
  negotiable: maybe(flag),
  /** Percent above (or, negative, below) the average of the subcategory. */
  deal: maybe(number),
  /** How many listings that average covers. */
  n: maybe(number),
  account_type: maybe(text),
  seller: maybe(text),
  verified: maybe(flag),
  availability_confirmed_at: maybe(text),
  attrs: maybe(readAttrs),
};

/** A listing as every list receives it. Anything but `id` and `title` may be missing. */
export type ListingRecord = Read<typeof readListing>;
export const readListing = heard(record(listingFields));

/** A reply that is nothing but listings. */
export const readListings = itemsOf(readListing);

/** Whether a listing is saved, after a press on its heart. */
export const readHeart = record({ fav: flag });

/** What somebody wrote under a listing. */
export type ListingComment = Read<typeof readComment>;
const readComment = record({
  id: number,
  /** Of the writer. */
  name: text,
  /** 1 to 5; 0 or missing when none was given. */
  rating: maybe(number),
  body: text,
});

/** How much of what they are asked a seller answers, in percent, and how soon. */
export const readResponse = record({ rate: number, minutes: maybe(number) });

/** What the listing's own page adds. */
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
  /** The price is far below the usual: a warning. */
  price_alert: maybe(flag),
  avg: orNull(number),
  /** What the viewer agreed on with the seller and pays at the door, while that holds. */
  agreed_price: maybe(number),
  user_id: maybe(number),
  seller_avatar: orNull(text),
  seller_business: orNull(record({ label: maybe(text) })),
  seller_since: maybe(text),
  seller_count: maybe(number),
  seller_response: orNull(readResponse),
  phone: orNull(text),
  /** "shown", or the number waits for a press. */
  phone_display: maybe(text),
  whatsapp: orNull(text),
  /** "chat" for sellers who want messages only. */
  contact_mode: maybe(text),
  comments: list(readComment),
});

export type ListingPageData = Read<typeof readListingPageData>;
export const readListingPageData = record({
  listing: heard(readListingDetail, noteFromPage),
  mine: or(flag, false),
  similar: list(readListing),
});

/** A page of what a search found. */
export type ListingsPage = Read<typeof readListingsPage>;
export const readListingsPage = record({
  items: list(readListing),
  page: number,
  pages: number,
  total: number,
  /** What the server understood of the text, in short texts to show, and the words left over. */
  parsed: orNull(readUnderstood),
  didYouMean: orNull(text),
  /** The results already are those of `didYouMean`; `originalQuery` was typed. */
  corrected: maybe(flag),
  originalQuery: maybe(text),
  /** Goes back unchanged with the wider search that somebody picks after finding nothing. */
  recovery: anything,
});

/** Which listings somebody has for sale. */
export const readOffersOf = record({ items: list(record({ id: number })), pages: number });

/** How many listings a search would find. */
export const readTotal = record({ total: or(number, 0) });

/** A page of the endless feed of home. */
export type FeedPage = Read<typeof readFeedPage>;
export const readFeedPage = record({
  items: list(readListing),
  page: number,
  hasMore: flag,
  /** When the server built this feed, in milliseconds: the next visit's `since`. */
  anchor: maybe(number),
  /** How many listings are newer than the `since` of the request. */
  newCount: maybe(number),
});

/** How many listings came since. */
export const readCount = record({ count: number });

/** The rows of listings between those of the feed. */
export type HomeRails = Read<typeof readHomeRails>;
export const readHomeRails = record({
  deals: list(readListing),
  near: list(readListing),
  jobs: list(readListing),
});

/** Whatever shows the listing learns from it. */
export function heard<T extends Parameters<typeof noteFromList>[0]>(
  read: Reader<T>,
  tell = noteFromList,
): Reader<T> {
  return (value) => {
    const listing = read(value);
    tell(listing);
    return listing;
  };
}
