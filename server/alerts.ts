/*
 * Stores what a member wants to hear about: saved searches, listings whose price they watch, and
 * interests. Each kind sits in a map of the shared state under the member's id, and lists are
 * created on first use. Searches come from the member or automatically from what they search for,
 * and the automatic ones expire and are limited in number. The counts of new results aren't stored
 * but worked out from the listings at each request.
 */
import { Hono } from 'hono';

import { initialDiscovery } from '@/browse/interests/discovery';
import type { AlertFrequency, PriceWatch, SavedSearch, WatchedListing } from '@/core/wire/alerts';
import type { DiscoverySettings } from '@/core/wire/discovery';
import { isRecord } from '@/lib/collections';
import { marketOf } from '@/locale/markets';

import { fields, idOf, member, refuse, text, type Call, type HonoEnv } from './http';
import { listingOr404 } from './listing/listings';
import { unmute } from './notices';
import { findListings } from './search/find';
import { queryOf } from './search/query';
import { TRENDING } from './seed/trending';
import { getOrCreate, type Account, type Listing, type State } from './state';

/**
 * The two counts are left out because `listSearches` computes them from `savedAt` and `seenAt`.
 */
export interface StoredSearch extends Omit<SavedSearch, 'fresh' | 'matched'> {
  savedAt: number;
  seenAt: number;
  /** New matches that the owner hasn't been notified of yet. */
  unreported: Listing[];
  notifiedAt: number;
}

export interface StoredWatch {
  /** The price when the member started watching. */
  startPrice: number;
  /**
   * Null if the member set no target price.
   */
  target: number | null;
}

const FREQUENCIES: readonly AlertFrequency[] = ['instant', 'daily', 'weekly'];
const AUTOMATIC_SEARCH_LIFE = 30 * 86_400_000;
const MAX_AUTOMATIC_SEARCHES = 5;

/** Routes for saved searches, watched prices and interests, which lead to notifications. */
export function alerts(state: State): Hono<HonoEnv> {
  // Returns the stored array itself, not a copy. The routes rely on this when they insert and
  // remove entries in place.
  const searchesOf = (call: Call) =>
    getOrCreate(state.searches, member(call).id, (): StoredSearch[] => []);
  const watchesOf = (call: Call) =>
    getOrCreate(state.watches, member(call).id, () => new Map<number, StoredWatch>());

  // Expired automatic searches are left out of the reply but stay in the stored array.
  function listSearches(call: Call): { items: SavedSearch[] } {
    const searches = searchesOf(call).filter((search) => isUnexpired(search, state.now()));
    return {
      items: searches.map(
        ({ savedAt, seenAt, unreported: _unreported, notifiedAt: _notifiedAt, ...search }) => {
          // Runs the search anew for each entry, so the cost of a list grows with the number of
          // saved searches.
          const { items } = resultsOf(state, search, member(call));
          // Takes only listings created strictly after the given time. For a search saved at 100
          // and seen at 200, with results created at 50, 150 and 250, `matched` is 2 and `fresh`
          // is 1.
          const countSince = (time: number) =>
            items.filter(({ createdAt }) => createdAt > time).length;
          return { ...search, fresh: countSince(seenAt), matched: countSince(savedAt) };
        },
      ),
    };
  }

  function saveSearch(
    call: Call,
    search: Partial<StoredSearch> & Pick<StoredSearch, 'title' | 'query'>,
  ) {
    const now = state.now();
    // New searches go to the front. The limit on automatic searches depends on this order to find
    // the oldest one. The given fields are spread last, so they override the defaults.
    searchesOf(call).unshift({
      id: state.nextId(),
      frequency: 'instant',
      push: true,
      paused: false,
      available: false,
      automatic: false,
      savedAt: now,
      seenAt: now,
      unreported: [],
      notifiedAt: now,
      ...search,
    });
  }

  function priceWatchOf(call: Call, listingId: number): PriceWatch {
    const watch = watchesOf(call).get(listingId);
    return {
      watching: watch !== undefined,
      target: watch?.target ?? null,
      favorite: state.favourites.get(member(call).id)?.has(listingId) ?? false,
    };
  }

  return new Hono<HonoEnv>()
    .get('/api/m/saved-searches', (call) => call.json(listSearches(call)))

    .post('/api/m/saved-searches', async (call) => {
      // Called for its refusal alone: a caller who isn't signed in is turned away before the body
      // is read.
      member(call);
      const body = await fields(call);
      const title = text(body.title).slice(0, 100);
      if (!title) refuse(400, 'اكتب اسمًا للبحث.');
      if (!isRecord(body.query)) refuse(400, 'تعذّر حفظ البحث. حاول مجددًا.');
      // A search that the marketplace saved automatically is replaced by the member's own.
      const automaticIndex = searchesOf(call).findIndex(
        ({ automatic, query }) => automatic && sameQuery(query, body.query),
      );
      if (automaticIndex >= 0) searchesOf(call).splice(automaticIndex, 1);
      saveSearch(call, {
        title,
        query: body.query,
        frequency: frequencyOf(body.frequency),
        push: body.push !== false,
        available: body.available === true,
      });
      return call.json(listSearches(call));
    })

    .patch('/api/m/saved-searches', async (call) => {
      const body = await fields(call);
      const search = searchesOf(call).find(({ id }) => id === body.id);
      if (!search) refuse(404, 'البحث المحفوظ غير موجود.');
      // Marking a search as seen resets `fresh` and ends here, so an automatic search stays
      // automatic when the member merely opens it.
      if (body.seen === true) {
        search.seenAt = state.now();
        return call.json(listSearches(call));
      }
      if ('frequency' in body) search.frequency = frequencyOf(body.frequency);
      if (typeof body.push === 'boolean') search.push = body.push;
      if (typeof body.paused === 'boolean') search.paused = body.paused;
      if ('title' in body) search.title = text(body.title) || refuse(400, 'اكتب اسمًا للبحث.');
      // An edited search counts as the member's own from now on, so it no longer expires or takes
      // up one of the automatic places.
      search.automatic = false;
      return call.json(listSearches(call));
    })

    .delete('/api/m/saved-searches', (call) => {
      const searches = searchesOf(call);
      const index = searches.findIndex(({ id }) => id === idOf(call.req.query('id')));
      // An unknown id changes nothing and still gets the current list, so a repeated delete
      // succeeds.
      if (index >= 0) searches.splice(index, 1);
      return call.json(listSearches(call));
    })

    .get('/api/m/search-intents', (call) =>
      call.json({ items: TRENDING[call.get('market')] ?? [] }),
    )

    .post('/api/m/search-intents', async (call) => {
      const query = await fields(call);
      const title = text(query.q);
      const { id } = member(call);
      // Only an explicit false turns automatic searches off. A member without stored interests has
      // them on.
      if (!title || state.interests.get(id)?.searchAlerts === false) {
        return call.json({ watching: false });
      }
      const searches = searchesOf(call);
      // A matching search prevents a second one, whether automatic or the member's own. An expired
      // one doesn't count, so the same search can be saved again.
      const isSaved = searches.some(
        (search) => isUnexpired(search, state.now()) && sameQuery(search.query, query),
      );
      if (!isSaved) {
        const automaticSearches = searches.filter(({ automatic }) => automatic);
        if (automaticSearches.length >= MAX_AUTOMATIC_SEARCHES) {
          // The newest come first, so the last automatic entry is the oldest. With five in place,
          // the sixth pushes it out; the member's own searches are neither counted nor removed.
          const oldest = automaticSearches.at(-1)!;
          searches.splice(searches.indexOf(oldest), 1);
        }
        saveSearch(call, { title: title.slice(0, 100), query, automatic: true });
      }
      return call.json({ watching: true });
    })

    .get('/api/m/price-watch', (call) => {
      const listingId = call.req.query('listing');
      // With a listing in the query, the reply is the state of that single watch; without one, it
      // is the whole list.
      if (listingId !== undefined)
        return call.json(priceWatchOf(call, listingOr404(state, listingId).id));
      return call.json({
        items: [...watchesOf(call)].flatMap(([id, { startPrice: base, target }]) => {
          const listing = state.listings.get(id);
          // The watch remains stored even if its listing can't be found. It is just left out of
          // the reply.
          if (!listing) return [];
          const { title, price, status } = listing;
          return {
            listing: id,
            title,
            price,
            base_price: base,
            target_price: target,
            status,
          } satisfies WatchedListing;
        }),
      });
    })

    .post('/api/m/price-watch', async (call) => {
      const watches = watchesOf(call);
      const body = await fields(call);
      if (body.on !== true) {
        // The listing may have been deleted since, so it isn't looked up.
        const listingId = idOf(body.listing) ?? 0;
        // Deleting an id that isn't watched has no effect, so turning a watch off twice gives the
        // same reply.
        watches.delete(listingId);
        return call.json(priceWatchOf(call, listingId));
      }
      const { id, price } = listingOr404(state, body.listing);
      // A missing, zero or non-numeric target means watching without one. For a price of 100, a
      // target of 80 is accepted, while 100 and -5 are refused.
      const target = Number(body.target) || null;
      if (target !== null && !(target > 0 && target < price)) {
        refuse(400, 'السعر المستهدف يجب أن يكون أقل من السعر الحالي.');
      }
      // Changing the target keeps the first start price. If watching began at 100 and the price is
      // now 90, a new target of 80 still leaves 100 as the base price.
      watches.set(id, { startPrice: watches.get(id)?.startPrice ?? price, target });
      // Watching again lifts an earlier mute of this listing, which would otherwise hold back its
      // notices.
      unmute(state, member(call).id, `listing:${id}`);
      return call.json(priceWatchOf(call, id));
    })

    .get('/api/m/discovery', (call) =>
      call.json(state.interests.get(member(call).id) ?? initialDiscovery),
    )

    .patch('/api/m/discovery', async (call) => {
      const { id } = member(call);
      const body = await fields(call);
      // Replaces the settings as a whole, even though the method is PATCH. A field left out falls
      // back to its default, which is no categories for the list and true for the switches.
      const interests: DiscoverySettings = {
        configured: true,
        categories: Array.isArray(body.categories) ? body.categories.map(String) : [],
        personal: body.personal !== false,
        searchAlerts: body.searchAlerts !== false,
        demandAlerts: body.demandAlerts !== false,
      };
      state.interests.set(id, interests);
      return call.json(interests);
    });
}

/** False for automatically saved searches that are older than 30 days. */
export const isUnexpired = ({ automatic, savedAt }: StoredSearch, now: number): boolean =>
  !automatic || now - savedAt < AUTOMATIC_SEARCH_LIFE;

/**
 * The market comes from the country in the query, not from the viewer's account, so a saved search
 * keeps looking where it was made for.
 */
export function resultsOf(state: State, search: Pick<StoredSearch, 'query'>, viewer: Account) {
  const query = queryOf(search.query);
  return findListings(state, query, { viewer, market: marketOf(query.country) });
}

/**
 * An unknown or missing value becomes 'instant' and isn't refused.
 */
const frequencyOf = (value: unknown): AlertFrequency =>
  FREQUENCIES.find((frequency) => frequency === value) ?? 'instant';

/**
 * Both sides go through `queryOf` first, so the comparison is between the queries as they are
 * read, not the raw input. The text comparison needs `queryOf` to produce its keys in a steady
 * order.
 */
const sameQuery = (a: unknown, b: unknown) =>
  JSON.stringify(queryOf(a)) === JSON.stringify(queryOf(b));
