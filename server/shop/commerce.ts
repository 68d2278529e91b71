/*
 * Joins the shop's separate features into one set of routes. Each feature is created once from
 * `state` and contributes actions, parts of the shopper's profile, or both. Reads have their own
 * GET routes, while changes go through a single POST whose `action` picks a function from the
 * merged table. Both the profile request and the POST also pass the device to `recordInstall`
 * before they build their reply.
 */
import { Hono } from 'hono';

import type { SellerDesk } from '@/core/wire/shop/sellerDesk';
import type { ShopperProfile } from '@/core/wire/shopper';
import { hasKey } from '@/lib/collections';

import { fields, member, refuse, UNKNOWN_ACTION, type HonoEnv } from '../http';
import type { Account, State } from '../state';
import { buyAgainItems } from './buyAgain';
import { dailyRewards } from './daily';
import { flashDeals } from './deals';
import { buyingGroups } from './groups';
import { accessoriesFor, productPage } from './product';
import { productQuestions } from './questions';
import { referrals } from './referrals';
import { reviewVotes } from './reviews';
import { roomsAndDevices } from './roomsAndDevices';
import { sampleRequests } from './samples';
import { tradeIns } from './tradeIns';

/** The shop's actions by name. Each one returns the reply to the app. */
export type ShopActions = Record<string, (me: Account, body: Record<string, unknown>) => object>;

/** The shop's requests, except for those about the studio's document. */
export function commerce(state: State): Hono<HonoEnv> {
  // These are created once and not in the handlers, because a feature may keep data in its
  // closure: `dailyRewards` holds its records there, and a new one for each request would forget
  // earlier check-ins.
  const daily = dailyRewards(state);
  const invitations = referrals(state);
  const home = roomsAndDevices();
  const trades = tradeIns(state);
  const groups = buyingGroups(state);
  const samples = sampleRequests(state);
  const questions = productQuestions(state);
  // A later spread silently replaces an earlier action of the same name, so names must be unique
  // across features.
  const actions: ShopActions = {
    ...daily.actions,
    ...invitations.actions,
    ...home.actions,
    ...trades.actions,
    ...groups.actions,
    ...samples.actions,
    ...questions.actions,
    ...reviewVotes(state),
  };

  const profileOf = (me: Account): ShopperProfile => ({
    points: {
      balance: state.points.balanceOf(me.id),
      ledger: [...state.points.ledgerOf(me.id)],
    },
    engage: daily.engagementOf(me),
    referral: invitations.of(me),
    groups: groups.of(me),
    samples: samples.of(me),
    tradeins: trades.of(me),
    rooms: home.roomsOf(me),
    devices: home.devicesOf(me),
  });

  return new Hono<HonoEnv>()
    .get('/api/m/commerce', (call) => {
      const me = member(call);
      // Runs before the profile is built, so that anything it changes already shows in this reply.
      invitations.recordInstall(me, call.req.query('device'));
      return call.json(profileOf(me));
    })

    .get('/api/m/commerce/tradein', (call) => call.json(trades.info()))
    .get('/api/m/commerce/products/:id', (call) =>
      call.json(productPage(state, { home, groups, questions }, call)),
    )
    .get('/api/m/commerce/deals', (call) => {
      // Open to visitors without an account. The country falls back to EG, and only the exact
      // value `1` limits the list to official stores.
      const { country, official } = call.req.query();
      return call.json({
        items: flashDeals(state, call.get('viewer'), country ?? 'EG', official === '1'),
      });
    })
    .get('/api/m/commerce/catalog', (call) => {
      const deviceId = call.req.query('device');
      // An unknown or missing device id leaves `device` undefined, and `accessoriesFor` is still
      // called.
      const device = home.devicesOf(member(call)).find(({ id }) => id === deviceId);
      return call.json({ items: accessoriesFor(state, device) });
    })
    .get('/api/m/commerce/seller', (call) => {
      const me = member(call);
      return call.json({
        ...trades.forStore(me),
        questions: questions.forStore(me),
        samples: samples.forStore(me),
      } satisfies SellerDesk);
    })
    .get('/api/m/commerce/buy-again', (call) =>
      call.json({ items: buyAgainItems(state, member(call)) }),
    )

    .post('/api/m/commerce', async (call) => {
      const me = member(call);
      // `action` is taken out of the body, so the chosen function receives only its own
      // parameters.
      const { action, ...body } = await fields(call);
      // The name comes from the client and may be any value, so it is checked before the lookup
      // that the `!` below relies on. An unknown action is refused before the install is recorded.
      if (!hasKey(actions, action)) return refuse(400, UNKNOWN_ACTION);
      invitations.recordInstall(me, body.device);
      return call.json(actions[action]!(me, body));
    });
}
