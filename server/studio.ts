/*
 * Builds a Hono app that gives a member their studio document and records which alerts they have
 * opened. GET and POST both build the document afresh from the shared state, so the reply to a
 * POST already shows the alert as read. The opened alerts live in the closure of this one app,
 * apart from the state, as a set of alert ids for each account.
 */
import { Hono } from 'hono';

import type { StudioState } from '@/core/wire/studio';

import { fields, member, refuse, type Call, type Caller } from './http';
import { sellerName, shopName } from './records';
import { cataloguesOf } from './seed/catalogues';
import { ownOf, type State } from './state';

const MOST = 5;

/** The business studio as far as its alerts and its catalogue go. */
export function studio(state: State): Hono<Caller> {
  /** Account id to the alerts it has opened. */
  const opened = new Map<number, Set<string>>();

  function document(call: Call): StudioState {
    const { id } = member(call);
    const read = (alert: string) => opened.get(id)?.has(alert) ?? false;
    // Newest first. Both alert lists are cut from this array: the hub turns its part round, so the
    // oldest listing leads there, while the discovery list keeps the order and stops at MOST.
    const active = [...state.listings.values()]
      .filter(({ status }) => status === 'active')
      .sort((a, b) => b.createdAt - a.createdAt);
    return {
      products: cataloguesOf(state).filter(({ owner }) => owner === id),
      hub: {
        tasks: [],
        notices: active
          .filter(({ sellerId }) => sellerId === id)
          .map((listing) => ({
            id: `listing-${listing.id}`,
            title: 'ملخص إعلانك',
            body: `${listing.title} · المشاهدات ${listing.views} · المكالمات ${listing.calls}`,
            read: read(`listing-${listing.id}`),
          }))
          .toReversed(),
      },
      recurring: [],
      operations: { threads: [] },
      discoveryNotices: active
        .flatMap(({ id: product, sellerId, title }) => {
          const seller = state.accounts.get(sellerId);
          // An empty array drops the listing from the flatMap, so a seller without an account,
          // without a shop name or not followed by this member gives no alert.
          if (!seller || !shopName(seller) || !state.follows.get(id)?.has(sellerId)) return [];
          // The prefix keeps the two kinds of alert apart in one set: listing 7 is "listing-7" in
          // the hub and "offer-7" here.
          const alert = `offer-${product}`;
          return { id: alert, read: read(alert), seller: sellerName(seller), title, product };
        })
        .slice(0, MOST),
    };
  }

  return new Hono<Caller>()
    .get('/api/m/studio', (call) => call.json(document(call)))
    .post('/api/m/studio', async (call) => {
      const me = member(call);
      const { action, id } = await fields(call);
      if (action !== 'discovery.read' && action !== 'hub.read') {
        refuse(400, 'هذا الإجراء غير متاح بعد.');
      }
      ownOf(opened, me.id, () => new Set<string>()).add(String(id));
      return call.json(document(call));
    })
    .post('/api/m/barcode-outcome', async (call) => {
      member(call);
      const { outcome } = await fields(call);
      if (!OUTCOMES.includes(outcome as string)) refuse(400, 'نتيجة غير معروفة.');
      return call.json({});
    });
}

/**
 * Read only while a request is handled, when the module has long been evaluated, so it can stand
 * below the function that uses it.
 */
const OUTCOMES = ['invalid', 'matched', 'unknown', 'unreadable'];
