import { fireEvent, screen } from '@testing-library/react-native';

import { studio } from '@/core/documents';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { StudioScreen } from '../StudioScreen';

test('who chose a delivery day that has gone is asked for another', async () => {
  const { update } = await showScreen(<></>, { as: 'buyer', params: { section: 'cart' } });
  const { offers } = await studio.act('cart.set', { offer: 'corner-6-1', quantity: 1 });
  const { company, seller } = offers.find(({ id }) => id === 'corner-6-1')!;
  const { commerce } = await studio.load();
  const store = `${seller}:${company ?? ''}`;
  const { id } = commerce!.rules.find(({ key }) => key === store)!.slots[0]!;
  await studio.act('cart.options', { slots: { [store]: { id, date: '2025-01-05' } } });
  await update(<StudioScreen />);
  await press('مراجعة وإتمام طلب المعاينة');
  write('عنوان التسليم / مكان الاستلام', 'شارع 9');
  await press('حفظ ومتابعة');
  screen.getByText('اختر موعد التوصيل.');
});

test('every quick press counts', async () => {
  const { update } = await showScreen(<></>, { as: 'buyer', params: { section: 'cart' } });
  await studio.act('cart.set', { offer: 'espresso-50-1', quantity: 1 });
  await update(<StudioScreen />);
  for (const name of ['زيادة', 'زيادة', 'زيادة', 'تقليل', 'زيادة']) {
    fireEvent.press(screen.getByLabelText(name));
  }
  await wait();
  screen.getByText('4');
  expect((await studio.load()).cart).toMatchObject([{ quantity: 4 }]);
});
