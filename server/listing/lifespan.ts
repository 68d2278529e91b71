import type { Listing, State } from '../state';

/** How long a listing stays on the market unless its owner renews it. */
export const LIFESPAN = 45 * 86_400_000;

export const endOf = ({ createdAt }: Listing): number => createdAt + LIFESPAN;

export function expireListings(state: State): void {
  for (const listing of state.listings.values()) {
    if (listing.status === 'active' && endOf(listing) <= state.now()) listing.status = 'expired';
  }
}
