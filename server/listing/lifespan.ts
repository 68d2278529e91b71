import type { Listing, State } from '../state';

/** How long a listing stays on the market unless its owner renews it. */
export const LIFESPAN_MS = 45 * 86_400_000;

export const expiryOf = ({ createdAt }: Listing): number => createdAt + LIFESPAN_MS;

export function expireListings(state: State): void {
  for (const listing of state.listings.values()) {
    if (listing.status === 'active' && expiryOf(listing) <= state.now()) listing.status = 'expired';
  }
}
