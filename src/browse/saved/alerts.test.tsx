/*
 * Tests saving a search, the price alert button and the status line of a search. The first tests
 * draw a component against a test marketplace, press and type by the visible Arabic labels, then
 * compare the requests that were sent. The last one calls searchStatus directly.
 */
import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import type { SavedSearch } from '@/core/wire/alerts';
import { setLanguage } from '@/locale/language';
import { press, showScreen, wait, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { PriceWatchButton } from './PriceWatchButton';
import { SaveSearchSheet } from './SaveSearchSheet';
import { searchStatus } from './texts';

test('a search needs a name to be saved, and the sheet stays open until it is saved', async () => {
  const onClose = jest.fn();
  // The page is there to be dropped: the saved query below has no page, but has gained the
  // country.
  const query = { cat: 'cars', page: 3 };
  const { marketplace, sent } = await showScreen(
    <SaveSearchSheet visible defaultTitle="سيارات" query={query} onClose={onClose} />,
    { as: 'buyer' },
  );
  const saveRequests = () => sent('POST /api/m/saved-searches');
  await wait(500);
  // A name of spaces counts as empty, so pressing save must send nothing.
  write('اسم البحث', '   ');
  await press('احفظ وفعّل التنبيه');
  expect(saveRequests()).toEqual([]);

  write('اسم البحث', ' عربية العيلة ');
  await press('أسبوعي');
  await press('إشعار على الهاتف');
  marketplace.misbehave({ path: '/api/m/saved-searches', how: { status: 503 } });
  await press('احفظ وفعّل التنبيه');
  expect(onClose).not.toHaveBeenCalled();

  marketplace.behave();
  await press('احفظ وفعّل التنبيه');
  // The failed attempt may be in the list too, so the last request is the one compared. Its title
  // has lost the spaces typed around it.
  expect(saveRequests().at(-1)).toEqual({
    title: 'عربية العيلة',
    query: { country: 'EG', cat: 'cars' },
    frequency: 'weekly',
    push: false,
    available: false,
  });
  await wait(500);
  expect(onClose).toHaveBeenCalled();
});

const SOFA = `
كنبة ثلاثة مقاعد
living | 1000 | المعادي | mona | 1h | sofa blue |
condition=مستعمل
نظيفة.
`;
const TITLE = 'نبّهني إذا قام المعلن بتخفيض السعر';
const button = (listingId: number) => (
  <PriceWatchButton listing={listingId} price={1000} currency="ج.م" />
);

test('a price alert takes a target below the price, and shows changes made elsewhere', async () => {
  // The sofa can be published only through the marketplace that showScreen returns. The button
  // therefore starts with listing 0 and gets the real number from update.
  const { marketplace, sent, update } = await showScreen(button(0), { as: 'buyer' });
  const [listing = 0] = marketplace.publish(SOFA);
  await update(button(listing));
  const watchRequests = () => sent('POST /api/m/price-watch');
  await press(TITLE);
  await wait(500);
  const targetLabel = 'نبّهني إذا وصل السعر إلى (اختياري، ج.م)';
  // Equal to the price of 1000, so not below it: no request may follow.
  write(targetLabel, '1000');
  await press('فعّل التنبيه');
  expect(watchRequests()).toEqual([]);

  // Arabic digits have to arrive at the server as the number 900.
  write(targetLabel, '٩٠٠');
  await press('فعّل التنبيه');
  await wait(500);
  expect(watchRequests()).toEqual([{ listing, on: true, target: 900 }]);
  screen.getByText('مفعّل — سننبهك عند 900 ج.م أو أقل');

  const unwatched = 'إشعار فوري، ويمكنك تحديد السعر الذي تنتظره';
  // A second press turns the alert off again, which brings back the first text.
  await press(TITLE);
  screen.getByText(unwatched);

  // Turned on and off on another page, such as the list of alerts.
  for (const [on, text] of [
    [true, 'مفعّل — يصلك إشعار فور أي تخفيض'],
    [false, unwatched],
  ] as const) {
    // The state changes on the server while the button's page is covered, so the new text can only
    // come from asking again after the return.
    act(() => router.push('/elsewhere'));
    await visitorsOf(marketplace).buyer.call('price-watch', { listing, on });
    act(() => router.back());
    await wait();
    screen.getByText(text);
  }
});

test('a guest who turns on a price alert is led to sign-in', async () => {
  const { address, sent } = await showScreen(button(1001));
  await press(TITLE);
  expect(address()).toBe('/auth');
  // The guest must reach sign-in without the app asking for the state of an alert.
  expect(sent('GET /api/m/price-watch')).toEqual([]);
});

// Two matches have their own case because Arabic uses a dual form there, without a digit.
test.each([
  ['ar', 12, '12 نتيجة طابقت منذ الحفظ · 3 جديد منذ آخر زيارة'],
  ['ar', 2, 'نتيجتان طابقتا منذ الحفظ · 3 جديد منذ آخر زيارة'],
  ['en', 12, '12 results since you saved this search · 3 new since your last visit'],
] as const)('in %s the status of a search with %d matches is: %s', (language, matched, line) => {
  setLanguage(language);
  // With only these two fields set, searchStatus passes its earlier returns and reaches the
  // counts.
  expect(searchStatus({ matched, fresh: 3 } as SavedSearch)).toBe(line);
});
