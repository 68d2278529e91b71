import { Hono } from 'hono';

import { fields, iso, member, refuse, text, type Call, type Caller } from './http';
import { ownOf, type State } from './state';

type Entry = { id: number } & Record<string, unknown>;

/** What members send in and find again: tickets, suggestions. */
export function requests(state: State): Hono<Caller> {
  const drawer = () => {
    const kept = new Map<number, Entry[]>();
    return (call: Call) => ownOf(kept, member(call).id, (): Entry[] => []);
  };
  const [tickets, suggestions] = [drawer(), drawer()] as const;
  const stamp = () => ({ id: state.nextId(), created_at: iso(state.now()) });

  return new Hono<Caller>()
    .get('/api/m/support', (call) => call.json({ items: tickets(call), decisions: [] }))
    .post('/api/m/support', async (call) => {
      const { subject, body, attachments } = await fields(call);
      if (!text(subject) || !text(body)) refuse(400, 'اكتب الموضوع والرسالة.');
      tickets(call).unshift({ ...stamp(), subject, body, attachments, status: 'open' });
      return call.json({ items: tickets(call), decisions: [] });
    })

    .get('/api/m/suggestions', (call) => call.json({ items: suggestions(call) }))
    .post('/api/m/suggestions', async (call) => {
      const { topic, title, body, contact } = await fields(call);
      suggestions(call).unshift({ ...stamp(), topic, title, body, contact, status: 'new' });
      return call.json({ items: suggestions(call) });
    });
}
