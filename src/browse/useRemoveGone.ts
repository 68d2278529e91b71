import { useEffectEvent, useLayoutEffect } from 'react';

import { useStillShown } from '@/core/listingNews';
import type { ListingRecord } from '@/core/wire/listing';
import type { Paged } from '@/kit/data/paging';

/** Removes deleted listings and those of blocked sellers without a reload: the reader keeps their place. */
export function useRemoveGone(
  { items, setItems }: Pick<Paged<ListingRecord>, 'items' | 'setItems'>,
  onGone?: (count: number) => void,
): void {
  const there = useStillShown(items);
  const take = useEffectEvent(() => {
    const gone = items.length - there.length;
    if (!gone) return;
    setItems(() => there);
    onGone?.(gone);
  });
  useLayoutEffect(() => take(), [there]);
}
