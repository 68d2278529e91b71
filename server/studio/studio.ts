import { Hono } from 'hono';

import { readStudio, type StudioReply } from '@/core/wire/studio/document';
import { hasKey } from '@/lib/collections';

import { fields, iso, member, refuse, type Call, type Caller } from '../http';
import type { Account, State } from '../state';
import { alerts } from './alerts';
import { cart } from './cart';
import { companies } from './companies';
import type { ShopDatabase } from './database';
import type { Act, Desk, Family } from './family';
import { goods } from './goods';
import { shopRules } from './shopRules';

/** Later ones add to the document, and win where two tell of the same. */
const FAMILIES: Family[] = [alerts, goods, cart, companies, shopRules];

const ACTIONS: Record<string, Act> = Object.assign({}, ...FAMILIES.map(({ actions }) => actions));

/** The member's studio: one document, changed by actions that go through whole or not at all. */
export function studio(state: State): Hono<Caller> {
  /** What has gone through: sent again, it changes nothing. */
  const done = new Set<string>();

  const deskOf = (me: Account, db: ShopDatabase): Desk => ({
    state,
    db,
    me,
    now: iso(state.now()),
    id: () => crypto.randomUUID(),
  });

  function document(call: Call): StudioReply {
    const desk = deskOf(member(call), state.studio);
    const told = FAMILIES.map(({ about }) => about(desk));
    return Object.assign({}, EMPTY, { now: desk.now }, ...told) as StudioReply;
  }

  return new Hono<Caller>()
    .get('/api/m/studio', (call) => call.json(document(call)))
    .post('/api/m/studio', async (call) => {
      const me = member(call);
      const sent = await fields(call);
      const { action, requestId } = sent;
      if (!hasKey(ACTIONS, action)) return refuse(400, 'العملية غير مدعومة.');
      const request = `${me.id}:${String(requestId)}`;
      if (requestId === undefined || !done.has(request)) {
        const db = structuredClone(state.studio);
        ACTIONS[action]!(deskOf(me, db), sent);
        state.studio = db;
        done.add(request);
      }
      return call.json(document(call));
    })
    .post('/api/m/barcode-outcome', async (call) => {
      member(call);
      const { outcome } = await fields(call);
      if (!OUTCOMES.includes(outcome as string)) refuse(400, 'نتيجة غير معروفة.');
      return call.json({});
    });
}

const EMPTY = readStudio({});

const OUTCOMES = ['invalid', 'matched', 'unknown', 'unreadable'];
