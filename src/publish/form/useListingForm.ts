import { useCallback, useState } from 'react';

import type { MarketCode } from '@/locale/markets';

import { changed, forHomeMarket, type ListingForm } from './form';
import type { Change } from './setting';

/** Returns the form and a function to change it. The form adapts when the user switches to another market. */
export function useListingForm(start: ListingForm, home: MarketCode) {
  const [held, setHeld] = useState({ form: start, home });
  const state = held.home === home ? held : { form: forHomeMarket(held.form, home), home };
  if (state !== held) setHeld(state);
  const set = useCallback(
    (change: Change) =>
      setHeld(({ form, home }) => ({
        home,
        form: changed(form, change instanceof Function ? change(form) : change, home),
      })),
    [],
  );
  return [state.form, set] as const;
}
