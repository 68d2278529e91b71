/*
 * Runs the search history against the simulated secure store, from searches added before the first
 * read to the deletion of the stored key.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { secureValues } from '@/testing/device';

import { clearRecentSearches, rememberSearch, useRecentSearches } from './recentSearches';

const KEY = 'tavrio.recent-searches';

test('new searches come first in the stored history, which keeps ten and can be cleared', async () => {
  // The 7 stands for damaged data: loading keeps only the strings.
  secureValues.set(KEY, JSON.stringify(['شقة', 7, 'كنبة']));
  // The stored history hasn't been read yet.
  rememberSearch('  iphone   13 ');
  // Ignored, because a search needs at least two characters.
  rememberSearch('x');
  const { result } = renderHook(useRecentSearches);
  await waitFor(() => expect(result.current).toEqual(['iphone 13', 'شقة', 'كنبة']));

  await act(async () => rememberSearch('كنبة'));
  expect(result.current).toEqual(['كنبة', 'iphone 13', 'شقة']);
  expect(JSON.parse(secureValues.get(KEY) ?? '')).toEqual(result.current);

  await act(async () => {
    // The index comes first, so the twelve texts still differ after being cut to 60 characters and
    // aren't merged as duplicates.
    for (let index = 0; index < 12; index++) rememberSearch(`${index} ${'x'.repeat(80)}`);
  });
  expect(result.current).toHaveLength(10);
  expect(result.current[0]).toHaveLength(60);

  await act(async () => clearRecentSearches());
  expect(result.current).toEqual([]);
  expect(secureValues.has(KEY)).toBe(false);
});
