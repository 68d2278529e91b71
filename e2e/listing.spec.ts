/*
 * Follows a guest from a listing through registration to the actions of a member, and checks that
 * a long comment list doesn't move the comment field. Photo gestures go through drag, which sends
 * raw touch events. The registration step reads its code with sentCode, and later steps rely on
 * the token stored at its end. The second test fills the comments through the marketplace before
 * the app opens.
 */
import type { Page } from '@playwright/test';

import { visitorsOf } from '../src/testing/visitors';
import { expect, test } from './app';

/**
 * Moves one finger in a straight line through Chromium's DevTools protocol, so it needs a Chromium
 * page. Coordinates are CSS pixels in the viewport.
 */
async function drag(page: Page, from: [number, number], to: [number, number]) {
  const devtools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', step: number) => {
    // The way is split into eight equal steps: from x = 100 to 300, step 4 gives 100 + 200 * 4 / 8
    // = 200. Step 0 is the starting point.
    const x = from[0] + ((to[0] - from[0]) * step) / 8;
    const y = from[1] + ((to[1] - from[1]) * step) / 8;
    return devtools.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y }] });
  };
  await touch('touchStart', 0);
  for (let step = 1; step <= 8; step++) await touch('touchMove', step);
  // A touchEnd event must carry an empty list of points, as no finger is left on the screen.
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('a guest looks at a car, registers, and then comments, saves, follows and calls', async ({
  app,
}) => {
  const { page } = app;
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const car = page.getByRole('button', { name: /^هيونداي إلنترا AD/ });
  const cars = '/categories?cat=cars&sub=cars-sale';
  await app.open(cars);
  await car.tap();

  await test.step('swiping changes the photo, and pulling down closes the full-screen view', async () => {
    const photo = (number: number) => page.getByText(`${number} / 6`, { exact: true }).last();
    await expect(photo(1)).toBeVisible();
    // A drag to the right leads to the next photo, in keeping with right-to-left reading. The 5
    // pixels of vertical drift must not stop the swipe.
    await drag(page, [100, 200], [300, 205]);
    await expect(photo(2)).toBeVisible();
    await page.getByLabel(/^صورة 2 \/ 6 — /).tap();
    await button('الصورة التالية').tap();
    await drag(page, [100, 400], [300, 405]);
    // The count so far: the first swipe led to photo 2, the button to 3, and this swipe to 4.
    await expect(photo(4)).toBeVisible();
    const fullScreenPhoto = page.getByLabel('صورة 4 / 6', { exact: true });
    await page.setViewportSize({ width: 844, height: 390 });
    // Turned to landscape, the photo must take the new height of 390. Polling leaves time for the
    // new layout.
    await expect.poll(() => fullScreenPhoto.boundingBox()).toMatchObject({ height: 390 });
    await page.setViewportSize({ width: 390, height: 844 });
    await drag(page, [200, 300], [210, 500]);
    await expect(button('إغلاق')).toBeHidden();
    // The page below must show the photo reached in full screen, not the one from which it was
    // opened.
    await expect(photo(4)).toBeVisible();
  });

  await test.step('the message button leads a guest to registration', async () => {
    await button('مراسلة').tap();
    await page.getByRole('link', { name: 'جديد هنا؟ إنشاء حساب' }).tap();
    await page.getByRole('radio', { name: 'أفراد' }).tap();
    const fill = (name: string, text: string) =>
      page.getByRole('textbox', { name, exact: true }).fill(text);
    await fill('الاسم بالكامل', 'هبة سمير');
    await fill('رقم الهاتف', '01055553333');
    await fill('كلمة المرور', 'rose-corner');
    await fill('تأكيد كلمة المرور', 'rose-corner');
    await page.getByRole('checkbox').tap();
    await button('متابعة وإرسال رمز التحقق').tap();
    await page.getByRole('textbox', { name: 'رمز التحقق' }).fill(await sentCode());
    await button('تأكيد وإنشاء الحساب').tap();
    await expect(page).toHaveURL(/\/$/);
    // The next step reloads the app, so the sign-in has to be stored first.
    await page.waitForFunction(() => localStorage.getItem('secure:zelqa.market.token'));
  });

  // Polls until a code has arrived, since filling in an empty one would fail. The declaration is
  // hoisted, so the step above can call it.
  async function sentCode() {
    await expect.poll(app.lastCode).not.toBe('');
    return app.lastCode();
  }

  await page.goto(cars);
  await car.tap();
  const comment = 'ممكن أعاينها يوم الجمعة؟';
  await page.getByRole('textbox', { name: 'تعليقك' }).fill(comment);
  await button('إضافة التعليق').tap();
  await expect(page.getByText(comment)).toBeVisible();
  await expect(page.getByText('هبة سمير')).toBeVisible();
  await button('حفظ الإعلان').first().tap();
  await expect(button('إلغاء حفظ الإعلان')).toBeVisible();

  await button('أحمد فؤاد').tap();
  await button('متابعة').tap();
  await expect(button('تتابعه')).toBeVisible();

  await page.goto('/favorites');
  await car.tap();
  // The wait starts before the tap; otherwise a quick request could be over before anyone listens
  // for it.
  const callRequest = page.waitForRequest(/\/api\/m\/calls$/);
  await button('اتصال').tap();
  await callRequest;
});

test('the comment field stays in place while a hundred comments above it are rendered', async ({
  app,
}) => {
  const [listingId] = app.marketplace.publish(
    'كرسي هزاز\nliving | 900 | سموحة | seller | 2h | chair |',
  );
  const { buyer } = visitorsOf(app.marketplace);
  const longText = 'هل يتحمل الاستخدام اليومي؟ '.repeat(8);
  for (let number = 1; number <= 100; number++) {
    // The number at the start of the text makes the hundredth comment easy to find below.
    await buyer.call('comments', { listing: listingId, rating: 4, body: `${number}: ${longText}` });
  }
  await app.open(`/listing/${listingId}`);
  const field = app.page.getByRole('textbox', { name: 'تعليقك' });
  const lastComment = app.page.getByText(/^100: /);
  await field.scrollIntoViewIfNeeded();
  // Measured before the wait for the last comment, so that rendering which happens in between
  // shows up as a shift.
  const before = await field.boundingBox();
  await expect(lastComment).toBeVisible();
  // A precision of -1 allows a difference of less than 10 / 2 = 5 pixels.
  expect((await field.boundingBox())?.y).toBeCloseTo(before?.y ?? 0, -1);
});
