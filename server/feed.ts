/*
 * Answers the home tab's requests from the listings in `state`. For each request, `listingsFor`
 * filters the listings, the handler orders them and cuts out a part, and only that part goes
 * through the record writer. The feed keeps no session on the server: the app gets `anchor` back
 * with a page and has to send it again, with the same seed, to continue the same order.
 */
import { Hono } from 'hono';

import type { DiscoverySettings } from '@/core/wire/discovery';
import type { FeedPage, HomeRails } from '@/core/wire/listing';
import { distanceKm, type Point } from '@/lib/distance';
import { HOUR } from '@/lib/durations';

import { sectionOf } from './categories';
import { type Call, type HonoEnv } from './http';
import { priceLevels } from './priceLevels';
import { recordWriter } from './records';
import { centreOf, filterOf, type Query } from './search/query';
import { BANNERS } from './seed/banners';
import type { Listing, State } from './state';

const PAGE_SIZE = 20;

/** Routes for the home tab: the endless feed, the three rails and the banners. */
export function feed(state: State): Hono<HonoEnv> {
  /** The active listings that match the request's filters, except search text and category. */
  const listingsFor = (call: Call): Listing[] => {
    const { q: _q, cat: _cat, ...query }: Query = call.req.query();
    return [...state.listings.values()].filter(filterOf(state, query, call.var));
  };
  const writerFor = (call: Call) =>
    recordWriter(state, call.get('viewer'), centreOf(call.req.query()));

  return new Hono<HonoEnv>()
    .get('/api/m/feed', (call) => {
      const numberParam = (name: string) => Number(call.req.query(name)) || 0;
      // Page 0, a negative page or a missing one becomes 1, and 2.7 becomes 2.
      const page = Math.max(1, Math.floor(numberParam('page')));
      // The first request gets the present time. Later pages must repeat it: listings created
      // since then are left out and ages are measured from it, so new arrivals do not shift the
      // pages.
      const anchor = numberParam('anchor') || state.now();
      const since = numberParam('since');
      const viewer = call.get('viewer');
      // A new `cycle` shuffles the same listings again, as it changes the seed: seed 5 with cycle
      // 1 gives 7924.
      const items = arrange(
        listingsFor(call).filter(({ createdAt }) => createdAt <= anchor),
        {
          seed: numberParam('seed') + numberParam('cycle') * 7919,
          anchor,
          since,
          interests: viewer ? state.interests.get(viewer.id) : undefined,
        },
      );
      return call.json({
        items: items.slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE).map(writerFor(call)),
        page,
        hasMore: page * PAGE_SIZE < items.length,
        anchor,
        newCount: since ? items.filter(({ createdAt }) => createdAt > since).length : 0,
      } satisfies FeedPage);
    })

    .get('/api/m/feed/new-count', (call) => {
      // Without `since`, the count starts now, so listings that already exist are not counted as
      // new.
      const since = Number(call.req.query('since')) || state.now();
      return call.json({
        count: listingsFor(call).filter(({ createdAt }) => createdAt > since).length,
      });
    })

    .post('/api/m/feed/impressions', (call) => call.json({}))

    .get('/api/m/home', (call) => {
      const items = listingsFor(call);
      const priceLevelOf = priceLevels(state);
      const centre = centreOf(call.req.query());
      const city = call.get('viewer')?.cityId;
      /** The listing's price divided by the average price of similar ones; 1 if there are too few. */
      const priceRatio = (listing: Listing) => {
        // An average over a single listing says nothing about a bargain, so the ratio is then 1,
        // which keeps the listing out of the deals.
        const level = priceLevelOf(listing);
        return level && level.count > 1 ? listing.price / level.average : 1;
      };
      const rail = (listings: Listing[]) => listings.slice(0, 10).map(writerFor(call));
      const newest = items.toSorted((a, b) => b.createdAt - a.createdAt);
      // For guests `city` is undefined, so the first part is empty and the result is simply the
      // newest first.
      const inCityFirst = () => [
        ...newest.filter(({ place }) => place.city === city),
        ...newest.filter(({ place }) => place.city !== city),
      ];
      const nearestFirst = (position: Point) =>
        items.toSorted((a, b) => distanceKm(position, a.place) - distanceKm(position, b.place));
      return call.json({
        deals: rail(
          newest
            .filter((listing) => priceRatio(listing) < 0.97)
            .sort((a, b) => priceRatio(a) - priceRatio(b)),
        ),
        near: rail(centre ? nearestFirst(centre) : inCityFirst()),
        jobs: rail(newest.filter(({ sub }) => sectionOf(sub).cat.slug === 'jobs')),
      } satisfies HomeRails);
    })

    .get('/api/m/banners', (call) => {
      // `cat` matters only for `category_top`, and a banner without `markets` is shown in all of
      // them. The fields used for this choice are removed from the reply.
      const { placement, cat } = call.req.query();
      return call.json({
        items: BANNERS.filter(
          (banner) =>
            banner.placement === placement &&
            (placement !== 'category_top' || banner.cat === cat) &&
            (!banner.markets || banner.markets.includes(call.get('market'))),
        ).map(({ placement: _placement, cat: _cat, markets: _markets, ...banner }) => banner),
      });
    })

    .post('/api/m/banners', (call) => call.json({}));
}

/**
 * Sorts the feed: listings newer than `since` first, the others by age, interests, promotion and chance. The
 * same seed gives the same order, so pages never overlap.
 */
function arrange(
  listings: Listing[],
  options: { seed: number; anchor: number; since: number; interests?: DiscoverySettings },
): Listing[] {
  const { seed, anchor, since, interests } = options;
  // The lowest rank comes first. Age counts by its logarithm: 0 hours give 1, 6 give 3 and 30 give
  // 5. Chance adds up to 5, so an old listing can pass a fresh one. The 100 for listings newer
  // than `since` outweighs everything else.
  const rank = (listing: Listing): number => {
    const age = (anchor - listing.createdAt) / HOUR;
    const matchesInterests =
      interests?.personal && interests.categories.includes(sectionOf(listing.sub).cat.slug);
    return (
      Math.log2(age + 2) +
      chance(seed, listing.id) * 5 -
      (matchesInterests ? 2 : 0) -
      (listing.featured ? 1 : 0) -
      (listing.promotion ? 1 : 0) -
      (since && listing.createdAt > since ? 100 : 0)
    );
  };
  // Ranks are computed once per listing before the sort. Equal ranks fall back to the higher id,
  // so the order does not depend on the input's order.
  return listings
    .map((listing) => ({ listing, rank: rank(listing) }))
    .sort((a, b) => a.rank - b.rank || b.listing.id - a.listing.id)
    .map(({ listing }) => listing);
}

/** A pseudo-random number from 0 to 1, always the same for the same seed and id. */
function chance(seed: number, id: number): number {
  // `Math.imul` keeps the products within 32 bits, where a plain multiplication would lose the low
  // digits. The last `>>> 0` removes the sign, so the result stays below 1.
  let hash = Math.imul((seed >>> 0) ^ Math.imul(id, 2654435761), 2246822507);
  hash = Math.imul(hash ^ (hash >>> 13), 3266489909);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}
