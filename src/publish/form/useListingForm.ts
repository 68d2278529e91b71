import { useCallback, useState } from 'react';

import type { MarketCode } from '@/locale/markets';

import { forHomeMarket, withChange, type ListingForm } from './form';
import type { Change } from './formContext';

/** Returns the form and a function to change it. The form adapts when the user switches to another market. */
export function useListingForm(initialForm: ListingForm, home: MarketCode) {
  const [state, setState] = useState({ form: initialForm, home });
  let { form } = state;
  if (state.home !== home) {
    // The user has switched to another market.
    form = forHomeMarket(form, home);
    setState({ form, home });
  }

  const set = useCallback(
    (change: Change) =>
      setState((state) => {
        const values = change instanceof Function ? change(state.form) : change;
        return { ...state, form: withChange(state.form, values, state.home) };
      }),
    [],
  );
  return [form, set] as const;
}
