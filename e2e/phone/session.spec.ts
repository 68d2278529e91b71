import { DEMO_ACCOUNTS } from '../../server/marketplace';
import type { Phone } from './phone';
import { isListing } from './screen';
import { expect, test } from './test';

const { buyer, seller } = DEMO_ACCOUNTS;

async function signIn(phone: Phone, account: { phone: string; password: string }) {
  await phone.type('رقم الهاتف', account.phone);
  await phone.type('كلمة المرور', account.password);
  await phone.press('تسجيل الدخول');
}

test('signing in, coming back, changing accounts', async ({ phone, marketplace }) => {
  await phone.open('/', { onboarded: false });
  await phone.press('ابدأ برقم الهاتف');

  await signIn(phone, { ...buyer, password: 'wrong-one' });
  await phone.shows(/غير صحيح/);
  await signIn(phone, buyer);
  await phone.sees(isListing, 'a listing');
  expect(await phone.back()).toBe(true);
  await phone.press('حسابي');
  await phone.shows(buyer.phone);

  await test.step('still signed in after a restart, before the server has answered', async () => {
    const heal = marketplace.misbehave({ path: /^\/api\/m\//, how: 'hang' });
    phone.start('/profile');
    await phone.shows(buyer.phone);
    heal();
  });

  phone.start('/profile');
  await phone.press('تسجيل خروج');
  await phone.answer('تسجيل خروج');
  await phone.press('ابدأ برقم الهاتف');
  await signIn(phone, seller);
  await phone.press('حسابي');
  await phone.shows(seller.phone);
  expect(phone.texts).not.toContain(buyer.phone);
});

test('a token the server no longer knows signs the user out quietly', async ({
  phone,
  marketplace,
}) => {
  await phone.prepare({ as: 'buyer' });
  const heal = marketplace.misbehave({ path: '/api/m/me', how: { status: 401 } });
  phone.start('/profile');
  await phone.shows('أهلًا بك في تافريو');
  expect(phone.texts).not.toContain('إعادة المحاولة');
  heal();
});

test('without a connection the last day of browsing stays, and the network comes back', async ({
  phone,
  marketplace,
}) => {
  await phone.open('/');
  await phone.sees(isListing, 'a listing');
  // What was read is kept behind the screen's back.
  await phone.wait(1000);

  const heal = marketplace.misbehave({ path: /^\/api\/m\//, how: { status: 503 } });
  phone.start();
  await phone.shows(/تصفح محفوظ دون اتصال/);
  await phone.sees(isListing, 'a listing');

  heal();
  await phone.press(/تصفح محفوظ دون اتصال/);
  await phone.hides(/تصفح محفوظ دون اتصال/);
});

test('a sign-in that the server ends in the middle leads to signing in again', async ({
  phone,
  marketplace,
}) => {
  await phone.open('/profile', { as: 'buyer' });
  await phone.shows(buyer.phone);
  await phone.wait(3000);
  const heal = marketplace.misbehave({ path: /saved-searches|\/me$/, how: { status: 401 } });
  await phone.press('عمليات البحث المحفوظة');
  await phone.press('تسجيل الدخول');
  heal();
  await signIn(phone, buyer);
  await phone.sees(isListing, 'a listing');
});
