import { useCallback, useState } from 'react';

import type { MarketCode } from '@/locale/markets';

import { changed, movedTo, type ListingForm } from './form';

/** The form and the way to change it. It follows a seller who chooses another market. */
export function useListingForm(start: ListingForm, home: MarketCode) {
  const [held, setHeld] = useState({ form: start, home });
  const state = held.home === home ? held : { form: movedTo(home, held.form), home };
  if (state !== held) setHeld(state);
  const set = useCallback(
    (change: Partial<ListingForm>) =>
      setHeld((now) => ({ ...now, form: changed(now.form, change, now.home) })),
    [],
  );
  return [state.form, set] as const;
}
