/*
 * Checks that setting the same `saved` link parameter again makes the open home screen fetch its
 * results anew.
 */
import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { showScreen, wait } from '@/testing/showScreen';

import { HomeScreen } from './HomeScreen';

test('opening the link of the current search again loads its new results', async () => {
  const saved = '{"country":"EG","q":"عود شرقي"}';
  const { marketplace } = await showScreen(<HomeScreen />, { params: { saved } });
  for (const wood of ['ورد', 'جوز']) {
    const title = `عود شرقي خشب ${wood}`;
    marketplace.publish(`${title}\nguitars | 4200 | المعادي | seller | 1h | oud brown`);
    expect(screen.queryByText(title)).toBeNull();
    // The value is identical each time, so a reload that waited for a changed value would miss it.
    act(() => router.setParams({ saved }));
    await wait();
    screen.getByText(title);
  }
});
