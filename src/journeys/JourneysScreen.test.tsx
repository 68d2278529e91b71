import { screen } from '@testing-library/react-native';

import { press, showScreen, write } from '@/testing/showScreen';

import { JourneysScreen } from './JourneysScreen';

test('a quote is still there for whoever went back to read what is asked', async () => {
  await showScreen(<JourneysScreen />, { as: 'seller' });
  await press('طلباتي · تحديثان');
  await press('كنبة ركنة مودرن بيج 3 متر مع ترابيزة');
  await press('إعداد عرض السعر');
  write('سعر الوحدة', '1500');
  await press('رجوع دون إرسال');
  screen.getByText('متطلبات متفق عليها للمراجعة');
  await press('إعداد عرض السعر');
  screen.getByDisplayValue('1500');
});
