import { flag, list, maybe, number, or, orNull, record, text, type Read } from '@/lib/read';

import { readSellerBusiness } from './business';
import { readId } from './id';
import { listingFields, readResponsiveness, readAndNote } from './listing';
import { readProfileDetails } from './profileDetails';

const textOrEmpty = or(text, '');
const numberOrZero = or(number, 0);

/** A listing on its seller's page, with the seller's contact details. */
export type SellerListing = Read<typeof readSellerListing>;
const readSellerListing = record({
  ...listingFields,
  /** Missing if the seller hides the number. */
  phone: maybe(text),
  views: maybe(number),
  seller_response: orNull(readResponsiveness),
});

export type SellerReview = Read<typeof readReview>;
const reviewFields = { id: readId, rating: number, body: textOrEmpty };
const readReview = record(reviewFields);

export type SellerCompany = Read<typeof readCompany>;
const readCompany = record({
  id: readId,
  name: textOrEmpty,
  logo: textOrEmpty,
  cover: textOrEmpty,
  description: textOrEmpty,
  hours: textOrEmpty,
  /** The company's return policy. */
  returns: textOrEmpty,
  /** Null unless the staff have verified the company's documents. */
  verification: orNull(record({ legalName: textOrEmpty })),
  branches: list(record({ id: readId, name: textOrEmpty, address: textOrEmpty })),
});

export type SellerProfile = Read<typeof readSellerProfile>;
export const readSellerProfile = record({
  name: textOrEmpty,
  accountType: textOrEmpty,
  avatar: textOrEmpty,
  since: textOrEmpty,
  store: or(record({ name: textOrEmpty, description: textOrEmpty }), {
    name: '',
    description: '',
  }),
  company: orNull(readCompany),
  /** Null if there are none, or if only members may see them and the viewer is a guest. */
  details: orNull(readProfileDetails),
  business: orNull(readSellerBusiness),
  items: list(readAndNote(readSellerListing)),
  /** The number of the seller's active listings. `items` may contain fewer. */
  total: maybe(number),
  reviews: list(readReview),
  /** Reviews of finished services; `kind` names the service. */
  serviceReviews: list(record({ ...reviewFields, kind: textOrEmpty })),
  rating: orNull(number),
  completed: numberOrZero,
  followers: numberOrZero,
  following: or(flag, false),
  demo: or(flag, false),
});

export const readFollow = record({ following: maybe(flag) });

/** A business in the directory. */
export type StoreRow = Read<typeof readStoreRow>;
const readStoreRow = record({
  id: number,
  name: textOrEmpty,
  description: textOrEmpty,
  city: textOrEmpty,
  listings: numberOrZero,
  followers: numberOrZero,
  following: or(flag, false),
});

export type StoresPage = Read<typeof readStores>;
export const readStores = record({ items: list(readStoreRow), page: number, hasMore: flag });
