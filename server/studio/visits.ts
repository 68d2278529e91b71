import { Hono } from 'hono';

import { isRecord } from '@/lib/collections';

import { fields, iso, text, type HonoEnv } from '../http';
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

type VisitEvent = Pick<Visit, 'id' | 'trace' | 'target' | 'kind' | 'campaign'>;

/** Records what members look at, as the app reports it. */
export function visits(state: State): Hono<HonoEnv> {
  return new Hono<HonoEnv>().post('/api/m/events', async (call) => {
    const me = call.get('viewer');
    const { events } = await fields(call);
    if (!me || !Array.isArray(events)) return call.json({});
    for (const entry of events.slice(0, MAX_AT_ONCE)) {
      const event = eventIn(entry);
      // The app sends an event again if it got no reply.
      const isRepeated = state.visits.some(({ id }) => id === event?.id);
      if (event && !isRepeated) recordVisit(state, me.id, event);
    }
    return call.json({});
  });
}

export function recordVisit(
  state: State,
  userId: number,
  { campaign: campaignId, ...event }: VisitEvent,
  time = iso(state.now()),
): void {
  const campaign = campaignOf(state, campaignId, event.target, userId, time);
  const cost = campaign && event.kind === 'view' ? visitPrice(state, campaign, userId, time) : 0;
  // A visit that the budget can't pay for doesn't count for the campaign.
  const attribution = campaign && cost !== null ? { campaign: campaign.id } : {};
  state.visits.push({ ...event, user: userId, at: time, ...attribution, cost: cost ?? 0 });
}

function eventIn(input: unknown): VisitEvent | null {
  if (!isRecord(input)) return null;
  const [id, trace, target] = [text(input.id), text(input.trace), text(input.target)];
  const kind = KINDS.find((kind) => kind === input.kind);
  return id && trace && target && kind
    ? { id, trace, target, kind, ...(text(input.campaign) && { campaign: text(input.campaign) }) }
    : null;
}
