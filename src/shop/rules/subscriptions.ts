/*
 * Turns a shopper's request into a recurring order that is placed automatically. The checks run
 * first and throw, so the database changes only when the offer, the consent, the amounts, the
 * address and the first date are all accepted. The discount percent comes from the offer's extras,
 * never from the body, and is stored together with the time of consent.
 */
import { EMPLOYEE_ROLES } from '@/core/companies';
import type { RecurringOrder } from '@/core/wire/studio/orders';
import { deny } from '@/lib/deny';
import { DAY } from '@/lib/durations';

import type { RuleContext, StudioDatabase } from './database';
import { isGov } from './governorates';
import { isEmpty, readInteger, readText, readTime, type Body } from './input';
import { manages, metaFor, rulesFor } from './stores';

const MAX_SUBSCRIPTIONS = 20;

/** The roles that can't subscribe to the goods of their own company. */
const SHOPKEEPERS = EMPLOYEE_ROLES.filter((role) => role !== 'recruiter');

/** Saves an automatic repeat order. A shopper has one for each offer. */
export function subscribe(database: StudioDatabase, body: Body, context: RuleContext): void {
  const { actor, now } = context;
  const offer = database.offers.find(({ id }) => id === body.offer) ?? deny('العرض غير موجود.');
  // Only a missing percent means that subscriptions are off. A percent of 0 passes.
  const percent =
    metaFor(database, offer.id)?.subscribe ?? deny('البائع لم يفعّل الاشتراك لهذا المنتج.');
  if (offer.seller === actor.id || manages(database, offer, actor.id, SHOPKEEPERS)) {
    deny('لا يمكنك الاشتراك في منتجك.');
  }
  // Must be the boolean true. The text 'true' is not consent.
  if (body.consent !== true) {
    deny('وافق على إنشاء الطلب تلقائيًا في موعده (يمكنك التخطي أو الإيقاف قبله).');
  }
  const days = readInteger(body.days, 7, 180, 'عدد الأيام');
  const { quantity: sentQuantity = 1 } = body;
  const quantity = readInteger(sentQuantity, 1, 20, 'الكمية');
  if (quantity > offer.stock) deny('الكمية غير متوفرة حاليًا.');
  // An unknown governorate is dropped here. It is refused only if the store charges by
  // governorate.
  const governorate = isGov(body.governorate) ? body.governorate : undefined;
  const { shipping } = rulesFor(database, offer.seller, offer.company) ?? {};
  if (shipping?.mode === 'governorate' && !governorate) deny('اختر محافظة التوصيل.');
  const address = readText(body.address, 5, 400, 'العنوان');
  const next = readNext(body.next, days, now);

  const { recurring } = database;
  const isSame = (order: RecurringOrder) => order.user === actor.id && order.offer === offer.id;
  // Leaves out this offer, so a shopper with 20 active subscriptions can still change one of them:
  // only 19 others count. Reminders and stopped subscriptions don't count either.
  const otherSubscriptions = recurring.filter(
    (order) => order.user === actor.id && order.active && order.auto && !isSame(order),
  );
  if (otherSubscriptions.length >= MAX_SUBSCRIPTIONS) deny('الحد الأقصى 20 اشتراكًا نشطًا.');

  const auto = { address, governorate, percent, consentAt: now };
  const terms = { days, quantity, next, active: true, auto };
  // Changes an existing subscription, or else turns a reminder for this offer into one.
  const oldOrder = recurring.find((order) => isSame(order) && order.auto) ?? recurring.find(isSame);
  // A changed order keeps its id, and active: true restarts one that was stopped.
  database.recurring = oldOrder
    ? recurring.map((order) => (order === oldOrder ? { ...oldOrder, ...terms } : order))
    : [...recurring, { id: context.id(), user: actor.id, offer: offer.id, ...terms }];
}

function readNext(value: unknown, days: number, now: string): string {
  const today = Date.parse(now);
  const next = isEmpty(value) ? today + days * DAY : readTime(value);
  // The first order must lie after now and at most 180 days ahead. An invalid time is NaN, which
  // fails both comparisons and is refused.
  return next > today && next <= today + 180 * DAY
    ? new Date(next).toISOString()
    : deny('اختر موعد أول طلب خلال 180 يومًا.');
}
