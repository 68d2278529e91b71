import { Hono } from 'hono';

import type { ShopperProfile } from '@/core/wire/shopper';
import { hasKey } from '@/lib/collections';

import { fields, member, refuse, type Caller } from '../http';
import type { Account, State } from '../state';
import { dailyRewards } from './daily';
import { shoppersHome } from './home';
import { referrals } from './referrals';
import { tradeIns } from './tradeIns';

/** What members can do in the shop, each by its name; gives what the app is told. */
export type ShopActions = Record<string, (me: Account, body: Record<string, unknown>) => object>;

/** The catalogue shop, but for what belongs to the studio document. */
export function commerce(state: State): Hono<Caller> {
  const daily = dailyRewards(state);
  const invitations = referrals(state);
  const home = shoppersHome();
  const exchange = tradeIns(state);
  const actions: ShopActions = {
    ...daily.actions,
    ...invitations.actions,
    ...home.actions,
    ...exchange.actions,
  };

  const profileOf = (me: Account): ShopperProfile => ({
    points: {
      balance: state.points.balanceOf(me.id),
      ledger: [...state.points.ledgerOf(me.id)],
    },
    engage: daily.engagementOf(me),
    referral: invitations.of(me),
    groups: [],
    samples: [],
    tradeins: exchange.of(me),
    rooms: home.roomsOf(me),
    devices: home.devicesOf(me),
  });

  return new Hono<Caller>()
    .get('/api/m/commerce', (call) => {
      const me = member(call);
      invitations.saw(me, call.req.query('device'));
      return call.json(profileOf(me));
    })

    .get('/api/m/commerce/tradein', (call) => call.json(exchange.info()))

    .post('/api/m/commerce', async (call) => {
      const me = member(call);
      const { action, ...body } = await fields(call);
      if (!hasKey(actions, action)) return refuse(400, 'إجراء غير معروف.');
      invitations.saw(me, body.device);
      return call.json(actions[action]!(me, body));
    });
}
