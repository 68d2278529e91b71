/*
 * Lets a seller's messages and the app's own requests reach a simulated phone, and checks when
 * notifications appear, disappear or are asked for. The first test reads them from `memory.tray`,
 * which outlives restarts because `start` keeps the phone's memory. The others build their own
 * `Phone` around a wrapped `fetch`, to count requests or change a reply.
 */
import { DEMO_ACCOUNTS, type Marketplace } from '../../server/marketplace';
import { visitorsOf } from '../../src/testing/visitors';
import { Phone } from './phone';
import { expect, test } from './test';

/** Starts a conversation with the seller, and returns a function that writes in it as the seller. */
async function startConversation(marketplace: Marketplace) {
  const { buyer, seller } = visitorsOf(marketplace);
  const { items } = await seller.call('my/listings');
  const question = { listing: items[0].id, body: 'لسه موجودة؟' };
  const { id } = await buyer.call('conversations', question);
  return { write: (body: string) => seller.call(`conversations/${id}`, { body }) };
}

test('a notification opens its conversation, and disappears once that is read or after a sign-out', async ({
  phone,
  marketplace,
}) => {
  const seller = await startConversation(marketplace);
  await phone.open('/', { as: 'buyer' });
  await phone.shows('حسابي');
  await phone.wait(5000);

  await seller.write('أيوه موجودة، تعالى عاينها بكرة');
  await phone.rings('تعالى عاينها');
  // `tapNotice` takes the notice out of the tray and restarts the app without a link, so the way
  // to the conversation comes from the notice itself.
  phone.tapNotice('تعالى عاينها');
  await phone.shows('أيوه موجودة، تعالى عاينها بكرة');

  phone.start('/profile');
  await phone.shows(DEMO_ACCOUNTS.buyer.phone);
  await phone.wait(5000);
  await seller.write('كلمني قبل ما تيجي');
  await phone.rings('كلمني قبل');
  await phone.press('الرسائل');
  await phone.press('كلمني قبل ما تيجي');
  await phone.shows('اكتب رسالتك هنا');
  expect([...phone.memory.tray]).toEqual([]);

  phone.start('/profile');
  await phone.shows(DEMO_ACCOUNTS.buyer.phone);
  await phone.wait(5000);
  await seller.write('والعنوان 12 شارع النصر');
  await phone.rings('12 شارع النصر');
  await phone.press('تسجيل خروج');
  await phone.answer('تسجيل خروج');
  await phone.press('ابدأ برقم الهاتف');
  expect([...phone.memory.tray]).toEqual([]);

  await phone.type('رقم الهاتف', DEMO_ACCOUNTS.seller.phone);
  await phone.type('كلمة المرور', DEMO_ACCOUNTS.seller.password);
  await phone.press('تسجيل الدخول');
  await phone.press('حسابي');
  await phone.shows(DEMO_ACCOUNTS.seller.phone);
  // This is as long as `rings` would wait, so a notice meant for the previous account has had time
  // to appear.
  await phone.wait(60_000);
  expect([...phone.memory.tray]).toEqual([]);
  expect(phone.texts.join()).not.toContain('شارع النصر');
});

test('the app requests the notifications only once when it starts', async ({ marketplace }) => {
  let requests = 0;
  const phone = new Phone({
    marketplace: {
      fetch(request) {
        // The phone holds each request for `replyMs` before it gets here, so one made in the last
        // two seconds isn't counted yet. The waits of 20 seconds leave room for that.
        if (new URL(request.url).pathname === '/api/m/notifications') requests++;
        return marketplace.fetch(request);
      },
    },
    replyMs: 2000,
  });
  await phone.open('/', { as: 'buyer' });
  await phone.wait(20_000);
  requests = 0;
  phone.start();
  await phone.wait(20_000);
  expect(requests).toBe(1);
});

test('a user who refuses notifications isn’t asked again', async ({ marketplace }) => {
  const phone = new Phone({
    marketplace: {
      async fetch(request) {
        const reply = await marketplace.fetch(request);
        if (!request.url.includes('/capabilities')) return reply;
        return Response.json({ ...(await reply.json()), pushAndroid: true });
      },
    },
  });
  await phone.prepare({ as: 'buyer' });
  // `prepare` replaces the memory, so this must come after it, and before the first `start`.
  // `open` would leave no gap between the two.
  phone.memory.notices.allowed = false;
  // The second start finds the memory of the first, so being asked and refusing again would raise
  // the count to 2.
  for (let starts = 0; starts < 2; starts++) {
    phone.start();
    await phone.wait(60_000);
  }
  expect(phone.memory.notices.refusals).toBe(1);
});
