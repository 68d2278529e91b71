/*
 * Covers the settings pages and the restarts that follow a change of the phone's appearance or
 * time zone. `phone.starts` includes the first start, so 1 means no restart and 2 means one. The
 * restart tests leave some input unfinished, change the phone, let time pass and compare the
 * count. A restart has to wait while input in front could be lost, and goes ahead once that input
 * is sent or kept as a draft behind another page.
 */
import { createMarketplace, type Marketplace } from '../../server/marketplace';
import { visitorsOf } from '../../src/testing/visitors';
import { Phone } from './phone';
import { expect, test } from './test';

test('an address abroad is saved, and deleted on request', async ({ phone }) => {
  await phone.open('/addresses', { as: 'buyer' });
  await phone.press('إضافة عنوان');
  await phone.press('السعودية');
  await phone.type('المنطقة أو الإمارة', 'منطقة الرياض');
  await phone.type('المدينة', 'الرياض');
  await phone.type('العنوان بالتفصيل', 'شارع العليا، مبنى 12');
  await phone.press('حفظ العنوان');
  await phone.shows('السعودية · منطقة الرياض · الرياض');

  await phone.press('حذف العنوان');
  await phone.answer('حذف');
  await phone.shows('لا توجد عناوين محفوظة');
});

test('repeated taps on a slow network unblock only one person', async () => {
  const marketplace = createMarketplace({ deliver() {} });
  const { buyer } = visitorsOf(marketplace);
  // Blocks three users directly on the server. The five quick presses may unblock one, which
  // leaves 3 - 1 = 2, and the later press leaves 1.
  for (const user of [3, 4, 5]) await buyer.ask('block', { user });
  const phone = new Phone({ marketplace, replyMs: 900 });
  await phone.open('/blocked-users', { as: 'buyer' });
  await phone.wait(5000);
  // The last press comes just after the first user has disappeared from the list.
  for (let presses = 0; presses < 5; presses++) await phone.press('إلغاء الحظر');
  await phone.wait(5000);
  expect((await buyer.ask('blocked-users')).json.items).toHaveLength(2);
  // Once the list has changed, the next press counts again.
  await phone.press('إلغاء الحظر');
  await phone.wait(5000);
  expect((await buyer.ask('blocked-users')).json.items).toHaveLength(1);
});

test('a blocked user can be unblocked', async ({ phone }) => {
  await phone.open('/seller?id=4', { as: 'buyer' });
  await phone.press('حظر هذا المستخدم');
  await phone.answer('حظر');
  phone.start('/blocked-users');
  await phone.shows('منى شريف');
  await phone.press('إلغاء الحظر');
  await phone.shows('لا توجد حسابات محظورة');
});

test('a seller switches the automatic reply on and off, and is asked before an unsaved one is lost', async ({
  phone,
}) => {
  await phone.open('/profile', { as: 'seller' });
  await phone.press('الرد التلقائي على الرسائل');
  await phone.press('تفعيل الرد التلقائي');
  // The reply is switched on but has no text yet, so saving has to be refused with a message.
  await phone.press('حفظ');
  await phone.shows('اكتب نص الرد أولًا.');
  await phone.type('نص الرد', 'أنا في العمل حتى السادسة.');
  await phone.press('حفظ');
  await phone.shows('سيُرسل ردك تلقائيًا عند غيابك.');
  await phone.press('الرد التلقائي مفعّل');
  await phone.press('حفظ');
  await phone.shows('أُوقف الرد التلقائي.');

  await phone.type('نص الرد', 'أنا في إجازة.');
  await phone.back();
  await phone.answer('متابعة الكتابة');
  await phone.press('حفظ');
  // The text is saved now, so going back leads to the profile without a question.
  await phone.back();
  await phone.shows('تسجيل خروج');
});

test('both back buttons ask before an unsent support ticket is lost', async ({ phone }) => {
  await phone.open('/profile', { as: 'buyer' });
  await phone.press('الدعم');
  await phone.type('الموضوع', 'إعلاني');
  await phone.type('كيف يمكننا مساعدتك؟', 'لا تظهر الصور في إعلاني.');
  // This is the button on the page, while `phone.back` is the phone's own. Each has to ask.
  await phone.press('رجوع');
  await phone.answer('متابعة الكتابة');
  await phone.back();
  await phone.answer('متابعة الكتابة');
  await phone.press('إرسال التذكرة');
  await phone.shows('إعلاني');
  await phone.press('رجوع');
  await phone.shows('تسجيل خروج');
});

test('choosing the phone’s own setting for dark mode restarts the app once', async ({ phone }) => {
  await phone.open('/preferences', { appearance: 'dark' });
  await phone.press('حسب إعداد الهاتف');
  // Waits well past the first restart, so that a second one would be counted too.
  await phone.wait(5000);
  expect(phone.starts).toBe(2);
});

test('when the phone turns dark, the app restarts only after a typed comment is sent', async ({
  phone,
}) => {
  await phone.open('/listing/1003', { as: 'buyer', appearance: 'system' });
  await phone.type('تعليقك', 'مقاسها كام؟');
  phone.turn('dark');
  await phone.wait(60_000);
  // `wordsOf` gives the label or placeholder of a field and not its contents, so the typed comment
  // is looked up in the `text` of the view.
  await phone.sees(({ props }) => props.text === 'مقاسها كام؟', 'the comment');
  expect(phone.starts).toBe(1);

  await phone.press('إضافة التعليق');
  await phone.shows('مقاسها كام؟');
  await phone.wait(10_000);
  expect(phone.starts).toBe(2);
  // Turning light is a new change, and nothing is typed any more, so the count goes from 2 to 3.
  phone.turn('light');
  await phone.wait(10_000);
  expect(phone.starts).toBe(3);
});

/** A phone whose time zone can be changed in `place`. */
function phoneInZone(marketplace: Marketplace, zone: string) {
  // Formatters read the zone from this shared object when they are created. A change of
  // `place.zone` therefore reaches later formatters, while existing ones keep their zone.
  const place = { zone };
  class DateTimeFormat extends Intl.DateTimeFormat {
    constructor(locale?: string, options?: Intl.DateTimeFormatOptions) {
      // The caller's options come last, so a zone that is asked for by name wins: `{ timeZone:
      // 'UTC' }` stays UTC whatever `place` says.
      super(locale, { timeZone: place.zone, ...options });
    }
  }
  // The new object inherits the rest of `Intl`, such as `NumberFormat`, and replaces only the date
  // formatter. The real `Intl` stays unchanged for the test itself.
  const globals = { Intl: Object.assign(Object.create(Intl), { DateTimeFormat }) };
  return { place, phone: new Phone({ marketplace, globals }) };
}

test('when the time zone changes, the app restarts once, after a typed comment is sent', async ({
  marketplace,
}) => {
  const { phone, place } = phoneInZone(marketplace, 'Africa/Cairo');
  await phone.open('/listing/1003', { as: 'buyer' });
  await phone.type('تعليقك', 'مقاسها كام؟');
  await phone.rest(60_000);
  place.zone = 'Asia/Dubai';
  await phone.rest(60_000);
  await phone.press('إضافة التعليق');
  expect(phone.starts).toBe(1);
  await phone.wait(10_000);
  expect(phone.starts).toBe(2);
  // The zone is the same as at the last restart, so another rest must leave the count at 2.
  await phone.rest(60_000);
  await phone.wait(10_000);
  expect(phone.starts).toBe(2);
});

test('an app that was left before the time zone changed restarts only if the time differs', async ({
  marketplace,
}) => {
  const { phone, place } = phoneInZone(marketplace, 'Asia/Riyadh');
  await phone.open('/', { as: 'buyer' });
  await phone.shows('الرئيسية');
  // Riyadh and Bahrain both keep UTC+3, so a new zone name alone leaves the count at 1. The move
  // to Cairo has to raise it to 2. The rows depend on their order, because one phone goes through
  // both.
  for (const [zone, starts] of [
    ['Asia/Bahrain', 1],
    ['Africa/Cairo', 2],
  ] as const) {
    expect(await phone.back()).toBe(true);
    place.zone = zone;
    phone.reopen('/');
    await phone.wait(10_000);
    await phone.rest(60_000);
    await phone.wait(10_000);
    expect(phone.starts).toBe(starts);
  }
});

async function typeStoryReply(phone: Phone) {
  await phone.press(/^إعلانات مميزة من دينا/);
  await phone.type(/^رسالة إلى/, 'نعم');
}

const typeMessage = (phone: Phone) => phone.type('اكتب رسالتك هنا', 'نعم');

/**
 * Goes past the first step of a new listing. `nameListing` relies on this to reach the title
 * field.
 */
async function chooseCategory(phone: Phone) {
  await phone.press('كتب وهوايات وموسيقى');
  await phone.press('متابعة');
}

// `begin` leaves something unfinished on the page in front, and nothing finishes it during the 30
// seconds, so the count has to stay at 1.
for (const [input, address, as, begin] of [
  ['typed text', '/auth', undefined, (phone: Phone) => phone.type('رقم الهاتف', '01012345678')],
  ['a recording', '/chat/1001', 'buyer', (phone: Phone) => phone.press(/^تسجيل رسالة صوتية/)],
  ['a message being typed', '/chat/1001', 'buyer', typeMessage],
  ['a reply to a story', '/', 'buyer', typeStoryReply],
  ['a new listing', '/publish', 'seller', chooseCategory],
] as const) {
  test(`the restart for dark mode waits for ${input}`, async ({ phone }) => {
    await phone.open(address, { as, appearance: 'system' });
    await begin(phone);
    phone.turn('dark');
    await phone.wait(30_000);
    expect(phone.starts).toBe(1);
  });
}

async function nameListing(phone: Phone) {
  await chooseCategory(phone);
  await phone.type('عنوان الإعلان', 'رواية');
}

// Here another page covers the unfinished input, so the app may restart. `words` is the text that
// has to be back in its field afterwards.
for (const [draft, address, as, write, words] of [
  ['a new listing', '/publish', 'seller', nameListing, 'رواية'],
  ['an unsent message', '/chat/1001', 'buyer', typeMessage, 'نعم'],
] as const) {
  test(`the restart for dark mode doesn’t wait for ${draft} behind another page, and its draft is kept`, async ({
    phone,
  }) => {
    await phone.open(address, { as, appearance: 'system' });
    await write(phone);
    await phone.follow('/services');
    await phone.wait(1000);
    phone.turn('dark');
    await phone.wait(10_000);
    expect(phone.starts).toBe(2);
    // The restart has ended the page that held the text, so the text has to come from the draft.
    await phone.follow(address);
    await phone.sees(({ props }) => props.text === words, words);
  });
}

test('the restart for dark mode waits for the reply to a sent message, even if the user has left the chat', async ({
  marketplace,
}) => {
  const phone = new Phone({ marketplace, replyMs: 8000 });
  await phone.open('/chat/1001', { as: 'buyer', appearance: 'system' });
  // At 8 seconds a reply, this leaves room for five replies in a row while the chat loads.
  await phone.wait(40_000);
  await phone.type('اكتب رسالتك هنا', 'هكون هناك الساعة 6');
  await phone.press('إرسال الرسالة');
  await phone.back();
  phone.turn('dark');
  // The reply takes 8 seconds, so after 7 it is still on its way and the count must be 1. During
  // the next 30 seconds it arrives, and the restart follows.
  await phone.wait(7000);
  expect(phone.starts).toBe(1);
  await phone.wait(30_000);
  expect(phone.starts).toBe(2);
  await phone.follow('/chat/1001');
  await phone.wait(40_000);
  await phone.shows(/هكون هناك الساعة 6/);
});
