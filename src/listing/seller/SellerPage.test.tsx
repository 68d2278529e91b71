/*
 * Runs the seller screen as a guest, a buyer or a seller and checks what a press leads to: the
 * address reached, the requests sent and the texts shown. `showScreen` sets the viewer and the
 * route parameters, and every test renders its own screen. Leaving out `id` selects the viewer's
 * own profile.
 */
import { screen } from '@testing-library/react-native';

import { Api } from '@/core/marketApi';
import { alerts } from '@/testing/device';
import { press, showScreen, wait } from '@/testing/showScreen';

import { SellerScreen } from './SellerScreen';

/** Id of a private seller with a few listings. */
const id = '16';

test('a guest who wants to follow signs in first', async () => {
  const { address, sent } = await showScreen(<SellerScreen />, { params: { id } });
  await press('متابعة');
  expect(address()).toBe('/auth');
  expect(sent('PATCH /api/m/stores')).toEqual([]);
});

test('a visitor follows a seller and writes to them', async () => {
  const { address } = await showScreen(<SellerScreen />, { as: 'buyer', params: { id } });
  screen.getByLabelText('متابعة');
  await press('متابعة');
  screen.getByLabelText('تتابعه');
  screen.getByText('1');
  await press('مراسلة');
  expect(address()).toMatch(/^\/chat\/\d+/);
});

test('blocking somebody who is blocked already keeps them blocked', async () => {
  const { sent } = await showScreen(<SellerScreen />, { as: 'buyer', params: { id } });
  await Api.block(Number(id));
  await wait(200);
  await press('حظر هذا المستخدم');
  alerts
    .at(-1)
    ?.buttons.find(({ text }) => text === 'حظر')
    ?.onPress?.();
  await wait();
  // One request comes from the test itself and two from the button. The request toggles: the
  // button's first one lifts the existing block and its second one restores it, which the
  // `blocked: false` of a further call confirms.
  expect(sent('POST /api/m/block')).toHaveLength(3);
  expect(await Api.block(Number(id))).toEqual({ blocked: false });
});

test('without an id the seller page shows the user’s own profile, which can’t be reported', async () => {
  await showScreen(<SellerScreen />, { as: 'seller', params: { tab: 'about' } });
  await wait(200);
  screen.getByText('أكمل نبذتك وتخصصاتك');
  expect(screen.queryByText('إبلاغ عن هذا المستخدم')).toBeNull();
});

test('without an id a guest is asked to sign in', async () => {
  await showScreen(<SellerScreen />);
  screen.getByText('سجّل الدخول لعرض ملفك الشخصي');
});
