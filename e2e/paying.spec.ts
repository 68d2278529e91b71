/*
 * Follows money through a protected purchase, once to a successful delivery and once to a refund.
 * Buyer and seller use separate phones on the same marketplace, so what one does must appear on
 * the other's screen. The first test compares the seller's earnings, read by earningsOf, before
 * and after the delivery. The second moves the app's time forward to let the complaint run out.
 */
import type { Page } from '@playwright/test';

import { expect, press, test } from './app';

test('a buyer pays at the provider’s page, and the seller gets the money after the buyer has received the goods', async ({
  app,
}) => {
  // Triples the test's timeout, as two phones and the provider's page are driven in turn.
  test.slow();
  const buyer = app.page;
  await app.open('/?q=بلايستيشن', { as: 'buyer' });
  await buyer
    .getByRole('button', { name: /^بلايستيشن 5 نسخة ديسك/ })
    .first()
    .tap();
  await buyer.getByRole('button', { name: /^اشترِ بحماية تافريو/ }).tap();
  await buyer.getByRole('button', { name: /^شحن عبر شركة شحن/ }).tap();
  await buyer
    .getByRole('textbox', { name: 'عنوان التسليم بالتفصيل' })
    .fill('٧ شارع النصر، الدور الثالث');

  // Registered before the tap that opens the window, so the event can't be missed. It is awaited
  // after the tap, since awaiting it here would block the tap.
  const popup = buyer.waitForEvent('popup');
  await buyer.getByRole('button', { name: 'ادفع وأحجز المبلغ لدى تافريو' }).tap();
  const provider = await popup;
  await expect(buyer.getByText('بانتظار إكمال الدفع')).toBeVisible();
  await provider.getByRole('button', { name: 'ادفع الآن' }).tap();
  await expect(provider.getByRole('heading', { name: 'تم الدفع بنجاح' })).toBeVisible();
  await provider.close();
  await expect(buyer.getByText('تم الدفع بنجاح')).toBeVisible();

  const seller = await app.openOnNewPhone('/payments', { as: 'seller' });
  // The payment is already part of the held amount at this point, which is why the last check
  // expects that amount to fall.
  const before = await earningsOf(seller);
  await seller.goto('/notifications');
  await seller.getByText('تم بيع منتجك بحماية تافريو').first().tap();
  await seller
    .getByRole('textbox', { name: 'عنوان الاستلام منك بالتفصيل' })
    .fill('١٢ شارع ٩، المعادي');
  await seller.getByRole('button', { name: 'أوافق — أنشئ الشحنة' }).tap();
  await expect(seller.getByText(/رقم التتبع: TVR/)).toBeVisible();

  await seller.getByRole('button', { name: 'رجوع لصفقاتي' }).tap();
  // Creating the shipment must not release any money: both amounts stay as they were.
  expect(await earningsOf(seller)).toEqual(before);

  await buyer.getByRole('button', { name: 'متابعة' }).tap();
  await buyer.getByRole('button', { name: 'استلمت المنتج وهو مطابق' }).first().tap();
  await expect(buyer.getByText('شكرًا! تم تأكيد الاستلام.')).toBeVisible();

  // The seller's page was loaded before the buyer confirmed, so it is reloaded before the amounts
  // are read.
  await seller.reload();
  const { available, held } = before;
  // The same 25,500 pounds leave the held amount and join the available one, so their sum is
  // unchanged.
  expect(await earningsOf(seller)).toEqual({ available: available + 25_500, held: held - 25_500 });
});

/** The seller's available and held earnings, as shown above the tabs, in Egyptian pounds. */
async function earningsOf(page: Page): Promise<{ available: number; held: number }> {
  const line = await page.getByText(/^أرباح متاحة/).innerText();
  // Each Arabic digit becomes its index in the string: ٢ is at index 2. With the thousands
  // separators removed below, ٢٥٬٥٠٠ turns into 25500, which the pattern reads as one number.
  const ascii = line.replace(/[٠-٩]/g, (digit) => String('٠١٢٣٤٥٦٧٨٩'.indexOf(digit)));
  const amounts = ascii.replaceAll('٬', '').match(/\d+/g) ?? [];
  // Relies on the order in the line: the available amount comes first, the held one second.
  const [available = NaN, held = NaN] = amounts.map(Number);
  return { available, held };
}

test('a complaint freezes the money, which goes back to the buyer after two days', async ({
  app,
}) => {
  const [lampId] = app.marketplace.publish(
    'أباجورة مكتب\nliving | 49 | سموحة | seller | 2h | chair blue |',
  );
  const buyer = app.page;
  await app.open(`/escrow?listing=${lampId}`, { as: 'buyer' });
  await press(buyer, 'رصيد تافريو');
  await press(buyer, 'ادفع وأحجز المبلغ لدى تافريو');
  await press(buyer, 'متابعة');
  // The lamp took 49.98 pounds from a balance of 100: its price of 49 and another 0.98.
  await expect(buyer.getByText('٥٠٫٠٢ ج.م', { exact: true })).toBeVisible();
  await buyer.getByRole('textbox', { name: 'اشرح المشكلة' }).first().fill('وصلت مكسورة من القاعدة');
  await buyer.getByRole('button', { name: 'فتح نزاع' }).first().tap();
  await expect(buyer.getByText('وصل طلبك لفريق تافريو وجُمّد المبلغ.')).toBeVisible();

  const seller = await app.openOnNewPhone('/payments?tab=deals', { as: 'seller' });
  await expect(seller.getByText('نزاع', { exact: true })).toBeVisible();
  // Only Mona's order, from the example data, can still be marked as shipped.
  await expect(seller.getByRole('button', { name: 'تم التسليم / الشحن' })).toHaveCount(1);

  // Two days in milliseconds: 2 * 86,400,000.
  await app.skipTime(2 * 86_400_000);
  await buyer.reload();
  // The whole 49.98 pounds are back, including the 0.98 above the price.
  await expect(buyer.getByText('١٠٠ ج.م', { exact: true })).toBeVisible();
  await expect(buyer.getByText('مسترد', { exact: true })).toBeVisible();
});
