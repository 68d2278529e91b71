import { Hono } from 'hono';

import { STOCK_CATEGORY } from '@/classifieds/sellingOptions';
import type { ListingsPage, ListingRecord } from '@/core/wire/listing';
import type { SuggestReply } from '@/core/wire/search';

import type { Caller, Visitor } from '../http';
import { noteDemand } from '../listing/stock';
import { recordWriter } from '../records';
import type { State } from '../state';
import { promotedFor } from '../studio/promoted';
import { find, type Found } from './find';
import { centreOf, shownTo, type Query } from './query';
import { correct, rewordings, shortened } from './spelling';
import { suggestions } from './suggestions';
import { understand } from './understand';
import { fold } from './words';

const PAGE = 20;
const PROMOTED_AT = 3;

/** Routes for the search, and for the suggestions while typing. */
export function search(state: State): Hono<Caller> {
  return new Hono<Caller>()
    .get('/api/m/listings', (call) => {
      const market = call.get('market');
      const query = call.req.query();
      const typed = (query.q ?? '').trim();

      const asTyped = find(state, query, call.var, typed);
      const reworded = asTyped.isRelevant ? undefined : reword(state, query, call.var, asTyped);
      const { items, understood } = reworded?.result ?? asTyped;
      const total = items.length;
      if (total === 0 && query.cat === STOCK_CATEGORY) noteDemand(state, market);
      if (query.count) return call.json({ total });
      const page = Math.max(1, Math.floor(Number(query.page)) || 1);
      const { chips, q } = understood;
      const records = items
        .slice((page - 1) * PAGE, page * PAGE)
        .map(recordWriter(state, call.get('viewer'), centreOf(query)));
      const mayPromote = total > 0 && page === 1 && typed && !query.sort;
      const promoted = mayPromote ? promotedFor(state, market, typed) : undefined;
      return call.json({
        items: withPromoted(records, promoted),
        page,
        pages: Math.max(1, Math.ceil(total / PAGE)),
        total,
        parsed: chips.length ? { chips, q } : null,
        didYouMean: reworded?.text ?? null,
        corrected: reworded !== undefined,
        originalQuery: typed,
        ...(total === 0 && { recovery: `r${state.now().toString(36)}` }),
      } satisfies ListingsPage);
    })

    .get('/api/m/search/suggest', (call) => {
      const typed = (call.req.query('q') ?? '').trim();
      const market = call.get('market');
      if (fold(typed).length < 2) return call.json({ items: [], didYouMean: null, parsed: null });
      const listings = active(state, call.var);
      const items = suggestions(typed, market, listings);
      const { chips, q } = understand(typed, market);
      return call.json({
        items,
        didYouMean: items.length ? null : correct(typed, market, listings),
        parsed: chips.length ? { chips, q } : null,
      } satisfies SuggestReply);
    });
}

const active = (state: State, visitor: Visitor) =>
  [...state.listings.values()]
    .filter(({ status }) => status === 'active')
    .filter(shownTo(state, visitor));

/** Searches for similar wordings, the nearest first, and returns the first relevant result. */
function reword(state: State, query: Query, visitor: Visitor, { items }: Found) {
  const typed = (query.q ?? '').trim();
  const listings = active(state, visitor);
  // If the words found any listing, they are spelt correctly, and some may only be superfluous.
  const texts = items.length
    ? shortened(typed, visitor.market, listings)
    : rewordings(typed, visitor.market, listings);
  for (const text of texts) {
    const result = find(state, query, visitor, text);
    if (result.isRelevant) return { text, result };
  }
  return undefined;
}

/** Inserts the promoted listing after the best results, so that it isn't mistaken for one. */
const withPromoted = (items: ListingRecord[], offer: ListingRecord | undefined) =>
  offer ? items.toSpliced(PROMOTED_AT, 0, offer) : items;
