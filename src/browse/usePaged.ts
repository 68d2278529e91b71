/* oxlint-disable react-hooks/exhaustive-deps, react/exhaustive-effect-dependencies, react/memo-dependencies --
   another subject starts a load without being read by it */
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { useStore } from 'zustand';

import type { Identified } from './feed';
import { pagedList, type PagedOptions, type PagedResult } from './paging';

/**
 * A list that loads page by page. `subject` names what is listed: another subject, another list. With
 * `focus` it begins again whenever the screen gains focus; without, what shows stays until the new
 * first page is there.
 */
export function usePaged<Item extends Identified, Page extends PagedResult<Item>>(
  load: PagedOptions<Item, Page>['load'],
  subject: string,
  {
    focus = true,
    endless,
    shown,
    onFirst,
  }: Omit<PagedOptions<Item, Page>, 'load'> & { focus?: boolean } = {},
) {
  'use no memo';
  const [list] = useState(() => pagedList<Item, Page>({ load, endless, shown, onFirst }));
  useLayoutEffect(() => list.use({ load, endless, onFirst }));

  useFocusEffect(
    useCallback(() => {
      if (!focus) return;
      void list.reload();
      return list.stop;
    }, [list, focus, subject]),
  );
  useEffect(() => {
    if (!focus) void list.refresh();
  }, [list, focus, subject]);
  useEffect(() => list.stop, [list]);

  const { store, setItems, reload, refresh, next, retry } = list;
  return { ...useStore(store), setItems, reload, refresh, next, retry };
}
