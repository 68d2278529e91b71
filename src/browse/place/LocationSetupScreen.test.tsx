import { screen } from '@testing-library/react-native';

import { alerts, stand } from '@/testing/device';
import { press, showScreen } from '@/testing/showScreen';

import { LocationSetupScreen } from './LocationSetupScreen';

const NEAR_MAADI = { lat: 29.97, lng: 31.25 };

test('a located city is shown, saved to the account and read back', async () => {
  const { address, session } = await showScreen(<LocationSetupScreen />, { as: 'buyer' });
  const before = session.getState().user?.city_id;
  stand(NEAR_MAADI);
  await press('استخدم موقعي الحالي');
  expect(screen.getByText('📍 قرب المعادي، القاهرة')).toBeTruthy();
  await press('حفظ والبدء');
  expect(session.getState().user?.city_id).not.toBe(before);
  expect(address()).toBe('/');
});

test('far from every known city the nearest one is still the choice', async () => {
  await showScreen(<LocationSetupScreen />, { as: 'buyer' });
  stand({ lat: 24, lng: 27 });
  await press('استخدم موقعي الحالي');
  expect(screen.getByText(/^📍 خارج المناطق المعروفة. أقرب مدينة: /)).toBeTruthy();
});

test('nothing is sent without a city, nor for a guest', async () => {
  const { address, sent } = await showScreen(<LocationSetupScreen />);
  await press('حفظ والبدء');
  expect(screen.getByText('اختر المدينة.')).toBeTruthy();
  expect(address()).toBe('/screen');

  stand(NEAR_MAADI);
  await press('استخدم موقعي الحالي');
  await press('حفظ والبدء');
  expect(sent('PATCH /api/m/me')).toEqual([]);
  expect(address()).toBe('/');
});

test('a failure to locate says what to do, on the page and in the alert', async () => {
  await showScreen(<LocationSetupScreen />);
  await press('استخدم موقعي الحالي');
  const [alert] = alerts;
  expect(screen.getByText(alert!.text!)).toBeTruthy();
});
