/*
 * Turns on two-step sign-in for the demo seller, signs in again with a backup code and then closes
 * the seller's other session. A separate visitor of the same marketplace serves as that other
 * session, and the status of its requests shows whether it is still alive. The secret and the
 * backup code are read from the screen, as a user would do.
 */
import { totpAt } from '../../server/account/totp';
import { createMarketplace, DEMO_ACCOUNTS } from '../../server/marketplace';
import { visitorsOf } from '../../src/testing/visitors';
import { Phone } from './phone';
import { expect, test } from './test';

const { seller } = DEMO_ACCOUNTS;

test('a seller turns on two-step sign-in, signs in with a backup code, and ends the other session', async () => {
  // A marketplace of its own, because two-step sign-in stays on for the account.
  const marketplace = createMarketplace();
  const phone = new Phone({ marketplace });
  const otherSession = visitorsOf(marketplace).seller;
  const statusElsewhere = async () => (await otherSession.send('me')).status;
  expect(await statusElsewhere()).toBe(200);

  await phone.open('/two-factor', { as: 'seller' });
  await phone.type('كلمة المرور الحالية', seller.password);
  await phone.press('ابدأ التفعيل');
  // Base32 text: 32 characters of 5 bits each make a 160-bit secret.
  const secretPattern = /^[A-Z2-7]{32}$/;
  await phone.shows(secretPattern);
  const secret = phone.texts.find((text) => secretPattern.test(text))!;
  // Computes the code from the secret and the current time, as an authenticator app does.
  await phone.type('رمز التحقق', totpAt(secret, Date.now()));
  await phone.press('تأكيد وتفعيل');
  await phone.shows('فُعّلت المصادقة الثنائية.');
  const backupCode = phone.texts.find((text) => /^\d{8}$/.test(text))!;

  phone.start('/profile');
  await phone.press('تسجيل خروج');
  await phone.answer('تسجيل خروج');
  await phone.press('ابدأ برقم الهاتف');
  await phone.type('رقم الهاتف', seller.phone);
  await phone.type('كلمة المرور', seller.password);
  await phone.press('تسجيل الدخول');
  await phone.type('رمز المصادقة الثنائية أو رمز احتياطي', backupCode);
  await phone.press('تسجيل الدخول');
  await phone.press('حسابي');
  await phone.shows(seller.phone);

  // Neither turning on two-step sign-in nor signing out on the phone may end the other session;
  // otherwise the 401 below would prove nothing.
  expect(await statusElsewhere()).toBe(200);
  phone.start('/privacy');
  await phone.press('تسجيل خروج كل الجلسات الأخرى');
  await phone.type('كلمة المرور الحالية لتأكيد إلغاء الجلسات', seller.password);
  await phone.press('تأكيد');
  await phone.shows('أُغلقت كل الجلسات الأخرى.');
  await phone.hides('جلسة أخرى');
  expect(await statusElsewhere()).toBe(401);
  expect(phone.faults).toEqual([]);
});
