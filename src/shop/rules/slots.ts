import type { CartOptions, DeliverySlot } from '@/core/wire/studio/commerce';
import type { CommerceOrder, OrderCommerceBlock } from '@/core/wire/studio/orders';
import { deny } from '@/lib/deny';
import { DAY } from '@/lib/durations';

import { dateOf, dayOf, weekdayOf } from './cairo';
import type { StudioDatabase } from './database';
import { stillCounts } from './sales';
import { sellerKey } from './stores';

const MAX_WAIT_MS = 45 * DAY;

/** The number of a store's orders that are booked into a slot on a date. */
export const slotUsed = (
  { orders }: StudioDatabase,
  key: string,
  id: string,
  date: string,
): number =>
  orders.filter(
    (order) =>
      stillCounts(order) &&
      sellerKey(order.seller, order.company) === key &&
      isInSlot(order, id, date),
  ).length;

/** The next days on which a slot is free, beginning with the promised delivery day. */
export function slotDays(
  { days, capacity }: DeliverySlot,
  promisedDate: string,
  countBookings: (date: string) => number,
): { date: string; free: number }[] {
  const firstDay = dayOf(promisedDate);
  return Array.from({ length: 21 }, (_, index) => firstDay + index * DAY)
    .filter((day) => days.includes(weekdayOf(day)))
    .map((day) => ({ date: dateOf(day), free: capacity - countBookings(dateOf(day)) }))
    .filter(({ free }) => free > 0)
    .slice(0, 6);
}

/** Returns the slot that the shopper chose for bulky goods, or throws if it can't be booked. */
export function bookSlot(
  slots: readonly DeliverySlot[],
  chosenSlot: NonNullable<CartOptions['slots']>[string] | undefined,
  promisedDate: string,
  countBookings: (id: string, date: string) => number,
): NonNullable<OrderCommerceBlock['slot']> {
  if (!chosenSlot) return deny('اختر موعد توصيل القطع الكبيرة من خيارات الطلب.');
  const slot = slots.find(({ id }) => id === chosenSlot.id) ?? deny('الموعد المختار لم يعد متاحًا.');
  // NaN if the chosen date doesn't exist. The next line then refuses it.
  const wait = dayOf(chosenSlot.date) - dayOf(promisedDate);
  if (!(wait >= 0)) deny(`أقرب موعد للتوصيل ${promisedDate}.`);
  if (wait > MAX_WAIT_MS) deny('اختر موعدًا خلال 45 يومًا.');
  if (!slot.days.includes(weekdayOf(dayOf(chosenSlot.date)))) {
    deny('هذه الفترة غير متاحة في اليوم المختار.');
  }
  if (countBookings(slot.id, chosenSlot.date) >= slot.capacity) {
    deny('اكتملت سعة هذه الفترة؛ اختر موعدًا آخر.');
  }
  const { id, label, from, to } = slot;
  return { id, date: chosenSlot.date, label, from, to };
}

export const isInSlot = ({ commerce }: CommerceOrder, id: string, date: string): boolean =>
  commerce?.slot?.id === id && commerce.slot.date === date;
