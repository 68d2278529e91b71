/*
 * Tests the article and information screens against a simulated marketplace server. `showScreen`
 * renders a screen with route parameters, and its helpers give the requests sent and the address
 * reached. Server failures are set up in `prepare`, so that they are in place for the screen's
 * first request.
 */
import { screen } from '@testing-library/react-native';

import { press, showScreen, wait } from '@/testing/showScreen';

import type { Marketplace } from '../../../server/marketplace';
import { ArticleScreen } from './ArticleScreen';
import { ArticlesScreen } from './ArticlesScreen';
import { InfoScreen } from './InfoScreen';

/**
 * Requests for pages and articles get the status 500, so the screens have to do without the
 * server's texts.
 */
const goOffline = (market: Marketplace) =>
  void market.misbehave({ path: /pages|articles/, how: { status: 500 } });

/**
 * The cases below name buttons by their position here, so the order matters: `[0, 2]` means the
 * link to the articles and the one to the full terms.
 */
const BUTTONS = [
  'أخبار ومقالات تافريو',
  'سياسة الخصوصية الكاملة',
  'شروط الاستخدام الكاملة',
  'طلب حذف الحساب',
];

// A missing kind and `constructor` both expect the terms. `faq` has no built-in text and expects
// the error message.
test.each([
  [undefined, 'التعامل الآمن', [2]],
  ['constructor', 'التعامل الآمن', [2]],
  ['faq', 'المحتوى غير متاح الآن. تحقق من الاتصال وحاول لاحقًا.', [0, 2]],
  ['about', 'قبل أي دفع', [1, 2, 3]],
  ['privacy', 'ما نحفظه', [1, 3]],
])('without the server "%s" shows a built-in text or an error', async (kind, sentence, buttons) => {
  await showScreen(<InfoScreen />, { params: kind ? { kind } : {}, prepare: goOffline });
  screen.getByText(sentence);
  // The whole list is compared, so a surplus button fails the test just like a missing one.
  expect(BUTTONS.filter((title) => screen.queryByText(title))).toEqual(
    buttons.map((index) => BUTTONS[index]),
  );
});

test('the page of the server replaces the built-in one', async () => {
  await showScreen(<InfoScreen />, { params: { kind: 'terms' } });
  screen.getByText('حسابك');
  // Both the server's page and the built-in one have this text, so a single match means that they
  // are not shown together.
  expect(screen.getAllByText('التعامل الآمن')).toHaveLength(1);
});

test('articles are loaded by kind, always within the category of the link', async () => {
  const { sent, address } = await showScreen(<ArticlesScreen />, {
    params: { kind: 'rumour', cat: 'cars' },
  });
  await press('تقييم');
  screen.getByText('لا مقالات بعد');
  await press('دليل');
  // The unknown kind `rumour` is missing from the first request, while the category is in all
  // three.
  expect(sent('GET /api/m/articles')).toEqual([
    { cat: 'cars' },
    { kind: 'review', cat: 'cars' },
    { kind: 'guide', cat: 'cars' },
  ]);
  await press('قبل أن تشتري سيارة مستعملة: عشر دقائق توفر عليك الكثير');
  expect(address()).toBe('/articles/used-car-check');
});

// The cases fail for a capital, a space, and a length one above the limit of 60.
test.each(['Cars', 'a b', 'a'.repeat(61)])('the invalid category "%s" is ignored', async (cat) => {
  const { sent } = await showScreen(<ArticlesScreen />, { params: { cat } });
  expect(sent('GET /api/m/articles')).toEqual([{}]);
});

test('an article leads to listings of its category, and to related articles', async () => {
  const { address } = await showScreen(<ArticleScreen />, { params: { slug: 'used-phone-check' } });
  await wait();
  screen.getByText(/^دليل · .* · فريق تافريو$/);
  screen.getByText('استئجار شقة: أسئلة تطرحها قبل التوقيع');
  await press('تصفح إعلانات هذا القسم');
  expect(address()).toBe('/(tabs)/categories?cat=mobiles');
});

test('the version and the buttons wait at most a second for the page', async () => {
  await showScreen(<InfoScreen />, {
    params: { kind: 'about' },
    // Unlike an error, a hanging reply leaves the page undefined, so only the time limit can bring
    // up the buttons.
    prepare: (market) => void market.misbehave({ path: /pages/, how: 'hang' }),
  });
  await wait(1000);
  // The first button leads to the articles and does not belong to `about`.
  for (const words of ['قبل أي دفع', 'الإصدار', ...BUTTONS.slice(1)]) screen.getByText(words);
});
