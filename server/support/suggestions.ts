/*
 * Stores members' suggestions in `state.support.ideas` and lists them for their authors. Both
 * routes answer with the caller's own list, so a successful post returns it with the new entry on
 * top.
 */
import { Hono } from 'hono';

import type { UserSuggestion } from '@/core/wire/suggestion';
import { validateSuggestion } from '@/support/suggestions/model';

import { fields, iso, member, refuse, type Call, type HonoEnv } from '../http';
import type { State } from '../state';
import type { Idea } from './data';

/** Ideas for the service. Members see only their own, newest first. */
export function suggestions(state: State): Hono<HonoEnv> {
  const { ideas } = state.support;
  const ownIdeas = (call: Call) => {
    const { id: myId } = member(call);
    return {
      items: ideas
        .filter(({ by }) => by === myId)
        .map(forAuthor)
        .toReversed(),
    };
  };

  return new Hono<HonoEnv>()
    .get('/api/m/suggestions', (call) => call.json(ownIdeas(call)))
    .post('/api/m/suggestions', async (call) => {
      const authorId = member(call).id;
      const { topic, title, body, contact } = await fields(call);
      const verdict = validateSuggestion({ topic, title, body, contact });
      if (!verdict.ok) return refuse(400, verdict.error);
      const id = state.nextId();
      // The server's fields come after the spread, so they win over any of the same name in the
      // validated value.
      ideas.push({
        ...verdict.value,
        id,
        by: authorId,
        status: 'new',
        created_at: iso(state.now()),
      });
      return call.json(ownIdeas(call));
    });
}

/**
 * Removes the author's id and contact details from the reply, even though only the author receives
 * it.
 */
const forAuthor = ({ by: _by, contact: _contact, ...idea }: Idea): UserSuggestion => idea;
