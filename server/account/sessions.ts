import { Hono } from 'hono';

import type { ActiveSession } from '@/core/wire/security';

import { fields, idOf, iso, member, refuse, type Caller } from '../http';
import type { State } from '../state';
import { provePassword, signOutEverywhere, tokenOf } from './people';

export function sessions(state: State): Hono<Caller> {
  const own = (account: number) =>
    [...state.tokens].filter(
      ([, signIn]) => signIn.account === account && signIn.expires > state.now(),
    );

  return new Hono<Caller>()
    .get('/api/m/sessions', (call) => {
      const token = tokenOf(call);
      const items = own(member(call).id)
        // The current session first, then the newest.
        .sort(
          ([a, { at }], [b, other]) => Number(b === token) - Number(a === token) || other.at - at,
        )
        .map(([key, { id, expires }]): ActiveSession => ({
          id,
          current: key === token,
          expires: iso(expires),
        }));
      return call.json({ items });
    })

    .post('/api/m/sessions', async (call) => {
      const account = member(call);
      const { id, password, others } = await fields(call);
      provePassword(account, password);
      if (others === true) {
        signOutEverywhere(state, account.id, tokenOf(call));
        return call.json({});
      }
      const found = own(account.id).find(([, signIn]) => signIn.id === idOf(id));
      if (!found) refuse(404, 'انتهت هذه الجلسة بالفعل.');
      state.tokens.delete(found[0]);
      return call.json({});
    });
}
