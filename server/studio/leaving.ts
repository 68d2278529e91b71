import type { CommerceOrder } from '@/core/wire/studio/orders';
import { removeCommerceUser } from '@/shop/rules/removeCommerceUser';
import { stepsFor, type OrderRole } from '@/studio/orders/steps';

import type { Account, State } from '../state';
import { changeShops } from './context';
import { orders, remainingPieces, statusBeforeDispute } from './orders';
import type { Context } from './part';

/** Takes all offers of a seller off sale. Returns their ids, for `sellAgain`. */
export function stopSelling({ studio }: State, sellerId: number): string[] {
  const offers = studio.offers.filter((offer) => offer.active && offer.seller === sellerId);
  for (const offer of offers) offer.active = false;
  return offers.map(({ id }) => id);
}

export function sellAgain({ studio }: State, ids: readonly string[]): void {
  for (const offer of studio.offers) if (ids.includes(offer.id)) offer.active = true;
}

/** Ends an account's orders and removes it from the shops. The other side can still see the orders. */
export function leaveShops(state: State, me: Account): void {
  changeShops(state, me.id, (context) => {
    for (const order of context.db.orders) {
      if (order.seller === me.id) finishOrder(context, order, ['sales', 'finance']);
      else if (order.buyer === me.id) finishOrder(context, order, ['buyer']);
    }
  });
  removeMember(state, me.id);
}

/** The steps that end an order when one side deletes the account, in this order. */
const LAST_STEPS = ['order.cancel', 'order.refund', 'order.deliver', 'order.complete'];

/** Takes the remaining steps of the side that leaves, so that the other side needn't wait for them. */
function finishOrder(context: Context, order: CommerceOrder, parties: readonly OrderRole[]): void {
  // The buyer's complaint ends with the account.
  if (order.status === 'disputed' && parties.includes('buyer')) {
    order.status = statusBeforeDispute(order);
    order.history.push({ at: context.now, status: order.status });
  }
  for (const action of LAST_STEPS) {
    const isPossible = stepsFor(order, parties).some((step) => step.action === action);
    if (isPossible)
      orders.actions[action]!(context, { action, id: order.id, items: remainingPieces(order) });
  }
}

function removeMember({ studio }: State, userId: number): void {
  const ownCompanyIds = new Set(
    studio.companies.filter(({ owner }) => owner === userId).map(({ id }) => id),
  );
  studio.companies = studio.companies.filter(({ id }) => !ownCompanyIds.has(id));
  for (const company of studio.companies) {
    company.members = company.members.filter((member) => member.user !== userId);
  }
  studio.invitations = studio.invitations.filter(
    (invitation) => invitation.user !== userId && !ownCompanyIds.has(invitation.company),
  );
  studio.offers = studio.offers.filter(
    ({ seller, company }) => seller !== userId && !ownCompanyIds.has(company ?? ''),
  );
  studio.recurring = studio.recurring.filter((order) => order.user !== userId);
  delete studio.carts[userId];
  const offerIds = new Set(studio.offers.map(({ id }) => id));
  for (const [shopper, lines] of Object.entries(studio.carts)) {
    studio.carts[Number(shopper)] = lines.filter(({ offer }) => offerIds.has(offer));
  }
  removeCommerceUser(studio, userId);
}
