/*
 * Checks that quick, late or repeated input does no harm: double taps, a slow reply, Escape and
 * the browser's back button. The pattern is to act faster than the app would like, or to go back
 * while something is open, and then to check that only the topmost thing reacted and that typed
 * text is still there.
 */
import { expect, test } from './app';

test('double taps open a listing once, keep the filters and don’t delete the account', async ({
  app,
}) => {
  const { page } = app;
  await app.open('/', { as: 'buyer' });
  // The unread count shows that the sign-in is complete, which renders all screens anew.
  await expect(page.getByRole('tab', { name: /الرسائل \d/ })).toBeVisible();
  const card = page.getByRole('button', { name: /شقة 145 متر/ }).first();
  // Both clicks happen in one go, with no pause in which the page could change. If the listing
  // opened twice, the single step back below would end on the other copy and not on the home page.
  await card.evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await expect(page).toHaveURL(/\/listing\//);
  await page.goBack();
  await expect(card).toBeVisible();

  await page.getByRole('button', { name: 'فتح الفلاتر' }).tap();
  const rangeField = (name: string) => page.getByRole('textbox', { name, exact: true }).first();
  const from = rangeField('من');
  // A range from 900 to 100 is the wrong way round, so applying it must bring up an alert.
  await from.fill('900');
  await rangeField('إلى').fill('100');
  await page
    .getByRole('button', { name: /^(عرض|لا نتائج)/ })
    .last()
    .tap();
  await expect(page.getByRole('alertdialog')).toBeVisible();
  // The first Escape may close only the alert. The panel keeps its values until the second one.
  await page.keyboard.press('Escape');
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await expect(from).toHaveValue('900');
  await page.keyboard.press('Escape');
  await expect(from).toBeHidden();

  await page.getByRole('tab', { name: 'حسابي' }).tap();
  await page.getByRole('button', { name: 'كل خدمات تافريو' }).scrollIntoViewIfNeeded();
  await page.getByRole('button', { name: 'الإعدادات' }).tap();
  // Both clicks run in the page: on a busy machine a second tap by the test would come too late.
  await page.getByRole('button', { name: 'حذف الحساب' }).evaluate((button: HTMLElement) => {
    button.click();
    // The confirmation must already be in the document when the first click returns. Otherwise the
    // query finds null and the test fails here.
    document.querySelector<HTMLElement>('[role=alertdialog] .destructive')!.click();
  });
  // The hasty second click must not have confirmed anything: the question is still open and can be
  // cancelled.
  await expect(page.getByRole('button', { name: 'حذف نهائيًا' })).toBeVisible();
  await page.getByRole('button', { name: 'إلغاء' }).tap();
  await expect(page.getByRole('button', { name: 'حذف الحساب' })).toBeEnabled();
});

test('a conversation that opens late doesn’t take the user away from the page they went back to', async ({
  app,
}) => {
  const { page, marketplace } = app;
  await app.open('/', { as: 'buyer' });
  const card = page.getByRole('button', { name: /شقة 145 متر/ }).first();
  await card.tap();
  // Set before the tap, so that the reply takes 1.5 seconds and the user has left the listing by
  // then.
  marketplace.misbehave({ path: '/api/m/conversations', method: 'POST', how: { delay: 1500 } });
  // Starts listening before the tap that sends the request. The method is checked too, since
  // reading conversations may use the same address.
  const response = page.waitForResponse(
    (reply) => reply.url().includes('/conversations') && reply.request().method() === 'POST',
  );
  await page.getByRole('button', { name: 'مراسلة' }).last().tap();
  await page.goBack();
  await response;
  // Gives the app time to act on the reply. The check below would otherwise pass at once, before a
  // late jump to the chat could happen.
  await page.waitForTimeout(300);
  await expect(page).not.toHaveURL(/chat/);
  await expect(card).toBeVisible();
});

test('Escape closes a panel, and the page beneath stays', async ({ app }) => {
  const { page } = app;
  await app.open('/categories?cat=cars&sub=cars-sale');
  const makeButton = page.getByRole('button', { name: 'الماركة' });
  await makeButton.tap();
  const panel = page.getByRole('dialog');
  await expect(panel).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(panel).toBeHidden();
  await expect(makeButton).toBeVisible();
});

test('the browser’s back button closes an open panel, and asks before unsaved text is lost', async ({
  app,
}) => {
  const { page } = app;
  // `page.goBack` fails when the app handles the press itself and no page loads.
  const goBack = () => void page.goBack().catch(() => undefined);
  // Some browsers don't report that the user started a navigation.
  await page.addInitScript(
    `Object.defineProperty(NavigateEvent.prototype, 'userInitiated', { value: false })`,
  );
  await app.open('/settings', { as: 'buyer' });
  await page.getByRole('button', { name: 'عناويني' }).tap();
  await page.getByRole('button', { name: 'إضافة عنوان' }).first().tap();
  await expect(page.getByRole('dialog')).toBeVisible();
  // The first press is used up by the dialog and leaves the address as it was. Only the second one
  // leaves the page.
  goBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page).toHaveURL(/addresses/);
  goBack();
  await expect(page).toHaveURL(/settings/);

  await page.getByRole('button', { name: 'الاقتراحات: شاركنا فكرتك' }).tap();
  const idea = page.getByRole('textbox', { name: 'اشرح فكرتك' });
  await idea.fill('وضع ليلي تلقائي');
  goBack();
  await page.getByRole('button', { name: 'متابعة الكتابة' }).tap();
  await expect(page).toHaveURL(/suggestions/);
  await expect(idea).toHaveValue('وضع ليلي تلقائي');
  // The question has to come again after the user once chose to keep writing.
  goBack();
  await page.getByRole('button', { name: 'خروج', exact: true }).tap();
  await expect(page).toHaveURL(/settings/);
});
