/*
 * Sums up a store for its public page from the orders, reviews and message threads of the shop
 * database. storeProfile picks out the company's own orders, counts all of them by status and
 * averages their ratings. It then hands the orders and the company's threads to qualityOf, which
 * looks only at a recent period and has responsesIn turn each thread into waiting times. Nothing
 * is stored: the figures are worked out anew on each call.
 */
import type { StudioCompany, StudioStore } from '@/core/wire/studio/companies';
import type { CommerceOrder, StoreQuality } from '@/core/wire/studio/orders';
import { uniqueBy } from '@/lib/collections';
import { average, median } from '@/lib/figures';

import { iso } from '../http';
import type { ShopDatabase } from './database';
import type { StoredThread } from './team/database';

/**
 * With fewer cases than this, a median or percentage is null, while the sample size is still
 * reported.
 */
const MIN_SAMPLE = 3;
const QUALITY_PERIOD_MS = 90 * 86_400_000;

/** The company's public profile. */
export function storeProfile(db: ShopDatabase, company: StudioCompany): StudioStore {
  const { id, name, description, hours, returns, holidayUntil, logo, cover } = company;
  const orders = db.orders.filter((order) => order.company === id);
  const orderIds = new Set(orders.map((order) => order.id));
  // One review counts for each order, so an order reviewed twice doesn't weigh double in the
  // average.
  const ratings = uniqueBy(
    db.reviews.filter(({ order }) => orderIds.has(order)),
    ({ order }) => order,
  ).map(({ sellerRating }) => sellerRating);
  const countStatus = (status: string) => orders.filter((order) => order.status === status).length;
  return {
    id,
    name,
    description,
    hours,
    returns,
    holidayUntil,
    logo,
    cover,
    orders: orders.length,
    completed: countStatus('completed'),
    cancelled: countStatus('cancelled'),
    ...(ratings.length && { rating: average(ratings) }),
    ...(orders.length && {
      quality: qualityOf(
        orders,
        db.team.threads.filter((thread) => thread.company === id),
      ),
    }),
    branches: company.branches.map(({ id: branchId, name: branchName, address, area }) => ({
      id: branchId,
      name: branchName,
      address,
      area,
    })),
  };
}

function qualityOf(
  allOrders: readonly CommerceOrder[],
  threads: readonly StoredThread[],
): StoreQuality {
  // The period ends at the newest order, not today: if that came on 30 June, it starts on 1 April.
  // Without orders this would be -Infinity, so the caller must pass at least one.
  const newestTime = Math.max(...allOrders.map(({ at }) => Date.parse(at)));
  const since = iso(newestTime - QUALITY_PERIOD_MS);
  // Times are compared as text, which is right only while both have the same ISO format.
  const orders = allOrders.filter(({ at }) => at >= since);
  const count = (test: (order: CommerceOrder) => boolean) => orders.filter(test).length;
  const deliveries = orders.flatMap(({ history, deliveryEstimate }) => {
    const deliveredAt = history.find(({ status }) => status === 'delivered')?.at;
    return deliveredAt && deliveryEstimate
      ? [{ day: deliveredAt.slice(0, 10), promisedDay: deliveryEstimate.slice(0, 10) }]
      : [];
  });
  // Only days count: a delivery at 22:00 on the promised day is on time. With 3 of 4 on time, the
  // result is 75.
  const onTimeDeliveries = deliveries.filter(({ day, promisedDay }) => day <= promisedDay);
  const responses = threads.flatMap(responsesIn).filter(({ askedAt }) => askedAt >= since);
  return {
    orders: orders.length,
    cancelled: count(({ status }) => status === 'cancelled'),
    disputed: count(({ history }) => history.some(({ status }) => status === 'disputed')),
    returns: count(({ lines }) => lines.some(({ returned }) => returned > 0)),
    responseMinutes:
      responses.length >= MIN_SAMPLE
        ? Math.round(median(responses.map(({ minutes }) => minutes)))
        : null,
    responseSample: responses.length,
    onTimePercent:
      deliveries.length >= MIN_SAMPLE
        ? Math.round((onTimeDeliveries.length / deliveries.length) * 100)
        : null,
    onTimeSample: deliveries.length,
  };
}

/** How long the buyer waited for each of the store's answers. */
function responsesIn({ buyer, messages }: StoredThread): { askedAt: string; minutes: number }[] {
  const responses = [];
  /** The time of the buyer's first message that the store hasn't answered yet. */
  let askedAt: string | undefined;
  // Relies on messages running from oldest to newest. Anyone but the buyer speaks for the store.
  for (const { from, at } of messages) {
    if (from === buyer) {
      // Keeps the first unanswered time: questions at 10:00 and 10:05, answered at 10:20, give one
      // wait of 20 minutes.
      askedAt ??= at;
    } else if (askedAt) {
      responses.push({ askedAt, minutes: (Date.parse(at) - Date.parse(askedAt)) / 60_000 });
      // A second message from the store in a row then adds no response.
      askedAt = undefined;
    }
  }
  return responses;
}
