import path from 'node:path';

import { test as base, type Page } from '@playwright/test';

import { createMarketplace, type Marketplace } from '../server/marketplace';
import { serve } from '../server/serve';
import { secretsOf, type Visit } from './visit';

interface App {
  page: Page;
  marketplace: Marketplace;
  /** Stores on the phone what an earlier use of the app would have left, such as the sign-in. */
  prepare(visit?: Visit): Promise<void>;
  /** Prepares the phone, and opens an address of the app on it. */
  open(address: string, visit?: Visit): Promise<void>;
  /** Opens an address on somebody else's phone, and returns its page. */
  openOnNewPhone(address: string, visit?: Visit): Promise<Page>;
  /** The newest code that was sent by SMS or e-mail. */
  lastCode(): string;
  /**
   * Moves the clocks of the marketplace and of all phones forward, and brings the apps back to the front.
   */
  skipTime(ms: number): Promise<void>;
}

interface MarketplaceServer {
  url: string;
  marketplace: Marketplace;
  clock: { aheadMs: number };
  messages: string[];
}

/** Each test gets a marketplace of its own, which also serves the built app. */
export const test = base.extend<{ app: App; server: MarketplaceServer }>({
  server: async ({}, use) => {
    const clock = { aheadMs: 0 };
    const messages: string[] = [];
    const marketplace = createMarketplace({
      now: () => Date.now() + clock.aheadMs,
      deliver: ({ text }) => messages.push(text),
    });
    const webRoot = path.resolve(__dirname, '../build/web');
    const { url, close } = await serve({ marketplace, webRoot, port: 0 });
    await use({ url, marketplace, clock, messages });
    await close();
  },
  baseURL: async ({ server }, use) => use(server.url),
  app: async ({ page, browser, contextOptions, server }, use) => {
    const { marketplace, clock, messages } = server;
    const pages = [page];
    const preparePhone = async (phone: Page, visit: Visit = {}) => {
      await phone.emulateMedia({ reducedMotion: 'reduce' });
      const secrets = await secretsOf(visit, marketplace, server.url);
      await phone.addInitScript((entries) => {
        if (sessionStorage.getItem('visited')) return;
        sessionStorage.setItem('visited', 'yes');
        for (const [key, value] of entries) localStorage.setItem(`secure:${key}`, value);
      }, secrets);
    };
    await use({
      page,
      marketplace,
      prepare: (visit) => preparePhone(page, visit),
      async open(address, visit) {
        await preparePhone(page, visit);
        await page.goto(address);
      },
      async openOnNewPhone(address, visit) {
        const phone = await (await browser.newContext(contextOptions)).newPage();
        pages.push(phone);
        await preparePhone(phone, visit);
        await phone.goto(address);
        return phone;
      },
      lastCode: () => /\d{6}/.exec(messages.at(-1) ?? '')?.[0] ?? '',
      async skipTime(ms) {
        clock.aheadMs += ms;
        for (const phone of pages) {
          await phone.clock.setSystemTime(Date.now() + clock.aheadMs);
          await phone.evaluate(() => {
            for (const value of ['hidden', 'visible']) {
              Object.defineProperty(document, 'visibilityState', { value, configurable: true });
              document.dispatchEvent(new Event('visibilitychange'));
            }
          });
        }
      },
    });
    for (const phone of pages.slice(1)) await phone.context().close();
  },
});

export { expect } from '@playwright/test';

/** The pause before a press. The app ignores a press that comes sooner, as part of a double tap. */
const REACTION_MS = 500;

/** Taps the button with this name: the last one, on top, if there are several. */
export async function press(phone: Page, name: string | RegExp) {
  await phone.waitForTimeout(REACTION_MS);
  await phone.getByRole('button', { name, exact: true }).last().tap();
}

/** The smallest part of a page that holds all these texts. */
export const cardOf = (phone: Page, ...texts: string[]) =>
  texts.reduce((parts, text) => parts.filter({ hasText: text }), phone.locator('div')).last();
