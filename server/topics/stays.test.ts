/** @jest-environment node */
import type { StayAnswer, StayCalendar } from '@/core/wire/stay';
import { DAY } from '@/lib/durations';
import { visitorsOf } from '@/testing/visitors';
import { addDays } from '@/tools/stay/days';

import { createMarketplace } from '../marketplace';

/**
 * The guest is a visitor without an account: actions that need a member answer 401.
 */
type Who = 'buyer' | 'seller' | 'guest';

/**
 * Added to the real time on each call of now. The last test moves it forward and doesn't set it
 * back, so a test added after that one would run five days later than the stored today.
 */
const clock = { passed: 0 };
const market = createMarketplace({ now: () => Date.now() + clock.passed });
const people = visitorsOf(market);

const settings = { enabled: true, nightlyPrice: 500, minNights: 2, maxGuests: 4, rules: '' };

/**
 * Publishes one listing of the seller in the given category and returns helpers bound to its id,
 * so that each test can work on a calendar of its own.
 */
function publish(category: string) {
  const [listing = 0] = market.publish(`شاليه\n${category} | 900 | المعادي | seller | 2h | |`);
  return {
    act: (person: Who, action: string, fields: object = {}) =>
      people[person].ask('property-tools', { listing, action: `stay.${action}`, ...fields }),
    calendar: async (person: Who) =>
      (await people[person].ask(`property-tools?view=stay&listing=${listing}`))
        .json as StayCalendar,
  };
}

/** A home that takes bookings, except for the nights from day 10 to day 12. */
async function openHome() {
  const home = publish('chalets');
  await home.act('seller', 'save', settings);
  // Has to follow the save: blocking days is refused while a home has no saved settings.
  await home.act('seller', 'block', days(10, 12));
  return home;
}

let today = '';
/**
 * Day numbers count from today, and the end is the day of departure: days(10, 12) covers two
 * nights.
 */
const days = (from: number, to: number) => ({
  start: addDays(today, from),
  end: addDays(today, to),
});

// Today is taken from the server's own answer, so the tests don't depend on the time zone of the
// machine.
beforeAll(async () => {
  today = (await publish('chalets').calendar('guest')).today;
});

test('only the owner can change a booking calendar, and only homes have one', async () => {
  const { act } = publish('chalets');
  // Nothing is saved yet, so a request and a block both meet a 409.
  expect((await act('buyer', 'request', { ...days(1, 3), guests: 2 })).status).toBe(409);
  expect((await act('seller', 'block', days(1, 3))).status).toBe(409);
  expect((await act('buyer', 'save', settings)).status).toBe(403);
  expect((await publish('cars-sale').act('seller', 'save', settings)).status).toBe(400);
  // Prices must be whole numbers.
  expect((await act('seller', 'save', { ...settings, nightlyPrice: 1.5 })).status).toBe(400);
  expect((await act('seller', 'save', settings)).status).toBe(200);
  expect((await act('seller', 'block', days(10, 12))).status).toBe(200);
  expect((await act('buyer', 'block', days(20, 22))).status).toBe(403);
});

// Each row gets a fresh home, so an accepted request can't affect the next row. The refused rows
// are, in order: no account, the seller's own home, no nights, a past arrival, an end beyond the
// 400-day limit, too short a stay, five guests where four are allowed, and an overlap with the
// block from day 10 to 12.
test.each<[status: number, who: Who, from: number, to: number, guests: number]>([
  [401, 'guest', 1, 3, 2],
  [400, 'seller', 1, 3, 2],
  [400, 'buyer', 3, 3, 2],
  [400, 'buyer', -1, 3, 2],
  [400, 'buyer', 500, 503, 2],
  // One night, but the minimum is two.
  [400, 'buyer', 1, 2, 2],
  [400, 'buyer', 1, 3, 5],
  [409, 'buyer', 11, 14, 2],
  // Guests may arrive on the day that others leave.
  [200, 'buyer', 8, 10, 4],
  [200, 'buyer', 12, 14, 2],
])(
  'status %d for a booking request by the %s from day %d to %d for %d guests',
  async (status, person, from, to, guests) => {
    const { act } = await openHome();
    expect((await act(person, 'request', { ...days(from, to), guests })).status).toBe(status);
  },
);

test('the owner and the guest of a booking can each take only their own steps, and others see only the taken days', async () => {
  const { act, calendar } = await openHome();
  expect((await act('buyer', 'request', { ...days(8, 10), guests: 2 })).status).toBe(200);
  expect((await act('buyer', 'request', { ...days(12, 14), guests: 2 })).status).toBe(200);
  // These days are not taken yet. The refusal comes from the same buyer's pending request for days
  // 12 to 14.
  expect((await act('buyer', 'request', { ...days(13, 15), guests: 2 })).status).toBe(409);
  const { bookings } = await calendar('seller');
  // Bookings come newest first, so id is the stay from day 12 and otherId the one from day 8.
  const [id, otherId] = bookings.map((booking) => booking.id);
  expect((await calendar('guest')).bookings).toEqual([]);
  const accept = { id, decision: 'accept' };
  // The buyer may see this booking but has no step that accepts it, hence 409 and not 404.
  expect((await act('buyer', 'respond', accept)).status).toBe(409);
  // Owners decline a request; they can cancel only a booking that they accepted.
  expect((await act('seller', 'cancel', { id })).status).toBe(409);
  expect((await act('seller', 'respond', accept)).status).toBe(200);
  // The booking is no longer pending, so the same step can't be taken twice.
  expect((await act('seller', 'respond', accept)).status).toBe(409);
  // Days 13 to 16 run into the accepted stay that ends on day 14.
  expect((await act('seller', 'block', days(13, 16))).status).toBe(409);
  // The pending stay from day 8 is missing, and the exact match also proves that no ids or notes
  // leak to visitors.
  expect((await calendar('guest')).busy).toEqual([days(10, 12), days(12, 14)]);

  // Cancelling keeps the booking in the list but frees its days, as the last check shows.
  const { json } = await act('buyer', 'cancel', { id });
  expect((json as StayAnswer).calendar.myBookings).toMatchObject([
    { id, status: 'cancelled' },
    { id: otherId, status: 'pending' },
  ]);
  expect((await act('guest', 'cancel', { id: otherId })).status).toBe(401);
  expect((await calendar('guest')).busy).toEqual([days(10, 12)]);
});

test('a booking request can be accepted until the day of arrival, and declined even after that', async () => {
  const { act, calendar } = await openHome();
  // The requests are sent one after the other to fix their order. Days 3 to 5 and 5 to 7 only
  // touch, so the second isn't refused as overlapping.
  for (const from of [3, 5]) await act('buyer', 'request', { ...days(from, from + 2), guests: 2 });
  const [laterId, earlierId] = (await calendar('seller')).bookings.map(({ id }) => id);
  const respond = async (id: unknown, decision: string) =>
    (await act('seller', 'respond', { id, decision })).status;
  // Day 3 is now in the past and day 5 is today, the last day on which that request can still be
  // accepted.
  clock.passed = 5 * DAY;
  expect(await respond(earlierId, 'accept')).toBe(409);
  expect(await respond(earlierId, 'decline')).toBe(200);
  expect(await respond(laterId, 'accept')).toBe(200);
});
