/*
 * Checks the state that ownState derives from a listing's status, end and attributes. Each row
 * changes a few values of one calm, active listing and names only the results that matter to it,
 * since toMatchObject ignores the other properties.
 */
import type { OwnListing } from '@/core/wire/ownListings';

import { ownState, type OwnState } from './model';

/**
 * Passed to ownState in place of the current time, so the day counts don't depend on when the
 * tests run.
 */
const NOW = Date.parse('2026-03-01T12:00:00Z');
const inHours = (hours: number) => new Date(NOW + hours * 3_600_000).toISOString();

const listing = (values: Partial<OwnListing>): OwnListing => ({
  id: 1,
  title: 'كاميرا',
  status: 'active',
  views: 0,
  expires_at: inHours(24 * 30),
  ...values,
});

/**
 * Expected while the end is a week or more away, and also when the date can't be read.
 */
const CALM = { label: 'تم النشر', ending: null, canRenew: false, reserved: false, sold: false };

// Seven days is the limit: 72 hours give a warning and renewal, eight days give neither. An active
// listing 30 hours past its end still reads as ending today, because endingText names a count only
// above zero.
test.each<[string, Partial<OwnListing>, Partial<OwnState>]>([
  ['has time', {}, CALM],
  ['ends in eight days', { expires_at: inHours(8 * 24) }, CALM],
  ['has no valid end', { expires_at: 'x' }, CALM],
  [
    'ends in three days',
    { expires_at: inHours(72) },
    { ending: 'ينتهي خلال 3 أيام', canRenew: true },
  ],
  ['ends in hours', { expires_at: inHours(2) }, { ending: 'ينتهي خلال يوم', canRenew: true }],
  ['has ended unnoticed', { expires_at: inHours(-30) }, { ending: 'ينتهي اليوم', canRenew: true }],
  [
    'is held for somebody',
    { attrs: { _reserved: true }, cat_slug: 'electronics' },
    { label: 'تم النشر · محجوز', reserved: true, canConfirmStock: false },
  ],
  ['is stock', { cat_slug: 'electronics' }, { canConfirmStock: true }],
  [
    'is an auction',
    { cat_slug: 'electronics', attrs: { _auction: '1' } },
    { canConfirmStock: false },
  ],
  [
    'is over',
    { status: 'expired', expires_at: inHours(-30) },
    { label: 'منتهي', ending: null, canRenew: true, reserved: null, sold: null, canEdit: true },
  ],
  [
    'is under review',
    { status: 'moderated', expires_at: inHours(30) },
    { canRenew: false, reserved: null, sold: null, canEdit: false, canPromote: false },
  ],
  ['is sold', { status: 'sold' }, { label: 'تم البيع', reserved: null, sold: true }],
  ['was a gift', { status: 'sold', attrs: { _free: '1' } }, { label: 'تم الإهداء' }],
])('ownState of a listing that %s: %j gives %j', (_, values, expected) =>
  expect(ownState(listing(values), NOW)).toMatchObject(expected),
);
