import { screen } from '@testing-library/react-native';

import type { Marketplace } from '../../../server/marketplace';
import { alerts } from '@/testing/device';
import { press, showScreen, wait } from '@/testing/showScreen';

import { ProfileScreen } from './ProfileScreen';

const fails = (path: RegExp) => (market: Marketplace) =>
  void market.misbehave({ path, how: { status: 500 } });

test('an account in numbers, and what its profile still lacks', async () => {
  await showScreen(<ProfileScreen />, { as: 'buyer' });
  for (const label of ['إعلانات نشطة', 'مشاهدات', 'المحفوظة', 'متابعون']) {
    expect(screen.getByLabelText(new RegExp(`^${label}: \\d+$`))).toBeOnTheScreen();
  }
  expect(screen.getByText(/25%/)).toBeOnTheScreen();
  expect(screen.queryByText('حدّد مدينتك')).toBeNull();
  expect(screen.getByText('حساب شخصي')).toBeOnTheScreen();
});

test('what the server does not tell is left out', async () => {
  await showScreen(<ProfileScreen />, {
    as: 'buyer',
    prepare: fails(/my\/listings|profile-details/),
  });
  expect(screen.queryByLabelText(/^(إعلانات نشطة|مشاهدات):/)).toBeNull();
  expect(screen.getByLabelText('المحفوظة: 3')).toBeOnTheScreen();
  expect(screen.queryByText('أكمل ملفك الشخصي')).toBeNull();
});

test('signing out asks first', async () => {
  const { session, address } = await showScreen(<ProfileScreen />, { as: 'buyer' });
  await wait(200);
  await press('تسجيل خروج');
  const answer = async (text: string) => {
    alerts
      .at(-1)
      ?.buttons.find((button) => button.text === text)
      ?.onPress?.();
    await wait();
  };
  await answer('إلغاء');
  expect(session.getState().user).not.toBeNull();
  await press('تسجيل خروج');
  await answer('تسجيل خروج');
  expect(session.getState().user).toBeNull();
  expect(address()).toBe('/welcome');
});
