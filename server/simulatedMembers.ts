import { DAY } from '@/lib/durations';

import { openConversation, addMessage } from './chat/talk';
import { inboxOf } from './notices';
import { DEMO_ACCOUNTS } from './seed/people';
import { QUESTIONS } from './seed/questions';
import { busyProviders } from './specialists/journeys/providers';
import { getOrCreate, type Account, type Listing, type State } from './state';
import { isJob } from './topics/talent/jobs';

const PAUSE = 75_000;

/** Members with this many unread items are left alone, since the marketplace may run unattended for days. */
const MAX_UNREAD = 25;

/** Simulated sellers never reduce a price below this share of the first one. */
const MIN_PRICE_SHARE = 0.85;

/**
 * Returns a function that, every 75 seconds, acts as a simulated member towards each signed-in one: with an
 * offer, a question, a lower price for a saved listing, or by following them.
 */
export function simulatedMembers(state: State): () => void {
  let turn = 0;
  let next = state.now() + PAUSE;
  const serveClients = busyProviders(state);

  const demoPhones = Object.values(DEMO_ACCOUNTS).map(({ phone }): string => phone);
  const others = [...state.accounts.values()].filter(({ phone }) => !demoPhones.includes(phone));

  function actTowards(member: Account): void {
    const other = others[(turn * 5 + member.id) % others.length]!;
    const own = active(({ sellerId }) => sellerId === member.id);
    const saved = active(
      (listing) => state.favourites.get(member.id)?.has(listing.id) === true && mayFall(listing),
    );
    const mine = own[turn % own.length];
    const theirs = saved[turn % saved.length];
    const question = QUESTIONS[turn % QUESTIONS.length]!;

    if (theirs && turn % 2 === 0) {
      theirs.price = reducedPrice(theirs);
      theirs.history.push({ at: state.now(), price: theirs.price });
    } else if (mine && turn % 4 === 1) {
      const amount = Math.round((mine.price * 0.92) / 10) * 10;
      const conversation = openConversation(state, mine.id, other.id);
      addMessage(state, conversation, {
        sender: other.id,
        kind: 'offer',
        amount,
        status: 'pending',
      });
    } else if (mine && turn % 4 === 2) {
      getOrCreate(state.favourites, other.id, () => new Set<number>()).add(mine.id);
    } else if (mine) {
      addMessage(state, openConversation(state, mine.id, other.id), {
        sender: other.id,
        body: question,
      });
    } else {
      getOrCreate(state.follows, other.id, () => new Set<number>()).add(member.id);
    }
  }

  /** Whether the price can be reduced now: only simulated sellers do so, and at most once a day. */
  function mayFall(listing: Listing): boolean {
    const { history, sellerId } = listing;
    const [firstEntry, ...changes] = history;
    const lastChange = changes.at(-1);
    const changedToday = lastChange !== undefined && lastChange.at > state.now() - DAY;
    return (
      others.some(({ id }) => id === sellerId) &&
      !changedToday &&
      reducedPrice(listing) >= firstEntry!.price * MIN_PRICE_SHARE
    );
  }

  function unreadOf({ id }: Account): number {
    const { notices, lookedAt } = inboxOf(state, id);
    const messages = [...state.conversations.values()]
      .filter(({ buyer, seller }) => buyer === id || seller === id)
      .flatMap((conversation) => conversation.messages);
    return (
      notices.filter(({ read, at }) => !read && at > lookedAt).length +
      messages.filter(({ sender, readAt }) => sender !== id && readAt === null).length
    );
  }

  const active = (suits: (listing: Listing) => boolean) =>
    [...state.listings.values()].filter(
      (listing) =>
        listing.status === 'active' &&
        listing.price > 0 &&
        !state.auctions.has(listing.id) &&
        !isJob(listing) &&
        suits(listing),
    );

  return () => {
    const now = state.now();
    if (now < next) return;
    next = now + PAUSE;
    turn++;
    serveClients();
    const here = new Set(
      [...state.tokens.values()].filter(({ expires }) => expires > now).map((one) => one.account),
    );
    for (const id of here) {
      const member = state.accounts.get(id);
      if (member && unreadOf(member) < MAX_UNREAD) actTowards(member);
    }
  };
}

const reducedPrice = ({ price }: Listing): number => Math.round((price * 0.97) / 5) * 5;
