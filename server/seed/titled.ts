import type { Listing, State } from '../state';

/** The listing whose title begins with this text. The seed data refers to listings in this way. */
export function titled({ listings }: State, about: string): Listing {
  const listing = [...listings.values()].find(({ title }) => title.startsWith(about));
  if (!listing) throw new Error(`No such listing: ${about}`);
  return listing;
}
