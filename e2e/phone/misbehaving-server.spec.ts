import { DEMO_ACCOUNTS } from '../../server/marketplace';
import { routes } from '../routes';
import type { Memory } from './native/memory';
import type { Phone } from './phone';
import { expect, test } from './test';

const faults = {
  hangs: 'hang',
  refuses: { status: 500 },
  'sends broken JSON': 'broken-json',
  'sends wrong types': { mistype: true },
} as const;

/** Longer than any screen waits for a reply. */
const TIMEOUT_MS = 50_000;

for (const route of routes) {
  for (const [failure, fault] of Object.entries(faults)) {
    test(`${route} shows no raw error and no endless spinner when the server ${failure}`, async ({
      phone,
      marketplace,
    }) => {
      memberMemory ??= await rememberMember(phone);
      phone.memory = structuredClone(memberMemory);
      const heal = marketplace.misbehave({ path: /^\/api\/m\//, how: fault });
      try {
        phone.start(route);
        await phone.wait(TIMEOUT_MS);
        expect(phone.texts.join()).toMatch(/[\u0600-\u06FF]{3}/);
        expect(phone.texts.join('\n')).not.toMatch(ENGINE_WORDS);
        expect(phone.views.some(isProgress)).toBe(false);
      } finally {
        heal();
      }
      const titleIndex = phone.texts.indexOf('تعذّر تحميل البيانات');
      if (titleIndex < 0) return;
      // Only the message must disappear: the title stays if the page then shows another error.
      const errorMessage = phone.texts[titleIndex + 1]!;
      // The page retries by itself, except after a reply with wrong types.
      if (fault === faults['sends wrong types']) await phone.press('إعادة المحاولة');
      else await phone.wait(TIMEOUT_MS);
      await phone.hides(errorMessage);
    });
  }
}

let memberMemory: Memory | undefined;

/** Returns the memory of a phone with a signed-in user: many pages only ask guests to sign in. */
async function rememberMember(phone: Phone): Promise<Memory> {
  await phone.open('/profile', { as: 'buyer' });
  await phone.shows(DEMO_ACCOUNTS.buyer.phone);
  return phone.memory;
}

const ENGINE_WORDS = /\b(undefined|null|NaN|TypeError|Unexpected|Invalid|Failed|Cannot)\b/;

const isProgress = ({ name }: Phone['views'][number]) => name === 'AndroidProgressBar';
