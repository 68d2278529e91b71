/*
 * Makes the server refuse a new room and checks that the form still counts as unsaved, so that
 * leaving raises one alert.
 */
import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { alerts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { MySpaceScreen } from './MySpaceScreen';

test('leaving the page asks for confirmation if the server has refused the new room', async () => {
  const { marketplace } = await showScreen(<MySpaceScreen />, { as: 'buyer' });
  write(/^اسم المساحة/, 'غرفة المعيشة');
  write('العرض', '400');
  write('الطول/العمق', '500');
  const error = 'يمكنك حفظ 20 مساحة بحد أقصى.';
  // Affects POST requests alone, so the profile can still load. The other sizes already have
  // defaults.
  marketplace.misbehave({ path: /commerce/, method: 'POST', how: { status: 422, error } });
  await press('حفظ المساحة');
  screen.getByText(error);
  act(() => router.replace('/elsewhere'));
  await wait();
  expect(alerts).toHaveLength(1);
});
