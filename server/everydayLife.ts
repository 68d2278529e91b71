/*
 * Makes other accounts act towards members who are signed in. The returned function must be called
 * again and again: it does nothing until 75 seconds have passed since the last turn, then gives
 * each account with an unexpired token one event. `turn` only grows, and its remainders choose the
 * actor, the listing and the kind of event, so nothing here is random. Events change the shared
 * `state` directly.
 */
import { openConversation, say } from './chat/talk';
import { DEMO_ACCOUNTS } from './seed/people';
import { QUESTIONS } from './seed/questions';
import { busyProviders } from './specialists/journeys/providers';
import { ownOf, type Account, type Listing, type State } from './state';
import { isJob } from './topics/talent/jobs';

const PAUSE = 75_000;

/** Lets other people go on with their day: now and then one of them does something that concerns a member. */
export function everydayLife(state: State): () => void {
  let turn = 0;
  let next = state.now() + PAUSE;
  const serveClients = busyProviders(state);

  const played = Object.values(DEMO_ACCOUNTS).map(({ phone }): string => phone);
  // Copied once at the start, so accounts created later never act as `other`.
  const others = [...state.accounts.values()].filter(({ phone }) => !played.includes(phone));

  function happenTo(member: Account): void {
    const other = others[(turn * 5 + member.id) % others.length]!;
    const own = active(({ sellerId }) => sellerId === member.id);
    const saved = active(({ id }) => state.favourites.get(member.id)?.has(id) ?? false);
    // With an empty list, `turn % 0` is NaN and the lookup gives undefined, which the branches
    // below test for.
    const mine = own[turn % own.length];
    const theirs = saved[turn % saved.length];
    const question = QUESTIONS[turn % QUESTIONS.length]!;

    if (theirs && turn % 2 === 0) {
      theirs.price = Math.round((theirs.price * 0.97) / 5) * 5;
      theirs.history.push({ at: state.now(), price: theirs.price });
    } else if (mine && turn % 4 === 1) {
      const amount = Math.round((mine.price * 0.92) / 10) * 10;
      const conversation = openConversation(state, mine.id, other.id);
      say(state, conversation, { sender: other.id, kind: 'offer', amount, status: 'pending' });
    } else if (mine && turn % 4 === 2) {
      // Reached only by members without an active saved listing, since the first branch takes
      // their even turns otherwise.
      ownOf(state.favourites, other.id, () => new Set<number>()).add(mine.id);
    } else if (mine) {
      say(state, openConversation(state, mine.id, other.id), { sender: other.id, body: question });
    } else {
      ownOf(state.follows, other.id, () => new Set<number>()).add(member.id);
    }
  }

  /** What people save, ask about and bargain for: nobody haggles over the pay of a job. */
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
    // Counted from now, so a long silence is followed by one turn and not by a burst.
    next = now + PAUSE;
    turn++;
    serveClients();
    // A set, because an account signed in on two devices has two tokens but should get one event.
    const here = new Set(
      [...state.tokens.values()].filter(({ expires }) => expires > now).map((one) => one.account),
    );
    for (const id of here) {
      const member = state.accounts.get(id);
      if (member) happenTo(member);
    }
  };
}
