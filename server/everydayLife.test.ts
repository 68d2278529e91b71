/** @jest-environment node */
import { readNotifications } from '@/core/wire/notification';
import { DAY, HOUR, MINUTE } from '@/lib/durations';
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace } from './marketplace';

function openMarket() {
  // An object, so that the test and the market share it: the market reads `clock.now` at each
  // call, and raising the field moves its time without timers.
  const clock = { now: Date.now() };
  const market = createMarketplace({ now: () => clock.now, busy: true });
  return { clock, market, ...visitorsOf(market) };
}

test('a seller who is away for hours finds 21 to 29 unread messages and notifications, and new ones after reading them', async () => {
  const { clock, seller } = openMarket();
  // Time passes in 150 small steps with a request after each. One jump of five hours would not do,
  // since a call of the function from `everydayLife` plays at most one turn, however long the gap.
  // Two minutes is more than its pause of 75 seconds.
  const stayAway = async () => {
    for (let passed = 0; passed < 5 * HOUR; passed += 2 * MINUTE) {
      clock.now += 2 * MINUTE;
      await seller.call('me');
    }
  };
  const unread = async () => {
    const { items } = await seller.call('conversations');
    const messages = items.reduce((sum: number, chat: { unread: number }) => sum + chat.unread, 0);
    return messages + readNotifications(await seller.call('notifications?v=2')).badge!.count;
  };
  await stayAway();
  const firstCount = await unread();
  expect(firstCount).toBeGreaterThan(20);
  expect(firstCount).toBeLessThan(30);

  // `unread` adds up two counters, the chats and the notification badge, so both have to be
  // cleared before it can give 0.
  for (const { id } of (await seller.call('conversations')).items) {
    await seller.call(`conversations/${id}`);
  }
  await seller.call('POST notifications/seen');
  expect(await unread()).toBe(0);
  await stayAway();
  expect(await unread()).toBeGreaterThan(20);
});

test('a saved listing gets cheaper at most once a day and by 15% in total, but never if it belongs to a demo account', async () => {
  const { clock, market, buyer } = openMarket();
  // The two listings have the same category, price, age and picture. What matters is the account
  // in the fourth field: `amr` for the lamp and `seller` for the chair.
  const [lamp, chair] = market.publish(
    `مصباح\nliving | 1000 | سموحة | amr | 0h | chair blue |

كرسي\nliving | 1000 | المعادي | seller | 0h | chair blue |`,
  );
  const priceHistory = async (id = 0) =>
    (await buyer.call(`listings/${id}`)).listing.history as { at: string; price: number }[];
  for (const id of [lamp, chair]) await buyer.call(`POST favorites/${id}`);
  for (let passed = 0; passed < 20 * DAY; passed += 3 * HOUR) {
    clock.now += 3 * HOUR;
    await buyer.call('POST notifications/seen');
  }
  expect(await priceHistory(chair)).toHaveLength(1);
  const history = await priceHistory(lamp);
  expect(history.length).toBeGreaterThan(3);
  expect(history.at(-1)!.price).toBeGreaterThanOrEqual(850);
  // Entry 0 is the price at publishing, so the gaps are checked from the second change on. With
  // `slice(2)`, index 0 compares `history[2]` with `history[1]`.
  history.slice(2).forEach(({ at }, index) => {
    expect(Date.parse(at) - Date.parse(history[index + 1]!.at)).toBeGreaterThanOrEqual(DAY);
  });
});

test('after four weeks there are still stories, auctions and deals', async () => {
  const { clock, guest } = openMarket();
  clock.now += 28 * DAY;
  const { items: auctions } = await guest.call('listings?country=EG&auction=1');
  // Live status is read from each auction's own route, so every listed auction is requested.
  const states = await Promise.all(
    auctions.map(({ id }: { id: number }) => guest.call(`auctions/${id}`)),
  );
  expect(states.filter(({ auction }) => auction.status === 'live').length).toBeGreaterThan(1);
  expect((await guest.call('stories?country=EG')).items.length).toBeGreaterThan(5);
  const { items: deals } = await guest.call('commerce/deals?country=EG');
  expect(deals.filter(({ live }: { live: boolean }) => live)).toHaveLength(2);
});
