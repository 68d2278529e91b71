import path from 'node:path';

import { test as base, type Page } from '@playwright/test';

import { createMarketplace, type Marketplace } from '../server/marketplace';
import { serve } from '../server/serve';
import { secretsOf, type Visit } from './visit';

interface App {
  page: Page;
  marketplace: Marketplace;
  /** Gives the phone a past: what an earlier use of the app has left on it. */
  prepare(visit?: Visit): Promise<void>;
  /** Opens an address of the app on a phone with this past. */
  open(address: string, visit?: Visit): Promise<void>;
}

/** Every worker has a marketplace of its own behind the real app. */
export const test = base.extend<
  { app: App },
  { market: { url: string; marketplace: Marketplace } }
>({
  market: [
    async ({}, use) => {
      const marketplace = createMarketplace();
      const webRoot = path.resolve(__dirname, '../build/web');
      const { url, close } = await serve({ marketplace, webRoot, port: 0 });
      await use({ url, marketplace });
      await close();
    },
    { scope: 'worker' },
  ],
  baseURL: async ({ market }, use) => use(market.url),
  app: async ({ page, market }, use) => {
    await page.emulateMedia({ reducedMotion: 'reduce' });
    const prepare = async (visit: Visit = {}) => {
      const stored = await secretsOf(visit, market.marketplace);
      await page.addInitScript((entries) => {
        if (sessionStorage.getItem('visited')) return;
        sessionStorage.setItem('visited', 'yes');
        for (const [key, value] of entries) localStorage.setItem(`secure:${key}`, value);
      }, stored);
    };
    const open = async (address: string, visit?: Visit) => {
      await prepare(visit);
      await page.goto(address);
    };
    await use({ page, marketplace: market.marketplace, prepare, open });
  },
});

export { expect } from '@playwright/test';
