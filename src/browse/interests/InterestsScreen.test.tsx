/*
 * Saves the interests of a user whose stored settings hold an unknown category and an unknown
 * field, and checks the request.
 */
import { Api } from '@/core/marketApi';
import { press, showScreen } from '@/testing/showScreen';

import { InterestsScreen } from './InterestsScreen';

test('saving keeps categories and settings that the app does not know', async () => {
  // The three switches are missing here; the request below has them as true.
  const settings = { configured: true, categories: ['gone', 'jobs'], digest: 'weekly' };
  jest.spyOn(Api, 'discovery').mockResolvedValue(settings);
  const app = await showScreen(<InterestsScreen />, { as: 'buyer' });
  // The first press adds `cars`, the second removes `jobs`, and `gone` stays.
  await press('سيارات');
  await press('وظائف');
  await press('حفظ ومتابعة');
  expect(app.sent('PATCH /api/m/discovery')).toEqual([
    {
      ...settings,
      categories: ['gone', 'cars'],
      personal: true,
      searchAlerts: true,
      demandAlerts: true,
    },
  ]);
});
