/*
 * A buyer draws a rectangle on the map, and just the flats inside it stay visible. The area is
 * then saved under a name, drawing ends, and a tap on a pin opens a listing.
 */
import { expect, test } from './app';

test('a buyer draws an area on the map and finds a flat in it', async ({ app }) => {
  const { page } = app;
  await app.open('/map', { as: 'buyer' });
  const flat = page.getByRole('button', { name: 'شقة 145 متر تشطيب سوبر لوكس بمدينة نصر' });
  const otherFlat = page.getByRole('button', { name: 'شقة في سموحة' });
  await expect(flat).toBeVisible();
  await expect(otherFlat).toBeVisible();

  await page.getByRole('button', { name: 'ارسم حدود البحث' }).tap();
  const map = page.getByLabel('اضغط لإضافة نقطة إلى حدود البحث');
  // Corners in pixels from the map's top left, tapped in order around the rectangle, so its sides
  // don't cross.
  for (const [x, y] of [
    [60, 40],
    [290, 40],
    [290, 280],
    [60, 280],
  ] as const) {
    await map.tap({ position: { x, y } });
  }
  await expect(page.getByText('العروض داخل الحدود: 2')).toBeVisible();
  await expect(otherFlat).toBeHidden();

  await page.getByRole('textbox', { name: 'اسم منطقة البحث' }).fill('قرب الشغل');
  await page.getByRole('button', { name: 'حفظ المنطقة المرسومة' }).tap();
  await expect(page.getByText('حُفظت المنطقة')).toBeVisible();

  // While drawing, a tap on the map adds a corner, so drawing has to end before the pin is tapped.
  await page.getByRole('button', { name: 'إنهاء الرسم' }).tap();
  // Taps the coordinates where the pin is drawn, not the element itself.
  const pin = await page.locator('circle').first().boundingBox();
  await page.touchscreen.tap(pin!.x + pin!.width / 2, pin!.y + pin!.height / 2);
  await expect(page).toHaveURL(/\/listing\/\d+/);
});
