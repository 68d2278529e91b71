import { Hono } from 'hono';

import { isRecord } from '@/lib/collections';

import { fields, iso, text, type Caller } from '../http';
import type { State } from '../state';
import { campaignOf, visitPrice } from './campaigns';

const KINDS = ['search', 'view', 'contact'] as const;
const MAX_AT_ONCE = 50;

/** An event: a member found, opened or contacted a listing or an offer. */
export interface Visit {
  id: string;
  /** A search and the visits that follow from it have the same trace. */
  trace: string;
  /** "listing:1001", or a catalogue offer's id. */
  target: string;
  kind: (typeof KINDS)[number];
  user: number;
  /** ISO time. */
  at: string;
  /** The campaign that led to the visit, and what the campaign paid for it. */
  campaign?: string;
  cost: number;
}

type Event = Pick<Visit, 'id' | 'trace' | 'target' | 'kind' | 'campaign'>;

/** Records what members look at, as the app reports it. */
export function visits(state: State): Hono<Caller> {
  return new Hono<Caller>().post('/api/m/events', async (call) => {
    const me = call.get('viewer');
    const { events } = await fields(call);
    if (!me || !Array.isArray(events)) return call.json({});
    for (const sent of events.slice(0, MAX_AT_ONCE)) {
      const event = eventIn(sent);
      // The app sends an event again if it got no reply.
      const isRepeated = state.visits.some(({ id }) => id === event?.id);
      if (event && !isRepeated) noteVisit(state, me.id, event);
    }
    return call.json({});
  });
}

export function noteVisit(
  state: State,
  user: number,
  { campaign: named, ...event }: Event,
  at = iso(state.now()),
): void {
  const campaign = campaignOf(state, named, event.target, user, at);
  const cost = campaign && event.kind === 'view' ? visitPrice(state, campaign, user, at) : 0;
  // A visit that the budget can't pay for doesn't count for the campaign.
  const led = campaign && cost !== null ? { campaign: campaign.id } : {};
  state.visits.push({ ...event, user, at, ...led, cost: cost ?? 0 });
}

function eventIn(sent: unknown): Event | null {
  if (!isRecord(sent)) return null;
  const [id, trace, target] = [text(sent.id), text(sent.trace), text(sent.target)];
  const kind = KINDS.find((one) => one === sent.kind);
  return id && trace && target && kind
    ? { id, trace, target, kind, ...(text(sent.campaign) && { campaign: text(sent.campaign) }) }
    : null;
}
