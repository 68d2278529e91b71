/*
 * Lists a member's sign-ins and ends one of them or the others. Both routes work on the shared
 * `state.tokens`; the list and the search for a single session use the same filter, so they agree
 * on which sessions still exist. The list identifies a session by its `id` and doesn't include the
 * token.
 */
import { Hono } from 'hono';

import type { ActiveSession } from '@/core/wire/security';

import { fields, idOf, iso, member, refuse, type HonoEnv } from '../http';
import type { State } from '../state';
import { checkPassword, signOutEverywhere, tokenOf } from './accounts';

export function sessions(state: State): Hono<HonoEnv> {
  const signInsOf = (accountId: number) =>
    [...state.tokens].filter(
      ([, signIn]) => signIn.account === accountId && signIn.expires > state.now(),
    );

  return new Hono<HonoEnv>()
    .get('/api/m/sessions', (call) => {
      const newestFirst = signInsOf(member(call).id).sort(([, a], [, b]) => b.at - a.at);
      const items = newestFirst.map(([token, { id, expires }]): ActiveSession => ({
        id,
        current: token === tokenOf(call),
        expires: iso(expires),
      }));
      // The session of this call moves to the top. Filtering keeps the order, so the others stay
      // newest first.
      const current = items.filter((session) => session.current);
      const others = items.filter((session) => !session.current);
      return call.json({ items: [...current, ...others] });
    })

    .post('/api/m/sessions', async (call) => {
      const account = member(call);
      const { id, password, others } = await fields(call);
      checkPassword(account, password);
      if (others === true) {
        signOutEverywhere(state, account.id, tokenOf(call));
        return call.json({});
      }
      // Searches only the member's own unexpired sign-ins, so the id of somebody else's session
      // gets the same 404 as an expired one.
      const entry = signInsOf(account.id).find(([, signIn]) => signIn.id === idOf(id));
      if (!entry) refuse(404, 'انتهت هذه الجلسة بالفعل.');
      state.tokens.delete(entry[0]);
      return call.json({});
    });
}
