import { Hono } from 'hono';

import { sectionOf } from './catalogue';
import { fields, idOf, iso, member, refuse, type Caller } from './http';
import { shownIn } from './query';
import { recordWriter, sellerName } from './records';
import { ownOf, type Account, type State } from './state';
import { relevance, wordsOf } from './words';

const PAGE = 20;

/** The people behind the listings: their pages, the business directory, following, blocking. */
export function sellers(state: State): Hono<Caller> {
  const follows = new Map<number, Set<number>>();

  const listingsOf = (seller: number) =>
    [...state.listings.values()]
      .filter(({ sellerId, status }) => sellerId === seller && status === 'active')
      .sort((a, b) => b.createdAt - a.createdAt);
  const followers = (seller: number) =>
    [...follows.values()].filter((followed) => followed.has(seller)).length;
  const followsSeller = (viewer: Account | null, seller: number) =>
    viewer !== null && (follows.get(viewer.id)?.has(seller) ?? false);
  const found = (id: unknown): Account =>
    state.accounts.get(idOf(id) ?? 0) ?? refuse(404, 'الحساب غير موجود.');

  return new Hono<Caller>()
    .get('/api/m/seller', (call) => {
      const account = found(call.req.query('id'));
      const viewer = call.get('viewer');
      const items = listingsOf(account.id);
      return call.json({
        name: account.name,
        accountType: account.accountType,
        avatar: account.avatar ?? '',
        since: iso(account.createdAt),
        store: { name: account.businessName ?? '', description: '' },
        company: null,
        details: null,
        business: null,
        items: items
          .map(recordWriter(state, viewer))
          .map((item) => ({ ...item, seller_response: account.response })),
        total: items.length,
        reviews: [],
        rating: account.rating,
        completed: 0,
        followers: followers(account.id),
        following: followsSeller(viewer, account.id),
        demo: false,
      });
    })

    .get('/api/m/stores', (call) => {
      const { q = '', cat, city, following, page: asked } = call.req.query();
      const viewer = call.get('viewer');
      const words = wordsOf(q);
      const page = Math.max(1, Number(asked) || 1);
      const rows = [...state.accounts.values()]
        .filter(({ accountType }) => accountType === 'business')
        .map((account) => ({
          account,
          items: listingsOf(account.id).filter(shownIn(call.get('market'))),
        }))
        .filter(
          ({ account, items }) =>
            items.length > 0 &&
            (!following || followsSeller(viewer, account.id)) &&
            (!city || account.cityId === Number(city)) &&
            (!cat || items.some(({ sub }) => sub === cat || sectionOf(sub).cat.slug === cat)) &&
            (words.every((word) => wordsOf(sellerName(account)).join(' ').includes(word)) ||
              items.some((item) => relevance(words, item).score > 0)),
        );
      return call.json({
        items: rows.slice((page - 1) * PAGE, page * PAGE).map(({ account, items }) => ({
          id: account.id,
          name: sellerName(account),
          description: sectionOf(items[0]!.sub).cat.name,
          city: items[0]!.place.name,
          listings: items.length,
          followers: followers(account.id),
          following: followsSeller(viewer, account.id),
        })),
        page,
        hasMore: page * PAGE < rows.length,
      });
    })

    .patch('/api/m/stores', async (call) => {
      const { id } = member(call);
      const body = await fields(call);
      const seller = found(body.seller).id;
      const own = ownOf(follows, id, () => new Set<number>());
      if (body.following === true) own.add(seller);
      else own.delete(seller);
      return call.json({ following: own.has(seller) });
    })

    .post('/api/m/block', async (call) => {
      const own = ownOf(state.blocked, member(call).id, () => new Set<number>());
      const { id } = found((await fields(call)).user);
      const blocked = !own.delete(id);
      if (blocked) own.add(id);
      return call.json({ blocked });
    });
}
