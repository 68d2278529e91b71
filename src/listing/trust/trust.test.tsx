/*
 * Tests which services and payment steps a listing offers, and what the plan picker shows after a
 * failed save. The rules in `model` are plain functions and are checked with tables of cases; the
 * picker is rendered against a simulated marketplace that can be told to fail.
 */
import { screen } from '@testing-library/react-native';

import { alerts } from '@/testing/device';
import { press, showScreen } from '@/testing/showScreen';

import { payAction, servicesFor } from './model';
import { ProtectionPlans } from './ProtectionPlans';

const PHONE = 'هاتف للتجربة\nphones | 9000 | سموحة | amr | 2h | phone blue |';
/**
 * `getByRole` throws unless exactly one button matches, so this also checks that a single plan is
 * selected.
 */
const chosenPlan = () => screen.getByRole('button', { selected: true }).props.accessibilityLabel;

test('if choosing another plan fails, the saved one stays chosen', async () => {
  // Filled in by `prepare`, which has to run before `Plans` renders and reads it.
  let id = 0;
  const Plans = () => <ProtectionPlans listingId={id} />;
  const { marketplace } = await showScreen(<Plans />, {
    as: 'buyer',
    prepare: (marketplace) => void (id = marketplace.publish(PHONE)[0]!),
  });
  // Takes the first two plans by their labels, in the order shown.
  const [screenPlan, warranty] = screen
    .getAllByRole('button')
    .map((button) => button.props.accessibilityLabel);
  // This choice must be saved before the failure is set up, as it is the one to fall back to.
  await press(screenPlan);
  marketplace.misbehave({ path: '/api/m/protection-plans', method: 'POST', how: { status: 503 } });
  await press(warranty);
  expect(alerts.at(-1)?.title).toBe('لم تكتمل العملية');
  expect(chosenPlan()).toBe(screenPlan);
});

const flags = {
  protectionPlans: true,
  maskedCalls: true,
  partnerServices: ['inspection'],
  escrow: true,
  promotions: true,
};

// Each row gives the listing, what differs from a signed-in stranger with all flags on, and the
// offered services. The names must stand in the order of the keys that `servicesFor` returns. The
// last row shows that a subcategory ending in "-rent" isn't enough: the category must be real
// estate.
test.each([
  [{ cat: 'mobiles', phone: '010' }, {}, 'plans inspection maskedCall'],
  [{ cat: 'mobiles', phone: '010' }, { signedIn: false }, 'inspection maskedCall'],
  [{ cat: 'fashion', phone: '010' }, { mine: true }, 'inspection'],
  [{ cat: 'fashion' }, { flags: { ...flags, partnerServices: [] } }, ''],
  [{ cat: 'real-estate', sub: 'apartments-rent' }, { mine: true }, 'rental'],
  [{ cat: 'cars', sub: 'cars-rent' }, {}, 'inspection'],
])('servicesFor the listing %j and the viewer %j: %s', (listing, viewer, expected) => {
  const services = servicesFor(listing, { mine: false, signedIn: true, flags, ...viewer });
  const names = Object.entries(services).flatMap(([name, isOffered]) => (isOffered ? name : []));
  expect(names.join(' ')).toBe(expected);
});

// Each row changes an active phone listing. The last one is expired and in a category not sold in
// the app, yet can be promoted, because `payAction` handles the viewer's own listing before it
// looks at either. The digital product and the promotion both rely on `DIGITAL_PURCHASES` being
// true.
test.each([
  [{}, false, 'buy'],
  [{ status: 'sold' }, false, null],
  [{ cat_slug: 'jobs' }, false, null],
  [{ cat_slug: 'digital-products' }, false, 'buy'],
  [{ cat_slug: 'education' }, false, 'buy'],
  [{ attrs: { _auction: '1', _reserved: true } }, false, 'buy'],
  [{ currency: 'SAR' }, false, 'buy'],
  [{ status: 'expired', cat_slug: 'jobs' }, true, 'promote'],
])('payAction for a listing with %j, own: %s → %s', (listing, mine, action) => {
  const phone = { status: 'active', cat_slug: 'mobiles', price: 9000, currency: 'EGP', attrs: {} };
  expect(payAction({ ...phone, ...listing }, { mine, flags })).toBe(action);
});
