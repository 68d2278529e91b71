import type { Listing, State } from '../state';

/** The listing whose title begins with this text. The seed data refers to listings in this way. */
export function listingByTitle({ listings }: State, titleStart: string): Listing {
  const listing = [...listings.values()].find(({ title }) => title.startsWith(titleStart));
  if (!listing) throw new Error(`No such listing: ${titleStart}`);
  return listing;
}
