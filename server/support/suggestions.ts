import { Hono } from 'hono';

import type { UserSuggestion } from '@/core/wire/suggestion';
import { validateSuggestion } from '@/support/suggestions/model';

import { accountWithPhone } from '../account/people';
import { fields, iso, member, refuse, type Call, type Caller } from '../http';
import { DEMO_ACCOUNTS } from '../seed/people';
import { earlierSuggestions } from '../seed/suggestions';
import { ownOf, type State } from '../state';

/** Ideas for the service, newest first, each for its author alone. */
export function suggestions(state: State): Hono<Caller> {
  const kept = new Map<number, UserSuggestion[]>();
  const ownIdeas = (call: Call) => ownOf(kept, member(call).id, () => []);

  const buyer = accountWithPhone(state, DEMO_ACCOUNTS.buyer.phone);
  if (buyer) kept.set(buyer.id, earlierSuggestions(state));

  return new Hono<Caller>()
    .get('/api/m/suggestions', (call) => call.json({ items: ownIdeas(call) }))
    .post('/api/m/suggestions', async (call) => {
      const own = ownIdeas(call);
      const { topic, title, body, contact } = await fields(call);
      const verdict = validateSuggestion({ topic, title, body, contact });
      if (!verdict.ok) return refuse(400, verdict.error);
      const idea = {
        topic: verdict.value.topic,
        title: verdict.value.title,
        body: verdict.value.body,
      };
      own.unshift({ ...idea, id: state.nextId(), status: 'new', created_at: iso(state.now()) });
      return call.json({ items: own });
    });
}
