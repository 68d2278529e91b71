import { list, maybe, number, or, orNull, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** What somebody has proven about a listing. */
export type ListingTrustBadge = Read<typeof readBadge>;
const readBadge = record({
  kind: text,
  label: text,
  /** Who inspected it. */
  source: or(text, ''),
  issued_at: or(text, ''),
  coverage: list(record({ label: text, status: text })),
  /** Percent of its first capacity; null when nobody measured it, missing where there is none. */
  battery,
  report: or(text, ''),
});
export const readBadges = record({ badges: list(readBadge) });

export type ProtectionPlan = Read<typeof readPlan>;
const readPlan = record({
  id: readId,
  name: text,
  months: number,
  /** Whole pounds. */
  price: number,
  partner: maybe(text),
  terms: or(text, ''),
});
export const readPlans = record({
  plans: list(readPlan),
  /** What the viewer chose for this listing before. */
  selection: orNull(record({ plan_id: readId })),
});

function battery(value: unknown): number | null | undefined {
  return value === null ? null : maybe(number)(value);
}
