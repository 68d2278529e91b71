/*
 * Plays one auction to its end on two phones that show the same listing: sara, signed in as the
 * buyer, and ahmed, signed in as the seller account, though neither published it. They outbid each
 * other through the bid helper, the clock then jumps past the end, and both pages must name the
 * same winner and price. The loser must not see the button that opens the chat.
 */
import type { Page } from '@playwright/test';

import { expect, press, test } from './app';

/**
 * The empty default also clears the ceiling field, so text left there never joins a later bid.
 */
const bid = async (page: Page, amount: string, ceiling = '') => {
  await page.getByRole('textbox', { name: /^مزايدتك/ }).fill(amount);
  await page.getByRole('textbox', { name: /^سقف تلقائي/ }).fill(ceiling);
  await press(page, 'زايد الآن');
  await page.getByRole('button', { name: 'تأكيد', exact: true }).tap();
};

test('two people bid in an auction, one with an automatic ceiling, and both see who won', async ({
  app,
}) => {
  const [id] = app.marketplace.publish(
    'ساعة جيب فضة قديمة\nwatches | 1000 | سموحة | amr | 2h | wristwatch silver | auction:6m',
  );
  const sara = app.page;
  await app.open(`/listing/${id}`, { as: 'buyer' });
  const ahmed = await app.openOnNewPhone(`/listing/${id}`, { as: 'seller' });

  await bid(sara, '1000', '1500');
  await expect(sara.getByText('أنت صاحب أعلى مزايدة الآن')).toBeVisible();
  await expect(sara.getByText('سقفك الحالي: 1,500 ج.م')).toBeVisible();

  // 1,200 beats the 1,000 that sara bid but stays under her ceiling of 1,500, so she is still
  // ahead. The Arabic digits must be read as a number too.
  await bid(ahmed, '١٢٠٠');
  await expect(ahmed.getByText('سبقك سقف مزايد آخر')).toBeVisible();
  await ahmed.getByRole('button', { name: 'حسنًا' }).tap();
  // 1,600 exceeds the ceiling of 1,500, so the lead changes hands.
  await bid(ahmed, '1600');
  await expect(ahmed.getByText('أنت صاحب أعلى مزايدة الآن')).toBeVisible();

  // Seven minutes is longer than the six that the auction was published with.
  await app.skipTime(7 * 60_000);
  for (const page of [sara, ahmed]) {
    await expect(page.getByText(/^الفائز: .?أحمد ف..? بمبلغ 1,600 ج.م$/)).toBeVisible();
    await expect(page.getByText('انتهى بفائز')).toBeVisible();
    await expect(page.getByRole('button', { name: 'زايد الآن' })).toBeHidden();
  }
  const chat = 'افتح المحادثة لإتمام الصفقة';
  await expect(sara.getByRole('button', { name: chat })).toBeHidden();
  await press(ahmed, chat);
  await expect(ahmed).toHaveURL(/\/chat\/\d+/);
});
