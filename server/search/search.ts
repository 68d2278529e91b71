/*
 * Answers two requests: one page of listings for a search, and suggestions for a text that is
 * still being typed. A search runs first with the text as typed; only if that result isn't
 * relevant does `searchRewordings` try corrected or shorter texts. Total, page, filter chips and
 * promotion are worked out after this choice, so they all describe the same result. Both routes
 * read the market from the request's context, which has to be set before they run.
 */
import { Hono } from 'hono';

import { STOCK_CATEGORY } from '@/classifieds/sellingOptions';
import type { ListingRecord, ListingsPage } from '@/core/wire/listing';
import type { SuggestReply } from '@/core/wire/search';

import type { HonoEnv, Visitor } from '../http';
import { noteDemand } from '../listing/stock';
import { recordWriter } from '../records';
import type { State } from '../state';
import { findPromotedOffer } from '../studio/promoted';
import { findListings, type SearchResult } from './find';
import { centreOf, shownTo, type Query } from './query';
import { correct, rewordings, shorterTexts } from './spelling';
import { suggestions } from './suggestions';
import { understand } from './understand';
import { fold } from './words';

const PAGE_SIZE = 20;
const PROMOTED_INDEX = 3;

/** Routes for the search, and for the suggestions while typing. */
export function search(state: State): Hono<HonoEnv> {
  return new Hono<HonoEnv>()
    .get('/api/m/listings', (call) => {
      const market = call.get('market');
      const query = call.req.query();
      const input = (query.q ?? '').trim();

      const typedResult = findListings(state, query, call.var, input);
      const reworded = typedResult.isRelevant
        ? undefined
        : searchRewordings(state, query, call.var, typedResult);
      // If no rewording is relevant either, the typed text's own result is used, even if it is
      // empty.
      const { items, understood } = reworded?.result ?? typedResult;
      const total = items.length;
      // Runs before the return for `count`, so a request for the number alone also records demand.
      if (total === 0 && query.cat === STOCK_CATEGORY) noteDemand(state, market);
      if (query.count) return call.json({ total });
      // Missing, zero or unreadable numbers become page 1, "2.7" becomes 2, and "-3" is raised to
      // 1. A page past the end isn't an error: its slice is empty, while the total stays right.
      const page = Math.max(1, Math.floor(Number(query.page)) || 1);
      const { chips, q } = understood;
      const records = items
        .slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE)
        .map(recordWriter(state, call.get('viewer'), centreOf(query)));
      // Only the first page of a text search that found something, in the default order, gets a
      // promoted listing. It is added after counting, so the page can hold 21 records and `total`
      // leaves it out.
      const mayPromote = total > 0 && page === 1 && input && !query.sort;
      const promoted = mayPromote ? findPromotedOffer(state, market, input) : undefined;
      return call.json({
        items: withPromoted(records, promoted),
        page,
        pages: Math.max(1, Math.ceil(total / PAGE_SIZE)),
        total,
        parsed: chips.length ? { chips, q } : null,
        didYouMean: reworded?.text ?? null,
        corrected: reworded !== undefined,
        originalQuery: input,
        ...(total === 0 && { recovery: `r${state.now().toString(36)}` }),
      } satisfies ListingsPage);
    })

    .get('/api/m/search/suggest', (call) => {
      const input = (call.req.query('q') ?? '').trim();
      const market = call.get('market');
      if (fold(input).length < 2) return call.json({ items: [], didYouMean: null, parsed: null });
      const listings = activeListings(state, call.var);
      const items = suggestions(input, market, listings);
      const { chips, q } = understand(input, market);
      return call.json({
        items,
        didYouMean: items.length ? null : correct(input, market, listings),
        parsed: chips.length ? { chips, q } : null,
      } satisfies SuggestReply);
    });
}

const activeListings = (state: State, visitor: Visitor) =>
  [...state.listings.values()]
    .filter(({ status }) => status === 'active')
    .filter(shownTo(state, visitor));

/** Searches for similar wordings, the nearest first, and returns the first relevant result. */
function searchRewordings(state: State, query: Query, visitor: Visitor, { items }: SearchResult) {
  const input = (query.q ?? '').trim();
  const listings = activeListings(state, visitor);
  // If the words found any listing, they are spelt correctly, and some may only be superfluous.
  const texts = items.length
    ? shorterTexts(input, visitor.market, listings)
    : rewordings(input, visitor.market, listings);
  // The order of the texts decides, not the number of results: each one costs a full search, and
  // the first relevant result ends the loop.
  for (const text of texts) {
    const result = findListings(state, query, visitor, text);
    if (result.isRelevant) return { text, result };
  }
  return undefined;
}

/** Inserts the promoted listing after the best results, so that it isn't mistaken for one. */
const withPromoted = (items: ListingRecord[], promoted: ListingRecord | undefined) =>
  promoted ? items.toSpliced(PROMOTED_INDEX, 0, promoted) : items;
