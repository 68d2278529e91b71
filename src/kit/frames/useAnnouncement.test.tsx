/*
 * Checks which titles are announced to a screen reader when one `Screen` takes the place of
 * another.
 */
import { AccessibilityInfo } from 'react-native';

import { showScreen, wait } from '@/testing/showScreen';

import { Screen } from './Screen';

test('Screen announces its title, but not that of a placeholder that it has replaced', async () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  const { update } = await showScreen(<Screen key="loading" title="مقال" />);
  // The new key makes React mount a second `Screen` instead of updating the first.
  await update(<Screen key="loaded" title="الإعلانات المفضلة" />);
  await wait(1000);
  expect(announce.mock.calls).toEqual([['الإعلانات المفضلة']]);
});
