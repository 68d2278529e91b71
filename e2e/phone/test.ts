import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';

import { expect, test as base } from '@playwright/test';

import type { Message } from '../../server/account/codes';
import { createMarketplace, type Marketplace } from '../../server/marketplace';
import { Phone } from './phone';

/** Returns the newest code that was sent to a phone number or e-mail address. */
type CodeFor = (to: string) => string;

const codes = new Map<string, string>();

const deliver = ({ to, text }: Message) => void codes.set(to, /\d{6}/.exec(text)?.[0] ?? '');

// Above this heap size the phones of earlier tests are garbage-collected. Node alone does it too late.
const MAX_HEAP_BYTES = 400_000_000;
setFlagsFromString('--expose_gc');
const collectGarbage = runInNewContext('gc') as () => void;

/** Each worker has its own marketplace, each test its own phone. Errors logged by the app fail the test. */
export const test = base.extend<{ phone: Phone }, { marketplace: Marketplace; codeFor: CodeFor }>({
  marketplace: [async ({}, use) => use(createMarketplace({ deliver })), { scope: 'worker' }],
  codeFor: [async ({}, use) => use((to) => codes.get(to) ?? ''), { scope: 'worker' }],
  phone: async ({ marketplace }, use) => {
    const phone = new Phone({ marketplace });
    await use(phone);
    expect(phone.faults).toEqual([]);
    if (process.memoryUsage().heapUsed > MAX_HEAP_BYTES) collectGarbage();
  },
});

export { expect } from '@playwright/test';
