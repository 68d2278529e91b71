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
  if (promoIndex.getState() !== UNKNOWN) setPromo(promoIndex.getState() + 1);
}

const KEY = 'tavrio.home-promo';
const UNKNOWN = -1;

const promoIndex = createStore<number>(() => UNKNOWN);
let startup: Promise<void> | undefined;

function usePromoIndex(): number {
  useEffect(startOnce, []);
  return useStore(promoIndex);
}

/** Runs once after each start of the app. */
function startOnce(): void {
  startup ??= showNextPromo();
}

async function showNextPromo(): Promise<void> {
  const storedIndex = await secureStore.get(KEY).catch(() => null);
  setPromo(/^[0-3]$/.test(storedIndex ?? '') ? Number(storedIndex) + 1 : 0);
}

function setPromo(next: number): void {
  const index = next % HOME_PROMO_ORDER.length;
  promoIndex.setState(index, true);
  secureStore.set(KEY, String(index)).catch(() => undefined);
}
