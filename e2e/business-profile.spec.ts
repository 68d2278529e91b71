/*
 * Fills in a shop's profile on one phone and reads it on another that is set to English and dark
 * mode. What the shop picked from lists must reach the buyer translated, what it typed must arrive
 * unchanged, and its registration number must not appear at all.
 */
import { expect, press, test } from './app';
import { PICTURE } from './picture';

test('a shop fills in its business profile, and a buyer reads it in English and dark mode', async ({
  app,
}) => {
  const { page: shop } = app;
  await app.open('/seller', { as: 'seller' });
  await shop.getByRole('button', { name: 'تعديل الملف' }).tap();

  const type = (name: string | RegExp, text: string) =>
    shop.getByRole('textbox', { name }).fill(text);
  await press(shop, 'شركات');
  await type('اسم الشركة أو النشاط', 'Maadi Mobile');
  await press(shop, 'نوع النشاط');
  await press(shop, 'محل ومتجر تجزئة');
  await press(shop, 'النوع الفرعي');
  await press(shop, 'محل موبايلات وإكسسوارات');
  await press(shop, 'موبايلات وتابلت');
  await type('ساعات العمل', '10:00 - 22:00');
  // Each line is a branch of its own: the buyer's page must show the second one as a separate
  // text.
  await type(/^الفروع/, 'Road 9\nDegla Square');
  // The Arabic comma has to split the brands, since Apple is later looked for as an exact text.
  await type(/^العلامات/, 'Sony، Apple');
  await type('رقم السجل التجاري', '778899');
  const chooser = shop.waitForEvent('filechooser');
  await press(shop, 'اختيار صورة شخصية');
  await (await chooser).setFiles(PICTURE);
  // The button to remove the picture shows that the form has taken it, so saving can't come too
  // early.
  await expect(shop.getByRole('button', { name: 'إزالة الصورة الشخصية' })).toBeVisible();
  await press(shop, 'حفظ التعديلات');
  // Saving leads back to the public profile.
  await expect(shop.getByRole('heading', { name: 'Maadi Mobile' })).toBeVisible();

  const buyer = await app.openOnNewPhone('/stores', {
    as: 'buyer',
    language: 'en',
    appearance: 'dark',
  });
  await buyer.getByRole('textbox').fill('Maadi');
  await buyer.keyboard.press('Enter');
  const visit = buyer.getByRole('button', { name: 'Visit' });
  // The search must leave a single shop, which also makes the tap on the button below unambiguous.
  await expect(visit).toHaveCount(1);
  await expect(buyer.getByText('Maadi Mobile')).toBeVisible();
  await visit.tap();
  await buyer.getByRole('tab', { name: 'About' }).tap();
  for (const fact of [
    'Retail shop · Mobile phones & accessories shop',
    '10:00 - 22:00',
    'Phones and tablets',
    'Apple',
    'Degla Square',
  ]) {
    await expect(buyer.getByText(fact, { exact: true })).toBeVisible();
  }
  // Checked after the facts above are visible, since an absent text would also be reported while
  // the page is still loading.
  await expect(buyer.getByText('778899')).toHaveCount(0);
});
