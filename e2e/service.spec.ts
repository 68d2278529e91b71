/*
 * Takes a custom order through its whole life on two phones: request, quote, sample, work,
 * delivery and mutual ratings. Client and provider take turns, and each step leaves the status
 * that the next one starts from. Pages are reloaded or reopened to pick up the other side's move.
 * Two submissions are deliberately refused first, to check the form's messages.
 */
import type { Page } from '@playwright/test';

import { expect, press, test } from './app';

const SOFA = 'كنبة ركنة مودرن';

/**
 * A quote with several items repeats its labels, so the last field is the one of the item just
 * added.
 */
const fill = (phone: Page, label: string, text: string) =>
  phone.getByLabel(label).last().fill(text);
const writeNote = (phone: Page, text: string) =>
  fill(phone, 'تفاصيل الإجراء أو ملاحظة للطرف الآخر', text);

/** The request's current status is a heading; the earlier ones in its history aren't. */
const expectStatus = (phone: Page, status: string) =>
  expect(phone.getByRole('heading', { name: status, exact: true })).toBeVisible();

/** The app puts people's own words between invisible direction marks. */
const ratingText = (beginning: string, words: string) =>
  new RegExp(`${beginning}/5 · \\u2068${words}`);

test('a client requests a service, accepts the quote and the delivery, and both sides rate each other', async ({
  app,
}) => {
  test.slow();
  const client = app.page;
  await app.open(`/?q=${SOFA}`, { as: 'buyer' });
  await client.getByRole('button', { name: SOFA }).first().tap();
  await press(client, 'الطلبات والخدمات لهذا الإعلان');
  await press(client, 'تصنيع وتخصيص حسب الطلب');
  await fill(client, 'التصميم والمقاسات المطلوبة *', 'ركنة 280 × 190');
  await fill(client, 'الخامات والألوان *', 'كتان رمادي');
  // The acceptance terms are still empty, so the app names that field instead of sending. Only
  // this field is filled afterwards, so the second press also proves that the other entries were
  // kept.
  await press(client, 'إرسال الطلب لصاحب الإعلان');
  await expect(client.getByText('اكتب: شروط قبول المنتج')).toBeVisible();
  await fill(client, 'شروط قبول المنتج *', 'المقاس مضبوط');
  await press(client, 'إرسال الطلب لصاحب الإعلان');
  await expectStatus(client, 'طلب جديد');

  const provider = await app.openOnNewPhone('/notifications', { as: 'seller' });
  await provider.getByText('طلب الخدمة').first().tap();
  await expect(provider.getByText('ركنة 280 × 190')).toBeVisible();
  await press(provider, 'إعداد عرض السعر');
  // A comma as the decimal sign is refused with a hint; the same amount with a point is accepted
  // below.
  await fill(provider, 'سعر الوحدة', '14500,5');
  await press(provider, 'إرسال العرض للمراجعة');
  await expect(provider.getByText(/اكتب سعر الوحدة بالأرقام/)).toBeVisible();
  await fill(provider, 'سعر الوحدة', '14500.50');
  await press(provider, 'إضافة تكلفة أو خدمة');
  await fill(provider, 'وصف البند', 'التوصيل');
  // This fills the second item's price, in Arabic digits. The total becomes 14,500.5 + 600 =
  // 15,100.5.
  await fill(provider, 'سعر الوحدة', '٦٠٠');
  await expect(provider.getByText('الإجمالي: 15,100.5 EGP')).toBeVisible();
  await press(provider, 'إرسال العرض للمراجعة');
  await expectStatus(provider, 'عرض سعر للمراجعة');

  /** Reloads the page, writes a note, takes the next step and checks the new status. */
  const takeStep = async (phone: Page, step: string, words: string, status: string) => {
    // The reload fetches what the other phone did last; without it the button for this step might
    // not be there yet. The note has to be written before the press that sends it.
    await phone.reload();
    await writeNote(phone, words);
    await press(phone, step);
    await expectStatus(phone, status);
  };
  await client.goto('/notifications');
  await client.getByText('عرض سعر جديد', { exact: true }).first().tap();
  await expect(client.getByText('15,100.5 EGP')).toBeVisible();
  // The phone passed in is the side whose turn it is. Reordering these calls would look for a step
  // that the request's status doesn't offer yet.
  await takeStep(client, 'الموافقة على السعر والشروط', '', 'تم الاتفاق');
  await takeStep(provider, 'إرسال نموذج أو عينة للاعتماد', 'عينة القماش', 'نموذج ينتظر اعتمادك');
  await takeStep(client, 'اعتماد النموذج وبدء التنفيذ', '', 'تم اعتماد النموذج');
  await takeStep(provider, 'تسجيل بدء التنفيذ', '', 'جارٍ التنفيذ');
  await takeStep(provider, 'إرسال النتيجة لمراجعة العميل', 'سُلّمت في البيت', 'تسليم ينتظر مراجعتك');
  await takeStep(client, 'قبول التسليم وإكمال الطلب', 'شكرًا', 'مكتمل');
  await expect(client.getByText('سُلّمت في البيت').first()).toBeVisible();

  // With `as const` each row stays a tuple, so `phone` is typed as a page and the other two as
  // strings rather than all three as a mixture.
  for (const [phone, stars, words] of [
    [client, '5', 'خشب ممتاز'],
    [provider, '4', 'عميلة واضحة'],
  ] as const) {
    // The provider's page was last loaded before the client accepted the delivery, so it has to
    // learn that the order is complete.
    await phone.reload();
    await press(phone, 'التقييم');
    await press(phone, stars);
    await fill(phone, 'تعليق اختياري', words);
    await press(phone, 'حفظ التقييم');
    await expect(phone.getByText(ratingText(stars, words))).toBeVisible();
  }
  await client.reload();
  // The beginning may include words before the number: here the pattern looks for "مقدم الخدمة ·
  // 4/5 · " and then the provider's comment. The client's page was loaded before that rating
  // existed, hence the reload.
  await expect(client.getByText(ratingText('مقدم الخدمة · 4', 'عميلة واضحة'))).toBeVisible();
});
