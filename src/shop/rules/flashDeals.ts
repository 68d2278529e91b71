/*
 * Sets and stops temporary lower prices for offers, kept as one list in the database's commerce
 * data. A save finds the offer and any old deal, checks the price and the period, looks for a
 * clash in time, and then writes the list back. Every check throws through deny before that write,
 * so a refused request leaves the list as it was.
 */
import { MANAGER_ROLES, mayActFor } from '@/core/companies';
import type { FlashDeal } from '@/core/wire/studio/commerce';
import { deny } from '@/lib/deny';

import {
  commerceOf,
  withSaved,
  writeCommerce,
  type RuleContext,
  type StudioDatabase,
} from './database';
import { isEmpty, readInteger, readText, readTime, type Body } from './input';
import { ownedOffer } from './stores';

const MAX_DURATION_MS = 14 * 24 * 60 * 60 * 1000;

/** Saves a new or changed deal. A deal that was stopped starts again. */
export function saveDeal(database: StudioDatabase, body: Body, context: RuleContext): void {
  const offer = ownedOffer(database, body.offer, context.actor.id, MANAGER_ROLES);
  const { deals } = commerceOf(database);
  const isNew = isEmpty(body.id);
  // The offer must match too, so an edit cannot move a deal to another offer.
  const oldDeal = deals.find((deal) => deal.id === body.id && deal.offer === offer.id);
  if (!isNew && !oldDeal) deny('العرض غير موجود.');

  const price = readInteger(body.price, 1, 10_000_000_000, 'سعر العرض');
  if (price >= offer.price) deny('سعر عرض البرق يجب أن يكون أقل من السعر الحالي.');
  const { starts, ends } = readPeriod(body, context.now);
  // The deal being edited is left out, or it would clash with its own old period.
  const otherDeals = deals.filter((deal) => deal.offer === offer.id && deal.id !== oldDeal?.id);
  // Periods may touch: a deal that ends at 12:00 allows one that starts at 12:00. Stopped and
  // finished deals block nothing. The times compare correctly as text because readPeriod gives
  // both the same ISO form.
  const isTaken = otherDeals.some(
    (deal) => deal.active && deal.ends > context.now && deal.starts < ends && starts < deal.ends,
  );
  if (isTaken) deny('يوجد عرض برق آخر لنفس المنتج في هذه الفترة.');

  // These defaults replace undefined only. A limit of 0 means no limit when usableDeal checks the
  // deal.
  const { title = offer.title, limit = 0, perBuyer = 0 } = body;
  const newDeal: FlashDeal = {
    offer: offer.id,
    seller: offer.seller,
    company: offer.company,
    title: readText(title, 2, 100, 'عنوان العرض'),
    price,
    starts,
    ends,
    limit: readInteger(limit, 0, 100_000, 'كمية العرض'),
    perBuyer: readInteger(perBuyer, 0, 100, 'الحد لكل مشترٍ'),
    active: true,
    id: oldDeal?.id ?? context.id(),
  };
  writeCommerce(database, { deals: withSaved(deals, newDeal) });
}

export function stopDeal(database: StudioDatabase, body: Body, { actor }: RuleContext): void {
  const { deals } = commerceOf(database);
  const deal = deals.find(({ id }) => id === body.id) ?? deny('العرض غير موجود.');
  if (!mayActFor(database.companies, deal, actor.id, MANAGER_ROLES))
    deny('لا تملك صلاحية هذا العرض.');
  // The deal stays in the list with its flag cleared, so its id can still be saved again.
  writeCommerce(database, {
    deals: deals.map((item) => (item === deal ? { ...deal, active: false } : item)),
  });
}

function readPeriod(body: Body, now: string): { starts: string; ends: string } {
  // A missing or null start means now, but an empty string becomes NaN and is refused.
  const starts = readTime(body.starts ?? now);
  const ends = readTime(body.ends);
  // An unreadable time is NaN, which fails every comparison.
  const isValid = ends > starts && ends > Date.parse(now) && ends - starts <= MAX_DURATION_MS;
  if (!isValid) deny('راجع بداية العرض ونهايته؛ أقصى مدة 14 يومًا.');
  // This must follow the check, because toISOString throws a RangeError for NaN.
  return { starts: new Date(starts).toISOString(), ends: new Date(ends).toISOString() };
}
