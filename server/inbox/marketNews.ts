import { endOf } from '../listing/lifespan';
import { notify } from '../notices';
import { sellerName } from '../records';
import { hasBlocked, type Listing, type State } from '../state';
import { answered, cheaper, commented, ending, followed, listed, offered, saved } from './news';

const REMIND_BEFORE = 3 * 86_400_000;

/**
 * Looks at what has changed on the market since the last time, and tells whom it concerns: so no
 * place that changes something has to think of telling.
 */
export function marketNews(state: State): () => void {
  const known = new Map<number, Pick<Listing, 'price'> & { comments: number }>();
  const told = new Set<string>();
  const offers = new Map<number, string | undefined>();

  /** True the first time. */
  const isNew = (what: string) => !told.has(what) && Boolean(told.add(what));

  function lookAtListing(listing: Listing): void {
    const { id, price, sellerId, comments } = listing;
    const before = known.get(id);
    known.set(id, { price, comments: comments.length });
    if (!before) {
      const seller = state.accounts.get(sellerId);
      for (const [follower, followedSellers] of state.follows) {
        if (seller && followedSellers.has(sellerId)) {
          notify(state, follower, listed(listing, seller));
        }
      }
      return;
    }
    if (price < before.price) {
      for (const [account, listings] of state.favourites) {
        if (!listings.has(id) || hasBlocked(state, account, sellerId)) continue;
        notify(state, account, cheaper(listing));
      }
    }
    for (const comment of comments.slice(0, comments.length - before.comments).toReversed()) {
      const author = state.accounts.get(comment.author);
      if (!author || author.id === sellerId) continue;
      notify(state, sellerId, commented(listing, comment, sellerName(author)));
    }
  }

  function lookAtEnd(listing: Listing): void {
    const end = endOf(listing);
    if (end - state.now() > REMIND_BEFORE || end < state.now()) return;
    if (isNew(`end:${listing.id}:${end}`)) notify(state, listing.sellerId, ending(listing));
  }

  function lookAtPeople(): void {
    for (const [account, listings] of state.favourites) {
      for (const id of listings) {
        const listing = state.listings.get(id);
        if (listing && isNew(`save:${account}:${id}`))
          notify(state, listing.sellerId, saved(listing));
      }
    }
    for (const [account, sellers] of state.follows) {
      const follower = state.accounts.get(account);
      for (const seller of sellers) {
        if (isNew(`follow:${account}:${seller}`) && follower) {
          notify(state, seller, followed(follower));
        }
      }
    }
  }

  function lookAtOffers(): void {
    for (const conversation of state.conversations.values()) {
      const listing = state.listings.get(conversation.listing);
      for (const message of conversation.messages) {
        if (message.kind !== 'offer' || !listing) continue;
        const { id, sender, status } = message;
        const other = sender === conversation.buyer ? conversation.seller : conversation.buyer;
        if (!offers.has(id)) {
          if (status === 'pending') notify(state, other, offered(conversation, message, listing));
        } else if (offers.get(id) !== status) {
          notify(state, sender, answered(conversation, message, listing));
        }
        offers.set(id, status);
      }
    }
  }

  // What was there before the market opened is no news.
  for (const { id, price, comments } of state.listings.values()) {
    known.set(id, { price, comments: comments.length });
  }
  for (const [account, sellers] of state.follows) {
    for (const seller of sellers) told.add(`follow:${account}:${seller}`);
  }

  return () => {
    for (const listing of state.listings.values()) {
      if (listing.status !== 'active') continue;
      lookAtListing(listing);
      lookAtEnd(listing);
    }
    lookAtPeople();
    lookAtOffers();
  };
}
