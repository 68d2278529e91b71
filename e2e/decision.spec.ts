/*
 * Builds a file that compares three homes against a budget, then shares part of it with a seller
 * and takes that back. The buyer first writes to the seller about the first home, and that
 * conversation is later picked as the recipient. Each saved form feeds the next check: totals, the
 * count of options and the rows that differ all come from the numbers entered before. The seller's
 * phone shows what was shared and what stayed private.
 */
import { expect, press, test } from './app';

const FIRST = 'شقة بحري جنب المدرسة';
const SECOND = 'شقة 90 متر نصف تشطيب استلام فوري بحدائق الأهرام';

test('a decision file compares three homes, and its finished checks are shared with a seller', async ({
  app,
}) => {
  const buyer = app.page;
  const fill = (label: string, text: string) =>
    buyer.getByRole('textbox', { name: label }).fill(text);
  const save = () => press(buyer, 'حفظ الملف');

  const [homeId] = app.marketplace.publish(
    `${FIRST}\napartments-sale | 4350000 | مدينة نصر | seller | 1h | building beige`,
  );
  await app.open(`/listing/${homeId}`, { as: 'buyer' });
  await press(buyer, 'مراسلة');
  await buyer.getByRole('textbox', { name: 'اكتب رسالتك هنا' }).pressSequentially('كم الصيانة؟');
  await press(buyer, 'إرسال الرسالة');
  await press(buyer, 'رجوع');
  await press(buyer, 'ملف القرار والمقارنة المتخصصة');

  await press(buyer, 'العقارات والمعاينات');
  await fill('عنوان الملف', 'بيت قريب من المدرسة');
  // Arabic digits with Arabic thousands separators, which must be read as 4400000.
  await fill('الميزانية الاختيارية', '٤٬٤٠٠٬٠٠٠');
  // A word instead of a number must be refused. Only this field is corrected afterwards, so the
  // title and the budget have to survive the failed save.
  await fill('عدد الغرف', 'تلاتة');
  await save();
  await expect(buyer.getByText('اكتب الرقم مثل 1500 أو 12.50.')).toBeVisible();
  await fill('عدد الغرف', '3');
  await save();
  await expect(buyer.getByText('ميزانية: 4,400,000 EGP')).toBeVisible();

  // Three options: the listing the buyer came from, another listing, and one typed by hand.
  await press(buyer, 'إضافة الإعلان إلى المقارنة');
  // The price alone fits the budget, but with the fees it doesn't: 4,350,000 + 90,000 = 4,440,000,
  // against 4,400,000.
  await fill('الرسوم المعلومة', '90000');
  await fill('عدد الغرف', '3');
  await save();
  await expect(buyer.getByText('4,440,000 EGP', { exact: true })).toBeVisible();
  await expect(buyer.getByText('أعلى من الميزانية')).toBeVisible();

  await press(buyer, 'إضافة اختيار للمقارنة');
  await press(buyer, 'اختيار إعلان متاح أو إدخال يدوي');
  // A listing that is already being compared must not be offered again.
  await expect(buyer.getByRole('button', { name: FIRST, exact: true })).toHaveCount(0);
  await press(buyer, SECOND);
  await fill('عدد الغرف', '2');
  await save();
  await press(buyer, 'إضافة اختيار للمقارنة');
  await fill('اسم الاختيار', 'شقة الجيران');
  await fill('السعر', '3900000');
  await fill('عدد الغرف', '3');
  await save();
  await expect(buyer.getByText('3,900,000 EGP', { exact: true })).toBeVisible();
  await expect(buyer.getByText('0 / 5 بنود فحص · 3 / 4 اختيارات')).toBeVisible();

  const areas = buyer.getByText('المساحة م²');
  // Four labels for three options, so one of them stands outside the options. No area was typed
  // for any option, so hiding equal values removes three and leaves that one.
  await expect(areas).toHaveCount(4);
  await press(buyer, 'إظهار الاختلافات فقط');
  await expect(areas).toHaveCount(1);
  // The rooms are 3, 2 and 3. They differ, so all four labels stay.
  await expect(buyer.getByText('عدد الغرف')).toHaveCount(4);

  await press(buyer, 'معاينة');
  await expect(buyer.getByText(/^معاينة · /)).toBeVisible();
  const share = buyer.getByRole('button', { name: 'مشاركة البنود المكتملة' });
  await press(buyer, 'المستلم والإعلان');
  await buyer.getByRole('button', { name: `أحمد فؤاد · ${FIRST}` }).tap();
  // With no check ticked there is nothing to share yet. Ticking one enables the button.
  await expect(share).toBeDisabled();
  await buyer.getByRole('checkbox', { name: 'معاينة الوحدة نهارًا وليلًا' }).tap();
  await share.tap();
  await expect(buyer.getByRole('button', { name: /^سحب إذن ينتهي/ })).toBeVisible();

  const seller = await app.openOnNewPhone('/notifications', { as: 'seller' });
  await seller.getByText('وصلك ملخص معاينة').first().tap();
  await expect(seller.getByText('معاينة الوحدة نهارًا وليلًا')).toHaveCount(2);
  // The seller gets the finished check, but not the names of the other homes.
  await expect(seller.getByText('شقة الجيران')).toHaveCount(0);

  await buyer.getByRole('button', { name: /^سحب إذن ينتهي/ }).tap();
  await expect(buyer.getByRole('button', { name: /^سحب إذن ينتهي/ })).toHaveCount(0);
  await seller.reload();
  // Wait until the reloaded page shows its content. On an empty page the check below would pass
  // without proving anything.
  await expect(seller.getByText('شقة العيلة في مدينة نصر')).toBeVisible();
  await expect(seller.getByText('بيت قريب من المدرسة')).toHaveCount(0);
});
