/* oxlint-disable react-hooks/exhaustive-deps, react/exhaustive-effect-dependencies, react/memo-dependencies --
   a new `subject` must start a load, which doesn't read it */
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useStore } from 'zustand';

import type { Identified } from './cycles';
import { createPaging, type Paged, type PagedOptions, type PagedResult } from './paging';

/**
 * A list that loads page by page, for `<PagedList>`. `subject` identifies the list: when it changes, the
 * list loads again. With `loadOnFocus` it also loads whenever the screen gains focus, and a new subject starts
 * with an empty list. Without it the old items stay until the first page has loaded or failed.
 */
export function usePaged<Item extends Identified, Page extends PagedResult<Item>>(
  load: PagedOptions<Item, Page>['load'],
  subject: string,
  {
    loadOnFocus = true,
    endless,
    initialItems,
    onFirst,
  }: Omit<PagedOptions<Item, Page>, 'load' | 'subject'> & { loadOnFocus?: boolean } = {},
): Paged<Item> {
  // The load doesn't read `subject`, so the React compiler would ignore a new one. But it must start a new load.
  'use no memo';
  const [paging] = useState(() =>
    createPaging<Item, Page>({ load, subject, endless, initialItems, onFirst }),
  );
  useLayoutEffect(() => paging.setOptions({ load, subject, endless, onFirst }));

  const { reload, refresh } = paging.store.getState();
  const loadedSubject = useRef<string>(undefined);
  useFocusEffect(
    useCallback(() => {
      if (!loadOnFocus) return;
      // The list and its scroll position stay when the user returns to the screen and it loads again.
      void (loadedSubject.current === subject ? refresh() : reload());
      loadedSubject.current = subject;
      return paging.stop;
    }, [paging, loadOnFocus, subject]),
  );
  useEffect(() => {
    if (!loadOnFocus) void refresh();
  }, [paging, loadOnFocus, subject]);
  useEffect(() => paging.stop, [paging]);

  return useStore(paging.store);
}
