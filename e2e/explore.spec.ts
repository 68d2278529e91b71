/*
 * Covers three ways of finding listings: drawing an area on the map, walking through the
 * categories, and opening links with repeated parameters. The map test relies on real screen
 * positions, while the other two follow what the address and the way back lead to.
 */
import { expect, test } from './app';

test('a buyer draws an area on the map and finds a flat in it', async ({ app }) => {
  const { page } = app;
  await app.open('/map', { as: 'buyer' });
  const flat = page.getByRole('button', { name: 'شقة 145 متر تشطيب سوبر لوكس بمدينة نصر' });
  const elsewhere = page.getByRole('button', { name: 'شقة في سموحة' });
  await expect(flat).toBeVisible();
  // Both flats are visible at first, so the later absence of this one is due to the drawn area.
  await expect(elsewhere).toBeVisible();

  await page.getByRole('button', { name: 'ارسم حدود البحث' }).click();
  const map = page.getByLabel('اضغط لإضافة نقطة إلى حدود البحث');
  // The corners of a rectangle, 230 pixels wide and 240 high, in order around its edge. They are
  // measured from the map's top left corner.
  for (const [x, y] of [
    [60, 40],
    [290, 40],
    [290, 280],
    [60, 280],
  ] as const) {
    await map.tap({ position: { x, y } });
  }
  await expect(page.getByText('العروض داخل الحدود: 2')).toBeVisible();
  await expect(elsewhere).toBeHidden();

  await page.getByRole('textbox', { name: 'اسم منطقة البحث' }).fill('قرب الشغل');
  await page.getByRole('button', { name: 'حفظ المنطقة المرسومة' }).click();
  await expect(page.getByText('حُفظت المنطقة')).toBeVisible();

  await page.getByRole('button', { name: 'إنهاء الرسم' }).click();
  // Where the pin is seen, not where it should be.
  const pin = await page.locator('circle').first().boundingBox();
  // Taps a point on the screen, which reaches whatever lies on top there. A pin drawn in one place
  // but pressed in another would fail here.
  await page.touchscreen.tap(pin!.x + pin!.width / 2, pin!.y + pin!.height / 2);
  await expect(page).toHaveURL(/\/listing\/\d+/);
});

test('the way back leads through the categories', async ({ app }) => {
  const { page } = app;
  await app.open('/categories?cat=cars&sub=cars-sale');
  await page.getByRole('button', { name: 'العودة للفئات' }).click();
  await expect(page.getByRole('button', { name: 'كل الإعلانات' })).toBeVisible();
  // One more step back, from the sections of cars to the list that has the search field.
  await page.keyboard.press('Escape');
  await page.getByPlaceholder('ابحث عن قسم أو منتج').fill('قطط');
  await page.getByRole('button', { name: 'مواشي' }).click();
  await expect(page.getByText('قطط').first()).toBeVisible();
});

test('a link that says something twice opens with the first of it', async ({ app }) => {
  const { page } = app;
  // The first value must win, so phones are listed and not flats.
  await app.open('/?q=آيفون&q=شقة');
  await expect(page.getByRole('button', { name: /آيفون 13 أزرق/ }).first()).toBeVisible();
  await page.goto('/categories?cat=cars&cat=phones');
  await expect(page.getByRole('button', { name: 'سيارات للبيع' })).toBeVisible();
});
