/*
 * Runs the whole listing page against a simulated marketplace and checks what visitors see and
 * which requests are sent. Most tests publish a sofa through `openSofa` and then act as its
 * seller, a buyer or a guest. Failures and delays are switched on with `misbehave` and ended with
 * `behave`. The last tests cover the data of a pressed card, which has to bridge the time before
 * the reply and a failed load.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { rememberOpened } from '@/classifieds/openedListing';
import { alerts } from '@/testing/device';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait, write, type Visit } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { ListingScreen } from './ListingScreen';

/**
 * The word OPTIONS is a placeholder that each test replaces, with an empty string for a plain
 * sale. The price of 1000 is what the bidding test expects to find unchanged at the top.
 */
const SOFA = `
كنبة ثلاثة مقاعد
living | 1000 | المعادي | seller | 1h | sofa blue | OPTIONS
condition=مستعمل
نظيفة.
`;

/** Opens the page of a sofa for sale, and waits until the sections further down are there, too. */
async function openSofa({ options = '', ...visit }: Visit & { options?: string } = {}) {
  // `prepare` sets the id before the screen reads it.
  const params = { id: '' };
  // `visit` is spread first so that the `params` and `prepare` given here win. The caller's own
  // `prepare` isn't lost, as it is called from within.
  const app = await showScreen(<ListingScreen />, {
    ...visit,
    params,
    prepare(marketplace, session) {
      // `publish` returns a list of ids, and the text has one listing. The id is written into the
      // same `params` object that was handed to `showScreen`; a new object would not reach the
      // screen.
      params.id = String(marketplace.publish(SOFA.replace('OPTIONS', options))[0]);
      visit.prepare?.(marketplace, session);
    },
  });
  // The lower sections are held back by `useAfterDelay`, so tests that look for them would fail
  // without this wait.
  await wait(1000);
  return { ...app, id: Number(params.id) };
}

test('pressing a ready message twice opens one conversation', async () => {
  const { id, sent, address } = await openSofa({ as: 'buyer' });
  const readyMessage = screen.getByLabelText('إرسال: ما آخر سعر؟');
  // The three presses follow each other without a wait, so the later ones arrive while the first
  // is still pending. The third uses another button, which shows that the bar and the panel share
  // one state.
  fireEvent.press(readyMessage);
  fireEvent.press(readyMessage);
  fireEvent.press(screen.getByLabelText('مراسلة'));
  await wait();
  expect(sent('POST /api/m/conversations')).toEqual([{ listing: id, body: 'ما آخر سعر؟' }]);
  expect(address()).toMatch(/^\/chat\/\d+$/);
  // Three presses also count as a single contact in the statistics.
  expect(sent('POST /api/m/events')).toMatchObject([
    { events: [{ kind: 'view' }] },
    { events: [{ kind: 'contact' }] },
  ]);
});

test('a bid changes the price in the auction panel, not the one at the top of the page', async () => {
  const { id, marketplace } = await openSofa({ as: 'buyer', options: 'auction:2h' });
  // The bid of 1500 exceeds the price of 1000.
  write(/^مزايدتك/, '1500');
  await press('زايد الآن');
  // The last button of the latest alert confirms the bid.
  alerts.at(-1)?.buttons.at(-1)?.onPress?.();
  await wait();
  // The top of the page keeps 1,000 while the auction panel shows 1,500. `getAllByText` is used
  // since either text may occur more than once.
  expect(screen.getAllByText('1,000 ج.م').length).toBeGreaterThan(0);
  expect(screen.getAllByText('1,500 ج.م').length).toBeGreaterThan(0);
  // Asks the marketplace as another visitor, to prove that the bid was stored and not just
  // displayed.
  expect(await visitorsOf(marketplace).guest.call(`listings/${id}`)).toMatchObject({
    listing: { price: 1500 },
  });
});

test('removing a listing’s video asks for confirmation', async () => {
  const { id, sent } = await openSofa({
    as: 'seller',
    // The published sofa has no video, so one is put into the replies whose path ends in a digit
    // and `/media`.
    prepare: (marketplace) =>
      replaceInReplies(marketplace, /\d\/media$/, { video: '/media/film.mp4' }),
  });
  await press('إزالة الملف من الإعلان');
  // Nothing may be sent before the alert is answered. The second button confirms, and removal is
  // then a PUT with an empty `video`.
  expect(sent(`PUT /api/m/listings/${id}/media`)).toEqual([]);
  alerts.at(-1)?.buttons[1]?.onPress?.();
  await wait();
  expect(sent(`PUT /api/m/listings/${id}/media`)).toMatchObject([{ video: '' }]);
});

test('a new comment appears under the listing, and one that failed stays in the field', async () => {
  const { marketplace } = await openSofa({ as: 'buyer' });
  const field = screen.getByLabelText('تعليقك');
  // Spaces alone don't count as a comment, so the invitation to write the first one must still be
  // there afterwards.
  fireEvent.changeText(field, '   ');
  await press('إضافة التعليق');
  screen.getByText('كن أول من يكتب تعليقًا.');

  fireEvent.changeText(field, 'مقاسها كام؟');
  await press('4 ★');
  marketplace.misbehave({ path: '/api/m/comments', how: { status: 503 } });
  await press('إضافة التعليق');
  // The text survives the 503, so the user needn't type it again. The second attempt below relies
  // on this and only presses the button.
  expect(field.props.value).toBe('مقاسها كام؟');

  // The retry sends the kept text and the four stars. As this is the only rating, the average
  // reads 4.0.
  marketplace.behave();
  await press('إضافة التعليق');
  screen.getByText('مقاسها كام؟');
  screen.getByText('4.0');
  // Looks the field up again instead of using `field`, so the check holds even if the reload has
  // put a new field in its place.
  expect(screen.getByLabelText('تعليقك').props.value).toBe('');
});

test('the seller can comment, too, but without stars', async () => {
  const { id, marketplace, sent } = await openSofa({ as: 'seller' });
  fireEvent.changeText(screen.getByLabelText('تعليقك'), 'مقاسها 210 سم');
  await press('إضافة التعليق');
  // The request does carry a rating of 5. It is the marketplace that leaves it out for the seller,
  // as the replies below show.
  expect(sent('POST /api/m/comments')).toEqual([{ listing: id, body: 'مقاسها 210 سم', rating: 5 }]);
  screen.getByText('مقاسها 210 سم');
  // Repeats the attempt without the page, so that the rule is checked on the marketplace alone.
  // Together with the comment above this makes two comments, both without a rating.
  await visitorsOf(marketplace).seller.call('comments', { listing: id, body: 'تحفة', rating: 5 });
  const { listing } = await visitorsOf(marketplace).guest.call(`listings/${id}`);
  expect(listing.comments.map(({ rating }: { rating?: number }) => rating)).toEqual([
    undefined,
    undefined,
  ]);
});

// The guest reaches the phone buttons without an account and no request goes to `/api/m/calls`.
// Only writing leads to the sign-in page.
test('a guest can call the seller, but has to sign in to write', async () => {
  const { address, sent } = await openSofa();
  await press('إظهار رقم المعلن');
  await press('اتصال بالمعلن');
  expect(sent('POST /api/m/calls')).toEqual([]);
  await press('أرسل رسالة للبائع');
  expect(address()).toBe('/auth');
});

// Each row holds the visitor, the options of the visit, the names that must be present and those
// that must be absent.
test.each<[string, Visit & { options?: string }, string[], string[]]>([
  [
    'its seller',
    { as: 'seller' },
    ['إدارة إعلاني', 'إبلاغ عن الإعلان'],
    ['مراسلة', 'أرسل رسالة للبائع', 'إبلاغ عن المعلن'],
  ],
  [
    'a buyer of a sold item',
    { as: 'buyer', options: 'sold' },
    ['تم البيع', 'تم بيع هذا الإعلان', 'إظهار رقم المعلن'],
    ['إرسال: ما آخر سعر؟', 'نبّهني إذا قام المعلن بتخفيض السعر'],
  ],
  [
    'a buyer whose seller takes no calls',
    { as: 'buyer', options: 'chat' },
    ['مراسلة', 'يفضّل المعلن التواصل عبر رسائل تافريو فقط.'],
    ['اتصال', 'إظهار رقم المعلن'],
  ],
  ['a buyer of a gift', { as: 'buyer', options: 'free' }, ['مجاني / هدية'], ['تحليل السعر']],
])('for %s (%j) the listing page shows %j, but not %j', async (_who, visit, present, absent) => {
  await openSofa(visit);
  // Looks for an accessibility label first and then for visible text. Taking the first of all
  // matches permits texts that occur twice, where `queryByText` would throw.
  const find = (name: string) => screen.queryByLabelText(name) ?? screen.queryAllByText(name)[0];
  // The name is part of both compared values, so a failure tells which entry of the row was wrong.
  for (const name of present) expect([name, find(name)]).toEqual([name, expect.anything()]);
  for (const name of absent) expect([name, find(name)]).toEqual([name, undefined]);
});

test('the page shows the data of the pressed card until the server replies', async () => {
  const img = '/media/sofa-blue-1.jpg';
  // The card is remembered, but no listing is published under id 12, so the delayed reply will
  // report it as missing.
  rememberOpened({ id: 12, title: 'كنبة من البطاقة', price: 900, currency: 'EGP', img });
  const path = '/api/m/listings/12';
  await showScreen(<ListingScreen />, {
    params: { id: '12' },
    prepare: (marketplace) => void marketplace.misbehave({ path, how: { delay: 2000 } }),
  });
  screen.getByText('كنبة من البطاقة');
  // Until the reply arrives the page can't offer a chat, yet the photo from the card can already
  // be opened.
  expect(screen.queryByLabelText('مراسلة')).toBeNull();
  await press('صورة 1 / 1 — اضغط لعرض الصور بملء الشاشة');
  await press('إغلاق');
  await wait(2000);
  // A missing listing must not live on as a card, so its title disappears together with the photo.
  screen.getByText('الإعلان غير موجود أو حُذف.');
  screen.getByText('العودة للرئيسية');
  expect(screen.queryByText('كنبة من البطاقة')).toBeNull();
});

test('the data of the pressed card stays if the page fails to load, and loading can be repeated', async () => {
  const params = { id: '' };
  const { marketplace } = await showScreen(<ListingScreen />, {
    params,
    prepare(marketplace) {
      const id = marketplace.publish(SOFA.replace('OPTIONS', ''))[0]!;
      params.id = String(id);
      // The remembered title differs from the published one, which proves that the text on the
      // screen comes from the card.
      rememberOpened({ id, title: 'كنبة من البطاقة', price: 1000, currency: 'EGP' });
      marketplace.misbehave({ path: `/api/m/listings/${id}`, how: { status: 503 } });
    },
  });
  screen.getByText('كنبة من البطاقة');
  marketplace.behave();
  await press('إعادة المحاولة');
  // The chat button needs loaded data, so finding it shows that the second attempt succeeded.
  screen.getByLabelText('مراسلة');
});

test.each([
  [404, 'الصفحة غير موجودة', 'إعادة المحاولة'],
  [503, 'إعادة المحاولة', 'الصفحة غير موجودة'],
])('returning to a listing that now fails with %i shows "%s"', async (status, text, absentText) => {
  const { marketplace, id } = await openSofa();
  act(() => router.push('/elsewhere'));
  // The failure is set while another page is open: the first load has succeeded, and only the
  // return meets the error. A 404 has to replace the page, whereas a 503 offers another attempt.
  marketplace.misbehave({ path: `/api/m/listings/${id}`, how: { status, error: 'غير متاح.' } });
  act(() => router.back());
  await wait();
  screen.getByText(text);
  expect(screen.queryByText(absentText)).toBeNull();
});
