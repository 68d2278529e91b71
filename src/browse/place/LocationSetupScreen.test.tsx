/*
 * Drives the setup screen by its visible Arabic labels, with a position set on the simulated
 * device, and checks the shown city, the account, the requests sent and the address. The cases
 * cover a signed-in buyer, a point far from known cities, a guest, and a position that can't be
 * found.
 */
import { screen } from '@testing-library/react-native';

import { alerts, setPosition } from '@/testing/device';
import { press, showScreen } from '@/testing/showScreen';

import { LocationSetupScreen } from './LocationSetupScreen';

const NEAR_MAADI = { lat: 29.97, lng: 31.25 };

test('the city found by position is shown, and saved to the account', async () => {
  const { address, session } = await showScreen(<LocationSetupScreen />, { as: 'buyer' });
  // Kept for comparison: the test asks that the saved city changes, without relying on its id.
  const before = session.getState().user?.city_id;
  setPosition(NEAR_MAADI);
  await press('استخدم موقعي الحالي');
  expect(screen.getByText('📍 قرب المعادي، القاهرة')).toBeTruthy();
  await press('حفظ والبدء');
  expect(session.getState().user?.city_id).not.toBe(before);
  expect(address()).toBe('/');
});

test('far from every known city the nearest one is chosen', async () => {
  await showScreen(<LocationSetupScreen />, { as: 'buyer' });
  setPosition({ lat: 24, lng: 27 });
  await press('استخدم موقعي الحالي');
  // The nearest city's name follows this text, so the pattern covers the fixed beginning only.
  expect(screen.getByText(/^📍 خارج المناطق المعروفة. أقرب مدينة: /)).toBeTruthy();
});

test('saving needs a city, and sends nothing for a guest', async () => {
  const { address, sent } = await showScreen(<LocationSetupScreen />);
  await press('حفظ والبدء');
  expect(screen.getByText('اختر المدينة.')).toBeTruthy();
  expect(address()).toBe('/screen');

  // Goes on with the same screen, which shows that a refused save can be followed by a successful
  // one.
  setPosition(NEAR_MAADI);
  await press('استخدم موقعي الحالي');
  await press('حفظ والبدء');
  expect(sent('PATCH /api/m/me')).toEqual([]);
  expect(address()).toBe('/');
});

test('if the position is not found, the page and an alert show the same message', async () => {
  await showScreen(<LocationSetupScreen />);
  await press('استخدم موقعي الحالي');
  // No position was set in this test. The alert's own text is searched for on the page, so the
  // test doesn't depend on the wording.
  const [alert] = alerts;
  expect(screen.getByText(alert!.text!)).toBeTruthy();
});
