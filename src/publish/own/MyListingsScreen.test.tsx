/*
 * Takes one listing through confirmation, renewal, reservation, sale and deletion, checking what
 * the seller sees after each step. Every step starts from the state the previous one left, so the
 * order matters. Two requests are made to go wrong on purpose: one is refused and one loses its
 * reply.
 */
import { screen } from '@testing-library/react-native';

import { alerts } from '@/testing/device';
import { press, showScreen, wait } from '@/testing/showScreen';

import { MyListingsScreen } from './MyListingsScreen';

const HEADSET = `سماعة بمايك
audio | 900 | سموحة | buyer | 42d | headset black`;

test('MyListingsScreen shows the result of each action', async () => {
  // Presses a button of the newest alert. In the deletion dialog, 0 cancels and 1 confirms.
  const answer = async (button: number) => {
    alerts.at(-1)!.buttons[button]!.onPress!();
    await wait();
  };
  const { marketplace, address } = await showScreen(<MyListingsScreen />, {
    as: 'buyer',
    prepare: (marketplace) => void marketplace.publish(HEADSET),
  });

  // Counts the two panels: what buyers look for, and whether an item is still available.
  const questionCount = () => screen.queryAllByText(/لم يجد نتائج|هل ما زالت سلعتك متاحة/).length;
  expect(questionCount()).toBe(2);
  await press('تأكيد التوفر');
  expect(questionCount()).toBe(0);

  expect(screen.getByText('ينتهي خلال 3 أيام')).toBeOnTheScreen();
  await press('تجديد الإعلان');
  expect(screen.queryByText(/ينتهي/)).toBeNull();

  await press('تحديد كمحجوز');
  expect(screen.getByText('تم النشر · محجوز')).toBeOnTheScreen();

  // The returned function ends the failure, so the same press can succeed afterwards.
  const behave = marketplace.misbehave({ path: /my\/listings/, how: { status: 500 } });
  await press('تحديد كمباع');
  expect(alerts).toHaveLength(1);
  expect(screen.getByText('تم النشر · محجوز')).toBeOnTheScreen();
  behave();
  await press('تحديد كمباع');
  expect(screen.getByText('إعادة النشر')).toBeOnTheScreen();

  await press('حذف');
  await answer(0);
  expect(screen.getByText('إعادة النشر')).toBeOnTheScreen();
  // The listing must disappear although the reply never arrives, which depends on the reload after
  // a failure.
  marketplace.misbehave({ path: /my\/listings/, method: 'PATCH', how: 'lost' });
  await press('حذف');
  await answer(1);
  await wait(16_000);
  await press('أضف إعلانك الأول');
  expect(address()).toBe('/(tabs)/publish');
});
