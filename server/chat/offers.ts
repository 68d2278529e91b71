import type { Listing, State } from '../state';
import type { Conversation, Message } from './talk';

/** What one buyer may have a listing for. */
export interface Agreement {
  buyer: number;
  price: number;
  at: number;
}

/** Two people agree on one price: nothing else that they offered each other can be accepted any more. */
export function acceptOffer(state: State, conversation: Conversation, offer: Message): void {
  const { listing: about, buyer, messages } = conversation;
  for (const one of messages) {
    if (one.kind === 'offer' && one.status === 'pending') one.status = 'rejected';
  }
  offer.status = 'accepted';
  const listing = state.listings.get(about);
  if (!listing || !offer.amount) return;
  const others = listing.agreed.filter((one) => one.buyer !== buyer);
  listing.agreed = [...others, { buyer, price: offer.amount, at: state.now() }];
}

/**
 * What somebody agreed on with the seller, but never more than everybody pays. Undefined for all
 * others, and once the listing is paid for, or kept for whoever agreed after them.
 */
export function agreedPrice(
  { agreed, price, attrs, paid }: Listing,
  buyer: number | undefined,
): number | undefined {
  const own = agreed.find((one) => one.buyer === buyer);
  if (!own || paid || (attrs._reserved && own !== agreed.at(-1))) return undefined;
  return Math.min(own.price, price);
}

/** Whether it is reserved for somebody else. */
export const isKeptFrom = (listing: Listing, buyer: number | undefined): boolean =>
  listing.attrs._reserved === true && agreedPrice(listing, buyer) === undefined;
