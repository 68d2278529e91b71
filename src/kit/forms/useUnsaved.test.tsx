/*
 * Leaves a page that calls `useUnsaved` twice and checks that the user is asked once. The tabs sit
 * inside a stack, so `dismissTo` removes the page together with its navigator.
 */
import { act } from '@testing-library/react-native';
import { router, Stack, Tabs } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';

import { alerts } from '@/testing/device';
import { wait } from '@/testing/showScreen';

import { useUnsaved } from './useUnsaved';

/** A page with two unsaved forms. */
function UnsavedPage() {
  useUnsaved(true);
  useUnsaved(true);
  return null;
}

test('leaving a tab with two unsaved forms asks once, and then leaves', async () => {
  jest.useFakeTimers();
  const app = renderRouter({
    _layout: () => <Stack />,
    index: () => null,
    'staff/_layout': () => <Tabs />,
    'staff/index': UnsavedPage,
  });
  act(() => router.push('/staff'));
  await wait();
  act(() => router.dismissTo('/'));
  expect(app.getPathname()).toBe('/staff');

  // `confirm` puts the cancel button first, so the last one agrees to leave.
  await act(async () => alerts[0]!.buttons.at(-1)!.onPress!());
  await wait();
  expect(alerts).toHaveLength(1);
  expect(app.getPathname()).toBe('/');
});
