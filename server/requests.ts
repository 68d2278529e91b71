/*
 * Keeps each member's support tickets in memory: GET lists them, POST checks the subject and body
 * and then puts the new ticket first. The lists belong to one call of `requests`, so a second call
 * starts with empty ones.
 */
import { Hono } from 'hono';

import { fields, iso, member, refuse, text, type Call, type Caller } from './http';
import { ownOf, type State } from './state';

type Entry = { id: number } & Record<string, unknown>;

/** What members send in and find again: tickets. */
export function requests(state: State): Hono<Caller> {
  const drawer = () => {
    const kept = new Map<number, Entry[]>();
    return (call: Call) => ownOf(kept, member(call).id, (): Entry[] => []);
  };
  const tickets = drawer();
  const stamp = () => ({ id: state.nextId(), created_at: iso(state.now()) });

  return new Hono<Caller>()
    .get('/api/m/support', (call) => call.json({ items: tickets(call), decisions: [] }))
    .post('/api/m/support', async (call) => {
      const { subject, body, attachments } = await fields(call);
      if (!text(subject) || !text(body)) refuse(400, 'اكتب الموضوع والرسالة.');
      // This has to change the kept array in place, because the answer below reads the list again.
      tickets(call).unshift({ ...stamp(), subject, body, attachments, status: 'open' });
      return call.json({ items: tickets(call), decisions: [] });
    });
}
