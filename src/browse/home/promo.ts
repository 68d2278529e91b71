import { useEffect } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { secureStore } from '@/platform/secureStore';

// Home shows one promotion at a time. The next one comes with each start of the app and with each
// refresh, and with it the services move to another place in the feed.

export const HOME_PROMO_ORDER = ['sell', 'store', 'jobs', 'declutter'] as const;
export type HomePromo = (typeof HOME_PROMO_ORDER)[number];

/** The number of listings before the services, by the index of the current promotion. */
export const HOME_SERVICES_AFTER = [4, 8, 18, 6, 24] as const;

/** The current promotion; null until the last one has been read from the phone. */
export function useHomePromo(): HomePromo | null {
  return HOME_PROMO_ORDER[usePromoIndex()] ?? null;
}

export function useHomeServicesSlot(): number | null {
  return HOME_SERVICES_AFTER[usePromoIndex()] ?? null;
}

export function advanceHomePromo(): void {
  if (promoIndex.getState() !== NONE) show(promoIndex.getState() + 1);
}

const KEY = 'tavrio.home-promo';
const NONE = -1;

const promoIndex = createStore<number>(() => NONE);
let started: Promise<void> | undefined;

function usePromoIndex(): number {
  useEffect(begin, []);
  return useStore(promoIndex);
}

/** Runs once after each start of the app. */
function begin(): void {
  started ??= start();
}

async function start(): Promise<void> {
  const stored = await secureStore.get(KEY).catch(() => null);
  show(/^[0-3]$/.test(stored ?? '') ? Number(stored) + 1 : 0);
}

function show(next: number): void {
  const shown = next % HOME_PROMO_ORDER.length;
  promoIndex.setState(shown, true);
  secureStore.set(KEY, String(shown)).catch(() => undefined);
}
