/*
 * Replays the past orders against the seeded catalogue, each as if its buyer had checked out on
 * that day. Every entry is priced, its goods are reserved, its later steps are written to the
 * history, and a review is added if it has one. The branch task comes after all orders, because it
 * searches them for one that is waiting at a branch.
 */
import { DAY } from '@/lib/durations';
import { commerceOf, writeCommerce } from '@/shop/rules/database';
import { sellerKey } from '@/shop/rules/stores';

import { iso } from '../../http';
import type { State } from '../../state';
import { reserveGoods } from '../../studio/checkout';
import { contextOf } from '../../studio/context';
import type { ShopDatabase } from '../../studio/database';
import { restock, trackingOf } from '../../studio/orders';
import { priceOrders } from '../../studio/pricing';
import { accountOfPerson, idOfPerson, pictureOf } from '../people';
import { ORDERS, type PastOrder } from './pastOrders';

/** Seeds earlier orders through the usual checkout, which sets their prices. */
export function seedShopOrders(state: State): void {
  for (const order of ORDERS) addPastOrder(state, order);
  assignBranchWork(state.studio);
  // Added after the orders have been priced, so `spent` is a preset figure and not a sum over
  // them.
  state.studio.coupons.push({
    id: 'coupon-audio',
    owner: idOfPerson('seller'),
    code: 'SOUND10',
    percent: 10,
    currency: 'EGP',
    budget: 500_000,
    minOrder: 200_000,
    spent: 149_000,
    expires: iso(state.now() + 20 * DAY),
  });
}

/** Seeds a task for the owner: a branch can't hand over an order. */
function assignBranchWork({ orders, companies, branchWork }: ShopDatabase): void {
  // Seeding fails here if no held order has a branch. The entry that names branch 1 of `seller`
  // has no steps, so nothing in `addPastOrder` changes its first status.
  const order = orders.find(({ status, commerce }) => status === 'held' && commerce?.branch)!;
  const branch = order.commerce!.branch!;
  const { offer, title, quantity } = order.lines[0]!;
  branchWork.push({
    order: order.id,
    offer,
    branch: branch.id,
    branchName: branch.name,
    title,
    quantity,
    reason: 'count',
    state: 'open',
    assignee: companies.find(({ id }) => id === order.company)!.owner,
  });
}

function addPastOrder(state: State, past: PastOrder): void {
  const {
    buyer,
    daysAgo,
    lines,
    steps = [],
    branch,
    company,
    reason,
    review,
    reviewExtras = {},
  } = past;
  const usualMethod = branch ? 'pickup' : 'shipping';
  const db = state.studio;
  const placedAt = state.now() - daysAgo * DAY;
  const context = { ...contextOf(state, accountOfPerson(state, buyer), db), now: iso(placedAt) };
  // Most parcels arrive on time, and some are late.
  const stepDuration = (Math.floor(daysAgo) % 7 ? 0.6 : 1.6) * DAY;
  const items = Object.entries(lines).map(([offer, quantity]) => ({ offer, quantity }));
  const checkout = {
    address: 'مدينة نصر، شارع مكرم عبيد، عمارة 12، الدور الرابع',
    method: past.method ?? usualMethod,
    carrier: 'standard' as const,
    coupon: '',
    ...(company && { buyerCompany: String(idOfPerson(company)) }),
  };
  const { cart } = commerceOf(db);
  if (branch) {
    // The checkout reads the branch from the buyer's cart.
    const seller = idOfPerson(branch.owner);
    const branches = { [sellerKey(seller, String(seller))]: `${seller}-${branch.number}` };
    // Replaces the cart only while the order is priced; the saved `cart` is put back right after,
    // so the buyer's cart shows no trace.
    writeCommerce(db, { cart: { ...cart, [context.me.id]: { branches } } });
  }
  const orders = priceOrders(context, items, checkout, { governorate: 'cairo' });
  writeCommerce(db, { cart });
  for (const order of orders) {
    reserveGoods(context, order);
    // Steps are evenly spaced from the time of the order. For 34 days ago, 34 % 7 is 6, so they
    // fall 0.6, 1.2 and 1.8 days later; for 21 days ago the gap is 1.6 days. Recent orders need
    // few steps, or the last ones land in the future.
    steps.forEach((status, index) => {
      order.status = status;
      order.history.push({ at: iso(placedAt + (index + 1) * stepDuration), status });
    });
    if (steps.includes('shipped')) order.tracking = trackingOf(order);
    // Runs after the steps, so it sees the final status and returns the goods reserved above.
    if (order.status === 'cancelled') restock(context, order, order.lines);
    if (reason) order.reason = reason;
    db.orders.push(order);
    if (!review) continue;
    const [productRating, sellerRating, body] = review;
    // Five days is later than the slowest third step, at 4.8 days. The votes are the last accounts
    // in the map; counting from the size makes 0 votes an empty list, where `slice(-0)` would
    // return everyone.
    db.reviews.push({
      id: context.newId(),
      order: order.id,
      product: order.lines[0]!.product,
      productRating,
      sellerRating,
      body,
      ...(reviewExtras.fit && { fit: reviewExtras.fit }),
      ...(reviewExtras.media && { media: reviewExtras.media.map(fileOf) }),
      buyer: order.buyer,
      at: iso(placedAt + 5 * DAY),
      // Only the number of accounts counts.
      helpful: [...state.accounts.keys()].slice(state.accounts.size - (reviewExtras.helpful ?? 0)),
    });
  }
}

const fileOf = (drawing: string, index: number) =>
  drawing === 'film'
    ? { uri: '/media/film-flat.mp4', kind: 'video' as const }
    : { uri: pictureOf(drawing, 40 + index), kind: 'image' as const };
