import type { CommerceOrder } from '@/core/wire/studio/orders';
import { clearCommerceCart } from '@/shop/rules/cartOptions';

import { iso } from '../http';
import { notify } from '../notices';
import type { Account, State } from '../state';
import { place } from './checkout';
import type { ShopDatabase } from './database';
import type { Desk } from './family';
import { paymentStatusOf } from './orderMoney';
import { beforeComplaint, move, remaining, takeBack } from './orders';
import { priceOrders } from './pricing';

const DAY = 86_400_000;
const UNPAID = ['failed', 'expired', 'cancelled'];
/** Goods that nobody has handed over yet. */
const IN_STORE = ['held', 'approval'];
/** Nobody said that it arrived: so long after it was sent, it has. */
const TRANSIT_MS = 14 * DAY;

/** What the shops do by themselves as time goes by. */
export function passShopTime(state: State): void {
  const now = iso(state.now());
  const { orders, recurring } = state.studio;
  const dropped = orders.filter(
    (order) =>
      (order.status === 'approval' && (order.expires ?? '') <= now) ||
      (IN_STORE.includes(order.status === 'disputed' ? beforeComplaint(order) : order.status) &&
        UNPAID.includes(paymentStatusOf(state, state.studio, order) ?? '')),
  );
  const sentBefore = iso(state.now() - TRANSIT_MS);
  const arrived = orders.filter(
    ({ status, history }) => status === 'shipped' && history.at(-1)!.at <= sentBefore,
  );
  // Their seller is gone, and can't decide on it.
  const orphaned = orders.filter(
    ({ status, seller }) => status === 'disputed' && !state.accounts.has(seller),
  );
  const due = recurring.filter(({ active, next }) => active && next <= now);

  for (const { id, buyer } of dropped) {
    act(state, buyer, (desk) => release(desk, id));
  }
  for (const { id, buyer } of arrived) {
    act(state, buyer, (desk) => move(desk, orderIn(desk, id), 'delivered'));
  }
  for (const { id, buyer } of orphaned) {
    act(state, buyer, (desk) => refundAll(desk, id));
  }
  for (const { id, user } of due) {
    act(state, user ?? 0, (desk) => repeat(desk, id));
  }
}

/** As the actions of members do: on a copy, which takes its place when all went through. */
export function act(state: State, account: number, change: (desk: Desk) => void): void {
  const me = state.accounts.get(account);
  if (!me) return;
  const desk = deskOf(state, me, structuredClone(state.studio));
  change(desk);
  state.studio = desk.db;
}

export const deskOf = (state: State, me: Account, db: ShopDatabase): Desk => ({
  state,
  db,
  me,
  now: iso(state.now()),
  id: () => crypto.randomUUID(),
});

const orderIn = ({ db }: Desk, id: string) => db.orders.find((one) => one.id === id)!;

function refundAll(desk: Desk, id: string): void {
  const order = orderIn(desk, id);
  takeBack(desk, order, remaining(order));
  tell(desk, order, 'رُد مبلغ طلبك لأن البائع غادر تافريو', 'orders');
}

/** Nobody paid or agreed in time: others may have the goods, and the cart holds them again. */
function release(desk: Desk, id: string): void {
  const { db, me } = desk;
  const order = orderIn(desk, id);
  move(desk, order, 'cancelled');
  const cart = (db.carts[me.id] ??= []);
  if (!cart.length) {
    cart.push(...order.lines.map(({ offer, quantity }) => ({ offer, quantity })));
  }
  tell(desk, order, 'أُلغي طلب لم يكتمل دفعه أو اعتماده', 'cart');
}

function tell({ state, me }: Desk, { lines }: CommerceOrder, title: string, section: string) {
  notify(state, me.id, {
    title,
    body: lines.map(({ title: goods }) => goods).join('، '),
    route: `/studio?section=${section}`,
    kind: 'orders',
    tab: 'orders',
  });
}

/** A reminder moves on to its next day; a subscription places its order first. */
function repeat(desk: Desk, id: string): void {
  const { db, me, state } = desk;
  const own = db.recurring.find((one) => one.id === id)!;
  let next = Date.parse(own.next);
  while (next <= state.now()) next += Math.max(1, own.days) * DAY;
  own.next = iso(next);
  const { auto } = own;
  if (!auto) return;
  const trial = { ...desk, db: structuredClone(db) };
  // What was chosen for the cart isn't meant for this order.
  clearCommerceCart(trial.db, me.id);
  try {
    const orders = priceOrders(
      trial,
      [{ offer: own.offer, quantity: own.quantity }],
      { address: auto.address, method: 'shipping', carrier: 'standard', coupon: '' },
      { governorate: auto.governorate, requestId: `${own.id}-${own.next}` },
      own.id,
    );
    place(trial, orders, 'cod');
  } catch (failure) {
    auto.lastError = (failure as Error).message;
    return;
  }
  const options = db.commerce?.cart[me.id];
  Object.assign(db, trial.db);
  if (options && db.commerce) db.commerce.cart[me.id] = options;
  delete db.recurring.find((one) => one.id === id)!.auto!.lastError;
}
