import { useEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { get } from '@/core/requests';
import { readRates } from '@/core/wire/rates';
import { HOUR } from '@/lib/durations';

import { mergeFx, STATIC_FX, type FxRateTable } from './prices';

const ratesStore = createStore<FxRateTable>(() => STATIC_FX);
let freshUntil = 0;
let pendingRates: Promise<FxRateTable> | undefined;

/**
 * Returns the current rates, and loads them again after six hours. If that fails, returns the previous rates,
 * and tries again after an hour.
 */
export async function fxRates(): Promise<FxRateTable> {
  if (Date.now() < freshUntil) return ratesStore.getState();
  pendingRates ??= loadRates();
  return pendingRates;
}

async function loadRates(): Promise<FxRateTable> {
  try {
    const { rates } = readRates(await get('/api/m/fx', { anonymous: true }));
    ratesStore.setState(mergeFx(rates), true);
    freshUntil = Date.now() + 6 * HOUR;
  } catch {
    // Keeps the rates that were loaded last: they are newer than the built-in ones.
    freshUntil = Date.now() + HOUR;
  } finally {
    pendingRates = undefined;
  }
  return ratesStore.getState();
}

/**
 * The current rates. If they aren't needed, returns the built-in rates and loads nothing: most cards
 * show prices of the user's own market and needn't render again for new rates.
 */
export function useFxRates(isNeeded = true): FxRateTable {
  useEffect(() => {
    if (isNeeded) void fxRates();
  }, [isNeeded]);
  return useStore(ratesStore, (rates) => (isNeeded ? rates : STATIC_FX));
}
