/*
 * Tests photos, documents, voice notes, videos and the event stream of a conversation on a
 * simulated phone. The tests put picked files into `phone.memory`, act through visible labels, and
 * then compare the screen, the memory and the requests that reached the server. To see requests,
 * or to make them fail, a test wraps its marketplace in `observe` and gives the wrapper to a new
 * `Phone`. `observe` and `PAUSE` are constants defined below some of their uses, which works
 * because the test bodies run after the whole module has loaded.
 */
import { createMarketplace, DEMO_ACCOUNTS, type Marketplace } from '../../server/marketplace';
import { visitorsOf } from '../../src/testing/visitors';
import { STREAMED } from './native/memory';
import { find } from './native/views';
import { Phone } from './phone';
import { isListing } from './screen';
import { expect, test } from './test';

const HEIC = { name: 'IMG_1.heic', type: 'image/heic', size: 14_500_000 };
const SCREENSHOT = { name: 'screen.png', type: 'image/png', size: 900_000 };

test('photos are made smaller one by one, in the order they were chosen', async ({ phone }) => {
  await phone.open('/edit-listing?id=1191', { as: 'seller' });
  const { files } = phone.memory;
  // A leftover from an earlier pick, placed before the first upload so that the last check can
  // tell whether it was removed.
  files.set('file:///cache/ImageManipulator/picked-last-week.jpg', 'large');
  await phone.press('متابعة');
  // Two rounds, with two photos and then one, show that a later pick is added behind the earlier
  // ones: jpg, png, jpg.
  for (const photos of [[HEIC, SCREENSHOT], [HEIC]]) {
    phone.memory.pickedPhotos = photos;
    await phone.press('رفع صور المنتج');
    await phone.wait(1000);
  }
  const pictures = find(phone.views, ({ name }) => name.endsWith('ExpoImage'));
  const sources = pictures.flatMap(({ props }) => props.source as { uri: string }[]);
  // Pictures from the server are left out by the `file:` filter. The `Set` below drops repeated
  // addresses and keeps the order of first appearance.
  const uris = sources.map(({ uri }) => uri).filter((uri) => uri.startsWith('file:'));
  // The extension is compared together with the stored content, which begins with the JPEG or PNG
  // signature, so a file that was merely renamed would fail.
  expect([...new Set(uris)].map((uri) => [uri.split('.').pop(), files.get(uri)])).toEqual([
    ['jpg', '\xFF\xD8\xFF… 2048'],
    ['png', '\x89PNG… 2048'],
    ['jpg', '\xFF\xD8\xFF… 2048'],
  ]);
  // The copies of photos that were picked earlier are deleted.
  expect([...files.keys()].filter((uri) => uri.includes('/Image'))).toHaveLength(3);
});

test('a HEIC photo is uploaded as a JPEG', async ({ marketplace }) => {
  const uploads: unknown[] = [];
  const phone = new Phone({
    marketplace: observe(marketplace, /image$/, async (request) => {
      uploads.push(...(await request.formData()).getAll('file'));
    }),
  });
  await phone.open('/chat/1001', { as: 'buyer' });
  phone.memory.pickedPhotos = [HEIC];
  await phone.press('المرفقات والأدوات');
  await phone.press('صورة');
  await phone.until(() => uploads.length > 0);
  expect(uploads).toMatchObject([{ name: 'photo.jpg', type: 'image/jpeg' }]);
  // One comparison covers both: the alert must be undefined, and a fault would make the array
  // longer than one element.
  expect([phone.alert, ...phone.faults]).toEqual([undefined]);
});

for (const [kind, uri] of [
  ['a document', 'content://cloud/1'],
  ['a streamed document of unknown size', `${STREAMED}1`],
]) {
  test(`${kind} is uploaded completely from slow cloud storage`, async () => {
    const uploads: string[] = [];
    const phone = new Phone({
      marketplace: observe(createMarketplace(), /property-tools\/docs$/, async (request) => {
        const [file] = (await request.formData()).getAll('files');
        uploads.push(await (file as unknown as Blob).text());
      }),
    });
    await phone.open('/listing/1164', { as: 'seller' });
    phone.memory.files.set(uri!, '%PDF-1.7 عقد');
    phone.memory.pickedDocuments = [uri!];
    await phone.press('رفع المستندات للمراجعة');
    // The upload ends some time after the press, so the test waits for the request, up to 60
    // seconds.
    await phone.until(() => uploads.length > 0, 60_000);
    expect(uploads).toEqual(['%PDF-1.7 عقد']);
  });
}

test('the app can be used while a document is loaded from slow cloud storage', async ({
  phone,
}) => {
  await phone.open('/listing/1164', { as: 'seller' });
  phone.memory.files.set('content://cloud/1', '%PDF-1.7');
  phone.memory.pickedDocuments = ['content://cloud/1'];
  await phone.press('رفع المستندات للمراجعة');
  // Going back straight after the pick, without waiting for the upload, is the point here: a
  // screen blocked by the loading would not show a listing within 5 seconds.
  await phone.press('رجوع');
  expect(await phone.until(() => phone.views.some(isListing), 5000)).toBe(true);
});

const RECORD = /^تسجيل رسالة صوتية/;
const PLAY = 'تشغيل الرسالة الصوتية';

test('the screen stays on while a long voice note is recorded', async ({ phone }) => {
  await phone.open('/chat/1001', { as: 'buyer' });
  await phone.press(RECORD);
  await phone.rest(15_000);
  // This button is there only while the recording runs, so finding it after the 15 seconds shows
  // that the recording was not cut short.
  await phone.press('إيقاف التسجيل للمراجعة');
  await phone.shows(PLAY);
  expect(phone.memory.keepsScreenOn).toBe(false);
});

test('a voice note that could not be loaded is loaded when play is pressed', async ({
  marketplace,
}) => {
  let attempts = 0;
  const phone = new Phone({
    marketplace: observe(marketplace, /audio\/\d+$/, async () => {
      // The first four requests are automatic attempts to load the recording.
      if (++attempts <= 4) throw new Error('The connection is lost');
    }),
  });
  await phone.open('/chat/1001', { as: 'buyer' });
  await phone.press(RECORD);
  await phone.wait(2000);
  await phone.press('إرسال الرسالة الصوتية');
  await phone.shows(PLAY);
  await phone.wait(1000);
  // Exactly four must have happened by now. With fewer, the press would meet one of the failing
  // attempts; with more, the note would have loaded without it.
  expect(attempts).toBe(4);
  await phone.press(PLAY);
  await phone.shows('إيقاف الصوت');
  expect(phone.faults).toEqual([]);
});

test('a voice note is downloaded once, and again after a sign-out', async () => {
  let loads = 0;
  const countLoad = async () => void loads++;
  const phone = new Phone({ marketplace: observe(createMarketplace(), /audio\/\d+$/, countLoad) });
  const reopenAndPlay = async () => {
    await phone.follow('/chat/1001');
    await phone.press(PLAY);
    await phone.shows('إيقاف الصوت');
    await phone.press('رجوع');
    await phone.wait(1000);
  };
  await phone.open('/', { as: 'buyer' });
  await phone.follow('/chat/1001');
  await phone.press(RECORD);
  await phone.wait(2000);
  await phone.press('إرسال الرسالة الصوتية');
  await phone.shows(PLAY);
  await phone.press('رجوع');
  await phone.wait(1000);
  await reopenAndPlay();
  await reopenAndPlay();
  // Sending the note and playing it on two visits add up to one download, so the second playback
  // used a kept copy.
  expect(loads).toBe(1);

  await phone.follow('/settings');
  await phone.press('تسجيل خروج');
  await phone.answer('تسجيل خروج');
  await phone.press('ابدأ برقم الهاتف');
  await phone.type('رقم الهاتف', DEMO_ACCOUNTS.buyer.phone);
  await phone.type('كلمة المرور', DEMO_ACCOUNTS.buyer.password);
  await phone.press('تسجيل الدخول');
  await phone.shows('الرئيسية');
  // The same user signs in again, yet the copy must be gone: the count goes from 1 to 2.
  await reopenAndPlay();
  expect(loads).toBe(2);
  expect(phone.faults).toEqual([]);
});

test('sending a voice note whose file was deleted shows an error', async ({ phone }) => {
  await phone.open('/chat/1001', { as: 'buyer' });
  await phone.press(RECORD);
  await phone.wait(2000);
  await phone.press('إيقاف التسجيل للمراجعة');
  await phone.shows(PLAY);
  // The file disappears between the review and the sending, when the app still holds its address.
  phone.memory.files.clear();
  await phone.press('إرسال الرسالة الصوتية');
  expect(phone.alert).toBe('لم يعد هذا الملف على هاتفك.');
});

test('only one voice note plays at a time, and none after its conversation is left', async () => {
  const phone = new Phone({ marketplace: createMarketplace() });
  await phone.open('/chat/1001', { as: 'buyer' });
  for (let notes = 0; notes < 2; notes++) {
    await phone.press(RECORD);
    await phone.wait(2000);
    await phone.press('إرسال الرسالة الصوتية');
    await phone.wait(2000);
  }
  await phone.press(PLAY);
  await phone.shows('إيقاف الصوت');
  // The note that plays now carries the pause label, so this press reaches the other one.
  await phone.press(PLAY);
  await phone.wait(100);
  // Both the label and the set of players are checked, because the screen could show one pause
  // button while two players were running.
  expect(phone.texts.filter((words) => words === 'إيقاف الصوت')).toHaveLength(1);
  expect(phone.memory.activePlayers.size).toBe(1);
  await phone.press('رجوع');
  await phone.wait(1000);
  expect(phone.memory.activePlayers.size).toBe(0);
  expect(phone.faults).toEqual([]);
});

const PAUSE = 'إيقاف الصوت';

/** Opens a conversation and sends a voice note in it. */
async function sendVoiceNote(phone: Phone) {
  await phone.open('/chat/1001', { as: 'buyer' });
  await phone.press(RECORD);
  await phone.wait(2000);
  await phone.press('إرسال الرسالة الصوتية');
  await phone.shows(PLAY);
}

test('the screen stays on until a voice note has played to its end', async () => {
  const phone = new Phone({ marketplace: createMarketplace() });
  await sendVoiceNote(phone);
  await phone.press(PLAY);
  await phone.rest(5000);
  expect(phone.memory.activePlayers.size).toBe(1);
  await phone.wait(20_000);
  expect(phone.memory).toMatchObject({ keepsScreenOn: false, wakes: 0 });
  // After reaching its end the note must be playable again, not stuck at the end.
  await phone.press(PLAY);
  await phone.shows(PAUSE);
});

test('a voice note that was stopped by the lock screen doesn’t resume when the phone is unlocked', async () => {
  const phone = new Phone({ marketplace: createMarketplace() });
  await sendVoiceNote(phone);
  await phone.press(PLAY);
  await phone.shows(PAUSE);
  const { activePlayers } = phone.memory;
  let plays = 0;
  // Replaces `add` on this one set to count starts, and still adds the player through the
  // prototype's method. It is installed after the first play, so `plays` stays 0 unless something
  // starts later. Looking at `size` alone would miss a playback that resumed and stopped again.
  activePlayers.add = (player) => {
    plays++;
    return Set.prototype.add.call(activePlayers, player) as typeof activePlayers;
  };
  await phone.leave(3_600_000);
  await phone.shows(PLAY);
  expect(plays).toBe(0);
  await phone.press(PLAY);
  await phone.shows(PAUSE);
  expect(activePlayers.size).toBe(1);
});

test('a voice note stays paused after a phone call until play is pressed', async () => {
  const phone = new Phone({ marketplace: createMarketplace() });
  await sendVoiceNote(phone);
  await phone.press(PLAY);
  await phone.wait(5000);
  await phone.call(60_000, 20_000);
  // The press needs the play label. Had the note resumed by itself after the call, the label would
  // be the pause one and the press would find nothing.
  await phone.press(PLAY);
  // Most of the recording is still to be played.
  await phone.wait(30_000);
  await phone.shows(PAUSE);
});

test('starting a recording stops the voice note that plays', async () => {
  const phone = new Phone({ marketplace: createMarketplace() });
  await sendVoiceNote(phone);
  await phone.press(PLAY);
  await phone.press(RECORD);
  await phone.shows('إيقاف التسجيل للمراجعة');
  expect(phone.memory.activePlayers.size).toBe(0);
});

test('leaving the app right after pressing record cancels the recording', async ({ phone }) => {
  await phone.open('/chat/1001', { as: 'buyer' });
  await phone.press(RECORD);
  // There is no wait after the press, so the app goes to the background while the recording may
  // still be starting.
  await phone.leave(20_000);
  await phone.shows(RECORD);
  expect(phone.memory.keepsScreenOn).toBe(false);
});

test('a conversation’s event stream is open only while the conversation is on screen', async ({
  marketplace,
}) => {
  const openStreams = new Set<Request>();
  const phone = new Phone({
    marketplace: {
      fetch(request) {
        if (request.url.endsWith('/stream')) {
          openStreams.add(request);
          // A stream counts as open from its request until the app aborts it, so the size of the
          // set is the number of streams the app has not closed.
          request.signal.addEventListener('abort', () => openStreams.delete(request));
        }
        return marketplace.fetch(request);
      },
    },
  });
  const startsStreaming = () => phone.until(() => openStreams.size === 1);
  await phone.open('/chat/1001', { as: 'buyer' });
  expect(await startsStreaming()).toBe(true);
  // Opens the listing from the conversation. The stream has to close although the user can come
  // back, and going back must open one again.
  await phone.press('عرض الإعلان');
  await phone.wait(5000);
  expect(openStreams.size).toBe(0);
  await phone.press('رجوع');
  expect(await startsStreaming()).toBe(true);
});

test('the video of a support ticket is downloaded only when play is pressed', async () => {
  const marketplace = createMarketplace();
  const { buyer } = visitorsOf(marketplace);
  const form = new FormData();
  form.append('file', new Blob(['film'], { type: 'video/mp4' }), 'attachment.mp4');
  // The film is uploaded first, because the ticket refers to it by the address that this call
  // returns.
  const { uri } = await buyer.call('support-media', form);
  await buyer.call('support', { subject: 'الشاشة', body: 'بتطفي لوحدها', attachments: [uri] });
  let loads = 0;
  const phone = new Phone({
    marketplace: observe(marketplace, /\.mp4$/, async () => void loads++),
  });
  await phone.open('/support', { as: 'buyer' });
  await phone.shows('تشغيل الفيديو');
  // Leaves a second in which an automatic download would show up in the count.
  await phone.wait(1000);
  expect(loads).toBe(0);
  await phone.press('تشغيل الفيديو');
  expect(await phone.until(() => loads === 1)).toBe(true);
  expect(phone.faults).toEqual([]);
});

/** A marketplace that calls `onRequest` before it answers a request to a matching path. */
const observe = (
  { fetch }: Marketplace,
  path: RegExp,
  onRequest: (request: Request) => Promise<void>,
) => ({
  async fetch(request: Request) {
    // `onRequest` gets a clone, because a request's body can be read just once and the marketplace
    // still needs it. It is awaited first, so an error thrown in it rejects the fetch, and the app
    // sees a lost connection. The pattern is tested against the path without the query; it must
    // not have the `g` flag, with which `test` would remember its position between requests.
    if (path.test(new URL(request.url).pathname)) await onRequest(request.clone());
    return fetch(request);
  },
});
