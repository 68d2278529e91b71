import { routes } from '../routes';
import type { Phone } from './phone';
import { expect, test } from './test';

const faults = {
  hangs: 'hang',
  refuses: { status: 500 },
  'sends broken JSON': 'broken-json',
  'sends wrong types': { mistype: true },
} as const;

/** Longer than the longest wait for a reply that a screen allows itself. */
const PATIENCE_MS = 30_000;

for (const route of routes) {
  for (const [what, how] of Object.entries(faults)) {
    test(`${route} stands when the server ${what}`, async ({ phone, marketplace }) => {
      await phone.prepare({ as: 'buyer' });
      const heal = marketplace.misbehave({ path: /^\/api\/m\//, how });
      try {
        phone.start(route);
        await phone.wait(PATIENCE_MS);
        expect(phone.texts.join()).toMatch(/[\u0600-\u06FF]{3}/);
        expect(phone.texts.join('\n')).not.toMatch(ENGINE_WORDS);
        expect(phone.views.filter(isProgress)).toEqual([]);
      } finally {
        heal();
      }
      if (!phone.texts.includes('إعادة المحاولة')) return;
      await phone.press('إعادة المحاولة');
      await phone.hides('تعذّر تحميل البيانات');
    });
  }
}

const ENGINE_WORDS = /\b(undefined|null|NaN|TypeError|Unexpected|Invalid|Failed|Cannot)\b/;

const isProgress = ({ props }: Phone['views'][number]) => props.accessibilityRole === 'progressbar';
