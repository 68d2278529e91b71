import { randomPart } from '@/lib/randomPart';

import { send } from './requests';

type ProductEventKind = 'search' | 'view' | 'contact';

/** Makes an id that connects a search with the views and contacts that follow it. */
export const newTrace = () => `t${Date.now()}_${randomPart()}_${randomPart()}`;

/** Returns the value of a route parameter if it is a valid trace, else undefined. */
export const safeTrace = (value: unknown) =>
  matching(value, /^t\d{10,16}_[a-z0-9]{1,16}_[a-z0-9]{1,16}$/);
export const safeCampaign = (value: unknown) => matching(value, /^[A-Za-z0-9-]{1,64}$/);

/**
 * Reports a search hit, a view or a contact to the server, without waiting for the reply. `target` is
 * "listing:" and an id, or the id of a catalogue offer. Returns the trace for the events that follow.
 */
export function trackProduct(
  target: string,
  kind: ProductEventKind,
  campaign?: unknown,
  trace?: unknown,
): string {
  const traceId = safeTrace(trace) ?? traces.get(target) ?? newTrace();
  traces.set(target, traceId);
  if (traces.size > MAX_TRACES) {
    const [oldest = target] = traces.keys();
    traces.delete(oldest);
  }

  const event = { id: newTrace(), trace: traceId, target, kind, campaign: safeCampaign(campaign) };
  send('POST', '/api/m/events', { events: [event] }).catch(() => undefined);
  return traceId;
}

const MAX_TRACES = 300;
const traces = new Map<string, string>();

const matching = (value: unknown, pattern: RegExp) =>
  typeof value === 'string' && pattern.test(value) ? value : undefined;
