/*
 * Checks how text fields behave on the simulated phone: which field has the focus after a tap or a
 * drag, where the caret stands, and whether the latest text counts when a button is pressed. The
 * tests drive the app through the `phone` fixture by visible labels and then read `focusedField`,
 * `caretIn` or the words on the screen. Where a test needs data of its own, it takes it from the
 * `marketplace` behind that phone.
 */
import { visitorsOf } from '../../src/testing/visitors';
import { CARET_AFTER_TAP } from './native/views';
import { expect, test } from './test';

test('a form scrolls when the drag begins on a field, and a tap focuses the field', async ({
  phone,
}) => {
  await phone.open('/edit-profile', { as: 'buyer' });
  // The drag has to report success and also leave the focus empty; a field that took the touch for
  // itself would break one of the two checks.
  expect(await phone.drag('الاسم')).toBe(true);
  expect(phone.focusedField).toBeUndefined();
  await phone.tap('الاسم');
  expect(phone.focusedField).toBe('الاسم');
  await phone.tap('الموقع الإلكتروني');
  expect(phone.focusedField).toBe('الموقع الإلكتروني');
  await phone.tap('الاسم');
  expect(phone.focusedField).toBe('الاسم');
});

test('the price field can’t be focused while the listing is a gift', async ({ phone }) => {
  const price = 'السعر (EGP)';
  const gift = 'مجاني / هدية';
  await phone.open('/edit-listing?id=1191', { as: 'seller' });
  await phone.press('متابعة');
  await phone.press('متابعة');
  await phone.press(gift);
  await phone.tap(price);
  expect(phone.focusedField).toBeUndefined();
  // The second press switches the gift off again. The same tap then has to focus the price, which
  // shows that the gift was what blocked it before.
  await phone.press(gift);
  await phone.tap(price);
  expect(phone.focusedField).toBe(price);
});

test('a long value shows its beginning, and a tap puts the caret at its end', async ({
  phone,
  marketplace,
}) => {
  const field = 'عنوان الإعلان';
  const title = 'روايات عالمية مترجمة في حالة ممتازة، من مكتبة بيت قديم وسط البلد';
  // The title is the first line of the published text, and the second line holds the other
  // details, separated by bars.
  const [id] = marketplace.publish(`${title}\nbooks | 20 | المعادي | seller | 2h | book blue |`);
  await phone.open(`/edit-listing?id=${id}`, { as: 'seller' });
  await phone.wait(1000);
  expect(await phone.caretIn(field)).toBe(0);
  await phone.tap(field);
  expect(await phone.caretIn(field)).toBe(title.length);
  await phone.type(field, `${title}، بسعر رمزي`);
  // Tapping another field takes the focus away, and the longer value must then show its beginning
  // again: caret 0.
  await phone.tap('وصف المنتج');
  expect(await phone.caretIn(field)).toBe(0);
});

test('after a search in a picker a tap in a field puts the caret where the finger is', async ({
  phone,
}) => {
  const field = 'عنوان الإعلان';
  await phone.open('/edit-listing?id=1191', { as: 'seller' });
  await phone.tap(field);
  await phone.type(field, 'رواية');
  await phone.press('المحافظة');
  await phone.type('بحث', 'الجيزة');
  await phone.press('الجيزة');
  await phone.hides('بحث');

  const longTitle = 'رواية ثلاثية القاهرة كاملة بحالة ممتازة جدًا';
  await phone.type(field, longTitle);
  await phone.wait(100);
  // The caret starts at the end of the new text, so the tap that follows has to move it.
  expect(await phone.caretIn(field)).toBe(longTitle.length);
  await phone.tap(field);
  expect(phone.focusedField).toBe(field);
  expect(await phone.caretIn(field)).toBe(CARET_AFTER_TAP);
});

test('one tap chooses a search result, even while the keyboard is open', async ({ phone }) => {
  await phone.open('/', { onboarded: false });
  await phone.press(/تغيير الدولة/);
  await phone.type('ابحث عن دولة', 'تون');
  await phone.press('تونس');
  await phone.shows(/^الدولة: تونس/);
});

test('the rewards page finds the code when a whole invitation message is pasted into its field', async ({
  phone,
  marketplace,
}) => {
  const { buyer, seller } = visitorsOf(marketplace);
  // The code is the seller's, so for the buyer it is a friend's code. The message around it also
  // holds a time and a phone number, which must not be mistaken for it.
  const { code } = (await seller.call('commerce')).referral;
  const [{ id }] = (await buyer.call('commerce')).groups;
  await phone.open('/rewards', { as: 'buyer' });
  await phone.type(
    'لديك كود صديق؟ (للحسابات الجديدة)',
    `[10:12] +20 10 12345678: انضم إلى تافريو بكودي ${code} واحصل على نقاط بعد أول طلب.`,
  );
  await phone.press('تطبيق الكود');
  await phone.shows('أكواد الإحالة للحسابات الجديدة فقط.');
  await phone.type(
    'كود مجموعة من صديق',
    `انضم لمجموعتي على تافريو: tavrio://rewards?join=${id}\nكود المجموعة: ${id}`,
  );
  await phone.press('انضم للمجموعة');
  await phone.shows(/^انضممت؛/);
});

test('text typed at the moment of pressing the button is sent, too', async ({ phone }) => {
  await phone.open('/payments?tab=wallet', { as: 'buyer' });
  await phone.type('المبلغ بالجنيه', '2000', { late: true });
  await phone.press('متابعة الدفع');
  await phone.shows('٢٬٠٠٠ ج.م');

  // The same in the filters, whose button also shows the number of results.
  await phone.open('/categories?cat=cars&sub=cars-sale');
  await phone.press('فتح الفلاتر');
  // This first value brings up the number of results on the button. The late one adds a zero,
  // 500000 to 5000000, so finding 5,000,000 proves that the last text was used and not the earlier
  // one.
  await phone.type('إلى', '500000');
  await phone.shows(/^عرض \d/);
  await phone.type('إلى', '5000000', { late: true });
  await phone.press(/^عرض \d/);
  await phone.shows(/5,000,000/);
});

test('a pressed conversation opens even if a letter typed at that moment removes it from the search results', async ({
  phone,
}) => {
  await phone.open('/inbox', { as: 'seller' });
  // The search text doesn't match the name of the conversation pressed next, so applying the
  // search first would take that row away from under the finger.
  await phone.type('ابحث في المحادثات', 'حسام', { late: true });
  await phone.press('كريم عادل');
  await phone.shows('الملف الشخصي: كريم عادل');
});
