/*
 * Replays past purchases through the studio's own pricing and checkout, with the clock set back to
 * the day of each order. Every entry of `ORDERS` is priced, which can give several orders, and
 * each of these is taken, moved through its statuses and stored, with a review if the entry has
 * one. Accounts and offers have to exist before this runs.
 */
import { iso } from '../../http';
import type { Account, State } from '../../state';
import { take } from '../../studio/checkout';
import { restock, trackingOf } from '../../studio/orders';
import { deskOf } from '../../studio/passing';
import { priceOrders } from '../../studio/pricing';
import { PEOPLE, pictureOf } from '../people';
import { ORDERS, type PastOrder } from './past';

const DAY = 86_400_000;

/** What was bought before today, priced as orders are. */
export function tradeSoFar(state: State): void {
  for (const order of ORDERS) pastOrder(state, order);
}

function pastOrder(state: State, past: PastOrder): void {
  const {
    buyer,
    age,
    lines,
    steps = [],
    method = 'shipping',
    company,
    reason,
    review,
    more = {},
  } = past;
  const db = state.studio;
  // Relies on ids that follow the order of `PEOPLE`, starting at 1: the third key belongs to
  // account 3.
  const personOf = (key: string): Account =>
    state.accounts.get(Object.keys(PEOPLE).indexOf(key) + 1)!;
  const placed = state.now() - age * DAY;
  // The clock is replaced after the spread, so what is done at this desk is dated when the order
  // was placed and not today.
  const desk = { ...deskOf(state, personOf(buyer), db), now: iso(placed) };
  const wanted = Object.entries(lines).map(([offer, quantity]) => ({ offer, quantity }));
  const checkout = {
    address: 'مدينة نصر، شارع مكرم عبيد، عمارة 12، الدور الرابع',
    method,
    carrier: 'standard' as const,
    coupon: '',
    ...(company && { buyerCompany: String(personOf(company).id) }),
  };
  for (const order of priceOrders(desk, wanted, checkout, { governorate: 'cairo' })) {
    take(desk, order);
    // Steps are 1.4 days apart, the first one 1.4 days after the order. For an order of 10 days
    // ago, three steps fall 8.6, 7.2 and 5.8 days ago. An order needs an age above 1.4 days for
    // each step, or its history reaches into the future.
    steps.forEach((status, at) => {
      order.status = status;
      order.history.push({ at: iso(placed + (at + 1) * 1.4 * DAY), status });
    });
    if (steps.includes('shipped')) order.tracking = trackingOf(order);
    // Looks at the last status, so this has to follow the loop above. It returns the stock of the
    // whole order.
    if (order.status === 'cancelled') restock(desk, order, order.lines);
    if (reason) order.reason = reason;
    db.orders.push(order);
    // A review covers only the first line of an order. If the purchase was split into several
    // orders, each gets the same review.
    const [line] = order.lines;
    if (review && line) {
      const [productRating, sellerRating, body] = review;
      const { product } = line;
      db.reviews.push({
        id: desk.id(),
        order: order.id,
        product,
        productRating,
        sellerRating,
        body,
        ...(more.fit && { fit: more.fit }),
        ...(more.media && { media: more.media.map(fileOf) }),
        buyer: order.buyer,
        at: iso(placed + 5 * DAY),
        // Whoever joined last.
        helpful: [...state.accounts.keys()].slice(state.accounts.size - (more.helpful ?? 0)),
      });
    }
  }
}

/**
 * The position in the list shifts the picture's number, so the same drawing used twice gives 40
 * and then 41.
 */
const fileOf = (drawing: string, luck: number) =>
  drawing === 'film'
    ? { uri: '/media/film-flat.mp4', kind: 'video' as const }
    : { uri: pictureOf(drawing, 40 + luck), kind: 'image' as const };
