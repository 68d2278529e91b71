/*
 * Tests the garage, used-car guide and new-car sections through the whole car tools screen. Each
 * test opens a section by its route parameter, acts by the visible Arabic labels, and then checks
 * the screen, the requests sent or the address.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { press, showScreen, write } from '@/testing/showScreen';

import { AutoToolsScreen } from './AutoToolsScreen';

test('the garage clears the parts that were found for the previous car', async () => {
  const app = await showScreen(<AutoToolsScreen />, {
    as: 'buyer',
    params: { section: 'garage' },
  });
  await press('ابحث عن قطع تناسب سيارتي');
  // `getAllByText` throws when nothing matches, so this line asserts that parts were found before
  // the car changes.
  screen.getAllByText('✓ توافق مؤكد');
  await press('اختر');
  expect(screen.queryByText('✓ توافق مؤكد')).toBeNull();
  await press('ابحث عن قطع تناسب سيارتي');
  // The last two requests are the searches before and after the change of car, so their vehicles
  // must differ.
  const [first, second] = app.sent('GET /api/m/autos').slice(-2) as { vehicle: string }[];
  expect(first?.vehicle).not.toBe(second?.vehicle);
});

test('the garage keeps the typed part and an unfinished car while another car is chosen', async () => {
  await showScreen(<AutoToolsScreen />, { as: 'buyer', params: { section: 'garage' } });
  write('اسم القطعة (اختياري: تيل فرامل، فلتر زيت…)', 'فلتر زيت');
  await press('اختر');
  screen.getByDisplayValue('فلتر زيت');
  await press('أضف سيارة إلى جراجي');
  write('سنة الصنع', '2019');
  await press('إلغاء');
  await press('أضف سيارة إلى جراجي');
  screen.getByDisplayValue('2019');
});

test('the guide to used cars sends what was typed, without empty fields', async () => {
  const app = await showScreen(<AutoToolsScreen />, { params: { section: 'guide' } });
  // No make or year is filled in yet, so this press must send nothing. The exact list of requests
  // below would otherwise hold two entries.
  await press('عرض دليل السعر');
  await press('الماركة');
  await press('هيونداي');
  // Arabic digits are typed here, and the request must carry '2019'.
  write('سنة الصنع', '٢٠١٩');
  write('السعر المطلوب لتقييم الصفقة (اختياري)', '900,000');
  await press('عرض دليل السعر');
  expect(app.sent('GET /api/m/autos')).toEqual([
    { view: 'guide', make: 'هيونداي', year: '2019', price: '900000' },
  ]);
  screen.getByText(/^تقييم الصفقة: /);
});

test('an unknown section opens the new cars, whose prices lead to the loan calculator', async () => {
  // 'constructor' is a name that every plain object inherits, so a bare property lookup would take
  // it for a known section.
  const app = await showScreen(<AutoToolsScreen />, { params: { section: 'constructor' } });
  fireEvent.press(screen.getAllByText('احسب القسط')[0]!);
  expect(app.address()).toBe('/auto-tools?section=loan&price=1295000');
});
