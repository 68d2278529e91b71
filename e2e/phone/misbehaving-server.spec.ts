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

/** Longer than the longest wait for a reply that a screen allows itself. */
const PATIENCE_MS = 50_000;

for (const route of routes) {
  for (const [what, how] of Object.entries(faults)) {
    test(`${route} stands when the server ${what}`, async ({ phone, marketplace }) => {
      member ??= await rememberMember(phone);
      phone.memory = structuredClone(member);
      const heal = marketplace.misbehave({ path: /^\/api\/m\//, how });
      try {
        phone.start(route);
        await phone.wait(PATIENCE_MS);
        expect(phone.texts.join()).toMatch(/[\u0600-\u06FF]{3}/);
        expect(phone.texts.join('\n')).not.toMatch(ENGINE_WORDS);
        expect(phone.views.some(isProgress)).toBe(false);
      } finally {
        heal();
      }
      const title = phone.texts.indexOf('تعذّر تحميل البيانات');
      if (title < 0) return;
      // A page without its parameter may then say what else is wrong.
      const failure = phone.texts[title + 1]!;
      // What got no answer comes by itself; an answer that makes no sense waits for somebody who asks.
      if (how === faults['sends wrong types']) await phone.press('إعادة المحاولة');
      else await phone.wait(PATIENCE_MS);
      await phone.hides(failure);
    });
  }
}

let member: Memory | undefined;

/** A phone that knows its user: without, every page of a member's would only ask to sign in. */
async function rememberMember(phone: Phone): Promise<Memory> {
  await phone.open('/profile', { as: 'buyer' });
  await phone.shows(DEMO_ACCOUNTS.buyer.phone);
  return phone.memory;
}

const ENGINE_WORDS = /\b(undefined|null|NaN|TypeError|Unexpected|Invalid|Failed|Cannot)\b/;

const isProgress = ({ name }: Phone['views'][number]) => name === 'AndroidProgressBar';
