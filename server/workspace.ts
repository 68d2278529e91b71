import { Hono } from 'hono';

import { readArea, type SavedArea, type SpecialistsState } from '@/core/wire/specialists';
import { either } from '@/lib/read';

import { sectionOf } from './catalogue';
import { fields, iso, member, refuse, text, type Call, type Caller } from './http';
import { shownIn } from './query';
import { ownOf, type State } from './state';

/** The specialist workspace as far as the map needs it: positions of listings, areas drawn on it. */
export function workspace(state: State): Hono<Caller> {
  const areas = new Map<number, SavedArea[]>();

  function document(call: Call): SpecialistsState {
    const { id } = member(call);
    return {
      now: iso(state.now()),
      listings: [...state.listings.values()]
        .filter((listing) => listing.status === 'active' && shownIn(call.get('market'))(listing))
        .sort((a, b) => b.createdAt - a.createdAt)
        .map(({ id: listing, title, sub, place, price, attrs, sellerId, createdAt }) => ({
          id: listing,
          title,
          category: sectionOf(sub).cat.slug,
          subcategory: sectionOf(sub).sub.name,
          subSlug: sub,
          city: place.name,
          price,
          attrs,
          owner: sellerId,
          lat: place.lat,
          lng: place.lng,
          createdAt: iso(createdAt),
        })),
      savedAreas: areas.get(id) ?? [],
    };
  }

  return (
    new Hono<Caller>()
      // No business has a studio here yet.
      .get('/api/m/studio', (call) => call.json({ id: member(call).id }))
      .get('/api/m/specialists', (call) => call.json(document(call)))
      .post('/api/m/specialists', async (call) => {
        const { id } = member(call);
        const { action, name, lat, lng, radius, polygon } = await fields(call);
        if (action !== 'area.save') refuse(400, 'هذا الإجراء غير متاح بعد.');
        const area = { name: text(name) || 'منطقة بلا اسم', lat, lng, radius, polygon };
        ownOf(areas, id, (): SavedArea[] => []).push(
          either(readArea, () => refuse(400, 'المنطقة غير صالحة.'))(area),
        );
        return call.json(document(call));
      })
  );
}
