/*
 * Signs people in on a simulated phone, through Google or with a code sent by email, and
 * interrupts this with restarts, a wrong code and a failing secure store. The helper stands in for
 * the browser: it reads the provider's page from the marketplace and hands the resulting link back
 * to the app. Tests that take the shared marketplace see the accounts that earlier tests in the
 * same worker made, so registering the same person a second time needs a separate one.
 */
import { createMarketplace, type Marketplace } from '../../server/marketplace';
import { Phone } from './phone';
import { expect, test } from './test';

/** Chooses this person on the sign-in provider's page, and follows its link back into the app. */
async function returnAs(
  person: string,
  phone: Phone,
  { fetch }: Marketplace,
  method: 'start' | 'wake' | 'follow' = 'start',
) {
  // Gives the app time to open the provider's page, whose address is read next.
  await phone.wait(1000);
  const page = await (await fetch(new Request(phone.openedAddress))).text();
  // The address of the link whose text contains the person's name.
  const [, link = ''] = new RegExp(`href="([^"]+)">(?:(?!</a>)[^])*${person}`).exec(page) ?? [];
  // The link may be relative, so it is resolved against the page's address. The reply is a
  // redirect that is not followed here, because its location header holds the link into the app.
  const reply = await fetch(new Request(new URL(link, phone.openedAddress)));
  const returnLink = reply.headers.get('location')!;
  await phone[method](returnLink);
}

test('a new user registers with Google, and later signs in with it', async ({
  phone,
  marketplace,
  codeFor,
}) => {
  await phone.open('/', { onboarded: false });
  await phone.press('المتابعة عبر Google');
  await returnAs('ليلى كامل', phone, marketplace);

  // Typed in Arabic digits with spaces, but the code must go to 01055554444, the form under which
  // codeFor looks it up.
  await phone.type('رقم الموبايل', '٠١٠ ٥٥٥٥ ٤٤٤٤');
  await phone.press('إرسال رمز التحقق');
  await phone.shows('وافق على الشروط وسياسة البيانات للمتابعة.');
  await phone.press('أوافق على الشروط وسياسة البيانات');
  await phone.press('إرسال رمز التحقق');
  await phone.type(/المرسل إلى/, codeFor('01055554444'));
  await phone.press('إنشاء الحساب');
  await phone.press('حفظ ومتابعة');
  await phone.shows('الرئيسية');

  phone.start('/profile');
  await phone.shows('ليلى كامل');
  await phone.press('تسجيل خروج');
  await phone.answer('تسجيل خروج');
  await phone.press('المتابعة عبر Google');
  await returnAs('ليلى كامل', phone, marketplace);
  await phone.press('حسابي');
  await phone.shows('ليلى كامل');

  await test.step('a sign-in link that was requested on another phone signs nobody in', async () => {
    await phone.open('/auth-callback?state=theirs&code=theirs');
    await phone.shows(/بدأت من جهاز آخر/);
    await phone.press('العودة لتسجيل الدخول');
    await phone.shows('أهلًا بك في تافريو');
  });
});

test('signing in with Google continues even if Android has ended the app in the meantime', async () => {
  // A marketplace of its own, because this person already has an account in the shared one.
  const marketplace = createMarketplace();
  const phone = new Phone({ marketplace });
  await phone.open('/', { onboarded: false });
  await phone.press('المتابعة عبر Google');
  await returnAs('ليلى كامل', phone, marketplace, 'wake');
  await phone.type('رقم الموبايل', '٠١٠ ٥٥٥٥ ٤٤٤٤');
  expect(phone.faults).toEqual([]);
});

test('a finished sign-in isn’t repeated when the app restarts in dark mode', async ({
  phone,
  marketplace,
}) => {
  await phone.open('/', { onboarded: false, appearance: 'system' });
  await phone.press('المتابعة عبر Google');
  await returnAs('منى شريف', phone, marketplace);
  await phone.shows('الرئيسية');
  phone.turn('dark');
  // Opening the app is the first start, the return link the second and the change to dark the
  // third. Without this wait, the next press could still hit the app from before the restart.
  await phone.until(() => phone.starts === 3);
  await phone.press('حسابي');
  await phone.shows('منى شريف');
});

test('a user who lost their number and password can sign in with a code sent by email', async ({
  phone,
  codeFor,
}) => {
  const email = 'mona.sherif@mail.example';
  await phone.open('/auth', { onboarded: false });
  await phone.press('استعادة الحساب');
  await phone.press('فقدت رقمك؟ الاستعادة بالبريد الإلكتروني');
  // The spaces around the address must not matter: the code is looked up under the address without
  // them.
  await phone.type('البريد الإلكتروني', ` ${email} `);
  await phone.press('إرسال الرمز');

  await phone.type('رمز الاستعادة', '000000');
  await phone.type('كلمة المرور الجديدة', 'another-one');
  await phone.type('تأكيد كلمة المرور', 'another-one');
  await phone.press('تعيين كلمة المرور والدخول');
  await phone.shows('رمز التحقق غير صحيح أو انتهت صلاحيته.');

  await phone.press('لم يصلني الرمز — أعد الإرسال');
  await phone.hides('رمز التحقق غير صحيح أو انتهت صلاحيته.');
  await phone.press('إرسال الرمز');
  // The new password isn't typed again, so the form must have kept it through the wrong code and
  // the new request.
  await phone.type('رمز الاستعادة', codeFor(email));
  await phone.press('تعيين كلمة المرور والدخول');
  await phone.press('حسابي');
  await phone.shows('منى شريف');
  expect(phone.texts).not.toContain('تسجيل الدخول');
});

test('if the app restarts during a password reset, asking for the code again leads to its field', async ({
  phone,
}) => {
  await phone.open('/auth?flow=reset');
  // The second pass asks for a code again after a restart that came while the first one was still
  // awaited.
  for (let starts = 0; starts < 2; starts++) {
    await phone.type('رقم الهاتف', '01012345678');
    await phone.press('إرسال رمز التحقق');
    await phone.shows('أرسلنا رمزًا من 6 أرقام إلى رقمك. الرمز صالح لمدة 5 دقائق.');
    phone.start('/auth?flow=reset');
  }
});

test('when the phone’s secure store fails, language, market and colours are kept and signing in works', async ({
  phone,
  marketplace,
}) => {
  await phone.prepare({ onboarded: false });
  const { secrets } = phone.memory;
  // Stored before the store is broken, so that there is an entry whose reading fails; absent keys
  // still give undefined.
  secrets.set('zelqa.preferences.v3', '{}');
  const refuse = () => {
    throw new Error('Keystore');
  };
  secrets.set = refuse;
  secrets.get = (key) => (secrets.has(key) ? refuse() : undefined);
  phone.start();
  await phone.press('English');
  await phone.press(/^Country: Egypt/);
  await phone.press(/Saudi Arabia/);
  await phone.press('Browse as a guest');
  await phone.press('Account');
  await phone.press('Language and display');
  await phone.press('Dark');

  phone.start();
  await phone.shows(/^Country: Saudi Arabia/);
  await phone.press('Continue with Google');
  // Nothing can be written to the secure store now, so the link goes to the running app instead of
  // starting it anew.
  await returnAs('منى شريف', phone, marketplace, 'follow');
  await phone.press('Account');
  await phone.shows('منى شريف');
  expect(phone.memory.colours.app).toBe('dark');
});
