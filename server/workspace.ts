/*
 * Serves the specialist workspace as one JSON document: GET builds it for the signed-in member,
 * and POST applies one action and answers with the whole document built anew, so the reply already
 * shows the change. A POST is offered to the career desk first; what the desk doesn't take must be
 * an area to save. Listings come from the shared state, but saved areas live in a map of this
 * closure.
 */
import { Hono } from 'hono';

import { readArea, type SavedArea, type SpecialistsState } from '@/core/wire/specialists';
import { either } from '@/lib/read';

import { careerDesk } from './careers';
import { sectionOf } from './catalogue';
import { fields, iso, member, refuse, text, type Call, type Caller } from './http';
import { shownIn } from './query';
import { ownOf, type State } from './state';

/** The specialist workspace so far: positions of listings, areas drawn on the map, job alerts. */
export function workspace(state: State): Hono<Caller> {
  // Keyed by member id. Each call of workspace starts with an empty map.
  const areas = new Map<number, SavedArea[]>();
  const careers = careerDesk(state);

  function document(call: Call): SpecialistsState {
    const { id } = member(call);
    // Listings are filtered by the market of this call, then put newest first. The career part is
    // spread last, so its keys replace equal ones above it.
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
      appointments: [],
      services: [],
      ...careers.about(id),
    };
  }

  return new Hono<Caller>()
    .get('/api/m/specialists', (call) => call.json(document(call)))
    .post('/api/m/specialists', async (call) => {
      const { id } = member(call);
      const sent = await fields(call);
      const { action, name, lat, lng, radius, polygon } = sent;
      if (careers.act(id, sent)) return call.json(document(call));
      // Has to follow careers.act: checked earlier, this would refuse the career actions as well.
      if (action !== 'area.save') refuse(400, 'هذا الإجراء غير متاح بعد.');
      const area = { name: text(name) || 'منطقة بلا اسم', lat, lng, radius, polygon };
      // The area is read before push runs, so a refused one adds nothing to the member's list.
      ownOf(areas, id, (): SavedArea[] => []).push(
        either(readArea, () => refuse(400, 'المنطقة غير صالحة.'))(area),
      );
      return call.json(document(call));
    });
}
