/*
 * Runs the address screen against the test marketplace, first adding a Saudi address through the
 * form and then starting to delete it.
 */
import { act } from '@testing-library/react-native';

import { alerts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { AddressesScreen } from './AddressesScreen';

test('an address abroad is sent with the form’s Egyptian city, and stays if its deletion is not confirmed', async () => {
  const { marketplace, sent } = await showScreen(<AddressesScreen />, { as: 'buyer' });
  await press('إضافة عنوان');
  await wait(500);
  await press('السعودية');
  write('المنطقة أو الإمارة', 'منطقة الرياض');
  write('المدينة', 'الرياض');
  write('العنوان بالتفصيل', 'شارع العليا');
  await press('حفظ العنوان');
  // The hidden Egyptian city goes along as 101, because its field has sentWhenHidden. The typed
  // city travels separately as localCity.
  expect(sent('POST /api/m/addresses')).toMatchObject([
    { city: 101, country: 'SA', localCity: 'الرياض' },
  ]);

  await press('حذف العنوان');
  // Presses the first button of the latest alert, the one that doesn't confirm. The address must
  // then still be in the buyer's list on the marketplace.
  await act(async () => alerts.at(-1)!.buttons[0]!.onPress!());
  await wait();
  expect((await visitorsOf(marketplace).buyer.call('addresses')).items).toHaveLength(1);
});
