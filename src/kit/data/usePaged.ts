/* oxlint-disable react-hooks/exhaustive-deps, react/exhaustive-effect-dependencies, react/memo-dependencies --
   another subject starts a load without being read by it */
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useStore } from 'zustand';

import type { Identified } from './cycles';
import { createPaging, type Paged, type PagedOptions, type PagedResult } from './paging';

/**
 * A list that loads page by page, for `<PagedList>`. `subject` names what is listed: when it changes,
 * the list loads anew. With `focus` it also loads whenever the screen gains focus, and a new subject
 * begins with an empty list; without `focus` the old items stay until the new first page is there, or
 * has failed.
 */
export function usePaged<Item extends Identified, Page extends PagedResult<Item>>(
  load: PagedOptions<Item, Page>['load'],
  subject: string,
  {
    focus = true,
    endless,
    shown,
    onFirst,
  }: Omit<PagedOptions<Item, Page>, 'load' | 'subject'> & { focus?: boolean } = {},
): Paged<Item> {
  // The compiler would drop the subject, which starts a load without being read by it.
  'use no memo';
  const [paging] = useState(() =>
    createPaging<Item, Page>({ load, subject, endless, shown, onFirst }),
  );
  useLayoutEffect(() => paging.use({ load, subject, endless, onFirst }));

  const { reload, refresh } = paging.store.getState();
  const listed = useRef<string>(undefined);
  useFocusEffect(
    useCallback(() => {
      if (!focus) return;
      // Who comes back finds the same list at the same place while it loads again.
      void (listed.current === subject ? refresh() : reload());
      listed.current = subject;
      return paging.stop;
    }, [paging, focus, subject]),
  );
  useEffect(() => {
    if (!focus) void refresh();
  }, [paging, focus, subject]);
  useEffect(() => paging.stop, [paging]);

  return useStore(paging.store);
}
