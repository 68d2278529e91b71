/*
 * Plays one sale between two phones open side by side, from the first question to a sold listing.
 * What one phone does is awaited on the other, so the expectations double as the test's clock. The
 * steps share two pages and one conversation, and each builds on what earlier steps left there, so
 * their order matters. Small helpers press, write and make offers on whichever phone they are
 * given.
 */
import path from 'node:path';

import type { Page } from '@playwright/test';

import { expect, test } from './app';

// The voice note needs a microphone: one flag supplies a fake device and the other grants the
// permission prompt without a dialog. The default browser path applies only while TAVRIO_BROWSER
// is unset.
test.use({
  permissions: ['microphone'],
  launchOptions: {
    executablePath: process.env.TAVRIO_BROWSER ?? '/usr/bin/chromium',
    // A microphone that hears a beep a second.
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  },
});

/**
 * A chat can hold several buttons with one name, and the last in the document is taken. The exact
 * match keeps "إرسال الرسالة" from also matching "إرسال الرسالة الصوتية"; for a regular expression
 * it has no effect.
 */
const press = (phone: Page, name: string | RegExp) =>
  phone.getByRole('button', { name, exact: true }).last().click();

/**
 * The expectation retries until its timeout, which is how the test waits for news from the other
 * phone.
 */
const shows = (phone: Page, text: string) =>
  expect(phone.getByText(text, { exact: true }).last()).toBeVisible();

async function write(phone: Page, text: string) {
  await phone.getByLabel('اكتب رسالتك هنا').fill(text);
  await press(phone, 'إرسال الرسالة');
}

async function attach(phone: Page, what: string) {
  await press(phone, 'المرفقات والأدوات');
  await press(phone, what);
}

async function offer(phone: Page, amount: string) {
  await attach(phone, 'عرض سعر');
  await phone.getByPlaceholder('عرضك (ج.م)').fill(amount);
  await press(phone, 'إرسال العرض');
}

const THING = /^بلايستيشن 5/;

test('two people strike a bargain, and each sees at once what the other does', async ({ app }) => {
  test.slow();
  const buyer = app.page;
  await app.open('/categories?cat=electronics&sub=gaming', { as: 'buyer' });
  await buyer.getByRole('button', { name: THING }).click();
  await press(buyer, 'مراسلة');
  await write(buyer, 'متاحة النهارده؟');
  // The seller joins by the path of the conversation the buyer has just started, so the first
  // message has to be sent before this.
  const seller = await app.another(new URL(buyer.url()).pathname, { as: 'seller' });
  // From here on nobody loads a page again.
  await shows(seller, 'متاحة النهارده؟');
  await shows(buyer, '✓✓ تمت القراءة');

  await test.step('words, and that they are on their way', async () => {
    // Typing key by key, without sending, leaves time for the typing notice to reach the buyer;
    // the message goes out only once it was seen.
    await seller.getByLabel('اكتب رسالتك هنا').pressSequentially('أيوه');
    await shows(buyer, 'يكتب الآن…');
    await press(seller, 'إرسال الرسالة');
    await shows(buyer, 'أيوه');
  });

  await test.step('a photo and a voice note', async () => {
    // The wait starts before the press, because an event fired earlier would be missed.
    const choosing = seller.waitForEvent('filechooser');
    await press(seller, 'إرسال صورة');
    await (await choosing).setFiles(path.join(__dirname, '../assets/icon.png'));
    await press(buyer, 'عرض الصورة');
    await press(buyer, 'إغلاق');

    await press(buyer, 'تسجيل رسالة صوتية (حتى دقيقة)');
    // Sending waits until the recorder shows one second. The seller's label must then start its
    // length with a digit from 1 to 9.
    await shows(buyer, '0:01');
    await press(buyer, 'إرسال الرسالة الصوتية');
    await expect(seller.getByText(/^رسالة صوتية · [1-9]/)).toBeVisible();
    await press(seller, 'تشغيل الرسالة الصوتية');
  });

  await test.step('an offer is refused, a better one accepted', async () => {
    await offer(buyer, '20000');
    await press(seller, 'رفض');
    await shows(buyer, 'تم رفض العرض');
    await offer(buyer, '24000');
    await press(seller, 'قبول');
    await shows(buyer, 'تم قبول العرض');
  });

  await test.step('they agree where to meet', async () => {
    await attach(seller, 'مكان لقاء');
    await seller.getByLabel('اسم المكان').fill('محطة المعادي');
    await press(seller, 'إرسال الاقتراح');
    await press(buyer, 'قبول الموعد');
    await shows(seller, 'تم قبول الموعد');
  });

  await test.step('the listing is reserved, and then sold', async () => {
    // A second tab in the same context shares the seller's sign-in, while the chat page stays open
    // to receive the sale notices without a reload.
    const desk = await seller.context().newPage();
    await desk.goto('/my-ads');
    // From the listing's own button, the XPath takes the first later element with this label, so
    // the tool pressed isn't one that stands before the listing.
    const tool = (name: string) =>
      desk
        .getByRole('button', { name: THING })
        .locator(`xpath=following::*[@aria-label="${name}"][1]`);
    await tool('تحديد كمحجوز').click();
    await shows(buyer, 'حجز البائع هذا الإعلان.');
    await tool('تحديد كمباع').click();
    await shows(buyer, 'تم بيع هذا الإعلان.');
    await shows(seller, 'تم بيع هذا الإعلان.');
  });
});
