import { list, maybe, number, or, orNull, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** A verified fact about a listing. */
export type ListingTrustBadge = Read<typeof readBadge>;
const readBadge = record({
  kind: text,
  label: text,
  /** The inspector's name. */
  source: or(text, ''),
  issued_at: or(text, ''),
  coverage: list(record({ label: text, status: text })),
  /** The battery's health in percent; null if nobody measured it, missing if the item has no battery. */
  battery: readBattery,
  report: or(text, ''),
});
export const readBadges = record({ badges: list(readBadge) });

export type ProtectionPlan = Read<typeof readPlan>;
const readPlan = record({
  id: readId,
  name: text,
  months: number,
  /** In whole Egyptian pounds. */
  price: number,
  partner: maybe(text),
  terms: or(text, ''),
});
export const readPlans = record({
  plans: list(readPlan),
  /** The plan that the viewer has chosen for this listing. */
  selection: orNull(record({ plan_id: readId })),
});

function readBattery(value: unknown): number | null | undefined {
  return value === null ? null : maybe(number)(value);
}
