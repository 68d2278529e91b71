/*
 * Follows one sale through a conversation that is open on two phones at once, so nearly every step
 * acts on one and checks the other, without reloading either. The steps share the conversation and
 * build on each other: messages, a photo and a recording, two price offers, a meeting, and finally
 * the change of the listing's state. They must run in this order, because the car can be found and
 * bargained over only until it is sold.
 */
import type { Page } from '@playwright/test';

import { expect, press, test } from './app';
import { PICTURE } from './picture';

test.use({
  permissions: ['microphone'],
  // Chromium's fake microphone beeps.
  launchOptions: async ({ launchOptions }, use) => {
    // The second flag grants the microphone prompt without a click. Spreading the given options
    // first keeps the others, while args replaces any list already there.
    const args = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'];
    await use({ ...launchOptions, args });
  },
});

test('a buyer and a seller chat, agree on a price and a meeting, and the car is sold', async ({
  app,
}) => {
  // Triples the time limit, since all the steps count as one test.
  test.slow();
  const buyer = app.page;
  // Sends a key press for each character, as a person would, which gives the typing notice time to
  // reach the other phone.
  const write = (phone: Page, text: string) =>
    phone.getByRole('textbox', { name: 'اكتب رسالتك هنا' }).pressSequentially(text);
  const attach = async (phone: Page, name: string) => {
    await press(phone, 'المرفقات والأدوات');
    await press(phone, name);
  };

  await app.open('/?q=إلنترا', { as: 'buyer' });
  await buyer
    .getByRole('button', { name: /^هيونداي إلنترا AD/ })
    .first()
    .tap();
  await press(buyer, 'مراسلة');
  await expect(buyer).toHaveURL(/\/chat\/\d+$/);
  // The seller joins the very same conversation, by the path in the buyer's address bar.
  const seller = await app.openOnNewPhone(new URL(buyer.url()).pathname, { as: 'seller' });
  // Looks at the last match, since the same words may already stand further up in the chat.
  const expectForBoth = async (text: string | RegExp) => {
    for (const phone of [buyer, seller]) {
      await expect(phone.getByText(text, { exact: true }).last()).toBeVisible();
    }
  };

  await test.step('the seller sees that the buyer is typing, and then the question', async () => {
    // The seller's chat has to be on screen before the buyer types, or the short-lived typing
    // notice could be missed.
    await expect(seller.getByRole('textbox')).toBeVisible();
    await write(buyer, 'السيارة لسه موجودة؟');
    await expect(seller.getByText('يكتب الآن…')).toBeVisible();
    await press(buyer, 'إرسال الرسالة');
    await expectForBoth('السيارة لسه موجودة؟');
    await expect(seller.getByText('يكتب الآن…')).toBeHidden();
    await expect(buyer.getByText('✓✓ تمت القراءة')).toBeVisible();
  });

  await test.step('the seller sends a photo and a voice note, and the buyer opens both', async () => {
    // Waiting has to begin before the press: the event could otherwise fire with nobody listening.
    // That is why the promise is awaited only afterwards.
    const chooser = seller.waitForEvent('filechooser');
    await press(seller, 'إرسال صورة');
    await (await chooser).setFiles(PICTURE);
    await buyer.getByLabel('عرض الصورة').tap();
    await press(buyer, 'إغلاق');

    await press(seller, 'تسجيل رسالة صوتية (حتى دقيقة)');
    // Let a full second be recorded, because the buyer's side expects a length from 1 to 9
    // seconds.
    await expect(seller.getByText('0:01')).toBeVisible();
    await press(seller, 'إرسال الرسالة الصوتية');
    // The length shows once the recording has been downloaded.
    await expect(buyer.getByText(/^رسالة صوتية · [1-9] ث$/)).toBeVisible();
    await press(buyer, 'تشغيل الرسالة الصوتية');
    await expect(buyer.getByLabel('إيقاف الصوت')).toBeVisible();
  });

  await test.step('the seller refuses an offer and accepts a better one', async () => {
    // Each round needs the answer to the previous offer. The second amount is 850000 in Arabic
    // digits, which the offer form has to accept as well.
    for (const [amount, answer, outcome] of [
      ['700000', 'رفض', 'تم رفض العرض'],
      ['٨٥٠٠٠٠', 'قبول', 'تم قبول العرض'],
    ] as const) {
      await press(buyer, 'قدّم عرض سعر');
      await buyer.getByRole('textbox', { name: /^عرضك/ }).fill(amount);
      await press(buyer, 'إرسال العرض');
      await press(seller, answer);
      await expectForBoth(outcome);
    }
  });

  await test.step('the buyer and the seller agree where and when to meet', async () => {
    await attach(seller, 'مكان لقاء');
    await press(seller, 'مول تجاري');
    await seller.getByRole('textbox', { name: 'اسم المكان' }).fill('مول المعادي');
    await press(seller, 'غدًا 5 م');
    await press(seller, 'إرسال الاقتراح');
    await press(buyer, 'قبول الموعد');
    await expectForBoth('تم قبول الموعد');
  });

  await test.step('the seller marks the car as reserved, then as sold', async () => {
    // A third phone, also signed in as the seller, changes the state. Both chats stay open and
    // have to show the notices by themselves.
    const adsPage = await app.openOnNewPhone('/my-ads', { as: 'seller' });
    const car = adsPage.getByTestId('own-listing').filter({ hasText: 'هيونداي إلنترا AD' });
    await car.getByRole('button', { name: 'تحديد كمحجوز' }).tap();
    await expectForBoth('حجز البائع هذا الإعلان.');
    await car.getByRole('button', { name: 'تحديد كمباع' }).tap();
    await expectForBoth('تم بيع هذا الإعلان.');
  });
});
