import { expect, test } from './app';

test('a tap that stops a scrolling page opens nothing', async ({ app }) => {
  await app.open('/');
  const presses = await app.page
    .getByTestId('listing')
    .getByRole('button')
    .first()
    .evaluate(async (card) => {
      const changedTouches = [new Touch({ identifier: 1, target: card })];
      const touch = (type: string, cancelable = true) => {
        const touches = type === 'touchstart' ? changedTouches : [];
        const init = { bubbles: true, cancelable, changedTouches, touches };
        return card.dispatchEvent(new TouchEvent(type, init));
      };
      const results: boolean[] = [];
      // Momentum differs between machines, so the test sends the scroll events itself.
      for (const { isSwipe, scrollEvents } of [
        { isSwipe: true, scrollEvents: ['scroll'] },
        { isSwipe: true, scrollEvents: ['scroll', 'scrollend'] },
        { isSwipe: false, scrollEvents: ['scroll'] },
      ]) {
        touch('touchstart');
        // While the page scrolls, the browser's touch events can't be cancelled.
        if (isSwipe) touch('touchend', false);
        for (const type of scrollEvents) card.dispatchEvent(new Event(type));
        await new Promise(requestAnimationFrame);
        touch('touchstart');
        // True if the app made the touch a press, which it must not do while the page moves.
        results.push(!touch('touchend'));
      }
      return results;
    });
  expect(presses).toEqual([false, true, true]);
  await expect(app.page).toHaveURL(/\/listing\/\d+/);
});

test('the menu of a long-pressed notification stays open when the finger is lifted', async ({
  app,
}) => {
  const { page } = app;
  await app.open('/notifications', { as: 'buyer' });
  const row = page.getByRole('button', { name: /غير مقروء$/ }).first();
  const { x, y } = (await row.boundingBox())!;
  const devtools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints });

  await touch('touchStart', [{ x: x + 100, y: y + 30 }]);
  const choice = page.getByRole('button', { name: 'إخفاء هذا الإشعار' });
  await expect(choice).toBeVisible();
  await touch('touchEnd', []);
  // Longer than a panel takes to close.
  await page.waitForTimeout(600);
  await expect(choice).toBeVisible();
});

test('typing replaces a suggested amount, but continues one that the user typed', async ({
  app,
}) => {
  const { page } = app;
  await app.open('/payments?tab=wallet', { as: 'buyer' });
  const amount = page.getByRole('textbox', { name: 'المبلغ بالجنيه' });
  const write = async (digits: string) => {
    await amount.tap();
    await expect(amount).toBeFocused();
    // The browser selects the text a moment after the focus.
    await page.evaluate(() => new Promise((passed) => setTimeout(passed)));
    await page.keyboard.type(digits);
  };
  await write('250');
  await expect(amount).toHaveValue('250');
  await amount.blur();
  // A double tap would select the text in any field.
  await page.waitForTimeout(600);
  await write('0');
  await expect(amount).toHaveValue(/^\d{4}$/);
});

test('the tap that closes the last story opens nothing on the page below', async ({ app }) => {
  const { page } = app;
  await app.open('/', { as: 'seller' });
  await page.getByRole('button', { name: 'إعلانك', exact: true }).tap();
  await expect(page.getByText(/مشاهدة$/)).toBeVisible();
  // Longer than a double tap.
  await page.waitForTimeout(600);
  await page.touchscreen.tap(80, 250);
  await page.waitForTimeout(600);
  await expect(page).toHaveURL('/');
});
