/*
 * Exercises the tools through their whole screen, pressing the same labels as a user would. The
 * `section` parameter opens the tool under test, and `app.sent` gives the queries that were sent
 * to an endpoint so far, in order.
 */
import { screen } from '@testing-library/react-native';

import { press, showScreen, write } from '@/testing/showScreen';

import { PropertyToolsScreen } from './PropertyToolsScreen';

test('an estimate needs an area and a governorate', async () => {
  const app = await showScreen(<PropertyToolsScreen />, { params: { section: 'estimate' } });
  write('المساحة (م²)', '120,5');
  await press('قدّر القيمة');
  // The area alone isn't enough: the button is still disabled, so pressing it must send nothing.
  expect(app.sent('GET /api/m/property-tools')).toEqual([]);
  await press('المحافظة');
  await press('القاهرة');
  await press('قدّر القيمة');
  // A comma before a single digit is a decimal point.
  expect(app.sent('GET /api/m/property-tools')).toMatchObject([{ gov: '1', area: '120.5' }]);
  screen.getByText('القيمة التقديرية');
});

test('the price index loads when it opens, and then only when its button is pressed', async () => {
  const app = await showScreen(<PropertyToolsScreen />, { params: { section: 'trends' } });
  const requests = () => app.sent('GET /api/m/property-tools');
  // The filters that are still empty, `sub`, `gov` and `city`, don't appear in the query at all.
  expect(requests()).toEqual([{ view: 'trends', kind: 'sale', months: '12' }]);
  await press('إيجار');
  // Choosing another kind only changes the form; the count stays at the one request from opening.
  expect(requests()).toHaveLength(1);
  await press('عرض المؤشر');
  expect(requests().at(-1)).toMatchObject({ kind: 'rent' });
});

test('a link opens a project, which leads back to the developers and on to its units', async () => {
  const app = await showScreen(<PropertyToolsScreen />, {
    params: { section: 'developers', project: '1' },
  });
  screen.getByText('وحدات معروضة في المشروع (1)');
  // The link named no developer, so closing the project leads to the directory and not to a
  // developer's page.
  await press('رجوع إلى الدليل');
  screen.getByText('شواطئ للتنمية السياحية');
  await press('المشروعات: الواحة للتطوير العقاري');
  await press('تفاصيل المشروع: حدائق المدينة');
  await press('عرض الإعلان');
  expect(app.address()).toMatch(/^\/listing\/\d+$/);
});
