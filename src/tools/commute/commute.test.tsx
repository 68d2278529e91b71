/*
 * Tests where the commute search gets its place from: none at all, the phone, or a link. The
 * phone's position is controlled through a fake device, and requests are compared as they were
 * sent. Along the way the tests pin down that only the search button starts a search.
 */
import { screen } from '@testing-library/react-native';

import { deviceLocation, setPosition } from '@/testing/device';
import { press, showScreen } from '@/testing/showScreen';

import { CommuteScreen } from './CommuteScreen';

const REQUEST = 'GET /api/m/commute';

test('the commute search needs a place', async () => {
  const app = await showScreen(<CommuteScreen />, { as: 'buyer' });
  screen.getByText('حدد مكان عملك أو دراستك.');
  // The button is disabled without a place, so the press must send no request.
  await press('ابحث');
  expect(app.sent(REQUEST)).toEqual([]);
  // The user hasn't granted the location permission.
  await press('استخدم موقعي الحالي');
  screen.getByText('اسمح بالموقع أو افتح البحث من إعلان/مدينة.');
  screen.getByText('حدد مكان عملك أو دراستك.');
});

test('an old position of the phone isn’t used as the current one', async () => {
  await showScreen(<CommuteScreen />, { as: 'buyer' });
  setPosition({ lat: 30.04449, lng: 31.23571 });
  // The function is taken out before the spy replaces it. Calling `deviceLocation.lastKnown()`
  // inside the mock would call the mock itself.
  const { lastKnown } = deviceLocation;
  // With an age limit there is no known position, and without one the old position is returned. So
  // the phone has a position, but not a recent one.
  jest
    .spyOn(deviceLocation, 'lastKnown')
    .mockImplementation(async (age) => (age ? null : lastKnown()));
  const current = jest.spyOn(deviceLocation, 'current').mockRejectedValue(new Error('No signal'));
  await press('استخدم موقعي الحالي');
  screen.getByText('تعذّر تحديد موقعك الآن. حاول مجددًا أو اختر المدينة بنفسك.');
  screen.getByText('حدد مكان عملك أو دراستك.');
  // From here a fresh reading works again, and the same button must now succeed.
  current.mockRestore();
  await press('استخدم موقعي الحالي');
  // The coordinates are shown with three decimals: 30.04449 as 30.044 and 31.23571 as 31.236.
  screen.getByText(/30\.044, 31\.236/);
});

test('a place from a link is searched once the button is pressed', async () => {
  const app = await showScreen(<CommuteScreen />, {
    as: 'buyer',
    params: { lat: '30.056', lng: '31.33' },
  });
  screen.getByText(/^الموقع المختار/);
  await press('ابحث');
  await press('شقق للإيجار');
  const [first, ...laterRequests] = app.sent(REQUEST);
  expect(first).toMatchObject({ lat: '30.056', lng: '31.33', minutes: '30', cat: 'real-estate' });
  // The choice of all types is an empty string, which must be left out of the request.
  expect(first).not.toHaveProperty('sub');
  // Choosing a property type doesn't start a search.
  expect(laterRequests).toEqual([]);
  await press('ابحث');
  expect(app.sent(REQUEST).at(-1)).toMatchObject({ sub: 'apartments-rent' });
  await press('شقة للإيجار غير مفروشة في مدينة نصر الحي السابع');
  expect(app.address()).toMatch(/^\/listing\/\d+$/);
});
