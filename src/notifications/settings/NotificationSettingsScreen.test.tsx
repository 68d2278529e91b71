/*
 * Drives the whole settings screen as a signed-in buyer against a mock marketplace, and checks
 * both what the switches show and which PATCH bodies were sent. `misbehave` makes chosen paths
 * fail or answer late, which is how the rollback and the overlapping saves are provoked.
 */
import { screen } from '@testing-library/react-native';

import { alerts } from '@/testing/device';
import { press, showScreen, wait } from '@/testing/showScreen';

import { NotificationSettingsScreen } from './NotificationSettingsScreen';

const PUSH = 'متاجر تتابعها — إشعار على الهاتف';
const isOn = (label: string) => screen.getByLabelText(label).props.accessibilityState.checked;

test('a switch moves at once, and back when the server refuses', async () => {
  const { marketplace, sent } = await showScreen(<NotificationSettingsScreen />, { as: 'buyer' });
  await press(PUSH);
  // The switch starts on, so this first press turns it off, as the `enabled: false` in the request
  // confirms.
  expect(isOn(PUSH)).toBe(false);
  expect(sent('PATCH /api/m/notification-prefs')).toEqual([
    { changes: [{ type: 'follows', channel: 'push', enabled: false }] },
  ]);
  // The next press tries to turn the switch on. Finding it off afterwards, with one alert, shows
  // that the old state came back.
  marketplace.misbehave({ path: /prefs/, how: { status: 500 } });
  await press(PUSH);
  expect(isOn(PUSH)).toBe(false);
  expect(alerts).toHaveLength(1);
  marketplace.behave();
  await press('استعادة الإعدادات الافتراضية');
  expect(isOn(PUSH)).toBe(true);
});

test('only the changed setting of the quiet hours is sent', async () => {
  const { sent } = await showScreen(<NotificationSettingsScreen />, { as: 'buyer' });
  await press('تفعيل ساعات الهدوء');
  // The hour pickers are rendered only while the quiet hours are on, so this text also proves that
  // the switch took effect.
  expect(screen.getByText('10:00 م')).toBeTruthy();
  await press('5');
  expect(sent('PATCH /api/m/notifications/settings')).toEqual([
    { quietEnabled: true },
    { dailyCap: 5 },
  ]);
});

test('an hour that is chosen during another save is saved too', async () => {
  const { marketplace, sent } = await showScreen(<NotificationSettingsScreen />, { as: 'buyer' });
  // The delay of 5000 ms keeps the first save running while the hour is picked; waiting 6000 ms
  // lets it finish. 9:00 in the morning is sent as 9 × 60 = 540 minutes.
  marketplace.misbehave({ path: /settings/, how: { delay: 5000 } });
  await press('تفعيل ساعات الهدوء');
  await press('إلى');
  await press('9:00 ص');
  await wait(6000);
  expect(sent('PATCH /api/m/notifications/settings')).toEqual([
    { quietEnabled: true },
    { quietTo: 540 },
  ]);
  screen.getByText('9:00 ص');
});
