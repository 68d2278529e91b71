/*
 * Each test installs an init script before the app opens, so the page's own code meets the changed
 * browser function from its start. The tests then use the map, the payment button and the chat
 * field as a user would, and expect them to work without the missing feature.
 */
import { expect, press, test } from './app';

// Chromium stands in for other browsers: each test removes a feature that they lack.

test('the map loads its tiles although the browser’s IndexedDB never answers', async ({ app }) => {
  const { page } = app;
  await page.addInitScript(() => {
    // The returned object is no real request: its success and error events never come, so code
    // that waits for them alone would hang.
    IDBObjectStore.prototype.count = IDBObjectStore.prototype.get = () => ({}) as IDBRequest;
  });
  await app.open('/map', { as: 'buyer' });
  await expect(page.locator('img[src^="blob:"]').first()).toBeVisible();
});

test('a button opens the payment page when the browser has blocked the popup', async ({ app }) => {
  const [lampId] = app.marketplace.publish(
    'أباجورة مكتب\nliving | 49 | سموحة | seller | 2h | chair blue |',
  );
  const { page } = app;
  await page.addInitScript(() => {
    const { open } = window;
    window.open = () => {
      // The real function returns after one refusal, so the first press is blocked and the second
      // opens the popup.
      window.open = open;
      return null;
    };
  });
  await app.open(`/escrow?listing=${lampId}`, { as: 'buyer' });
  await press(page, 'ادفع وأحجز المبلغ لدى تافريو');
  const popup = page.waitForEvent('popup');
  await press(page, 'فتح صفحة الدفع');
  await expect((await popup).getByRole('button', { name: 'ادفع الآن' })).toBeVisible();
});

test('the chat’s text field grows with its text in a browser without `field-sizing`', async ({
  app,
}) => {
  const { page } = app;
  await page.addInitScript(() => {
    CSS.supports = () => false;
    // The init script runs before the document is parsed, when there is no head to append to yet.
    addEventListener('DOMContentLoaded', () => {
      document.head.append(
        Object.assign(document.createElement('style'), {
          textContent: 'textarea { field-sizing: fixed !important }',
        }),
      );
    });
  });
  await app.open('/inbox', { as: 'buyer' });
  await page.getByText('كريم عادل').first().tap();
  const field = page.getByRole('textbox', { name: 'اكتب رسالتك هنا' });
  const height = async () => (await field.boundingBox())!.height;
  const lineHeight = await height();
  expect(lineHeight).toBeLessThan(50);
  await field.fill('هل ما زال متاحًا؟ '.repeat(6));
  const grownHeight = await height();
  // Six repetitions of the text must add more than 40 pixels, so growth by a few pixels of padding
  // wouldn't pass.
  expect(grownHeight).toBeGreaterThan(lineHeight + 40);
  // Waits until the draft is stored, so that the reload restores it.
  await page.waitForTimeout(500);
  await page.reload();
  await expect.poll(height).toBe(grownHeight);
  // Emptying the field must also shrink it back to its first height.
  await field.fill('');
  expect(await height()).toBe(lineHeight);
});
