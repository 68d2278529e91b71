import { press, showScreen, wait, write } from '@/testing/showScreen';

import { AddressesScreen } from './AddressesScreen';

test('an address abroad goes with the Egyptian city that the form holds', async () => {
  const { sent } = await showScreen(<AddressesScreen />, { as: 'buyer' });
  await press('إضافة عنوان');
  await wait(500);
  await press('السعودية');
  write('المنطقة أو الإمارة', 'منطقة الرياض');
  write('المدينة', 'الرياض');
  write('العنوان بالتفصيل', 'شارع العليا');
  await press('حفظ العنوان');
  expect(sent('POST /api/m/addresses')).toMatchObject([
    { city: 101, country: 'SA', localCity: 'الرياض' },
  ]);
});
