/*
 * Tests how a form changes as a whole: edits that reset dependent values, a switch of home market,
 * saving and restoring a draft, and starting another listing from a finished one. It also covers
 * the price hint worked out from similar listings. Most cases start from one partly filled
 * Egyptian form and compare the fields that matter.
 */
import type { MarketCode } from '@/locale/markets';

import { emptyMarkets, type MarketsDraft } from '../marketsDraft';
import { emptyOptions } from '../options';
import { requestedMarkets } from '../visibility';
import {
  anotherForm,
  draftOf,
  emptyForm,
  forHomeMarket,
  formOfDraft,
  withChange,
  type ListingForm,
} from './form';
import { hintFor } from './priceHint';

const begunForm: ListingForm = {
  ...emptyForm('EG', '01012345678'),
  cat: 'mobiles',
  sub: 'phones',
  title: 'هاتف جديد',
  gov: '1',
  city: '101',
  price: '900',
};
const target = (country: MarketCode) => ({ country, cities: [], custom: false, price: '' });
/**
 * The first argument is where the item is, the others are where it is sold. `abroad('EG', 'EG')`
 * is thus an Egyptian item sold in Egypt, seen from another home market.
 */
const abroad = (item: MarketCode, ...targets: MarketCode[]): MarketsDraft => ({
  ...emptyMarkets(item),
  mode: 'abroad',
  fulfilment: 'pickup',
  targets: targets.map(target),
});
const giftOptions = { ...emptyOptions(), free: true };

// Each row holds a name, changes to the starting form, the edit, and the fields expected
// afterwards. A new governorate clears the city unless the same edit brings one.
test.each<[string, Partial<ListingForm>, Partial<ListingForm>, Partial<ListingForm>]>([
  ['another category clears the answers', {}, { cat: 'cars' }, { sub: '', attrs: {} }],
  ['the same category keeps the answers', {}, { cat: 'mobiles' }, { sub: 'phones' }],
  ['another governorate clears the city', {}, { gov: '2' }, { city: '' }],
  [
    'governorate and city can be set together',
    {},
    { gov: '2', city: '201' },
    { gov: '2', city: '201' },
  ],
  [
    'moving the item to another country clears its city',
    {},
    { markets: abroad('SA', 'SA') },
    { country: 'SA', gov: '', city: '' },
  ],
  ['a gift gets the price 0', {}, { options: giftOptions }, { price: '0' }],
  [
    'an item that is no longer a gift has no price',
    { options: giftOptions, price: '0' },
    { options: emptyOptions() },
    { price: '' },
  ],
])('%s', (_name, before, change, after) => {
  expect(withChange({ ...begunForm, ...before }, change, 'EG')).toMatchObject(after);
});

describe('forHomeMarket, after the seller has chosen another market,', () => {
  test('returns an empty form for that market if nothing was typed', () => {
    expect(forHomeMarket(emptyForm('EG', '1'), 'SA')).toEqual(emptyForm('SA', '1'));
  });

  test('shows an item as abroad that was for sale at home, and restores that on return', () => {
    const movedForm = forHomeMarket(begunForm, 'SA');
    expect(movedForm).toMatchObject({ country: 'EG', city: '101', markets: abroad('EG', 'EG') });
    expect(forHomeMarket(movedForm, 'EG').markets).toEqual(emptyMarkets('EG'));
  });

  // Home may be the item's country, one of the targets or neither. The countries asked for must
  // stay the same three; they are sorted because their order isn't part of the rule.
  test.each<MarketCode>(['EG', 'SA', 'KW'])('keeps the listing’s countries in %s', (home) => {
    const markets: MarketsDraft = { ...abroad('EG', 'SA', 'AE'), mode: 'plus' };
    const movedForm = forHomeMarket({ ...begunForm, markets }, home);
    expect(requestedMarkets(movedForm.markets, home).sort()).toEqual(['AE', 'EG', 'SA']);
  });
});

test('formOfDraft restores a whole draft, even one of an older version', () => {
  const form = {
    ...begunForm,
    options: giftOptions,
    price: '0',
    contactMode: 'chat' as const,
    step: 4,
  };
  expect(formOfDraft(draftOf(form), 'EG', '')).toEqual(form);
  // Drops three keys to imitate an older draft. Restoring it must fill them with the values of an
  // empty form.
  const { options: _o, contactMode: _c, phoneDisplay: _p, ...oldDraft } = draftOf(begunForm);
  // Steps outside 0 to 4 are brought to the nearest end: 7 becomes 4 and -1 becomes 0.
  expect(formOfDraft({ ...oldDraft, step: 7 }, 'EG', '')).toEqual({ ...begunForm, step: 4 });
  expect(formOfDraft({ ...oldDraft, step: -1 }, 'EG', '').step).toBe(0);
});

test('anotherForm keeps a place in the home country, but no gift, auction or price drop', () => {
  const keptOptions = { ...emptyOptions(), delivery: ['shipping' as const], swap: true };
  const auction = { increment: 10, hours: 72 };
  const priceDrop = { pct: 5, days: 3, floor: 100 };
  // Each kind of sale is added to the same kept options, so the result must equal those options
  // exactly, with delivery and swap intact.
  for (const sale of [{ free: true }, { auction }, { priceDrop }]) {
    const next = anotherForm({ ...begunForm, options: { ...keptOptions, ...sale } }, 'EG');
    expect(next).toMatchObject({ title: '', city: '101', price: '' });
    expect(next.options).toEqual(keptOptions);
  }
  const inRiyadh = { ...begunForm, country: 'SA' as const, localCity: 'الرياض', city: '' };
  expect(anotherForm(inRiyadh, 'EG')).toMatchObject({ country: 'EG', localCity: '' });
});

test('hintFor only compares prices in the same currency', () => {
  const listing = (price: number, currency = 'EGP') => ({ id: price, title: '', price, currency });
  const hint = (...listings: ReturnType<typeof listing>[]) => hintFor(begunForm, listings);
  expect(hint(listing(400), listing(100), listing(300), listing(200))).toContain(
    'بين 100 و400 EGP، من 4',
  );
  // With five prices the lowest and highest, 100 and 500, fall outside the range, whereas four
  // prices give the full 100 to 400. The arrow function matters: `map(listing)` would pass the
  // index as the currency.
  expect(hint(...[500, 100, 300, 200, 400].map((price) => listing(price)))).toContain(
    'بين 200 و400',
  );
  // The zero price and the one in SAR don't count, which leaves two listings, too few for a range.
  expect(hint(listing(100), listing(200), listing(0), listing(300, 'SAR'))).toContain(
    'لا توجد إعلانات مشابهة كافية',
  );
});
