/*
 * Checks on a small screen that the app scrolls what matters into view: fields, tabs, reviews, a
 * new ticket and a listing's title. Most checks have two halves, first that the element is out of
 * view or lower down, then that an action brings it in. Without the first half, a layout where
 * everything fits would pass without any scrolling.
 */
import { expect, press, test } from './app';

// Applies to each test here; the split-screen test then halves the height to 320.
test.use({ viewport: { width: 360, height: 640 } });

test('a tapped field scrolls into view and accepts text at once, and an empty required one scrolls into view on saving', async ({
  app,
}) => {
  const { page } = app;
  await app.open('/auth?flow=register');
  const phoneField = page.getByRole('textbox', { name: 'رقم الهاتف' });
  // The box is measured from the top of the viewport, so its `y` falls when the page scrolls up.
  const before = await phoneField.boundingBox();
  await phoneField.tap();
  await expect.poll(async () => (await phoneField.boundingBox())?.y).toBeLessThan(before!.y);
  // Keys go to whichever element has the focus, unlike `fill`, which would focus the field itself.
  // The text arrives only if the tap left the field ready for typing.
  await page.keyboard.type('0101');
  await expect(phoneField).toHaveValue('0101');

  const buyer = await app.openOnNewPhone('/addresses', { as: 'buyer' });
  await buyer.getByRole('button', { name: 'إضافة عنوان' }).tap();
  const details = buyer.getByRole('textbox', { name: 'العنوان بالتفصيل' });
  // A ratio of 1 asks for the whole element, so this passes for a field that is cut off as well as
  // for one out of sight.
  await expect(details).not.toBeInViewport({ ratio: 1 });
  await press(buyer, 'حفظ العنوان');
  await expect(details).toBeInViewport({ ratio: 1 });
});

test('a chosen tab scrolls fully into view, whether it was tapped at the edge or opened by another button', async ({
  app,
}) => {
  const { page } = app;
  await app.open('/property-tools');
  const prices = page.getByRole('button', { name: 'أسعار الصفقات' });
  await expect(prices).not.toBeInViewport({ ratio: 1 });
  // The pause before a press, measured in the page, which can lag behind the test on a busy machine.
  await prices.evaluate(() => new Promise((passed) => setTimeout(passed, 500)));
  // Playwright's `tap` would scroll the button into view first.
  await prices.dispatchEvent('click');
  await expect(prices).toBeInViewport({ ratio: 1 });

  const buyer = await app.openOnNewPhone('/studio?section=stores', { as: 'buyer' });
  const goods = buyer.getByRole('button', { name: 'اكتشف المنتجات' });
  // Without a ratio a single visible part is enough. The tab named by the address is in view,
  // while the products tab is fully outside until a shop's button selects it.
  await expect(buyer.getByRole('button', { name: 'المتاجر', exact: true })).toBeInViewport();
  await expect(goods).not.toBeInViewport();
  await buyer.getByRole('button', { name: 'عروض هذا المتجر' }).first().tap();
  await expect(goods).toBeInViewport({ ratio: 1 });
});

test('tapping a seller’s rating scrolls to the reviews, just below the header', async ({ app }) => {
  const { page } = app;
  await app.open('/storefront?seller=2');
  const reviews = page.getByRole('tab', { name: 'التقييمات' });
  await expect(reviews).not.toBeInViewport();
  // The content under the tabs is rendered after the first screenful.
  await expect(page.getByRole('button', { name: 'حفظ الإعلان' }).first()).toBeAttached();
  // The rating is a button and the reviews are a tab with the same name; the role picks the one to
  // tap.
  await page.getByRole('button', { name: 'التقييمات' }).tap();
  const top = async () => (await reviews.boundingBox())!.y;
  // The upper bound is polled because scrolling takes time. The lower one then catches scrolling
  // too far: 80 passes, while 40 would put the tabs under the header.
  await expect.poll(top).toBeLessThan(100);
  expect(await top()).toBeGreaterThan(56);
});

test('a sent support ticket scrolls into view', async ({ app }) => {
  const { page } = app;
  await app.open('/support', { as: 'buyer' });
  await page.getByLabel('الموضوع').fill('السعر القديم');
  await page.getByLabel('كيف يمكننا مساعدتك؟').fill('يعود كلما حفظت.');
  await page.getByRole('button', { name: 'إرسال التذكرة' }).tap();
  await expect(page.getByText('قيد المراجعة')).toBeInViewport({ ratio: 1 });
});

test('in a split screen a listing’s photo leaves room for the title', async ({ app }) => {
  const { page } = app;
  // Set before the app opens, so the first layout already has the low height.
  await page.setViewportSize({ width: 360, height: 320 });
  await app.open('/listing/1003');
  await expect(page.getByRole('heading', { name: /لانش/ })).toBeInViewport();
});
