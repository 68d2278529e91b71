/*
 * Checks that a listing's picture and an open dialog both fill the centred phone-wide column on a
 * desk screen: (1280 − 430) / 2 = 425.
 */
import { expect, test } from './app';

test.use({ isMobile: false, hasTouch: false, viewport: { width: 1280, height: 800 } });

test('on a desk the app and its panels stand at the width of a phone', async ({ app }) => {
  const { page } = app;
  const column = { x: 425, width: 430 };
  await app.open('/listing/1001');
  expect(await page.getByLabel(/^صورة 1/).boundingBox()).toMatchObject(column);
  await page.goto('/');
  await page.getByRole('button', { name: 'إجراءات الرئيسية' }).click();
  expect(await page.getByRole('dialog').boundingBox()).toMatchObject(column);
});
