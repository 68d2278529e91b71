import type { Page } from '@playwright/test';

import { expect, test } from './app';
import { routes } from './routes';

const faults = {
  hangs: 'hang',
  refuses: { status: 500 },
  'sends broken JSON': 'broken-json',
  'sends wrong types': { mistype: true },
} as const;

/** Longer than the longest wait for a reply that a screen allows itself. */
const PATIENCE_MS = 30_000;

for (const route of routes) {
  test(`${route} stands when the server misbehaves`, async ({ app }) => {
    const { page, marketplace } = app;
    await page.clock.install();
    await app.prepare({ as: 'buyer' });
    for (const [what, how] of Object.entries(faults)) {
      await test.step(`the server ${what}`, async () => {
        const heal = marketplace.misbehave({ path: /^\/api\/m\//, how });
        try {
          await page.goto(route);
          await expect(page.locator('#root')).toContainText(/[\u0600-\u06FF]{3}/);
          // A slow machine may still be about to ask: it gets a few such waits.
          await expect(async () => {
            await page.clock.fastForward(PATIENCE_MS);
            await expect(page.getByRole('progressbar')).toHaveCount(0, { timeout: 1000 });
          }).toPass({ timeout: 8000 });
          await expectCalmWords(page);
        } finally {
          heal();
        }
        const retry = page.getByRole('button', { name: 'إعادة المحاولة' }).last();
        if (await retry.isVisible()) {
          await retry.click();
          await expect(page.getByText('تعذّر تحميل البيانات')).toHaveCount(0);
        }
      });
    }
  });
}

/** No crash page, and nothing an engine would say. */
async function expectCalmWords(page: Page) {
  const words = await page.locator('body').innerText();
  expect(words).not.toContain('لم تُفقد بياناتك');
  expect(words).not.toMatch(/\b(undefined|null|NaN|TypeError|Unexpected|Invalid|Failed|Cannot)\b/);
}
