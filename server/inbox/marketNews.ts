/*
 * Finds out what happened in the market by comparing the state with what it remembered, and passes
 * each change to notify. Creating the function records the starting point; each later call reports
 * listings, then search matches, favourites and follows, and offers, and remembers what it saw.
 * Since just the two ends are compared, a price that falls and rises again between two calls goes
 * unnoticed.
 */
import { isUnexpired, resultsOf, type StoredSearch } from '../alerts';
import { expiryOf } from '../listing/lifespan';
import { notify } from '../notices';
import { sellerName } from '../records';
import { isHidden, type Account, type Listing, type State } from '../state';
import {
  offerAnswerNews,
  priceWatchNews,
  priceDropNews,
  commentNews,
  expiryNews,
  followerNews,
  listingNews,
  searchMatchNews,
  offerNews,
  favouriteNews,
} from './news';

const REMIND_BEFORE_MS = 3 * 86_400_000;
const MORNING_HOUR = 8;

/**
 * Returns a function that compares the market with its state at the last call, and notifies members of new
 * listings, lower prices, comments, offers, saves and follows.
 */
export function marketNews(state: State): () => void {
  // The price and the number of comments at the last call. A listing without an entry counts as
  // new.
  const knownListings = new Map<number, Pick<Listing, 'price'> & { comments: number }>();
  // One set serves reminders, favourites and follows, kept apart by the prefix of the key. Keys
  // are never removed, so following someone again isn't reported twice.
  const reportedKeys = new Set<string>();
  const offerStatuses = new Map<number, string | undefined>();

  /** True only the first time that it is called with this key. */
  function addIfNew(key: string): boolean {
    if (reportedKeys.has(key)) return false;
    reportedKeys.add(key);
    return true;
  }

  function reportChanges(listing: Listing): void {
    const { id, price, sellerId, comments } = listing;
    const knownListing = knownListings.get(id);
    // Remembered before anything is reported; the old values stay available in knownListing.
    knownListings.set(id, { price, comments: comments.length });
    // A new listing is reported to followers and nothing else, so comments that it already has are
    // never news.
    if (!knownListing) {
      const seller = state.accounts.get(sellerId);
      for (const [followerId, followedSellers] of state.follows) {
        if (seller && followedSellers.has(sellerId)) {
          notify(state, followerId, listingNews(listing, seller));
        }
      }
      return;
    }
    if (price < knownListing.price) reportLowerPrice(listing);
    // Comments are stored newest first. If 3 of 5 were known, the first 2 are new, and they're
    // reversed so that the older one is reported first.
    for (const comment of comments.slice(0, comments.length - knownListing.comments).toReversed()) {
      const author = state.accounts.get(comment.author);
      if (!author || author.id === sellerId) continue;
      notify(state, sellerId, commentNews(listing, comment, sellerName(author)));
    }
  }

  /** Notifies members who saved the listing, and watchers of its price once their target is reached. */
  function reportLowerPrice(listing: Listing): void {
    const { id, price, sellerId } = listing;
    for (const account of state.accounts.values()) {
      if (isHidden(state, account, sellerId)) continue;
      // The watch goes first, so a member who also saved the listing gets one notification.
      // Without a target any drop counts. With a target of 900, a price of 901 isn't reported as
      // watched, but a member who saved the listing still hears of the drop.
      const watch = state.watches.get(account.id)?.get(id);
      if (watch && price <= (watch.target ?? price))
        notify(state, account.id, priceWatchNews(listing));
      else if (state.favourites.get(account.id)?.has(id)) {
        notify(state, account.id, priceDropNews(listing));
      }
    }
  }

  /** Notifies members of new listings that match their saved searches, as often as they chose. */
  function reportMatches(newListings: Listing[]): void {
    const now = state.now();
    for (const [accountId, searches] of state.searches) {
      const owner = state.accounts.get(accountId);
      // Applies to automatic searches alone, and a missing setting counts as a yes.
      const wantsAlerts = state.interests.get(accountId)?.searchAlerts !== false;
      // Shared by all searches of one member, so that they can tell what has already been
      // reported.
      const reportedListings = new Set<Listing>();
      for (const search of searches) {
        // A listing is new in just one call, so what appears while a search is paused isn't
        // reported later.
        if (!owner || search.paused || !isUnexpired(search, now)) continue;
        if (search.automatic && !wantsAlerts) continue;
        // Matches wait here until the search is due, which for a daily or weekly search can take
        // many calls.
        search.unreported.push(...matchesOf(search, owner, newListings));
        if (!search.unreported.length || now < nextNewsAt(search)) continue;
        // The status is checked again, because a listing may have been sold or withdrawn while it
        // waited.
        for (const listing of search.unreported) {
          // Several automatic searches can find the same listing, which is reported once.
          if (listing.status !== 'active' || (search.automatic && reportedListings.has(listing)))
            continue;
          reportedListings.add(listing);
          notify(state, accountId, searchMatchNews(listing, search));
        }
        // The waiting time starts again here, even if every listing was skipped.
        Object.assign(search, { unreported: [], notifiedAt: now });
      }
    }
  }

  /** The listings that match a member's search, without the member's own. */
  function matchesOf(search: StoredSearch, owner: Account, listings: Listing[]): Listing[] {
    // Spares the full search in calls without new listings.
    if (!listings.length) return [];
    const { items, isRelevant } = resultsOf(state, search, owner);
    if (!isRelevant) return [];
    // Compares the objects themselves, so resultsOf has to return the listings of the state and
    // not copies.
    return items.filter((item) => listings.includes(item) && item.sellerId !== owner.id);
  }

  // The end is part of the key, so a listing that is renewed gets another reminder before its new
  // end, but just one for each end.
  function remindOfEnd(listing: Listing): void {
    const end = expiryOf(listing);
    if (end - state.now() > REMIND_BEFORE_MS || end < state.now()) return;
    if (addIfNew(`end:${listing.id}:${end}`)) notify(state, listing.sellerId, expiryNews(listing));
  }

  function reportSavesAndFollows(): void {
    for (const [accountId, listingIds] of state.favourites) {
      for (const id of listingIds) {
        const listing = state.listings.get(id);
        // The listing is looked up first, so the key isn't used up while the listing is missing.
        if (listing && addIfNew(`save:${accountId}:${id}`))
          notify(state, listing.sellerId, favouriteNews(listing));
      }
    }
    for (const [followerId, sellers] of state.follows) {
      const follower = state.accounts.get(followerId);
      for (const sellerId of sellers) {
        if (addIfNew(`follow:${followerId}:${sellerId}`) && follower) {
          notify(state, sellerId, followerNews(follower));
        }
      }
    }
  }

  function reportOffers(): void {
    for (const conversation of state.conversations.values()) {
      const listing = state.listings.get(conversation.listing);
      for (const message of conversation.messages) {
        if (message.kind !== 'offer' || !listing) continue;
        const { id, sender, status } = message;
        const recipient = sender === conversation.buyer ? conversation.seller : conversation.buyer;
        // An offer that is already answered when first seen is recorded without a notification.
        if (!offerStatuses.has(id)) {
          if (status === 'pending')
            notify(state, recipient, offerNews(conversation, message, listing));
        } else if (offerStatuses.get(id) !== status) {
          notify(state, sender, offerAnswerNews(conversation, message, listing));
        }
        offerStatuses.set(id, status);
      }
    }
  }

  // Listings, comments and follows from the seed data aren't news.
  for (const { id, price, comments } of state.listings.values()) {
    // Favourites and offers aren't recorded here, so the first call reports the favourites and
    // pending offers that it finds.
    knownListings.set(id, { price, comments: comments.length });
  }
  for (const [followerId, sellers] of state.follows) {
    for (const sellerId of sellers) reportedKeys.add(`follow:${followerId}:${sellerId}`);
  }

  return () => {
    const activeListings = [...state.listings.values()].filter(({ status }) => status === 'active');
    // Must come before the loop, in which reportChanges adds these listings to the known ones.
    const newListings = activeListings.filter(({ id }) => !knownListings.has(id));
    for (const listing of activeListings) {
      reportChanges(listing);
      remindOfEnd(listing);
    }
    reportMatches(newListings);
    reportSavesAndFollows();
    reportOffers();
  };
}

/** The earliest time for a search's next notification: at once, or in the morning a day or a week later. */
function nextNewsAt({ frequency, notifiedAt }: StoredSearch): number {
  // The time of the last notification has already passed, so such a search is always due.
  if (frequency !== 'daily' && frequency !== 'weekly') return notifiedAt;
  const days = frequency === 'daily' ? 1 : 7;
  // Hours beyond 23 run on into later days: 32 is 08:00 on the next day, and 176 is 08:00 a week
  // later, in local time. A daily search last reported at 12:00 is therefore due after 20 hours.
  return new Date(notifiedAt).setHours(days * 24 + MORNING_HOUR, 0, 0, 0);
}
