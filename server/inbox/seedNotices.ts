/*
 * Walks the seeded state four times and passes what it finds to notify: new listings for
 * followers, comments for sellers, new followers for sellers, and one announcement for each
 * account. Listings, accounts and follows must be in the state before it runs, because the notices
 * are derived from them. All dates are counted back from one reading of the clock, and the age
 * decides whether a notice starts as read.
 */
import { DAY, HOUR } from '@/lib/durations';

import { notify } from '../notices';
import { sellerName } from '../records';
import type { State } from '../state';
import { commentNews, followerNews, listingNews } from './news';

const MAX_LISTED = 36;

/** Seeds the notifications that the seeded listings, comments and follows would have caused. */
export function seedNotices(state: State): void {
  const now = state.now();
  // Older notifications count as read.
  const datedAt = (time: number) => ({ at: time, read: now - time > 20 * HOUR });

  // Sorted newest first, because the cut to MAX_LISTED below keeps the front of the list.
  const activeListings = [...state.listings.values()]
    .filter(({ status }) => status === 'active')
    .sort((a, b) => b.createdAt - a.createdAt);
  for (const [followerId, sellers] of state.follows) {
    // The cut must come before the reversal: it keeps the newest 36, which then reach notify
    // oldest first.
    const recentListings = activeListings
      .filter(({ sellerId }) => sellers.has(sellerId))
      .slice(0, MAX_LISTED)
      .toReversed();
    for (const listing of recentListings) {
      const news = listingNews(listing, state.accounts.get(listing.sellerId)!);
      notify(state, followerId, { ...news, ...datedAt(listing.createdAt) });
    }
  }

  for (const listing of state.listings.values()) {
    listing.comments.forEach((comment, index) => {
      const author = state.accounts.get(comment.author);
      if (!author || author.id === listing.sellerId) return;
      // Comments carry no time, so their position gives one: the first is 1 hour old, the second
      // 10, the third 19 and the fourth 28, which already counts as read. The minimum keeps a
      // comment from being older than its listing.
      const age = Math.min((index * 9 + 1) * HOUR, now - listing.createdAt);
      const news = commentNews(listing, comment, sellerName(author));
      notify(state, listing.sellerId, { ...news, ...datedAt(now - age) });
    });
  }

  for (const sellerId of state.accounts.keys()) {
    const followers = [...state.accounts.values()].filter(({ id }) =>
      state.follows.get(id)?.has(sellerId),
    );
    followers.forEach((follower, index) => {
      // Takes whenMerged out, so that the notice is stored without it.
      const { whenMerged: _whenMerged, ...news } = followerNews(follower);
      // The first follower came 2 days ago, the second 5 days and 1 hour ago. All of them are past
      // 20 hours and so start as read.
      notify(state, sellerId, { ...news, ...datedAt(now - (2 + index * 3) * DAY - index * HOUR) });
    });
  }

  for (const accountId of state.accounts.keys()) {
    notify(state, accountId, {
      title: 'قبل أن تقابل البائع',
      body: 'اختر مكانًا عامًا، وافحص السلعة قبل الدفع، ولا تحوّل عربونًا لمن لا تعرفه.',
      route: '/safety',
      kind: 'announcements',
      tab: 'tavrio',
      priority: 4,
      icon: 'megaphone',
      ...datedAt(now - 5 * HOUR),
    });
  }
}
