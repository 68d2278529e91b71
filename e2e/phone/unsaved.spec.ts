/*
 * Checks what becomes of unsent text in forms when the user goes back, follows a link, signs out
 * or restarts the app. A table describes the forms, and a loop makes one test for each, taking it
 * through blank, unsent, pending, refused and accepted text with functions that fill a form, stay
 * on it or leave it. The remaining tests reuse entries of the table or follow routes of their own.
 * Whether text is kept is read from the fields' props, and whether the app asks from the phone's
 * alert.
 */
import { createMarketplace } from '../../server/marketplace';
import { idOfPerson } from '../../server/seed/people';
import type { Visit } from '../visit';
import { Phone } from './phone';
import type { Words } from './screen';
import { expect, test } from './test';

const NOVEL = 'رواية للتجربة\nbooks | 20 | سموحة | books | 2h | book blue |';
/**
 * Published in a marketplace that is then dropped, just to learn the id. Each test of the loop
 * publishes the same text in its own marketplace and relies on getting the same id there.
 */
const [novelId] = createMarketplace().publish(NOVEL);
const BROKER_ROUTE = `/broker?owner=${idOfPerson('estate')}`;
const VIEWING = /^شقة 145 متر/;
const QUESTION = 'ما كتبته لم يُحفظ بعد.';

interface FilledForm {
  as: Visit['as'];
  route: string;
  fields: [name: Words, text: string][];
  /** The name of the button that sends the fields. */
  sendButton: string;
}

const FORMS: Record<string, FilledForm> = {
  'a complaint about a protected deal': {
    as: 'buyer',
    route: '/payments?tab=deals',
    fields: [['اشرح المشكلة', 'وصلت مكسورة']],
    sendButton: 'فتح نزاع',
  },
  'the address for a protected purchase': {
    as: 'buyer',
    route: `/escrow?listing=${novelId}`,
    fields: [['عنوان التسليم بالتفصيل', '٧ شارع النصر، الدور الثالث']],
    sendButton: 'ادفع وأحجز المبلغ لدى تافريو',
  },
  'a payout account': {
    as: 'seller',
    route: '/payments?tab=earnings',
    fields: [
      ['اسم صاحب الحساب', 'أحمد فؤاد'],
      ['رقم المحفظة', '01098765432'],
    ],
    sendButton: 'حفظ حساب الصرف',
  },
  'a comment on a listing': {
    as: 'buyer',
    route: '/listing/1003',
    fields: [['تعليقك', 'مقاسها كام؟']],
    sendButton: 'إضافة التعليق',
  },
  'a question about a product': {
    as: 'buyer',
    route: '/shop/corner-6',
    fields: [[/^اسأل عن المنتج/, 'هل يُفك الغطاء للغسيل؟']],
    sendButton: 'إرسال السؤال',
  },
  'the review of a viewing': {
    as: 'buyer',
    route: BROKER_ROUTE,
    fields: [['تجربتك مع الموعد', 'وصلوا قبلي']],
    sendButton: 'نشر تقييم الموعد',
  },
  'a message to a team': {
    as: 'buyer',
    route: '/operations',
    fields: [['رسالة للفريق / المشتري', 'هل معه ذراعان؟']],
    sendButton: 'إرسال',
  },
};

/** Opens the page over home, through a notification, and fills in its fields. */
async function openAndFill(phone: Phone, { as, route, fields }: FilledForm) {
  await phone.prepare({ as });
  // The notice must be in the tray before it is tapped; its route is the page that the tap opens.
  phone.memory.tray.set('1', { title: 'خبر', body: '', data: { inbox: '1', route } });
  phone.tapNotice('خبر');
  // On the broker's page the form appears after the viewing is chosen.
  if (route === BROKER_ROUTE) await phone.press(VIEWING);
  for (const [name, text] of fields) await phone.type(name, text);
}

/**
 * Needs filled fields: going back must raise the question, and after the answer to stay each text
 * must still be in its field.
 */
async function goBackAndStay(phone: Phone, { fields }: FilledForm) {
  await phone.back();
  expect(phone.alert).toBe(QUESTION);
  await phone.answer('متابعة الكتابة');
  for (const [, text] of fields) await phone.sees(({ props }) => props.text === text, text);
}

async function goBackToHome(phone: Phone) {
  await phone.back();
  // After a purchase its payment page is on top, so home takes a second press.
  if (await phone.until(() => phone.texts.includes('الرئيسية'), 1000)) return;
  // Still not home, so this must be another page and not the question about unsaved text.
  expect(phone.alert).toBeUndefined();
  await phone.back();
  await phone.shows('الرئيسية');
}

for (const [content, form] of Object.entries(FORMS)) {
  test(`the back button asks before ${content} is lost, until it is sent`, async () => {
    const marketplace = createMarketplace();
    marketplace.publish(NOVEL);
    const phone = new Phone({ marketplace });
    const misbehave = (fault: 'hang' | { status: number }) =>
      marketplace.misbehave({ path: /^\/api\/m\//, method: 'POST', how: fault });

    await openAndFill(phone, form);
    // Blank text counts as nothing to lose, so going back must not ask.
    for (const [name] of form.fields) await phone.type(name, ' \n');
    await goBackToHome(phone);

    await openAndFill(phone, form);
    await goBackAndStay(phone, form);
    // No reply comes for now, yet the text has been sent, so going back must not ask while the
    // request is pending.
    const stopHanging = misbehave('hang');
    await phone.press(form.sendButton);
    await goBackToHome(phone);
    stopHanging();

    await openAndFill(phone, form);
    // A refusal with 422 leaves the text unsent, so the question must return and the fields must
    // keep their text.
    const stopRefusing = misbehave({ status: 422 });
    await phone.press(form.sendButton);
    await phone.wait(1000);
    // A form may report the refusal in an alert, which has to be closed before the back button's
    // own question can be checked.
    if (phone.alert) await phone.answer('حسنًا');
    await goBackAndStay(phone, form);
    stopRefusing();
    await phone.press(form.sendButton);
    await phone.wait(5000);
    await goBackToHome(phone);
    expect(phone.faults).toEqual([]);
  });
}

test('a link to a closed route asks before an unsent review is lost, and the user can stay', async ({
  marketplace,
}) => {
  const phone = new Phone({ marketplace, globals: { isPublic: true } });
  const review = FORMS['the review of a viewing']!;
  await openAndFill(phone, review);
  await phone.press(/^شاليه/);
  await phone.answer('متابعة الكتابة');
  await phone.shows('نشر تقييم الموعد');
  await goBackAndStay(phone, review);
});

test('the back button asks before a comment is lost on a page that a link opened, even after another link', async ({
  phone,
}) => {
  const comment = FORMS['a comment on a listing']!;
  const [[name, text]] = comment.fields as [[string, string]];
  await phone.open(comment.route, { as: comment.as });
  await phone.type(name, text);
  await goBackAndStay(phone, comment);
  await phone.follow('/profile');
  await phone.shows('تسجيل خروج');
  await phone.back();
  await goBackAndStay(phone, comment);
  await phone.back();
  await phone.answer('خروج');
  await phone.shows('الرئيسية');
  // True means that the app is left: no page remains behind home.
  expect(await phone.back()).toBe(true);
});

test('a form that covers its page keeps its text while a link opens another page', async ({
  phone,
}) => {
  await phone.open('/employer', { as: 'buyer' });
  await phone.press('إنشاء ملف صاحب العمل');
  await phone.type('اسم جهة التوظيف', 'ورشة النور');
  await phone.follow('/profile');
  await phone.shows('تسجيل خروج');
  await phone.back();
  await phone.sees(({ props }) => props.text === 'ورشة النور', 'the name');
});

test('signing out with unsent text on two pages works, and the back button then leaves the app', async ({
  phone,
}) => {
  await phone.open('/', { as: 'buyer' });
  await phone.shows('الرئيسية');
  for (const content of ['a comment on a listing', 'a question about a product']) {
    const { route, fields } = FORMS[content]!;
    // Each link adds a page over the last, so both unsent texts exist when the user signs out.
    await phone.follow(route);
    for (const [name, text] of fields) await phone.type(name, text);
  }
  await phone.follow('/settings');
  await phone.press('تسجيل خروج');
  await phone.answer('تسجيل خروج');
  await phone.shows('ابدأ برقم الهاتف');
  expect(await phone.back()).toBe(true);
});

test('if the form of a new listing is open twice, both show the newest text', async ({ phone }) => {
  const title = 'عنوان الإعلان';
  const seesText = (words: string) => phone.sees(({ props }) => props.text === words, words);
  await phone.open('/publish', { as: 'seller' });
  await phone.press('كتب وهوايات وموسيقى');
  await phone.press('متابعة');
  await phone.type(title, 'رواية');
  await phone.press('حسابي');
  await phone.press('كل خدمات تافريو');
  await phone.press(/^الرسائل/);
  await phone.press('إعلان');
  await seesText('رواية');
  await phone.type(title, 'رواية نادرة');

  // The list names the expected pages in order, for the failure message; false means that the app
  // stayed open.
  for (const pageBehind of ['categories', 'messages', 'services', 'account', 'the first form']) {
    expect(await phone.back(), pageBehind).toBe(false);
    await phone.wait(500);
  }
  // The first form still stands at the choice of a category; its next step must show the title
  // that was typed in the second form.
  await phone.press('متابعة');
  await seesText('رواية نادرة');
  await phone.type('وصف المنتج', 'بحالة ممتازة');
  // Leaves time for the draft to be stored before the app is started again.
  await phone.wait(1000);
  phone.start('/publish');
  await seesText('رواية نادرة');
  await seesText('بحالة ممتازة');
});
