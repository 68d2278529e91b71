/*
 * Runs the app on a simulated Android phone and checks what depends on the system: the back
 * button, links, restarts, files and broken connections. Tests act through the phone's methods and
 * then look at its texts, views, alert or stored files. Most use the phone from the fixture; those
 * that need a marketplace with altered or recorded requests build their own. Where something must
 * not happen, the test first waits some seconds, so that a late effect would still be caught.
 */
import { createMarketplace, DEMO_ACCOUNTS } from '../../server/marketplace';
import { idOfPerson } from '../../server/seed/people';
import { visitorsOf } from '../../src/testing/visitors';
import { PICTURE_CACHE } from './native/memory';
import { find, type View } from './native/views';
import { Phone } from './phone';
import { hasText, isListing } from './screen';
import { expect, test } from './test';

test('a recycled list row clears its old picture', async ({ phone }) => {
  await phone.open('/');
  await phone.sees(isListing, 'a listing');
  const pictures = find(phone.views.filter(isListing), ({ name }) => name.endsWith('ExpoImage'));
  expect(pictures.length).toBeGreaterThan(1);
  for (const { props } of pictures) {
    // A picture view clears its content when its recyclingKey changes. With the picture's address
    // as the key, a row reused for another picture can't go on showing the old one.
    expect(props.source).toEqual([{ uri: props.recyclingKey }]);
  }
});

/** The radii of the lower corners, the left one first: in Arabic, Android swaps the sides. */
function lowerCorners({ props }: View, rightToLeft: boolean) {
  // A corner may be styled by reading direction or by side. If neither is set, Number(undefined)
  // gives NaN, which the bubble search below uses to skip views without such corners.
  const start = Number(props.borderBottomStartRadius ?? props.borderBottomLeftRadius);
  const end = Number(props.borderBottomEndRadius ?? props.borderBottomRightRadius);
  // Radii of 4 at the start and 18 at the end give [4, 18] from left to right and [18, 4] from
  // right to left.
  return rightToLeft ? [end, start] : [start, end];
}

for (const language of ['ar', 'en'] as const) {
  test(`the bubble of the user’s own message has its small corner on the left (${language})`, async ({
    phone,
    marketplace,
  }) => {
    const { buyer, seller } = visitorsOf(marketplace);
    const { items } = await seller.call('my/listings');
    const body = 'ينفع أعاينها بكرة؟';
    const { id } = await buyer.call('conversations', { listing: items[0].id, body });
    await phone.open(`/chat/${id}`, { as: 'buyer', language });
    await phone.shows(body);
    const hasCorners = (view: View) => !Number.isNaN(lowerCorners(view, false)[0]);
    const hasMessage = (view: View) => find([view], (part) => hasText(part, body)).length > 0;
    // Containers around the bubble hold the message too, so the view must also have corner radii,
    // and the last match is taken.
    const bubble = phone.views.findLast((view) => hasCorners(view) && hasMessage(view));
    const [left, right] = lowerCorners(bubble!, language === 'ar');
    expect(left).toBeLessThan(right!);
  });
}

for (const [action, address, button, answer] of [
  ['signing out', '/profile', 'تسجيل خروج', 'تسجيل خروج'],
  ['deleting the account', '/settings', 'حذف الحساب', 'حذف نهائيًا'],
] as const) {
  test(`after ${action} the back button leaves the app, and private photos are deleted`, async () => {
    const phone = new Phone({ marketplace: createMarketplace() });
    await phone.open(address, { as: 'buyer' });
    const card = 'file:///cache/ImagePicker/card.jpeg';
    const resizedCard = 'file:///cache/ImageManipulator/card.jpg';
    const chatPhoto = `${PICTURE_CACHE}talk.0`;
    const draftPhoto = 'file:///documents/tavrio-publish-drafts/of-another/photo.jpg';
    // All four files exist before the button is pressed, so a file missing afterwards was deleted
    // by the app.
    for (const file of [card, resizedCard, chatPhoto, draftPhoto])
      phone.memory.files.set(file, 'photo');
    await phone.press(button);
    await phone.answer(answer);
    await phone.wait(5000);
    const remaining = [card, resizedCard, chatPhoto, draftPhoto].filter((file) =>
      phone.memory.files.has(file),
    );
    // The draft photo lies in the folder of another account, and must survive when this one
    // leaves.
    expect(remaining).toEqual([draftPhoto]);
    await phone.shows('ابدأ برقم الهاتف');
    // back() gives true when the press leaves the app, and false when the app handles it.
    expect(await phone.back()).toBe(true);
    expect(phone.faults).toEqual([]);
  });
}

test('the back button goes back through the visited tabs, and then leaves the app', async ({
  phone,
}) => {
  await phone.open('/', { as: 'seller' });
  await phone.press('إعلان');
  await phone.press('الرئيسية');
  // Home was visited twice but counts once: the first press leads to the other tab and the second
  // leaves. The array's calls run in order, one after the other.
  expect([await phone.back(), await phone.back()]).toEqual([false, true]);
});

test('the back button leaves the app after fewer than twelve presses, even after many changes of tabs', async ({
  phone,
}) => {
  await phone.open('/', { as: 'buyer' });
  // Four laps make sixteen changes of tab, more than the number of presses allowed below.
  for (let lap = 0; lap < 4; lap++) {
    await phone.press('حسابي');
    await phone.press('كل خدمات تافريو');
    await phone.press(/^الرسائل/);
    await phone.press('الرئيسية');
  }
  // Goes back over the messages to the services page, which has a link to them.
  await phone.back();
  await phone.back();
  await phone.press(/^الرسائل/);
  await phone.shows('ابحث في المحادثات');
  // Starts at 1 because the loop's condition makes the first press itself. The limit of 16 ends
  // the loop if the app is never left, and the check then fails.
  let presses = 1;
  while (!(await phone.back()) && presses < 16) presses++;
  expect(presses).toBeLessThan(12);
});

test('the back button leads from a second listing of the same seller to the first one', async ({
  phone,
}) => {
  await phone.open('/', { as: 'buyer' });
  await phone.shows('الرئيسية');
  await phone.follow(`/seller?id=${idOfPerson('books')}`);
  await phone.press('زقاق المدق');
  await phone.press('مكتبة سور الأزبكية');
  await phone.press('عرض جميع الإعلانات');
  await phone.press('الأيام، الأجزاء الثلاثة');
  await phone.press('مكتبة سور الأزبكية');
  await phone.shows('عرض جميع الإعلانات');
  // Back to the second listing, the results, home, the seller and the first listing.
  for (let presses = 0; presses < 5; presses++) await phone.back();
  await phone.shows('زقاق المدق');
  // The first listing's title also appears on the seller's page, so the comment button is needed
  // to show that the listing itself is open.
  await phone.shows('إضافة التعليق');
});

test('an interrupted download ends with an error message', async ({ phone }) => {
  await phone.open('/aftercare', { as: 'buyer' });
  await phone.press('فتح أو مشاركة نسخة PDF');
  // The two waits enclose the time limit: no message after 100 seconds, but one after 121.
  await phone.wait(100_000);
  expect(phone.alert).toBeUndefined();
  await phone.wait(21_000);
  expect(phone.alert).toBe('تعذّر إتمام العملية. حاول مجددًا.');
});

test('a request that the phone repeats after a broken connection is executed once', async () => {
  const sms: string[] = [];
  const marketplace = createMarketplace({ deliver: ({ text }) => void sms.push(text) });
  let hasBroken = false;
  const phone = new Phone({
    marketplace: {
      async fetch(request) {
        // The request reaches the marketplace before the connection breaks, so the code has been
        // sent although the phone gets no reply. Throwing first would test a request that never
        // arrived.
        const reply = await marketplace.fetch(request);
        // One code request loses its reply; the repeated one and all others pass through.
        if (hasBroken || !request.url.includes('/auth/otp')) return reply;
        hasBroken = true;
        throw new Error('The connection broke before the reply.');
      },
    },
  });
  await phone.open('/auth?flow=reset');
  await phone.type('رقم الهاتف', DEMO_ACCOUNTS.buyer.phone);
  await phone.press('إرسال رمز التحقق');
  await phone.shows(/^أرسلنا رمزًا/);
  // The phone asked twice, so a single message shows that the repetition was recognized.
  expect(sms).toHaveLength(1);
});

test('a task with the impossible time 25:70 is refused', async ({ phone }) => {
  await phone.open('/workspace?section=daily', { as: 'buyer' });
  await phone.press('مهمة جديدة');
  await phone.type('المهمة', 'جرد المخزن');
  // The date is valid, which leaves the time as the reason for the refusal: hours end at 23 and
  // minutes at 59.
  await phone.type('الموعد بتوقيت الجهاز YYYY-MM-DDTHH:mm', '2036-12-31T25:70');
  await phone.press(/^حفظ/);
  await phone.shows(/أدخل موعدًا صحيحًا/);
});

test('a shared link opens its listing', async ({ phone }) => {
  await phone.open('https://tavrio.example/l/1001');
  await phone.shows('الوصف');
});

const LINK = 'https://tavrio.example/l/1001';

// Three ways to restart are combined with three ways for a link to arrive, which gives nine tests.
for (const [event, restart] of Object.entries({
  'the app is opened by its icon': (phone: Phone) => phone.wake(),
  'the app turns dark with the phone': (phone: Phone) => phone.turn('dark'),
  'Android opens a new window for the app': (phone: Phone) => phone.redraw(),
})) {
  for (const [arrival, open] of Object.entries({
    'started the app': (phone: Phone) => phone.start(LINK),
    'brought the app back': (phone: Phone) => phone.wake(LINK),
    'arrived while the app was open': (phone: Phone) => phone.follow(LINK),
  })) {
    test(`a link that ${arrival} opens its listing once, and not again when ${event}`, async ({
      phone,
    }) => {
      // The app must follow the system's appearance, or turning the phone dark would not affect
      // it.
      await phone.open('/', { appearance: 'system' });
      await phone.shows('ابحث في السوق');
      await open(phone);
      await phone.shows('الوصف');
      await phone.wait(5000);

      // The number is read before the restart. Waiting for a higher one keeps the checks below
      // from looking at the old screen.
      const { starts } = phone;
      restart(phone);
      await phone.until(() => phone.starts > starts);
      await phone.shows('ابحث في السوق');
      await phone.wait(5000);
      expect(phone.texts).not.toContain('الوصف');
    });
  }
}

test('a second link opens its listing, even just after the first one was left', async ({
  phone,
}) => {
  await phone.open('https://tavrio.example/l/1003');
  await phone.shows('الوصف');
  await phone.wait(2000);
  phone.reopen(LINK);
  await phone.shows('الوصف');
  // The listing must still be there after five seconds, not just appear briefly.
  await phone.wait(5000);
  await phone.shows('الوصف');
});

test('a link opens its listing although the app first restarts in the other reading direction', async ({
  phone,
}) => {
  // Setting up apart from starting leaves room to change the stored direction before the app first
  // reads it.
  await phone.prepare();
  phone.memory.rightToLeft = false;
  phone.start(LINK);
  // The second start is the one that corrects the direction; the link was given to the first, so
  // it has to outlast the restart.
  await phone.until(() => phone.starts === 2);
  await phone.shows('الوصف');
});

test('a route that is closed to the public sends no request before it leads home', async ({
  marketplace,
}) => {
  const paths: string[] = [];
  const phone = new Phone({
    marketplace: {
      fetch(request) {
        // Paths are noted before the request is passed on, so one that fails would be recorded
        // too.
        paths.push(new URL(request.url).pathname);
        return marketplace.fetch(request);
      },
    },
    globals: { isPublic: true },
  });
  await phone.open('/operations?offer=1', { as: 'buyer' });
  await phone.sees(isListing, 'a listing');
  await phone.wait(5000);
  expect(paths).not.toContain('/api/m/studio');
  expect(phone.faults).toEqual([]);
});
