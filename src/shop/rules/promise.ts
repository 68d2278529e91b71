/*
 * Works out the day on which one store's goods reach the shopper. It counts forward from today in
 * Cairo: first to the day the goods ship, then by the transit days for the governorate, or by
 * fewer if a branch there holds every line. A store without delivery rules skips both steps and
 * uses its offers' own delivery days.
 */
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { DeliveryRules } from '@/core/wire/studio/commerce';
import type { OrderLine } from '@/core/wire/studio/orders';
import { DAY } from '@/lib/durations';

import { cairo, dateOf, eveningOf, minutesOf, weekdayOf } from './cairo';
import { metaFor, rulesFor, type Settings } from './stores';

export interface DeliveryPromise {
  /** "YYYY-MM-DD" */
  date: string;
  /** The evening of that day, as an ISO time. */
  at: string;
  /** The number of days from today, in Cairo. */
  days: number;
  basis: 'local-stock' | 'zone' | 'default' | 'seller-days';
}

type GoodsLine = Pick<OrderLine, 'offer' | 'quantity'>;

/** The delivery day for goods of one store that are ordered now. */
export function promiseFor(
  settings: Settings,
  seller: number,
  company: string | undefined,
  offers: readonly CatalogOffer[],
  lines: readonly GoodsLine[],
  governorate: string | undefined,
  now: string,
  carrier = 'standard',
): DeliveryPromise {
  const { delivery, branchGov = {} } = rulesFor(settings, seller, company) ?? {};
  const cairoNow = cairo(now);
  // Express halves the transit days and rounds up: 3 become 2, and 1 stays 1.
  const transitDays = (days: number) => (carrier === 'express' ? Math.ceil(days / 2) : days);
  const promiseOn = (day: number, basis: DeliveryPromise['basis']): DeliveryPromise => {
    const date = dateOf(day);
    return { date, at: eveningOf(date), days: (day - cairoNow.day) / DAY, basis };
  };

  if (!delivery) {
    // The slowest offer decides. The 1 also covers an empty list of offers.
    const days = Math.max(1, ...offers.map(({ deliveryDays }) => deliveryDays));
    return promiseOn(cairoNow.day + transitDays(days) * DAY, 'seller-days');
  }

  const isNear = Object.entries(branchGov).some(
    ([branch, place]) => place === governorate && holdsAll(settings, branch, offers, lines),
  );
  const zoneDays = delivery.zones[governorate ?? ''] ?? delivery.defaultDays;
  const shippingDay = shipDay(delivery, cairoNow);
  if (isNear) {
    const days = Math.min(zoneDays, delivery.localDays);
    return promiseOn(shippingDay + transitDays(days) * DAY, 'local-stock');
  }
  return promiseOn(shippingDay + transitDays(zoneDays) * DAY, governorate ? 'zone' : 'default');
}

function holdsAll(
  settings: Settings,
  branchId: string,
  offers: readonly CatalogOffer[],
  lines: readonly GoodsLine[],
): boolean {
  return lines.every(({ offer, quantity }) => {
    const stock = offers.find(({ id }) => id === offer)?.stock ?? 0;
    const piecesInBranch = metaFor(settings, offer)?.branchStock?.[branchId] ?? 0;
    // A branch's count may exceed the offer's stock, so the lower number decides. With 5 in the
    // branch but 3 in stock, a line of 4 fails.
    return Math.min(piecesInBranch, stock) >= quantity;
  });
}

/** The day on which the store ships. Its closed days don't count as processing days. */
function shipDay(
  { processingDays, cutoff, closed }: DeliveryRules,
  cairoNow: { day: number; minutes: number },
): number {
  const isLate = cairoNow.minutes >= minutesOf(cutoff);
  const isClosed = (day: number) => closed.includes(weekdayOf(day));
  let { day } = cairoNow;
  let daysLeft = isLate ? processingDays + 1 : processingDays;
  // With 1 processing day and Fridays closed, an order after Thursday's cutoff needs 2 days:
  // Friday is skipped, Saturday and Sunday count, and it ships on Sunday.
  while (daysLeft > 0) {
    day += DAY;
    if (!isClosed(day)) daysLeft--;
  }
  // Matters for 0 processing days on a closed day, when the loop above doesn't run. It ends only
  // if some weekday is open, which readDelivery ensures.
  while (isClosed(day)) day += DAY;
  return day;
}
