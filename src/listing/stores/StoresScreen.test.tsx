/*
 * Checks on the rendered screen that unfollowing changes a row in place, and that the row leaves
 * the followed list only after a reload.
 */
import { screen } from '@testing-library/react-native';

import { press, showScreen } from '@/testing/showScreen';

import { StoresScreen } from './StoresScreen';

/**
 * Counts cards by the storefront button, which the viewer's own business has too.
 */
const countRows = () => screen.getAllByText('زيارة النشاط').length;

test('a business that was unfollowed stays in the list until the next load', async () => {
  await showScreen(<StoresScreen />, { as: 'buyer', params: { following: '1' } });
  const followedCount = countRows();
  await press('إلغاء المتابعة');
  expect(countRows()).toBe(followedCount);
  screen.getByText('متابعة النشاط');

  // Switching the filter away and back changes the query, which loads the list again.
  await press('كل الأنشطة');
  expect(countRows()).toBeGreaterThan(followedCount);
  await press('أتابعها');
  expect(countRows()).toBe(followedCount - 1);
});
