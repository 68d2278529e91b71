/*
 * Answers with the active listings of the caller's market, written for the current viewer. It
 * reads no query parameters and puts everything on one page, so `total` equals the item count.
 */
import { Hono } from 'hono';

import type { Caller } from './http';
import { recordWriter } from './records';
import type { State } from './state';

export function search(state: State): Hono<Caller> {
  return new Hono<Caller>().get('/api/m/listings', (call) => {
    const items = [...state.listings.values()].filter(
      ({ status, market }) => status === 'active' && market === call.get('market'),
    );
    return call.json({
      items: items.map(recordWriter(state, call.get('viewer'))),
      page: 1,
      pages: 1,
      total: items.length,
    });
  });
}
