import { useEffectEvent, useLayoutEffect } from 'react';

import { useStillShown } from '@/core/listingNews';
import type { ListingRecord } from '@/core/wire/listing';
import type { Paged } from '@/kit/data/paging';

/** Removes deleted listings and those of blocked sellers without a reload: the reader keeps their place. */
export function useRemoveGone(
  { items, setItems }: Pick<Paged<ListingRecord>, 'items' | 'setItems'>,
  onGone?: (count: number) => void,
): void {
  const remaining = useStillShown(items);
  const removeGone = useEffectEvent(() => {
    const goneCount = items.length - remaining.length;
    if (!goneCount) return;
    setItems(() => remaining);
    onGone?.(goneCount);
  });
  useLayoutEffect(() => removeGone(), [remaining]);
}
