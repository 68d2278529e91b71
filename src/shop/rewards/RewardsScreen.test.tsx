/*
 * Drives the rewards screen against a simulated marketplace and compares what it shows with the
 * profile read back through the API. Each test signs in with showScreen, then presses buttons or
 * sends actions directly, and wait lets time pass for timeouts and new days. Replies are lost from
 * misbehave until behave, so a test can show that a repeated request gives no second reward.
 */
import { screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { act } from 'react';

import { commerce } from '@/core/commerceApi';
import { readShopper } from '@/core/wire/shopper';
import { DAY } from '@/lib/durations';
import { press, showScreen, wait } from '@/testing/showScreen';

import { RewardsScreen } from './RewardsScreen';

const profile = () => commerce.me().then(readShopper);

test('check-in and wheel give their reward once a day, even after lost replies', async () => {
  const { marketplace } = await showScreen(<RewardsScreen />, { as: 'seller' });
  const { points } = await profile();

  marketplace.misbehave({ path: '/api/m/commerce', method: 'POST', how: 'lost' });
  await press('سجّل حضورك اليوم');
  await press('أدر العجلة');
  await wait(20_000);
  marketplace.behave();
  // Both replies were lost, so the second press sends the same request again.
  await press('سجّل حضورك اليوم');
  screen.getByText('+5 نقاط · سلسلة يوم');
  await press('أدر العجلة');
  const { engage, points: newPoints } = await profile();
  // The balance grows by one check-in and one prize, although each button was pressed twice.
  expect(newPoints.balance).toBe(points.balance + 5 + engage.lastPrize);
  expect(screen.getByLabelText('سجّلت حضور اليوم')).toBeDisabled();
  // These calls go past the disabled button, so equal points show that the daily limit does not
  // depend on the screen.
  await commerce.act('checkin');
  await commerce.act('spin');
  expect((await profile()).points).toEqual(newPoints);
});

test('seven check-ins in a row earn a bonus, and a missed day restarts the streak', async () => {
  await showScreen(<RewardsScreen />, { as: 'seller' });
  const rewards: unknown[] = [];
  for (let day = 1; day <= 8; day++) {
    rewards.push(await commerce.act('checkin'));
    await wait(DAY);
  }
  // The slice keeps days 6 to 8: the seventh gives 5 + 30 = 35 points, and the eighth goes on
  // counting.
  expect(rewards.slice(5)).toEqual([
    { points: 5, streak: 6 },
    { points: 35, streak: 7 },
    { points: 5, streak: 8 },
  ]);
  // The loop already waited a day after the eighth check-in; this second wait leaves one whole day
  // without any.
  await wait(DAY);
  expect((await profile()).engage).toMatchObject({ streak: 0, nextBonusIn: 7 });
  expect(await commerce.act('checkin')).toEqual({ points: 5, streak: 1 });
});

test('a group link joins the group once, and the last member unlocks the price for all', async () => {
  const { signIn, sent } = await showScreen(<RewardsScreen />, { as: 'buyer' });
  // The group is read before signIn, because the profile afterwards is the seller's.
  const [group] = (await profile()).groups;
  await signIn('seller');
  act(() => router.setParams({ join: group!.id }));
  await wait();
  screen.getByText('انضممت وفُتح سعر المجموعة للجميع.');
  await press('سجّل حضورك اليوم');
  // Only bodies with an id count, which leaves out the check-in.
  const joins = () => sent('POST /api/m/commerce').filter((body) => 'id' in (body as object));
  expect(joins()).toEqual([expect.objectContaining({ action: 'group.join', id: group!.id })]);
  // The code stays in the field, so that people can try again.
  await press('انضم للمجموعة');
  screen.getByText('فُتح سعر المجموعة.');
  expect((await profile()).groups).toMatchObject([{ joined: 3, unlocked: true, owner: false }]);
});

test('the won points stay on screen if the page fails to load again', async () => {
  const { marketplace } = await showScreen(<RewardsScreen />, { as: 'seller' });
  // Only GET is lost, so the check-in itself still gets its reply.
  marketplace.misbehave({ path: '/api/m/commerce', method: 'GET', how: 'lost' });
  await press('سجّل حضورك اليوم');
  await wait(20_000);
  screen.getByText('+5 نقاط · سلسلة يوم');
  screen.getByText('إعادة المحاولة');
  screen.getByText('سجل النقاط');
});
