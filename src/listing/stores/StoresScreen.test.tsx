import { screen } from '@testing-library/react-native';

import { press, showScreen } from '@/testing/showScreen';

import { StoresScreen } from './StoresScreen';

const rows = () => screen.getAllByText('زيارة النشاط').length;

test('a business that was unfollowed stays in the list until the next load', async () => {
  await showScreen(<StoresScreen />, { as: 'buyer', params: { following: '1' } });
  const followed = rows();
  await press('إلغاء المتابعة');
  expect(rows()).toBe(followed);
  screen.getByText('متابعة النشاط');

  await press('كل الأنشطة');
  expect(rows()).toBeGreaterThan(followed);
  await press('أتابعها');
  expect(rows()).toBe(followed - 1);
});
