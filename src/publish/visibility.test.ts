import { listingMarkets } from '@/classifieds/markets';

import { draftFromVisibility, emptyMarkets, marketsPayload } from './marketsDraft';
import {
  parseVisibility,
  visibilityAttrs,
  visibilityFromAttrs,
  type VisibilityContext,
} from './visibility';

const seller: VisibilityContext = { home: 'EG', cat: 'mobiles', business: false };
const choice = { mode: 'plus', fulfilment: 'arrange', targets: [{ country: 'SA' }] };
const parse = (change: object, context: Partial<VisibilityContext> = {}) =>
  parseVisibility({ ...choice, ...change }, { ...seller, ...context });
const to = (...countries: string[]) => ({ targets: countries.map((country) => ({ country })) });
const sa = (target: object) => ({ targets: [{ country: 'SA', ...target }] });

describe('what a seller may not choose', () => {
  test.each<[string, object, Partial<VisibilityContext>, string]>([
    ['animals abroad', {}, { cat: 'animals' }, 'هذا القسم يُعلن فيه داخل دولتك فقط.'],
    ['no market', to('FR'), {}, 'اختر دولًا أخرى غير دولتك.'],
    ['the home market', to('EG'), {}, 'اختر دولًا أخرى غير دولتك.'],
    ['nowhere', to(), {}, 'اختر دولة واحدة على الأقل يظهر فيها إعلانك.'],
    [
      'four markets',
      to('SA', 'AE', 'KW', 'QA'),
      {},
      'يمكن اختيار 3 دول بحد أقصى للحساب الفردي، و5 للحسابات التجارية الموثّقة.',
    ],
    [
      'six for a business',
      to('SA', 'AE', 'KW', 'QA', 'OM', 'BH'),
      { business: true },
      'يمكن اختيار 5 دول بحد أقصى.',
    ],
    ['an unknown city', sa({ cities: ['أتلانتس'] }), {}, 'مدينة غير معروفة في السعودية.'],
    [
      'no way to receive it',
      { fulfilment: '' },
      {},
      'اختر طريقة الاستلام للمشترين من الدول الأخرى.',
    ],
    ['goods by wire', { fulfilment: 'remote' }, {}, '«عن بُعد» متاح للخدمات والوظائف فقط.'],
    [
      'a car unconfirmed',
      {},
      { cat: 'cars' },
      'السلعة في مصر. أكّد أنك تستطيع البيع لمشترٍ في دولة أخرى.',
    ],
    ['a job of no kind', {}, { cat: 'jobs' }, 'اختر نوع مكان العمل: حضوري أو هجين أو عن بُعد.'],
    [
      'one desk in two countries',
      { workplace: 'onsite' },
      { cat: 'jobs' },
      'الوظيفة الحضورية تُعلن في دولة واحدة. اختر «عن بُعد» أو «هجين» لعدة دول.',
    ],
  ])('%s', (_name, change, context, sentence) => {
    expect(() => parse(change, context)).toThrow(sentence);
  });

  test.each(['{broken', 'null', [], 5])('%j is no choice', (source) => {
    expect(() => parseVisibility(source, seller)).toThrow('اختيار دول الظهور غير صالح.');
  });
});

test('anything but another mode stays at home', () => {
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
])('the own price %j is %j', (price, read) => {
  expect(parse(sa({ price })).targets[0]?.price).toBe(read);
});

test.each(['0', 'abc', '-5', '1.500', '2147483648'])('the own price %j is refused', (price) => {
  expect(() => parse(sa({ price }))).toThrow('أدخل سعرًا صحيحًا بعملة السعودية.');
});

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

test('an item sold only abroad stands in the first market chosen', () => {
  expect(parse({ mode: 'abroad', item: 'EGY', ...to('AE', 'SA') }).item).toBe('AE');
});

test('a choice survives the listing, the form and the way to the server', () => {
  const chosen = parse(
    {
      targets: [{ country: 'SA', cities: ['الرياض'], price: '900' }, { country: 'AE' }],
      workplace: 'remote',
      residency: ['EG', 'XX', 'EG', 'SA'],
    },
    { cat: 'jobs' },
  );
  const stored = visibilityFromAttrs(
    { _market: 'EG', ...visibilityAttrs(chosen, ['EG'], 'EG') },
    'EG',
  );
  expect(stored).toEqual(chosen);
  const sent = JSON.stringify(marketsPayload(draftFromVisibility(stored)));
  expect(parseVisibility(sent, { ...seller, cat: 'jobs' })).toEqual(chosen);
});

test('a price for another country leaves in plain digits, however it was typed', () => {
  const draft = draftFromVisibility(parse({ targets: [{ country: 'KW', price: '900' }] }));
  const typed = draft.targets.map((target) => ({ ...target, price: '12,500' }));
  expect(marketsPayload({ ...draft, targets: typed }).targets).toMatchObject([{ price: '12500' }]);
});

test('leftovers of a choice at home are not sent', () => {
  const draft = { ...draftFromVisibility(parse({})), mode: 'home' as const };
  expect(marketsPayload(draft)).toMatchObject({ mode: 'home', targets: [] });
  expect(marketsPayload(emptyMarkets('EG'))).not.toHaveProperty('item');
});

test('where older listings are shown', () => {
  expect(visibilityFromAttrs({ _market: 'SA' }, 'EG')).toMatchObject({
    mode: 'abroad',
    targets: [{ country: 'SA' }],
    fulfilment: 'pickup',
  });
  expect(listingMarkets({ _mk: [] })).toEqual([]);
  expect(listingMarkets(undefined)).toEqual(['EG']);
});
