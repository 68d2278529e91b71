/*
 * Tests the form for new listings from a prepared draft up to the published result in a simulated
 * marketplace. Most tests write a draft file before the screen mounts, so that the form opens at
 * the step they need, and then press buttons by their labels. Replies, storage, the photo picker
 * and the position can be made to fail or to wait, which covers retries, restarts and changes of
 * account. Results are checked through separate visitors of the marketplace, not through the form.
 */
import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { API_URL } from '@/core/settings';
import { hasUnfinishedWork } from '@/core/unfinished';
import { WHOLE_HELP } from '@/kit/forms/formModel';
import type { MarketCode } from '@/locale/markets';
import { setPreferences } from '@/locale/preferences';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import { broken, fileTexts, setPosition } from '@/testing/device';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';
import { draftFolder } from '@/upload/draftFolder';

import { publishDraftScope } from './drafts';
import { draftOf, emptyForm, type ListingForm } from './form/form';
import { emptyMarkets } from './marketsDraft';
import { emptyOptions } from './options';
import { PublishScreen } from './PublishScreen';

const TITLE = 'كاميرا فورية زرقاء';
const FAILED = 'تعذّر إتمام العملية. حاول مجددًا.';
/**
 * Complete enough to be published, and at the last step, so that a single press of the publish
 * button is sufficient. Tests override just the values they are about.
 */
const readyForm: ListingForm = {
  ...emptyForm('EG', '01112345678'),
  cat: 'electronics',
  sub: 'cameras',
  title: TITLE,
  gov: '1',
  city: '101',
  price: '3400',
  step: 4,
};

/** Opens the form with a saved draft. */
const openDraft = (change: Partial<ListingForm> = {}) =>
  showScreen(<PublishScreen />, {
    as: 'seller',
    // The file has to exist before the screen mounts, and its folder must come from the same user,
    // mode and API_URL that the screen uses. Otherwise the form would open empty.
    prepare(_marketplace, session) {
      const draftScope = publishDraftScope('live', session.getState().user!.id, API_URL);
      const draft = draftOf({ ...readyForm, ...change });
      fileTexts.set(`${draftFolder(draftScope)}draft.json`, JSON.stringify(draft));
    },
  });

/**
 * Searches as a guest, so it counts what the public can find. The search may also return similar
 * listings, hence the comparison of the exact title.
 */
const countPublished = async ({ marketplace }: Awaited<ReturnType<typeof openDraft>>) => {
  const query = new URLSearchParams({ country: 'EG', q: TITLE });
  const { items } = await visitorsOf(marketplace).guest.call(`listings?${query}`);
  return items.filter(({ title }: { title: string }) => title === TITLE).length;
};

test('a listing whose reply was lost is not published twice', async () => {
  const app = await openDraft();
  // The reply takes 121 seconds and the test waits 125, so the form has already given up and shows
  // a connection error when the wait ends. The listing may exist by then, and the second press has
  // to find that out.
  const behave = app.marketplace.misbehave({ path: '/api/listings', how: { delay: 121_000 } });
  await press('نشر الإعلان');
  await wait(125_000);
  screen.getByText(/تعذّر الاتصال بتافريو/);
  behave();
  await press('نشر الإعلان');
  screen.getByText('تمت إضافة إعلانك الجديد بنجاح');
  expect(await countPublished(app)).toBe(1);
  // A draft file left behind would bring the published listing back as a new one.
  expect([...fileTexts.keys()].filter((uri) => uri.includes('drafts'))).toEqual([]);
});

test('a listing whose reply was lost is not published twice after a restart of the app', async () => {
  const app = await openDraft();
  const behave = app.marketplace.misbehave({ path: '/api/listings', how: 'lost' });
  await press('نشر الإعلان');
  behave();
  // Mounting under a new key stands for the restart: state held in the component is gone, and what
  // the form knows about the earlier attempt has to come from outside it.
  await app.update(<PublishScreen key="opened again" />);
  await press('نشر الإعلان');
  screen.getByText('تمت إضافة إعلانك الجديد بنجاح');
  expect(await countPublished(app)).toBe(1);
});

test('a listing whose reply was lost is not published twice if the own listings failed to load before', async () => {
  const app = await openDraft();
  // With this list unavailable, the form can't look up whether an attempt has arrived. The second
  // press gets the list back but still loses the publishing reply, and only the third has both,
  // yet one listing is the result.
  const restoreList = app.marketplace.misbehave({ path: /my\/listings/, how: 'lost' });
  const restoreReplies = app.marketplace.misbehave({ path: '/api/listings', how: 'lost' });
  await press('نشر الإعلان');
  await wait(125_000);
  screen.getByText(/^تعذّر الاتصال/);
  restoreList();
  await press('نشر الإعلان');
  await wait(125_000);
  restoreReplies();
  await press('نشر الإعلان');
  screen.getByText('تمت إضافة إعلانك الجديد بنجاح');
  expect(await countPublished(app)).toBe(1);
});

test('an identical older listing is not taken for the one whose request failed', async () => {
  const app = await openDraft();
  // Keeps the file's name and text, because publishing removes the draft. Writing the pair back
  // below gives the next form exactly the same content as the listing that is already online.
  const draft = [...fileTexts].find(([uri]) => uri.endsWith('draft.json'))!;
  await press('نشر الإعلان');
  fileTexts.set(...draft);
  await app.update(<PublishScreen key="the next one" />);
  const behave = app.marketplace.misbehave({ path: '/api/listings', how: { status: 503 } });
  await press('نشر الإعلان');
  behave();
  await press('نشر الإعلان');
  screen.getByText('تمت إضافة إعلانك الجديد بنجاح');
  // One request for the older listing, one that got the 503 and one for the retry. If the form
  // mistook the older listing for its own, the third would be missing.
  expect(app.sent('POST /api/listings')).toHaveLength(3);
});

describe('with a photo', () => {
  const photo = { uri: 'file:///cache/a.jpg', name: 'a.jpg', type: 'image/jpeg', size: 12 };
  const JPEG = '/9j/4AAQSkZJRgAB';

  async function pick() {
    // The text has 12 characters, which agrees with the size given in photo.
    fileTexts.set(photo.uri, 'twelve bytes');
    jest.spyOn(pickers, 'media').mockResolvedValueOnce([photo]);
    await press('رفع صور المنتج');
  }

  async function pickAndGoOn() {
    // Fixed values for the checksum and the content, so that the upload doesn't depend on a real
    // image file.
    Object.assign(files, { md5: async () => 'abc', readBase64: async () => JPEG });
    await pick();
    screen.getByLabelText('حذف الصورة المختارة');
    for (const _step of ['photos', 'price']) {
      await press('متابعة');
      await wait(1000);
    }
  }

  test('a photo that is removed while others are copied stays removed', async () => {
    await openDraft({ step: 2 });
    await pick();
    // Taken before the spy is installed. Calling files.copy inside the mock would go through the
    // spy again.
    const { copy } = files;
    jest.spyOn(files, 'copy').mockImplementationOnce(async (...way) => {
      await new Promise((resolve) => setTimeout(resolve, 1000));
      return copy(...way);
    });
    // This copy takes a second, and the first photo is removed meanwhile. When it finishes, the
    // new photo must be added to the current list; adding it to the list from before the removal
    // would show two.
    await pick();
    await press('حذف الصورة المختارة');
    expect(screen.queryByLabelText('حذف الصورة المختارة')).toBeNull();
    await wait(1000);
    expect(screen.getAllByLabelText('حذف الصورة المختارة')).toHaveLength(1);
  });

  test('a listing is not published before its chosen photos are ready', async () => {
    const app = await openDraft({ step: 2 });
    Object.assign(files, { md5: async () => 'abc', readBase64: async () => JPEG });
    fileTexts.set(photo.uri, 'twelve bytes');
    // The picker answers after five seconds, so the form reaches the publish button while the
    // choice is still open. The first press must publish nothing, and the press after the wait
    // must also upload the photo.
    const pickSlowly = () =>
      new Promise<[typeof photo]>((resolve) => setTimeout(() => resolve([photo]), 5000));
    jest.spyOn(pickers, 'media').mockImplementationOnce(pickSlowly);
    await press('رفع صور المنتج');
    for (const _step of ['photos', 'price']) await press('متابعة');
    await press('نشر الإعلان');
    expect(await countPublished(app)).toBe(0);
    await wait(6000);
    await press('نشر الإعلان');
    expect(await countPublished(app)).toBe(1);
    expect(app.sent('POST /api/m/image-uploads')).not.toEqual([]);
  });

  test('a listing can be published from a phone without free storage', async () => {
    const app = await openDraft({ step: 2 });
    broken.add('files.writeText').add('files.remove');
    // Copying the photo fails once, in addition to the draft's writing and removing, so neither
    // the photo nor the text gets a saved copy.
    jest.spyOn(files, 'copy').mockRejectedValueOnce(new Error('No space left on device'));
    await pickAndGoOn();
    // Only saving the draft has failed: the form still has the photo and the text.
    expect(screen.queryByText(FAILED)).toBeNull();
    screen.getByText(/^لم تُحفظ المسودة/);
    // Leaving the screen must not discard the form, which is still needed when the user comes
    // back.
    act(() => router.push('/elsewhere'));
    await wait();
    // The text exists only in memory, so the app must not restart.
    expect(hasUnfinishedWork()).toBe(true);
    act(() => router.back());
    await wait();
    await press('نشر الإعلان');
    expect(await countPublished(app)).toBe(1);
  });

  // Each pattern names a request that publishing waits for. The account changes during its delay
  // of one second, so the rest of the work would run under the wrong user.
  test.each([/my\/listings/, /image-uploads/])(
    'nothing is published if another account signs in during the request to %s',
    async (path) => {
      const app = await openDraft({ step: 2 });
      await pickAndGoOn();
      app.marketplace.misbehave({ path, how: { delay: 1000 } });
      await press('نشر الإعلان');
      await app.signIn('buyer');
      const { fetch } = globalThis;
      // Installed after the sign-in, so it records just the requests that start under the new
      // account. It still passes them on to the real function.
      const fetchMock = jest.fn(fetch);
      globalThis.fetch = fetchMock;
      await wait(10_000);
      const urls = fetchMock.mock.calls.map(([address]) => String(address));
      expect(urls.filter((address) => /image-uploads|api\/listings/.test(address))).toEqual([]);
    },
  );
});

test('the details step is complete before the studio has replied', async () => {
  const app = await openDraft({ cat: 'cars', sub: 'cars-sale', step: 2 });
  // The reply needs two seconds, so the title field checked below must appear while the request is
  // still pending.
  app.marketplace.misbehave({ path: '/api/m/studio', how: { delay: 2000 } });
  await press('رجوع');
  expect(app.sent('GET /api/m/studio')).toHaveLength(1);
  screen.getByLabelText('عنوان الإعلان');
});

test('a draft that cannot be read leads to an empty form with an error', async () => {
  await showScreen(<PublishScreen />, { as: 'seller', prepare: () => broken.add('files.info') });
  screen.getByText(FAILED);
  // The form starts without a category, and the title field appears once one is chosen. This shows
  // that the form is usable despite the error.
  await press('أجهزة وإلكترونيات');
  screen.getByLabelText('عنوان الإعلان');
});

// The first row starts at the review and has to return to the price, the second starts at the
// price and has to return to the details. Messages are matched as patterns, so a beginning such as
// the one in the second row is enough.
test.each<[Partial<ListingForm>, string, string, string]>([
  [{ price: '' }, 'نشر الإعلان', 'أدخل سعرًا صحيحًا بعملة السوق المختار.', 'السعر (EGP)'],
  [{ title: '', step: 3 }, 'متابعة', 'اكتب عنوانًا من 5 أحرف', 'عنوان الإعلان'],
])(
  'a listing with an error opens the step where it can be corrected',
  async (change, button, message, field) => {
    await openDraft(change);
    await press(button);
    screen.getByText(new RegExp(message));
    screen.getByLabelText(field);
  },
);

test('switching the market and back keeps the listing’s countries and prices', async () => {
  const target = (country: MarketCode, price: string) => {
    return { country, cities: [], custom: true, price };
  };
  const app = await openDraft({
    markets: {
      ...emptyMarkets('EG'),
      mode: 'plus',
      fulfilment: 'pickup',
      targets: [target('SA', '310'), target('AE', '320')],
    },
  });
  // Returns the market options of the listing as found in one country's search, or undefined if it
  // isn't listed there.
  const marketOptionsIn = async (country: string) => {
    const query = new URLSearchParams({ country, q: TITLE });
    const { items } = await visitorsOf(app.marketplace).guest.call(`listings?${query}`);
    return items.find(({ title }: { title: string }) => title === TITLE)?.attrs._mko;
  };
  // The form is closed and opened again while the app is set to another market. Countries and
  // prices must survive that in the draft, although they were chosen for EG.
  await act(() => setPreferences({ market: 'SA' }));
  await press('رجوع');
  await wait(1000);
  await app.update(<PublishScreen key="opened again" />);
  await act(() => setPreferences({ market: 'EG' }));
  await press('متابعة');
  await press('نشر الإعلان');
  for (const country of ['EG', 'SA', 'AE']) {
    // The listing has to carry the same options wherever it is found. The texts '310' and '320'
    // have become numbers.
    expect(await marketOptionsIn(country)).toMatchObject({
      t: ['EG', 'SA', 'AE'],
      p: { SA: 310, AE: 320 },
    });
  }
});

test('a business that has been verified in the meantime may choose more countries', async () => {
  const markets = { ...emptyMarkets('EG'), mode: 'plus' as const };
  const { session, marketplace } = await openDraft({ markets, step: 1 });
  const user = session.getState().user!;
  // An unverified business gets the limit of three countries. From here on the marketplace reports
  // it as verified, but the session learns this only when the screen is opened again.
  act(() => session.setState({ user: { ...user, account_type: 'business', verified: false } }));
  screen.getByText('اختر الدول (حتى 3)');
  replaceInReplies(marketplace, /\/me$/, { verified: true });
  act(() => router.push('/elsewhere'));
  await wait();
  act(() => router.back());
  await wait();
  screen.getByText('اختر الدول (حتى 5)');
});

test('an ambiguous price for another country is refused', async () => {
  const targets = [{ country: 'KW' as const, cities: [], custom: true, price: '' }];
  const markets = { ...emptyMarkets('EG'), mode: 'plus' as const, targets };
  const app = await openDraft({ markets: { ...markets, fulfilment: 'pickup' }, step: 3 });
  // Dinars have three decimals, so 12.500 can mean twelve and a half or twelve thousand five
  // hundred. The form refuses to guess, while 12,500 is read as 12500.
  write('السعر في الكويت (KWD)', '12.500');
  await press('متابعة');
  screen.getByText(WHOLE_HELP);

  write('السعر في الكويت (KWD)', '12,500');
  await wait();
  await press('متابعة');
  await press('نشر الإعلان');
  const { items } = await visitorsOf(app.marketplace).seller.call('my/listings?country=EG');
  const listing = items.find(({ title }: { title: string }) => title === TITLE);
  expect(listing.attrs._mko.p).toEqual({ KW: 12_500 });
});

test('an auction is published with its reserve price', async () => {
  const auction = { increment: '100', hours: 72, reserve: '5,000' };
  const app = await openDraft({ options: { ...emptyOptions(), auction } });
  await press('نشر الإعلان');
  const { seller } = visitorsOf(app.marketplace);
  const { items } = await seller.call('my/listings?country=EG');
  const { id } = items.find(({ title }: { title: string }) => title === TITLE);
  // The auction is a record of its own under the listing's id, so the id has to be looked up
  // first. The typed '5,000' must arrive there as the number 5000.
  expect((await seller.call(`auctions/${id}`)).auction).toMatchObject({ reserve_price: 5000 });
});

test('the explanation of a price drop follows the typed lowest price', async () => {
  // 2720 is 80 % of the draft's price of 3400. The explanation must drop it as soon as 2,900 is
  // typed, without a change of step.
  const priceDrop = { pct: 5, days: 7, floor: 2720 };
  await openDraft({ options: { ...emptyOptions(), priceDrop }, step: 3 });
  write('أقل سعر تقبله (EGP)', '2,900');
  screen.getByText(/حتى 2,900 EGP/);
});

test('changing the brand clears the model and keeps all other answers', async () => {
  await openDraft({ cat: 'cars', sub: 'cars-sale', step: 1 });
  const choose = async (field: string, item: string) => {
    await press(field);
    await press(item);
  };
  await choose('الماركة', 'تويوتا');
  await choose('الموديل', 'كورولا');
  write('الشارع (اختياري، لا يظهر للعامة)', 'شارع النصر');
  write('اللون', 'أزرق');
  await choose('الماركة', 'كيا');
  await press('الموديل');
  // With the list of models open, this proves two things: the old choice is cleared, and the list
  // offers no model of the former brand.
  expect(screen.queryByText('كورولا')).toBeNull();
  await press('سبورتاج');
  screen.getByText('سبورتاج');
  screen.getByDisplayValue('أزرق');
  screen.getByDisplayValue('شارع النصر');
});

test('outside Egypt the current location fills in a known city nearby, and others can be typed', async () => {
  await openDraft({ country: 'MA', gov: '', city: '', step: 1 });
  const city = () => screen.getByLabelText('أو اكتب المدينة إن لم تجدها').props.value;
  // The app's list of cities has neither Marrakech nor Mohammedia, which is near Casablanca.
  for (const [lat, lng] of [[31.63, -8] as const, [33.69, -7.38] as const]) {
    setPosition({ lat, lng });
    await press('استخدم موقعي الحالي');
    screen.getByText('لم نجد مدينة قريبة منك. حدّد المدينة بنفسك.');
    // Mohammedia lies close to Casablanca, but the nearest known city must not be filled in for a
    // place that is a different one.
    expect(screen.queryByText('الدار البيضاء · المغرب')).toBeNull();
  }

  // The second name equals a known city. Typing on from it must still work, so the form may not
  // turn the text into a choice and empty the field on the way.
  for (const name of ['الدار البيضا', 'الدار البيضاء', 'الدار البيضاء القديمة']) {
    write('أو اكتب المدينة إن لم تجدها', name);
    expect(city()).toBe(name);
  }
  setPosition({ lat: 33.6, lng: -7.6 });
  await press('استخدم موقعي الحالي');
  screen.getByText('الدار البيضاء · المغرب');
  // The chosen city replaces the typed one, so that the form doesn't hold two different places.
  expect(city()).toBe('');
});

test('going back from the new listing leads to the publish page', async () => {
  const { address } = await openDraft();
  await press('نشر الإعلان');
  await press('مشاهدة إعلاني');
  expect(address()).toMatch(/^\/listing\/\d+$/);
  // The publish page has to be still below the listing in the history, so one step back reaches
  // it.
  act(() => router.back());
  expect(address()).toBe('/screen');
});

test('a draft that could not be saved on a phone without free storage survives publishing another listing in a second form', async () => {
  const app = await openDraft({ step: 1 });
  broken.add('files.writeText');
  write('عنوان الإعلان', 'عدسة لم تُستعمل');
  await wait(1000);
  screen.getByText(/^لم تُحفظ المسودة/);
  act(() => router.push('/screen?tabs=others'));
  await wait();
  // The failed write left the file as it was, so the second form opens with the original title at
  // step 1 and needs three steps to the review.
  for (const _step of ['details', 'photos', 'price']) await press('متابعة');
  await press('نشر الإعلان');
  expect(await countPublished(app)).toBe(1);
  act(() => router.back());
  await wait();
  // The first form's text was never written to the file. Publishing from the second form must not
  // clear or replace it.
  screen.getByDisplayValue('عدسة لم تُستعمل');
});

test('the form for another listing keeps the place', async () => {
  const app = await openDraft();
  await press('نشر الإعلان');
  await press('إضافة إعلان آخر');
  await press('أجهزة وإلكترونيات');
  // The place comes from the published form, while the category has to be chosen again and the
  // title is empty.
  screen.getByText('مدينة نصر');
  expect(screen.getByLabelText('عنوان الإعلان')).toHaveProp('value', '');
  expect(await countPublished(app)).toBe(1);
});
