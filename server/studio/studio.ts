/*
 * Joins the parts of the studio into one document and one table of actions, and serves both over
 * HTTP. A GET builds the document for the member; a POST looks up the action, runs it inside
 * changeShops together with its log entry, and answers with the document as it is afterwards. Each
 * part gets the same context and returns its own fields, which are merged in the order of PARTS.
 */
import { Hono } from 'hono';

import { readStudio, type StudioReply } from '@/core/wire/studio/document';
import { hasKey } from '@/lib/collections';

import { fields, member, refuse, UNKNOWN_ACTION, type Call, type HonoEnv } from '../http';
import type { State } from '../state';
import { afterSale } from './afterSale';
import { alerts } from './alerts';
import { cart } from './cart';
import { checkout } from './checkout';
import { companies } from './companies';
import { changeShops, contextOf } from './context';
import { goods } from './goods';
import { growth } from './growth';
import { hub } from './hub/hub';
import { insights } from './insights';
import { inventory } from './inventory';
import { orders } from './orders';
import type { Act, Context, StudioPart } from './part';
import { reviews } from './reviews';
import { shopRules } from './shopRules';
import { team } from './team/team';
import { verification } from './verification';

/** If two parts set the same field of the document, the later one wins. */
const PARTS: StudioPart[] = [
  alerts,
  goods,
  inventory,
  shopRules,
  cart,
  checkout,
  orders,
  afterSale,
  reviews,
  companies,
  verification,
  insights,
  growth,
  hub,
  team,
];

/**
 * Actions share one flat namespace: if two parts used the same name, the later part's action would
 * replace the earlier one.
 */
export const ACTIONS: Record<string, Act> = Object.assign(
  {},
  ...PARTS.map(({ actions }) => actions),
);

/** The member's studio is one document. An action succeeds as a whole or changes nothing. */
export function studio(state: State): Hono<HonoEnv> {
  /** The keys of the requests that have succeeded. A repeated request changes nothing. */
  const doneRequests = new Set<string>();

  function documentFor(call: Call): StudioReply {
    const context = contextOf(state, member(call), state.studio);
    const parts = PARTS.map(({ dataFor }) => dataFor(context));
    // EMPTY comes first, so a field that no part sets still has its default value.
    return Object.assign({}, EMPTY, { now: context.now }, ...parts) as StudioReply;
  }

  return new Hono<HonoEnv>()
    .get('/api/m/studio', (call) => call.json(documentFor(call)))
    .post('/api/m/studio', async (call) => {
      const me = member(call);
      const input = await fields(call);
      const { action, requestId } = input;
      if (!hasKey(ACTIONS, action)) return refuse(400, 'العملية غير مدعومة.');
      // The member's id is in the key, so two members who send the same requestId don't block each
      // other.
      const requestKey = `${me.id}:${String(requestId)}`;
      // A request without a requestId runs each time it is sent.
      if (requestId === undefined || !doneRequests.has(requestKey)) {
        changeShops(state, me.id, (context) => {
          ACTIONS[action]!(context, input);
          // Runs after the action, so a refused action, which throws, is never logged.
          logAction(context, action, input);
        });
        // Reached only on success, so a refused request can be sent again with the same requestId.
        // Nothing is awaited between the check and this line, so two equal requests can't both get
        // through.
        doneRequests.add(requestKey);
      }
      return call.json(documentFor(call));
    })
    .post('/api/m/barcode-outcome', async (call) => {
      member(call);
      const { outcome } = await fields(call);
      if (!OUTCOMES.includes(outcome as string)) refuse(400, UNKNOWN_ACTION);
      return call.json({});
    });
}

/** Adds the action to the member's activity log, except for carts, quotes, alerts, the hub and operations. */
function logAction(
  { db, me, newId, now }: Context,
  action: string,
  input: Record<string, unknown>,
) {
  // These are prefixes: checkout.quote is skipped, but checkout itself is logged.
  if (/^(cart|hub|ops|discovery|checkout\.quote)/.test(action)) return;
  // Takes the first value that isn't empty: with an empty name and the id 7, the target is "7".
  const target = [input.name, input.title, input.code, input.id, input.offer].find(Boolean) ?? '';
  db.audit.push({ id: newId(), user: me.id, at: now, action, target: String(target) });
}

const EMPTY = readStudio({});

const OUTCOMES = ['invalid', 'matched', 'unknown', 'unreadable'];
