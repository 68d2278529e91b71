/*
 * Tries the app with a mouse, a keyboard and a wide window instead of a touchscreen. The tests
 * cover the width of the column, dragging a row of buttons, the order in which Escape closes
 * things, and which part of the screen scrolls. Most of them compare an element's position before
 * and after an action, so they measure what is really seen.
 */
import { expect, test } from './app';

test.use({
  isMobile: false,
  hasTouch: false,
  viewport: { width: 1280, height: 800 },
  // Headless browsers hide scrollbars, which take up width on most computers.
  launchOptions: async ({ launchOptions }, use) =>
    use({ ...launchOptions, ignoreDefaultArgs: ['--hide-scrollbars'] }),
});

test('on a wide screen the app and its panels are as wide as a phone', async ({ app }) => {
  const { page } = app;
  // The column is centred in the full window: (1280 − 430) / 2 = 425. If a scrollbar took 15
  // pixels from the layout, the column would start at 417.5 instead.
  const column = { x: 425, width: 430 };
  await app.open('/listing/1001');
  expect(await page.getByLabel(/^صورة 1/).boundingBox()).toMatchObject(column);
  await page.goto('/');
  await page.getByRole('button', { name: 'إجراءات الرئيسية' }).click();
  expect(await page.getByRole('dialog').boundingBox()).toMatchObject(column);
});

test('dragging the row of categories with the mouse scrolls it and opens none', async ({ app }) => {
  const { page } = app;
  await app.open('/', { as: 'buyer' });
  const categoryButton = (name: string) => page.getByRole('button', { name, exact: true });
  // Measures anew at each call, so the position after the drag can be compared with the one
  // before.
  const boxOfCars = async () => (await categoryButton('سيارات').boundingBox())!;
  // The categories beyond the screen's edge are rendered last.
  await expect(categoryButton('وظائف')).toBeAttached();
  const { x, y, width, height } = await boxOfCars();
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  // The button has to follow the mouse by the same 200 pixels. The move is sent in five parts,
  // like a real drag, and not as one jump.
  await page.mouse.move(x + width / 2 + 200, y + height / 2, { steps: 5 });
  await page.mouse.up();
  expect((await boxOfCars()).x).toBe(x + 200);
  await expect(page).toHaveURL('/');
});

test('the first Escape closes the browser’s date picker, the second asks whether to leave the form', async ({
  app,
}) => {
  const { page } = app;
  await app.open('/aftercare', { as: 'buyer' });
  // Unsaved text is what makes the second Escape ask its question.
  await page.getByLabel('اسم الأصل أو رقم الطلب').fill('ثلاجة');
  const question = page.getByText('الخروج دون حفظ؟');
  await page.getByRole('button', { name: /^اختيار نهاية الضمان/ }).click();
  await page.keyboard.press('Escape');
  await expect(question).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(question).toBeVisible();
});

test('the keyboard and the mouse wheel scroll the page or the open panel, even if the mouse is beside the app’s column', async ({
  app,
}) => {
  const { page } = app;
  // An element without a box gives NaN, which is never less than anything, so the poll below keeps
  // trying instead of passing.
  const topOf = async (text: string) =>
    (await page.getByText(text, { exact: true }).first().boundingBox())?.y ?? NaN;
  const expectScroll = async (text: string, move: () => Promise<void>) => {
    const before = await topOf(text);
    await move();
    // Scrolling down moves the text up. Polling allows for a scroll that takes a while, and 50
    // pixels rule out a mere shift of the layout.
    await expect.poll(() => topOf(text)).toBeLessThan(before - 50);
  };
  await app.open('/listing/1001');
  await expectScroll('تواصل مع المعلن', () => page.keyboard.press('Space'));
  await page.goto('/');
  // The column starts at 425, so a mouse at 100 is on the empty space beside it.
  await page.mouse.move(100, 400);
  await expectScroll('تصفح الأقسام', () => page.mouse.wheel(0, 100));

  await page.getByRole('button', { name: 'فتح الفلاتر' }).click();
  const panel = page.getByRole('dialog');
  await expect(panel).toBeVisible();
  // Remembered to prove that the page behind stays still while the panel scrolls.
  const topBehind = await topOf('تصفح الأقسام');
  await page.mouse.move(100, 400);
  await expectScroll('سوق التصفح', () => page.mouse.wheel(0, 100));
  await expectScroll('سوق التصفح', () => page.keyboard.press('PageDown'));
  expect(await topOf('تصفح الأقسام')).toBe(topBehind);

  // The space key presses the focused button instead of scrolling. This button closes the panel.
  await panel.getByRole('button', { name: 'إغلاق' }).first().focus();
  await page.keyboard.press('Space');
  await expect(panel).toBeHidden();
});
