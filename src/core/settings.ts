import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { secureStore } from '@/platform/secureStore';

import { bundledOrigin, httpsOrigin } from './build';

export type DataMode = 'live' | 'preview' | 'demo';

/** The server that every request goes to. */
export const API_URL = bundledOrigin();

export const dataMode: DataMode = 'live';

const marketStore = createStore(() => 'EG');

/** The market that the user browses, as a country code. Only the preferences may set it. */
export const selectedMarket = (): string => marketStore.getState();

export const useSelectedMarket = () => useStore(marketStore);

export const setSelectedMarket = (code: string) => marketStore.setState(code, true);

/** Does nothing: this build has live data only. */
export function setDataMode(_mode: DataMode): void {}

const SERVER_KEY = 'zelqa.market.server';

/** Removes a server address that an earlier version stored. Returns false, since the address never changes. */
export async function loadApiUrl(): Promise<boolean> {
  if (await secureStore.get(SERVER_KEY)) await secureStore.delete(SERVER_KEY);
  return false;
}

export async function setApiUrl(address: string): Promise<void> {
  const origin = httpsOrigin(address);
  if (origin === null || origin !== bundledOrigin()) {
    throw new Error('عنوان الخادم ثابت في هذا الإصدار.');
  }
  await secureStore.set(SERVER_KEY, address);
}

/** The origin of links that users share. */
export const publicSiteUrl = bundledOrigin;
