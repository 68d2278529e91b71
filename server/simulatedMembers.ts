/*
 * Lets accounts other than the demo ones act towards members with a valid sign-in. The caller must
 * keep calling the returned function; it does nothing until the pause is over, then advances the
 * round, serves the simulated providers' clients and takes at most one action per member. The
 * round number picks the actor, listing, question and kind of action, so nothing here is random.
 * The results go straight into the shared state as prices, messages, favourites and follows.
 */
import { DAY } from '@/lib/durations';

import { addMessage, openConversation } from './chat/talk';
import { inboxOf } from './notices';
import { DEMO_ACCOUNTS } from './seed/people';
import { QUESTIONS } from './seed/questions';
import { simulatedProviders } from './specialists/journeys/providers';
import { getOrCreate, type Account, type Listing, type State } from './state';
import { isJob } from './topics/talent/jobs';

const PAUSE_MS = 75_000;

/** Members with this many unread items are left alone, since the marketplace may run unattended for days. */
const MAX_UNREAD = 25;

/** Simulated sellers never reduce a price below this share of the first one. */
const MIN_PRICE_SHARE = 0.85;

/**
 * Returns a function that, every 75 seconds, acts as a simulated member towards each signed-in one: with an
 * offer, a question, a lower price for a saved listing, or by following them.
 */
export function simulatedMembers(state: State): () => void {
  let round = 0;
  let nextTime = state.now() + PAUSE_MS;
  const serveClients = simulatedProviders(state);

  const demoPhones = Object.values(DEMO_ACCOUNTS).map(({ phone }): string => phone);
  // Built once at the start, so an account added later never becomes an actor, nor does its
  // listing get a price cut here.
  const simulatedAccounts = [...state.accounts.values()].filter(
    ({ phone }) => !demoPhones.includes(phone),
  );

  function actTowards(member: Account): void {
    // Each round moves on five places, and the id spreads members over different actors. With 12
    // accounts, member 3 in round 2 gets (10 + 3) % 12 = 1.
    const actor = simulatedAccounts[(round * 5 + member.id) % simulatedAccounts.length]!;
    const ownListings = activeListings(({ sellerId }) => sellerId === member.id);
    const savedListings = activeListings(
      (listing) =>
        state.favourites.get(member.id)?.has(listing.id) === true && mayReducePrice(listing),
    );
    // For an empty list, the remainder of division by 0 is NaN, which gives undefined; the
    // branches below rely on that.
    const ownListing = ownListings[round % ownListings.length];
    const savedListing = savedListings[round % savedListings.length];
    const question = QUESTIONS[round % QUESTIONS.length]!;

    // The order of branches matters: a price cut takes the even rounds when a saved listing allows
    // it. A member with a listing of their own but no such saved one gets an offer, a favourite, a
    // question and another question in rounds 1 to 4.
    if (savedListing && round % 2 === 0) {
      savedListing.price = reducedPrice(savedListing);
      savedListing.history.push({ at: state.now(), price: savedListing.price });
    } else if (ownListing && round % 4 === 1) {
      // Offers 92% of the price, rounded to tens: 1234 gives 1135.28 and so 1140.
      const amount = Math.round((ownListing.price * 0.92) / 10) * 10;
      const conversation = openConversation(state, ownListing.id, actor.id);
      addMessage(state, conversation, {
        sender: actor.id,
        kind: 'offer',
        amount,
        status: 'pending',
      });
    } else if (ownListing && round % 4 === 2) {
      getOrCreate(state.favourites, actor.id, () => new Set<number>()).add(ownListing.id);
    } else if (ownListing) {
      addMessage(state, openConversation(state, ownListing.id, actor.id), {
        sender: actor.id,
        body: question,
      });
    } else {
      getOrCreate(state.follows, actor.id, () => new Set<number>()).add(member.id);
    }
  }

  /** Whether the price can be reduced now: only simulated sellers do so, and at most once a day. */
  function mayReducePrice(listing: Listing): boolean {
    const { history, sellerId } = listing;
    // The first entry is the starting price, not a change, so a listing with no other entry can be
    // reduced at once.
    const [firstEntry, ...changes] = history;
    const lastChange = changes.at(-1);
    const changedToday = lastChange !== undefined && lastChange.at > state.now() - DAY;
    // From a first price of 1000, the cuts give 970, 940, 910, 885 and 860. The next would be 835,
    // below the floor of 850, so they stop.
    return (
      simulatedAccounts.some(({ id }) => id === sellerId) &&
      !changedToday &&
      reducedPrice(listing) >= firstEntry!.price * MIN_PRICE_SHARE
    );
  }

  function unreadCount({ id }: Account): number {
    const { notices, lookedAt } = inboxOf(state, id);
    const messages = [...state.conversations.values()]
      .filter(({ buyer, seller }) => buyer === id || seller === id)
      .flatMap((conversation) => conversation.messages);
    // A notice counts only if it is newer than the member's last look at the inbox, even when it
    // was never marked as read.
    return (
      notices.filter(({ read, at }) => !read && at > lookedAt).length +
      messages.filter(({ sender, readAt }) => sender !== id && readAt === null).length
    );
  }

  const activeListings = (matches: (listing: Listing) => boolean) =>
    [...state.listings.values()].filter(
      (listing) =>
        listing.status === 'active' &&
        listing.price > 0 &&
        !state.auctions.has(listing.id) &&
        !isJob(listing) &&
        matches(listing),
    );

  return () => {
    const now = state.now();
    if (now < nextTime) return;
    // Counted from now and not from the missed time, so a long gap between calls brings one round
    // instead of a burst.
    nextTime = now + PAUSE_MS;
    round++;
    serveClients();
    // A set, so that a member with several valid sign-ins gets one action per round.
    const signedInIds = new Set(
      [...state.tokens.values()]
        .filter(({ expires }) => expires > now)
        .map((signIn) => signIn.account),
    );
    for (const id of signedInIds) {
      const member = state.accounts.get(id);
      if (member && unreadCount(member) < MAX_UNREAD) actTowards(member);
    }
  };
}

const reducedPrice = ({ price }: Listing): number => Math.round((price * 0.97) / 5) * 5;
