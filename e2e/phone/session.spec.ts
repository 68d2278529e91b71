/*
 * Follows a user's session through sign-in, restarts, refusals by the server and sign-out.
 * `misbehave` makes matching requests hang or fail until the function that it returns is called.
 * `phone.start` starts the app again with what the phone remembers, which is how a stored session
 * or stored listings come back. The sign-out tests put a `fetch` of their own in front of the
 * marketplace, then look at what the old account has left behind.
 */
import { createMarketplace, DEMO_ACCOUNTS } from '../../server/marketplace';
import { Phone } from './phone';
import { isListing, pressable } from './screen';
import { expect, test } from './test';

const { buyer, seller } = DEMO_ACCOUNTS;

async function signIn(phone: Phone, account: { phone: string; password: string }) {
  await phone.type('رقم الهاتف', account.phone);
  await phone.type('كلمة المرور', account.password);
  await phone.press('تسجيل الدخول');
}

test('a user signs in, is still signed in after a restart, and changes accounts', async ({
  phone,
  marketplace,
}) => {
  await phone.open('/', { onboarded: false });
  await phone.press('ابدأ برقم الهاتف');

  // The refused attempt must leave the form usable, because the next one fills in the same fields.
  await signIn(phone, { ...buyer, password: 'wrong-one' });
  await phone.shows(/غير صحيح/);
  await signIn(phone, buyer);
  await phone.sees(isListing, 'a listing');
  expect(await phone.back()).toBe(true);
  await phone.press('حسابي');
  await phone.shows(buyer.phone);

  await test.step('the user is still signed in after a restart, before the server has answered', async () => {
    // While these requests hang, the phone number can only come from the phone's own memory.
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

test('a token that the server no longer knows signs the user out without an error message', async ({
  phone,
  marketplace,
}) => {
  await phone.prepare({ as: 'buyer' });
  // Set before the app starts, so that the stored token is refused at its first check.
  const heal = marketplace.misbehave({ path: '/api/m/me', how: { status: 401 } });
  phone.start('/profile');
  await phone.shows('أهلًا بك في تافريو');
  expect(phone.texts).not.toContain('إعادة المحاولة');
  heal();
});

test('home shows stored listings without a connection, and current ones once it is back', async ({
  phone,
  marketplace,
}) => {
  await phone.open('/');
  await phone.sees(isListing, 'a listing');
  // The app stores the listings in the background.
  await phone.wait(1000);

  const heal = marketplace.misbehave({ path: /^\/api\/m\//, how: { status: 503 } });
  phone.start();
  await phone.shows(/تصفح محفوظ دون اتصال/);
  await phone.sees(isListing, 'a listing');

  heal();
  await phone.press(/تصفح محفوظ دون اتصال/);
  await phone.hides(/تصفح محفوظ دون اتصال/);
});

test('a session that the server ends while the app is open leads to the sign-in screen', async ({
  phone,
  marketplace,
}) => {
  await phone.open('/profile', { as: 'buyer' });
  await phone.shows(buyer.phone);
  await phone.wait(3000);
  // The pattern covers both the saved searches and addresses that end in `/me`, so asking for the
  // account again doesn't rescue the session.
  const heal = marketplace.misbehave({ path: /saved-searches|\/me$/, how: { status: 401 } });
  await phone.press('عمليات البحث المحفوظة');
  await phone.press('تسجيل الدخول');
  heal();
  await signIn(phone, buyer);
  await phone.sees(isListing, 'a listing');
});

async function signOut(phone: Phone) {
  await phone.follow('/settings');
  await phone.press('تسجيل خروج');
  await phone.answer('تسجيل خروج');
}

const exportedFiles = (phone: Phone) =>
  [...phone.memory.files.keys()].filter((uri) => /export/.test(uri));

// Each row gives the action, its page and the buttons to press in order. The privacy row has two,
// so that the second save has to wait for the held reply to the first.
for (const [action, address, buttons] of [
  ['saving the profile', '/edit-profile', ['حفظ التعديلات']],
  [
    'saving a privacy setting that waits for the previous one',
    '/privacy',
    [/المسجلة فقط/, /^مخفي/],
  ],
  ['saving a notification setting, without an alert', '/notification-settings', [/^تفعيل ساعات/]],
  ['an export of the user’s data', '/privacy', [/نسخة JSON/]],
] as const) {
  test(`a sign-out stops ${action}`, async () => {
    const marketplace = createMarketplace();
    const heldReplies: (() => void)[] = [];
    let writes: string[] = [];
    let isHolding = false;
    const phone = new Phone({
      marketplace: {
        async fetch(request) {
          const { method, url, headers } = request;
          if (method !== 'GET' && headers.has('authorization')) writes.push(`${method} ${url}`);
          const reply = await marketplace.fetch(request);
          // The marketplace has already carried out the request at this point, and only its reply
          // is held. `isHolding` is read after the answer is there, so a request that began
          // earlier can be held too.
          if (isHolding) await new Promise<void>((resolve) => heldReplies.push(resolve));
          return reply;
        },
      },
    });
    await phone.open(address, { as: 'buyer' });
    // The page has to load before replies are held, or its buttons might not appear.
    await phone.sees(pressable(buttons[0]), buttons[0]);
    isHolding = true;
    for (const words of buttons) await phone.press(words);
    // New replies pass again, so the user can sign out and the seller can sign in, while the held
    // ones stay pending.
    isHolding = false;
    await signOut(phone);
    await phone.press('ابدأ برقم الهاتف');
    await signIn(phone, seller);
    await phone.press('حسابي');
    await phone.shows(seller.phone);
    // Without a held reply the checks below would pass without testing anything.
    expect(heldReplies).not.toEqual([]);
    // Forgets the writes made so far, so that only those set off by the late replies count.
    writes = [];
    for (const sendReply of heldReplies) sendReply();
    await phone.wait(5000);
    // The late replies belong to the buyer, but the seller is signed in now. They must not cause a
    // write, an alert, an opened address or an exported file.
    expect([writes, phone.alert, phone.memory.openedAddress, exportedFiles(phone)]).toEqual([
      [],
      undefined,
      '',
      [],
    ]);
  });
}

test('on a slow network a sign-out takes effect at once', async ({ marketplace }) => {
  const phone = new Phone({
    marketplace: {
      async fetch(request) {
        const reply = await marketplace.fetch(request);
        if (!request.url.includes('/capabilities')) return reply;
        return Response.json({ ...(await reply.json()), pushAndroid: true });
      },
    },
    replyMs: 3000,
  });
  await phone.open('/privacy', { as: 'buyer' });
  // Waits until the phone is registered for push messages, because the sign-out has to undo that.
  await phone.wait(20_000);
  await phone.press('تجهيز ومشاركة نسخة JSON');
  await signOut(phone);
  // Keeps what the phone remembers right after the sign-out is confirmed. Starting from this copy
  // below acts out an app that was stopped at that moment, and the buyer must be signed out even
  // then.
  const memory = structuredClone(phone.memory);

  await phone.shows('ابدأ برقم الهاتف');
  expect([phone.memory.openedAddress, exportedFiles(phone)]).toEqual(['', []]);

  phone.memory = memory;
  phone.start('/profile');
  await phone.shows('إنشاء حساب جديد');
  expect(phone.texts).not.toContain(buyer.phone);
});
