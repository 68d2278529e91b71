import { useEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { get } from '@/core/requests';
import { readRates } from '@/core/wire/rates';
import { HOUR } from '@/lib/durations';

import { mergeFx, STATIC_FX, type FxRateTable } from './prices';

const current = createStore<FxRateTable>(() => STATIC_FX);
let freshUntil = 0;
let pending: Promise<FxRateTable> | undefined;

/** Today's rates: asked for every six hours, an hour after a failure. Never fails. */
export async function fxRates(): Promise<FxRateTable> {
  if (Date.now() < freshUntil) return current.getState();
  pending ??= load();
  return pending;
}

async function load(): Promise<FxRateTable> {
  try {
    const { rates } = readRates(await get('/api/m/fx', { anonymous: true }));
    current.setState(mergeFx(rates), true);
    freshUntil = Date.now() + 6 * HOUR;
  } catch {
    // Yesterday's rates are better than those of the day the app was built.
    freshUntil = Date.now() + HOUR;
  } finally {
    pending = undefined;
  }
  return current.getState();
}

/**
 * The rates in force, renewed in the background. With `wanted` false nothing is asked for and
 * nothing draws again: most cards show their own market's prices.
 */
export function useFxRates(wanted = true): FxRateTable {
  useEffect(() => {
    if (wanted) void fxRates();
  }, [wanted]);
  return useStore(current, (rates) => (wanted ? rates : STATIC_FX));
}
