import { expect, test as base } from '@playwright/test';

import { createMarketplace, type Marketplace } from '../../server/marketplace';
import { Phone } from './phone';

/** Every worker has a marketplace of its own, every test a phone; the app on it may not fail. */
export const test = base.extend<{ phone: Phone }, { marketplace: Marketplace }>({
  marketplace: [async ({}, use) => use(createMarketplace()), { scope: 'worker' }],
  phone: async ({ marketplace }, use) => {
    const phone = new Phone({ marketplace });
    await use(phone);
    expect(phone.faults).toEqual([]);
  },
});

export { expect } from '@playwright/test';
