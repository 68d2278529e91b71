import { Hono } from 'hono';

import { regions } from '@/locale/markets';

import { fields, idOf, iso, type Call, type Caller } from './http';
import { shownIn } from './query';
import { businessOf, recordWriter, sellerName, shopName } from './records';
import type { Listing, State } from './state';

/** How long a listing stays in front. */
const LIFE = 30 * 86_400_000;

/** Featured listings, told as stories. */
export function stories(state: State): Hono<Caller> {
  const views = new Map<number, number>();

  const ended = ({ createdAt }: Listing) => createdAt + LIFE <= state.now();

  function story(call: Call, listing: Listing) {
    const viewer = call.get('viewer');
    const seller = state.accounts.get(listing.sellerId)!;
    const record = recordWriter(state, viewer)(listing);
    const business = businessOf(state, seller.id);
    const old = Number(listing.attrs.oldPrice) || null;
    return {
      id: listing.id,
      listing: listing.id,
      image: listing.images[0],
      crop: { x: 0.5, y: 0.5, z: 1 },
      created_at: iso(listing.createdAt),
      expires: iso(listing.createdAt + LIFE),
      views: views.get(listing.id) ?? 0,
      mine: viewer?.id === seller.id,
      ended: ended(listing),
      title: listing.title,
      seller: {
        id: seller.id,
        name: sellerName(seller),
        avatar: seller.avatar,
        verified: seller.verified,
        business: shopName(seller) && (business?.label || 'نشاط تجاري'),
        ...(business && { businessEn: business.labelEn }),
      },
      item: {
        id: listing.id,
        title: listing.title,
        price: listing.price,
        free: listing.attrs._free === '1',
        currency: regions[listing.market].currency,
        discount: old && old > listing.price ? Math.round((1 - listing.price / old) * 100) : null,
        oldPrice: old,
        cat_name: record.cat_name,
        sub_name: record.sub_name,
        city: listing.place.name,
        img: record.img,
        fav: record.fav,
      },
    };
  }

  return new Hono<Caller>()
    .get('/api/m/stories', (call) => {
      const seller = idOf(call.req.query('seller'));
      const items = [...state.listings.values()]
        .filter(
          (listing) =>
            listing.featured &&
            listing.status === 'active' &&
            listing.images.length > 0 &&
            (seller
              ? listing.sellerId === seller
              : !ended(listing) && shownIn(call.get('market'))(listing)),
        )
        .sort((a, b) => b.createdAt - a.createdAt)
        .slice(0, 12)
        .map((listing) => story(call, listing));
      return call.json(seller ? { items } : { items, free: false, plans: [], pending: [] });
    })
    .patch('/api/m/stories', async (call) => {
      const id = idOf((await fields(call)).id);
      if (id) views.set(id, (views.get(id) ?? 0) + 1);
      return call.json({});
    });
}
