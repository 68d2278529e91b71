/*
 * Pins the points and open tips of listingQuality. Each row changes one aspect of a listing that
 * scores 100, so the difference shows what that aspect costs. An exclamation mark after a key in
 * the expected tips stands for the level "warn".
 */
import { listingQuality, type QualityInput } from './model';

/**
 * Reaches 100 as 30 for photos, 20 for the title, 25 for the body, 10 for the price and 15 for
 * specs, which are granted in full because it has no fields.
 */
const COMPLETE_LISTING: QualityInput = {
  title: 'كاميرا كانون 250D بعدستين',
  body: 'و'.repeat(120),
  price: '9000',
  free: false,
  images: 3,
  attrs: {},
};
const fields = ['أ', 'ب', 'ج', 'د', 'هـ'].map((label, index) => ({ key: `k${index}`, label }));
const filledSpecs = (count: number) =>
  Object.fromEntries(fields.slice(0, count).map(({ key }) => [key, '1']));

// Two photos earn 18 instead of 30, hence 88. Two of five specs earn 6 of 15 and warn, as less
// than half are filled; three earn 9 and give a mere tip.
test.each<[string, Partial<QualityInput>, score: number, tips: string[]]>([
  ['that is complete', {}, 100, []],
  ['that is free', { free: true, price: '0' }, 100, []],
  [
    'that is empty',
    { title: ' ', body: '', price: '', images: 0 },
    15,
    ['photos!', 'title!', 'body!', 'price!'],
  ],
  ['with two photos', { images: 2 }, 88, ['photos']],
  ['with a title of 90', { title: 'اب'.repeat(45) }, 100, []],
  ['with a title of 91', { title: `${'اب'.repeat(45)}ج` }, 94, ['title']],
  ['with a number in its title', { title: 'كاميرا للبيع +٠١٠ ١٢٣-٤٥٦٧٨' }, 92, ['title-contact!']],
  ['with a year in its title', { title: 'سيارة موديل 2019 للبيع' }, 100, []],
  ['that shouts', { title: 'كاميرا للبيع بسعر جيد!!!' }, 100, ['title-noise']],
  ['that stretches', { title: 'كاميرا جميلةةةةة جدًا' }, 100, ['title-noise']],
  ['with a link', { body: `${'و'.repeat(120)} HTTPS://x.example` }, 100, ['body-link!']],
  ['with 2 of 5 specs', { fields, attrs: filledSpecs(2) }, 91, ['attrs!']],
  ['with 3 of 5 specs', { fields, attrs: filledSpecs(3) }, 94, ['attrs']],
  ['with all specs', { fields, attrs: filledSpecs(5) }, 100, []],
])('listingQuality of a listing %s: %j scores %d, with the tips %j', (_, change, score, tips) => {
  const report = listingQuality({ ...COMPLETE_LISTING, ...change });
  const openTips = report.tips.filter(({ level }) => level !== 'ok');
  expect([
    report.score,
    openTips.map(({ key, level }) => key + (level === 'warn' ? '!' : '')),
  ]).toEqual([score, tips]);
});

// Only the first spec is filled, so four are missing and the fourth must not be named. The specs
// are rated last, which is why their tip is the last one.
test('the first three missing specs are named', () => {
  const { tips } = listingQuality({ ...COMPLETE_LISTING, fields, attrs: filledSpecs(1) });
  expect(tips.at(-1)!.text).toBe('أكمل المواصفات (1 من 5): ب، ج، د.');
});
