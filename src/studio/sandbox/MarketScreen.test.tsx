import { fireEvent, screen } from '@testing-library/react-native';

import { press, showScreen, write } from '@/testing/showScreen';

import { MarketScreen } from './MarketScreen';

test('a store is saved as typed; the other section forgets what was not saved', async () => {
  const app = await showScreen(<MarketScreen />, { as: 'seller', params: { section: 'store' } });
  const name = () => screen.getByLabelText('اسم المتجر');
  fireEvent.changeText(name(), 'فؤاد ستور');
  await press('تفعيل رد التوفر التلقائي التجريبي');
  expect(app.sent('POST /api/m/market').at(-1)).toMatchObject({
    name: 'فؤاد للإلكترونيات',
    autoReply: true,
  });
  await press('السيرة والتقديم');
  await press('متجري والترويج');
  expect(name().props.value).toBe('فؤاد للإلكترونيات');

  fireEvent.changeText(name(), 'فؤاد ستور');
  write('خصم مجموعات متجرك % (0–30)', '١٢');
  await press('حفظ المتجر وقالب الرد');
  expect(app.sent('POST /api/m/market').at(-1)).toMatchObject({
    name: 'فؤاد ستور',
    discount: '12',
  });
  expect(screen.getByText('تم حفظ المتجر.')).toBeTruthy();
});

test('a job that was applied to moves to the applications', async () => {
  await showScreen(<MarketScreen />, { as: 'buyer', params: { section: 'jobs' } });
  const open = () => screen.getAllByText('أوافق وأتقدم لهذه الوظيفة').length;
  const before = open();
  await press('أوافق وأتقدم لهذه الوظيفة');
  expect(open()).toBe(before - 1);
  expect(screen.getByText(/ • قيد المراجعة$/)).toBeTruthy();
});
