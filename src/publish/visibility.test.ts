/*
 * Tests how a choice of markets is checked, stored and sent. Most cases start from one valid
 * choice and change a single part, so an error or result can be traced to that part. The later
 * tests follow a checked choice through the listing's attributes, the form's draft and the
 * payload, and the last one reads listings stored without the newer options.
 */
import { listingMarkets } from '@/classifieds/markets';

import { draftFromVisibility, emptyMarkets, marketsPayload } from './marketsDraft';
import {
  parseVisibility,
  visibilityAttrs,
  visibilityFromAttrs,
  type VisibilityContext,
} from './visibility';

/**
 * "mobiles" is in none of the categories with special rules, so the cases that need such a rule
 * set their own `cat`.
 */
const sellerContext: VisibilityContext = { home: 'EG', cat: 'mobiles', business: false };
const choice = { mode: 'plus', fulfilment: 'arrange', targets: [{ country: 'SA' }] };
/**
 * The merge is shallow: `targets` in a change replaces the whole list, not single entries.
 */
const parse = (change: object, context: Partial<VisibilityContext> = {}) =>
  parseVisibility({ ...choice, ...change }, { ...sellerContext, ...context });
const targetsIn = (...countries: string[]) => ({
  targets: countries.map((country) => ({ country })),
});
const saudiTarget = (target: object) => ({ targets: [{ country: 'SA', ...target }] });

describe('parseVisibility refuses', () => {
  // The order of the checks matters: a category limited to the home market is refused before its
  // targets are read. The on-site job fails because mode "plus" adds the home market, which makes
  // EG and SA two markets.
  test.each<[string, object, Partial<VisibilityContext>, string]>([
    ['animals abroad', {}, { cat: 'animals' }, 'هذا القسم يُعلن فيه داخل دولتك فقط.'],
    ['an unknown market', targetsIn('FR'), {}, 'اختر دولًا أخرى غير دولتك.'],
    ['the home market', targetsIn('EG'), {}, 'اختر دولًا أخرى غير دولتك.'],
    ['an empty list of markets', targetsIn(), {}, 'اختر دولة واحدة على الأقل يظهر فيها إعلانك.'],
    [
      'four markets',
      targetsIn('SA', 'AE', 'KW', 'QA'),
      {},
      'يمكن اختيار 3 دول بحد أقصى للحساب الفردي، و5 للحسابات التجارية الموثّقة.',
    ],
    [
      'six for a business',
      targetsIn('SA', 'AE', 'KW', 'QA', 'OM', 'BH'),
      { business: true },
      'يمكن اختيار 5 دول بحد أقصى.',
    ],
    ['an unknown city', saudiTarget({ cities: ['أتلانتس'] }), {}, 'مدينة غير معروفة في السعودية.'],
    [
      'no way to receive it',
      { fulfilment: '' },
      {},
      'اختر طريقة الاستلام للمشترين من الدول الأخرى.',
    ],
    [
      'remote delivery of goods',
      { fulfilment: 'remote' },
      {},
      '«عن بُعد» متاح للخدمات والوظائف فقط.',
    ],
    [
      'a car without the seller’s confirmation',
      {},
      { cat: 'cars' },
      'السلعة في مصر. أكّد أنك تستطيع البيع لمشترٍ في دولة أخرى.',
    ],
    [
      'a job without a kind of workplace',
      {},
      { cat: 'jobs' },
      'اختر نوع مكان العمل: حضوري أو هجين أو عن بُعد.',
    ],
    [
      'an on-site job in two countries',
      { workplace: 'onsite' },
      { cat: 'jobs' },
      'الوظيفة الحضورية تُعلن في دولة واحدة. اختر «عن بُعد» أو «هجين» لعدة دول.',
    ],
  ])('%s', (_name, change, context, sentence) => {
    expect(() => parse(change, context)).toThrow(sentence);
  });

  // Broken JSON is turned into null, so all four inputs end at the same check for a record.
  test.each(['{broken', 'null', [], 5])('the invalid input %j', (source) => {
    expect(() => parseVisibility(source, sellerContext)).toThrow('اختيار دول الظهور غير صالح.');
  });
});

// Home mode returns before the category check, so even "animals" passes, and the chosen SA is
// dropped.
test('parseVisibility takes an unknown mode for "home"', () => {
  expect(parse({ mode: 'everywhere' }, { cat: 'animals' })).toEqual({
    mode: 'home',
    item: 'EG',
    targets: [],
    fulfilment: null,
  });
});

test.each([
  ['1,500 ر.س', 1500],
  ['ر.س 1500', 1500],
  ['١٥٠٠', 1500],
  ['1٥00', 1500],
  ['12.5', 13],
  ['', null],
])('parseVisibility reads the price %j as %j', (price, read) => {
  expect(parse(saudiTarget({ price })).targets[0]?.price).toBe(read);
});

// "1.500" is ambiguous and becomes NaN, which fails the comparison with 0. The minus sign isn't
// stripped, or "-5" would pass as 5. The last price is above `HIGHEST_PRICE`.
test.each(['0', 'abc', '-5', '1.500', '2147483648'])(
  'parseVisibility refuses the price %j',
  (price) => {
    expect(() => parse(saudiTarget({ price }))).toThrow('أدخل سعرًا صحيحًا بعملة السعودية.');
  },
);

// The first entry for a market wins, so the second SA without cities doesn't widen the choice to
// the whole country. Cities are trimmed before duplicates are removed.
test('repeated markets and cities count once, blank cities mean the whole market', () => {
  const { targets } = parse({
    targets: [
      { country: 'SA', cities: ['الرياض', ' الرياض '] },
      { country: 'SA' },
      { country: 'AE', cities: [' '] },
    ],
  });
  expect(targets.map((target) => target.cities)).toEqual([['الرياض'], null]);
});

// "EGY" is no market code, so the item's market falls back to the first target, here AE. In mode
// "plus" it would fall back to the home market.
test('an item sold only abroad is in the first chosen market', () => {
  expect(parse({ mode: 'abroad', item: 'EGY', ...targetsIn('AE', 'SA') }).item).toBe('AE');
});

test('the choice stays the same after it was stored, edited and sent', () => {
  const visibility = parse(
    {
      targets: [{ country: 'SA', cities: ['الرياض'], price: '900' }, { country: 'AE' }],
      workplace: 'remote',
      residency: ['EG', 'XX', 'EG', 'SA'],
    },
    { cat: 'jobs' },
  );
  // `visibilityAttrs` doesn't write `_market`, so it is added here. Only EG is active, which shows
  // that the targets come from the stored request and not from the active markets.
  const storedVisibility = visibilityFromAttrs(
    { _market: 'EG', ...visibilityAttrs(visibility, ['EG'], 'EG') },
    'EG',
  );
  expect(storedVisibility).toEqual(visibility);
  const payload = JSON.stringify(marketsPayload(draftFromVisibility(storedVisibility)));
  // The payload must pass the same checks again, including the one for a job's workplace.
  expect(parseVisibility(payload, { ...sellerContext, cat: 'jobs' })).toEqual(visibility);
});

test('marketsPayload has prices in plain digits', () => {
  const draft = draftFromVisibility(parse({ targets: [{ country: 'KW', price: '900' }] }));
  const typedTargets = draft.targets.map((target) => ({ ...target, price: '12,500' }));
  expect(marketsPayload({ ...draft, targets: typedTargets }).targets).toMatchObject([
    { price: '12500' },
  ]);
});

// The draft still holds SA after the switch to home; only the payload omits it.
test('marketsPayload leaves out the chosen markets of a listing shown at home only', () => {
  const draft = { ...draftFromVisibility(parse({})), mode: 'home' as const };
  expect(marketsPayload(draft)).toMatchObject({ mode: 'home', targets: [] });
  expect(marketsPayload(emptyMarkets('EG'))).not.toHaveProperty('item');
});

test('visibilityFromAttrs and listingMarkets read older listings', () => {
  // With no stored options, an item outside the home market is read as shown abroad, in its own
  // market only.
  expect(visibilityFromAttrs({ _market: 'SA' }, 'EG')).toMatchObject({
    mode: 'abroad',
    targets: [{ country: 'SA' }],
    fulfilment: 'pickup',
  });
  // An empty list of active markets stays empty; the default EG applies when there are no
  // attributes at all.
  expect(listingMarkets({ _mk: [] })).toEqual([]);
  expect(listingMarkets(undefined)).toEqual(['EG']);
});
