/*
 * Opens the simulated app through links, restarts and redraws, and checks which screen it lands on
 * and what becomes of an unsent message. `phone.starts` reveals whether the app has restarted
 * itself, as `redraw` alone doesn't raise it. What the app stored stays in `phone.memory` across
 * starts, so a test can restart and look for it.
 */
import { createMarketplace } from '../../server/marketplace';
import { folders } from './native/memory';
import type { View } from './native/views';
import { Phone } from './phone';
import { isField, pressable } from './screen';
import { expect, test } from './test';

test('on a new phone the app begins with the welcome screen, whatever address opens it', async ({
  phone,
}) => {
  await phone.open('/listing/1001', { onboarded: false });
  await phone.shows('المتابعة عبر Google');
});

test('an unknown address shows “page not found”, with a button that leads home', async ({
  phone,
}) => {
  await phone.open('/no/such/page');
  await phone.shows('الصفحة غير موجودة');
  await phone.press('العودة للرئيسية');
  await phone.shows('الرئيسية');
});

test('a route that is closed to the public leads to the home screen that is already open', async ({
  marketplace,
}) => {
  let feedRequests = 0;
  const phone = new Phone({
    marketplace: {
      fetch(request) {
        if (new URL(request.url).pathname === '/api/m/feed') feedRequests++;
        return marketplace.fetch(request);
      },
    },
    globals: { isPublic: true },
  });
  await phone.open('/studio?section=catalog', { as: 'buyer' });
  await phone.press('حسابي');
  const before = feedRequests;
  await phone.press('كل خدمات تافريو');
  await phone.hides('الرئيسية');
  await phone.press('طلبات التوريد والخدمات');
  await phone.wait(5000);
  await phone.shows('الرئيسية');
  // A second home screen would request its feed again. An equal count means that the open one came
  // back.
  expect(feedRequests).toBe(before);
});

test('a route that is closed to the public leads home from another tab, too', async ({
  marketplace,
}) => {
  const phone = new Phone({ marketplace, globals: { isPublic: true } });
  await phone.open('/');
  await phone.press('الفئات');
  await phone.follow('/studio');
  // The words alone would also match a home tab that isn't open, so the selected state has to
  // decide.
  const isOpen = ({ props }: View) =>
    Boolean((props.accessibilityState as { selected?: boolean } | undefined)?.selected);
  await phone.sees((view) => isOpen(view) && pressable('الرئيسية')(view), 'home');
  expect(phone.faults).toEqual([]);
});

test('filters that are applied while a search is being typed show their results', async ({
  phone,
}) => {
  await phone.open('/?q=آيفون');
  // `type` sends the whole new text of the field, so an empty string clears the search that came
  // with the link.
  await phone.type('ابحث في السوق', '');
  await phone.shows('الأكثر بحثًا');
  await phone.press('فتح الفلاتر');
  await phone.press('مع صور');
  await phone.press(/^عرض/);
  await phone.hides('الأكثر بحثًا');
  await phone.shows(/(نتيجة|نتائج)$/);
});

test('after a change of the font size the app restarts once, and only after a typed message is sent', async ({
  phone,
}) => {
  await phone.open('/chat/1001', { as: 'buyer' });
  await phone.type('اكتب رسالتك هنا', 'ينفع بكرة؟');
  // No simulated time is left between typing and the redraw. The next test waits five seconds at
  // this point, and there the app restarts without the message being sent.
  phone.redraw();
  await phone.wait(10_000);
  expect(phone.starts).toBe(1);
  // `follow` hands the link to the running app and doesn't count as a start, so the 2 below
  // includes the app's own restart.
  await phone.follow('/chat/1001');
  await phone.press('إرسال الرسالة');
  await phone.wait(10_000);
  expect(phone.starts).toBe(2);
  await phone.press('حسابي');
  await phone.shows('سارة محمود');
});

test('a stored chat draft doesn’t delay the restart after a change of the font size, and is still there afterwards', async ({
  phone,
}) => {
  await phone.open('/chat/1001', { as: 'buyer' });
  await phone.type('اكتب رسالتك هنا', 'ينفع بكرة؟');
  await phone.wait(5000);
  phone.redraw();
  await phone.wait(5000);
  expect(phone.starts).toBe(2);
  await phone.follow('/chat/1001');
  await phone.sees(({ props }) => props.text === 'ينفع بكرة؟', 'the message');
});

test('a chat draft survives when the phone’s storage is full and its cache is emptied', async ({
  phone,
}) => {
  const draft = 'ينفع بكرة؟ هكون قريب منك بعد الشغل';
  await phone.open('/chat/1001', { as: 'buyer' });
  await phone.type('اكتب رسالتك هنا', draft);
  await phone.wait(1000);
  const { files } = phone.memory;
  const cached = [...files.keys()].filter((name) => name.startsWith(folders.cacheDirectory));
  for (const name of cached) files.delete(name);
  // When the storage is full, a failed write has already deleted the file's old content.
  files.set = (name) => {
    // `files.set` would call this function again without end, so the write goes through the
    // prototype. The override stays on this map, which later starts keep, so the storage remains
    // full until the test ends.
    Map.prototype.set.call(files, name, '');
    throw new Error('No space left on device');
  };
  // The added words can't be stored, so a restart would lose them. That is why one start is still
  // expected after the redraw.
  await phone.type('اكتب رسالتك هنا', `${draft} الساعة 6`);
  await phone.wait(5000);
  phone.redraw();
  await phone.wait(20_000);
  expect(phone.starts).toBe(1);

  phone.start('/chat/1001');
  await phone.sees(({ props }) => props.text === draft, 'the message');
  await phone.press('إرسال الرسالة');
  await phone.wait(1000);
  phone.start('/chat/1001');
  await phone.shows(draft);
  // Once sent, the draft must not return to the composer, even though the storage is still full.
  expect((await phone.sees(isField, 'the composer')).props.text).toBe('');
});

test('a message whose reply was lost isn’t sent again after a restart', async () => {
  const marketplace = createMarketplace();
  const phone = new Phone({ marketplace });
  const message = 'جاي في الطريق حالًا';
  await phone.open('/', { as: 'buyer' });
  await phone.wait(5000);
  await phone.follow('/chat/1001');
  await phone.wait(5000);
  const path = /^\/api\/m\/conversations\/1001$/;
  // Only posts to this conversation are affected: the pattern excludes longer paths, and the
  // method excludes reads of the same one.
  const heal = marketplace.misbehave({ path, method: 'POST', how: 'lost' });
  await phone.type('اكتب رسالتك هنا', message);
  await phone.press('إرسال الرسالة');
  await phone.back();
  await phone.wait(25_000);
  heal();
  phone.start('/chat/1001');
  await phone.shows(message);
  // A stored draft could be filled in shortly after the conversation appears, so the composer is
  // checked a second later.
  await phone.wait(1000);
  const composer = await phone.sees(isField, 'the composer');
  expect(composer.props.text).toBe('');
});
