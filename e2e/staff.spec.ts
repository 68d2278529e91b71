/*
 * Follows a complaint and a support ticket from the buyer's phone to the staff's and back. The
 * buyer reports a listing and sends a ticket with a photo; staff stop the listing and answer the
 * ticket on a second phone. The buyer's page then has to show the reply, a notification and the
 * listing's absence. The listing is published by the test itself, so its id leads both to the
 * report and to the final check.
 */
import { expect, test } from './app';
import { PICTURE } from './picture';

test('staff handle a buyer’s report and support ticket, and the buyer sees the result', async ({
  app,
}) => {
  test.slow();
  const [id] = app.marketplace.publish(
    'ساعة مقلدة\nwatches | 900 | المعادي | seller | 2h | wristwatch gold |',
  );
  const buyer = app.page;
  await app.open(`/listing/${id}`, { as: 'buyer' });
  // The report button moves down until the text about purchase protection has loaded above it.
  await expect(buyer.getByText(/المبلغ يبقى لدى تافريو/)).toBeVisible();
  await buyer.getByRole('button', { name: 'إبلاغ عن الإعلان' }).tap();
  await buyer.getByLabel('تفاصيل إضافية (اختياري)').fill('مكتوب أصلية وهي تقليد');
  await buyer.getByRole('button', { name: 'تأكيد البلاغ' }).tap();
  // The confirmation is awaited before moving on, since leaving the page could cut off a request
  // still under way.
  await expect(buyer.getByText('تم استلام بلاغك')).toBeVisible();

  await buyer.goto('/support');
  await buyer.getByLabel('الموضوع').fill('دفعت ولم يصلني شيء');
  await buyer.getByLabel('كيف يمكننا مساعدتك؟').fill('هذه صورة الإيصال');
  const chooser = buyer.waitForEvent('filechooser');
  await buyer.getByRole('button', { name: /^إرفاق صور أو فيديو/ }).tap();
  await (await chooser).setFiles(PICTURE);
  // The button for removing the attachment shows that the photo is attached; only then is the
  // ticket sent.
  await expect(buyer.getByRole('button', { name: 'إزالة المرفق' })).toBeVisible();
  await buyer.getByRole('button', { name: 'إرسال التذكرة' }).tap();
  await expect(buyer.getByText('قيد المراجعة')).toBeVisible();

  const staff = await app.openOnNewPhone('/', { as: 'staff' });
  // Bound to the staff's phone. A string here matches part of a name, ignoring case, and the last
  // match is tapped.
  const press = (name: string | RegExp) => staff.getByRole('button', { name }).last().tap();
  await press(/^لوحة التحكم — /);
  await staff.getByRole('tab', { name: 'البلاغات' }).tap();
  await staff.getByText('ساعة مقلدة').tap();
  await expect(staff.getByText('مكتوب أصلية وهي تقليد')).toBeVisible();
  await press('إيقاف الإعلان');
  await staff.getByLabel('السبب كما يصل إلى صاحبه').fill('الساعة ليست أصلية');
  await press('إيقاف وإبلاغ');
  await expect(staff.getByText('أبلغنا صاحب المخالفة ومن أرسل البلاغ.')).toBeVisible();
  await press('رجوع');
  // Back in the list, the handled report must be gone.
  await expect(staff.getByText('ساعة مقلدة')).toBeHidden();

  await staff.getByRole('tab', { name: 'الدعم' }).tap();
  await staff.getByText('دفعت ولم يصلني شيء').tap();
  const photo = staff.locator('img[src*="staff-files"]');
  // `naturalWidth` stays 0 until an image has loaded, and also when loading fails. A value above 0
  // proves that staff really receive the buyer's file, not just an empty frame.
  await expect
    .poll(() => photo.evaluate((img: HTMLImageElement) => img.naturalWidth))
    .toBeGreaterThan(0);
  await staff.getByLabel('الرد', { exact: true }).fill('وصل المبلغ، وسيُشحن غدًا.');
  await press('إرسال الرد');
  await expect(staff.getByText('وصل الرد إلى صاحب التذكرة.')).toBeVisible();

  // The buyer's page was loaded before the reply was written, so it needs a reload to show it.
  await buyer.reload();
  await expect(buyer.getByText(/وصل المبلغ، وسيُشحن غدًا\./)).toBeVisible();
  await buyer.goto('/notifications');
  await expect(buyer.getByText('راجعنا بلاغك واتخذنا إجراءً').first()).toBeVisible();
  await buyer.goto(`/listing/${id}`);
  await expect(buyer.getByText('الإعلان غير موجود أو حُذف.')).toBeVisible();
});
