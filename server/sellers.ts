/*
 * Answers requests about sellers: one account's public profile, a searchable directory of
 * businesses, and a member's follows and blocks. The helpers at the top of the closure work out
 * listings, follower counts and escrow sales from the shared `state` on each call, so a reply
 * reflects the state at that moment. The profile and the directory accept a null viewer and adapt
 * to who is looking. The follow and block routes take the acting account from `member` and change
 * that account's set in `state.follows` or `state.blocked`, which the reading helpers then see.
 */
import { Hono } from 'hono';

import { visibleProfile } from '@/account/profile/detailsRules';
import type { SellerProfile } from '@/core/wire/seller';

import { visiblePhone } from './account/privacy';
import { sectionOf } from './categories';
import { fields, idOf, iso, member, refuse, type HonoEnv } from './http';
import { unmute } from './notices';
import { businessOf, publicName, recordWriter, sellerName, shopName } from './records';
import { shownTo } from './search/query';
import { relevance } from './search/relevance';
import { wordsOf } from './search/words';
import { getOrCreate, isHidden, type Account, type Listing, type State } from './state';

const PAGE_SIZE = 20;

const MAX_LISTINGS = 30;

/** Routes for seller profiles, the business directory, following and blocking. */
export function sellers(state: State): Hono<HonoEnv> {
  // Newest first, and callers depend on that order: `profile` keeps the first MAX_LISTINGS, and
  // the directory takes the city and fallback description from the first item.
  const listingsOf = (seller: number) =>
    [...state.listings.values()]
      .filter(({ sellerId, status }) => sellerId === seller && status === 'active')
      .sort((a, b) => b.createdAt - a.createdAt);
  // `follows` maps a follower to the sellers they follow, so counting one seller's followers means
  // looking through all the sets.
  const followerCount = (seller: number) =>
    [...state.follows.values()].filter((followed) => followed.has(seller)).length;
  const followsSeller = (viewer: Account | null, seller: number) =>
    viewer !== null && (state.follows.get(viewer.id)?.has(seller) ?? false);
  /** The number of completed sales through escrow, in addition to the deals in `reputations`. */
  const countEscrowSales = (seller: number) =>
    [...state.deals.values()].filter(
      ({ listing, status }) => listing.sellerId === seller && status === 'released',
    ).length;
  // An id that `idOf` can't read becomes 0 and then ends in the same 404 as an unknown account,
  // provided that no account has id 0.
  const accountOr404 = (id: unknown): Account =>
    state.accounts.get(idOf(id) ?? 0) ?? refuse(404, 'الحساب غير موجود.');

  function profile(account: Account, viewer: Account | null): SellerProfile {
    const { id } = account;
    // For a hidden seller both `items` and `total` come out empty, while the name, rating and
    // follower count are still sent.
    const items = isHidden(state, viewer, id) ? [] : listingsOf(id);
    const toRecord = recordWriter(state, viewer);
    const reputation = state.reputations.get(id);
    const details = state.details.get(id);
    const shop = state.shops.get(id);
    const isBusiness = account.accountType === 'business';
    // `total` counts all active listings although `items` is cut: a seller with 45 gets 30 items
    // and a total of 45.
    return {
      name: account.name,
      accountType: account.accountType,
      avatar: account.avatar ?? '',
      since: iso(account.createdAt),
      store: { name: shopName(account) ?? '', description: shop?.description ?? '' },
      company: (isBusiness && shop?.company) || null,
      details: details ? visibleProfile(details, viewer !== null) : null,
      business: isBusiness ? businessOf(state, id) : null,
      items: items.slice(0, MAX_LISTINGS).map((item) => {
        // The `phone` key is left out altogether when the viewer may not see the number, because
        // spreading `false` adds nothing.
        const phone = visiblePhone(item, account, viewer);
        return {
          ...toRecord(item),
          views: item.views,
          seller_response: account.response,
          ...(phone !== null && { phone }),
        };
      }),
      total: items.length,
      reviews: reputation?.reviews ?? [],
      serviceReviews: reputation?.serviceReviews ?? [],
      rating: account.rating,
      completed: (reputation?.deals ?? 0) + countEscrowSales(id),
      followers: followerCount(id),
      following: followsSeller(viewer, id),
      demo: false,
    };
  }

  return new Hono<HonoEnv>()
    .get('/api/m/seller', (call) =>
      call.json(profile(accountOr404(call.req.query('id')), call.get('viewer'))),
    )

    .get('/api/m/stores', (call) => {
      const { q = '', cat, city, following, page: pageParam } = call.req.query();
      const viewer = call.get('viewer');
      const words = wordsOf(q);
      // Each word may match any part of the name, even inside a word. An empty search has no
      // words, so `every` is true and the name filter lets all businesses through.
      const hasWordsInName = (account: Account) => {
        const name = wordsOf(sellerName(account)).join(' ');
        return words.every((word) => name.includes(word));
      };
      // `cat` may name either a subsection or the main category above it.
      const isInCategory = ({ sub }: Listing) => sub === cat || sectionOf(sub).cat.slug === cat;
      // A missing, non-numeric, zero or negative page becomes 1.
      const page = Math.max(1, Number(pageParam) || 1);
      // Listings are narrowed to those shown to this viewer before anything is counted, so a
      // business with none left drops out. That check is also what makes `items[0]!` below valid.
      // A city that is missing, 0 or not a number means no city filter.
      const businesses = [...state.accounts.values()]
        .filter(({ accountType }) => accountType === 'business')
        .map((account) => ({
          account,
          items: listingsOf(account.id).filter(shownTo(state, call.var)),
        }))
        .filter(
          ({ account, items }) =>
            items.length > 0 &&
            (!following || followsSeller(viewer, account.id)) &&
            (!Number(city) || account.cityId === Number(city)) &&
            (!cat || items.some(isInCategory)) &&
            (hasWordsInName(account) || items.some((item) => relevance(words, item).score > 0)),
        )
        .sort((a, b) => b.items.length - a.items.length);
      // With 45 businesses, page 2 holds entries 20 to 39 and 40 < 45 gives `hasMore`; page 3
      // holds the last five and 60 < 45 ends the list.
      return call.json({
        items: businesses
          .slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE)
          .map(({ account, items }) => ({
            id: account.id,
            name: sellerName(account),
            description:
              state.shops.get(account.id)?.description || sectionOf(items[0]!.sub).cat.name,
            city: items[0]!.place.name,
            listings: items.length,
            followers: followerCount(account.id),
            following: followsSeller(viewer, account.id),
          })),
        page,
        hasMore: page * PAGE_SIZE < businesses.length,
      });
    })

    .patch('/api/m/stores', async (call) => {
      const { id } = member(call);
      const body = await fields(call);
      const seller = accountOr404(body.seller).id;
      if (seller === id) refuse(400, 'لا يمكنك متابعة نفسك.');
      const followedSellers = getOrCreate(state.follows, id, () => new Set<number>());
      // The request names the wanted state, so repeating it changes nothing. Any value other than
      // `true` unfollows.
      if (body.following === true) followedSellers.add(seller);
      else followedSellers.delete(seller);
      // Following lifts an earlier mute of this seller; unfollowing leaves the mute as it was.
      if (followedSellers.has(seller)) unmute(state, id, `seller:${seller}`);
      return call.json({ following: followedSellers.has(seller) });
    })

    .get('/api/m/blocked-users', (call) => {
      const blocked = state.blocked.get(member(call).id) ?? [];
      const items = [...blocked].map((id) => ({ id, name: publicName(state, id) }));
      return call.json({ items });
    })

    .post('/api/m/block', async (call) => {
      const blockedAccounts = getOrCreate(state.blocked, member(call).id, () => new Set<number>());
      const { id } = accountOr404((await fields(call)).user);
      if (id === member(call).id) refuse(400, 'لا يمكنك حظر نفسك.');
      // Unlike following, this is a toggle: the same request sent twice blocks and then unblocks,
      // so the app has to rely on the returned `blocked`.
      const blocked = !blockedAccounts.has(id);
      if (blocked) blockedAccounts.add(id);
      else blockedAccounts.delete(id);
      return call.json({ blocked });
    });
}
