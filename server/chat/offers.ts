import type { Listing, State } from '../state';
import type { Conversation, Message } from './talk';

/** The price that a buyer and the seller agreed on. */
export interface Agreement {
  buyer: number;
  price: number;
  at: number;
}

/** Accepts an offer and rejects all other open ones in the conversation. */
export function acceptOffer(state: State, conversation: Conversation, offer: Message): void {
  const { listing: listingId, buyer, messages } = conversation;
  for (const message of messages) {
    if (message.kind === 'offer' && message.status === 'pending') message.status = 'rejected';
  }
  offer.status = 'accepted';
  const listing = state.listings.get(listingId);
  if (!listing || !offer.amount) return;
  const otherAgreements = listing.agreed.filter((agreement) => agreement.buyer !== buyer);
  listing.agreed = [...otherAgreements, { buyer, price: offer.amount, at: state.now() }];
}

/**
 * The price that this buyer agreed on, or the current price if it is lower. Undefined without an agreement,
 * once somebody has paid, and while the listing is reserved for a buyer who agreed later.
 */
export function agreedPrice(
  { agreed, price, attrs, paid }: Listing,
  buyer: number | undefined,
): number | undefined {
  const agreement = agreed.find((entry) => entry.buyer === buyer);
  if (!agreement || paid) return undefined;
  const agreedLast = agreement === agreed.at(-1);
  if (attrs._reserved && !agreedLast) return undefined;
  return Math.min(agreement.price, price);
}

export const isReservedForOther = (listing: Listing, buyer: number | undefined): boolean =>
  listing.attrs._reserved === true && agreedPrice(listing, buyer) === undefined;
