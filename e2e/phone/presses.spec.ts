/*
 * Checks that the app acts on its newest state when two inputs arrive together. The input marked
 * `late` comes first, and the one after it must already see its effect. The tests then look at the
 * outcome on the screen: a message, a count, or a button that is gone or still there.
 */
import { expect, test } from './test';

// A busy phone hands the app two presses, or a letter and a press, in one task.

test('a payment method that is chosen at the moment of pressing “buy” is used', async ({
  phone,
}) => {
  await phone.open('/payments?tab=wallet', { as: 'buyer' });
  await phone.press('رصيد تافريو', { late: true });
  await phone.press('شراء بطاقة هدية');
  await phone.shows('رصيدك لا يكفي. اختر وسيلة دفع أخرى.');
});

test('two products that are added to the cart at the same moment are both in it', async ({
  phone,
}) => {
  await phone.open('/buy-again', { as: 'buyer' });
  await phone.press('أضف 1 للسلة', { late: true });
  await phone.press('أضف 2 للسلة');
  // Gives both additions time to finish before another page shows the cart. If one overwrote the
  // other, the count would be 1.
  await phone.wait(2000);
  await phone.follow('/studio');
  await phone.shows('السلة (2)');
});

test('a button does nothing if a letter typed at the moment of the press disables it', async ({
  phone,
}) => {
  await phone.open('/payments?tab=wallet', { as: 'buyer' });
  // The longer code leaves the button enabled. The shorter one that replaces it has to disable the
  // button before the press counts, or the message about a wrong code would appear.
  await phone.type('رمز بطاقة لديك', 'TAVRIO-0000');
  await phone.type('رمز بطاقة لديك', 'TAVRIO', { late: true });
  await phone.press('أضف قيمة البطاقة لمحفظتي');
  await phone.wait(2000);
  expect(phone.texts).not.toContain('رمز البطاقة غير صحيح.');
});

test('a choice is saved although a letter is typed right after it', async ({ phone }) => {
  await phone.open('/journeys', { as: 'seller' });
  await phone.press('إعلاناتي والخدمات');
  await phone.press('إعداد الخدمات والتوفر');
  await phone.press('إصلاح وتركيب وصيانة', { late: true });
  await phone.type('السعة المتاحة في الوقت نفسه', '3', { late: true });
  await phone.press('حفظ إعدادات الإعلان');
  // The chosen service is named on the form too, so the form has to be gone before that name can
  // prove that the choice was saved.
  await phone.hides('حفظ إعدادات الإعلان');
  await phone.shows('إصلاح وتركيب وصيانة');
});

test('two lines of a quote that are removed at the same moment are both gone', async ({
  phone,
}) => {
  await phone.open('/journeys', { as: 'seller' });
  await phone.press(/^طلباتي/);
  await phone.press('كنبة ركنة مودرن بيج 3 متر مع ترابيزة');
  await phone.press('إعداد عرض السعر');
  // These two make three lines with the one already there. `last` picks another line than the
  // first removal, so 3 - 2 = 1 is left. If one removal got lost, two lines would remain and the
  // button would still show.
  await phone.press('إضافة تكلفة أو خدمة');
  await phone.press('إضافة تكلفة أو خدمة');
  await phone.press('حذف البند', { late: true });
  await phone.press('حذف البند', { last: true });
  // The only line that is left can't be removed.
  await phone.hides('حذف البند');
});

test('pressing “continue” again before the next step shows does not skip that step', async ({
  phone,
}) => {
  await phone.open('/edit-listing?id=1163', { as: 'seller' });
  await phone.press('متابعة');
  await phone.press('متابعة');
  await phone.type(/^السعر/, '3500', { late: true });
  await phone.press('متابعة', { late: true });
  await phone.wait(1000);
  await phone.press('متابعة');
  await phone.wait(3000);
  await phone.shows('حفظ التعديلات');
});

test('a payment does nothing if the delivery chosen at that moment still needs an address', async ({
  phone,
}) => {
  await phone.open('/escrow?listing=1181', { as: 'buyer' });
  await phone.press(/شركة شحن/, { late: true });
  // The address field is still on the screen afterwards only if this press took the new delivery
  // choice into account.
  await phone.press('ادفع وأحجز المبلغ لدى تافريو');
  await phone.wait(2000);
  await phone.shows('عنوان التسليم بالتفصيل');
});
