/*
 * Checks both directions between the route and the search: a link sets the search, and the search
 * is written back to the address.
 */
import { act } from '@testing-library/react-native';
import { router } from 'expo-router';

import { showHook, wait } from '@/testing/showScreen';

import { useRouteSearch } from './useRouteSearch';

test('the search of a link is part of the first render, and stays in the address', async () => {
  const texts: (string | undefined)[] = [];
  const onOpen = jest.fn();
  const app = await showHook(
    () => {
      const search = useRouteSearch(onOpen);
      texts.push(search.query?.q);
      return search;
    },
    { params: { q: 'كنبة' } },
  );
  // One entry in the set means that no render, not even the first, lacked the search.
  expect(new Set(texts)).toEqual(new Set(['كنبة']));
  expect(app.result.current.text).toBe('كنبة');
  expect(decodeURIComponent(app.address())).toContain('saved={"country":"EG","q":"كنبة"}');
  expect(onOpen).not.toHaveBeenCalled();

  // `saved` must be removed, because it takes precedence over `q`.
  act(() => router.setParams({ q: 'مكتب', saved: undefined }));
  await wait();
  expect(app.result.current.query?.q).toBe('مكتب');
  expect(onOpen).toHaveBeenCalledTimes(1);
});
