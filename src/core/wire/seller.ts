import { flag, list, maybe, number, or, orNull, record, text, type Read } from '@/lib/read';

import { readSellerBusiness } from './business';
import { readId } from './id';
import { listingFields, readResponsiveness, withNews } from './listing';
import { readProfileDetails } from './profileDetails';

const optionalText = or(text, '');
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
const reviewFields = { id: readId, rating: number, body: optionalText };
const readReview = record(reviewFields);

export type SellerCompany = Read<typeof readCompany>;
const readCompany = record({
  id: readId,
  name: optionalText,
  logo: optionalText,
  cover: optionalText,
  description: optionalText,
  hours: optionalText,
  /** The company's return policy. */
  returns: optionalText,
  /** Null unless the staff have verified the company's documents. */
  verification: orNull(record({ legalName: optionalText })),
  branches: list(record({ id: readId, name: optionalText, address: optionalText })),
});

export type SellerProfile = Read<typeof readSellerProfile>;
export const readSellerProfile = record({
  name: optionalText,
  accountType: optionalText,
  avatar: optionalText,
  since: optionalText,
  store: or(record({ name: optionalText, description: optionalText }), {
    name: '',
    description: '',
  }),
  company: orNull(readCompany),
  /** Null if there are none, or if only members may see them and the viewer is a guest. */
  details: orNull(readProfileDetails),
  business: orNull(readSellerBusiness),
  items: list(withNews(readSellerListing)),
  /** The number of the seller's active listings. `items` may contain fewer. */
  total: maybe(number),
  reviews: list(readReview),
  /** Reviews of finished services; `kind` names the service. */
  serviceReviews: list(record({ ...reviewFields, kind: optionalText })),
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
  name: optionalText,
  description: optionalText,
  city: optionalText,
  listings: numberOrZero,
  followers: numberOrZero,
  following: or(flag, false),
});

export type StoresPage = Read<typeof readStores>;
export const readStores = record({ items: list(readStoreRow), page: number, hasMore: flag });
