/*
 * Tests the checks that guard each step of the form, and the place check that the details step
 * uses. One form that passes is the base, and each case changes just what it is about, so a
 * failure points to that change. The tables cover refusals with their messages, accepted edge
 * cases, and the field that an error names.
 */
import { CODE_CATEGORIES } from '@/classifieds/codeCategories';
import { EMPTY_META } from '@/core/wire/meta';
import { WHOLE_HELP } from '@/kit/forms/formModel';

import {
  checkedCategory,
  checkedContact,
  checkedDetails,
  checkedPrice,
  type Check,
} from './checks';
import { emptyForm, type ListingForm } from './form';
import { checkedPlace } from './place';

/**
 * The fields of each category come from `CODE_CATEGORIES`, so the details check runs against those
 * definitions rather than made-up ones.
 */
const context = {
  home: 'EG' as const,
  isBusiness: false,
  meta: {
    ...EMPTY_META,
    attrs: Object.fromEntries(CODE_CATEGORIES.map(({ slug, attrs }) => [slug, attrs])),
  },
};
const form: ListingForm = {
  ...emptyForm('EG', '01012345678'),
  cat: 'electronics',
  sub: 'cameras',
  title: 'كاميرا فورية',
  city: '101',
  price: '900',
};
/**
 * `custom: true` makes the target's own price count. `checkedDetails` turns it off in its copy,
 * which is why the same change passes there and fails in `checkedPrice`.
 */
const withSaudiPrice = (price: string): Partial<ListingForm> => ({
  markets: {
    ...form.markets,
    mode: 'plus',
    fulfilment: 'arrange',
    targets: [{ country: 'SA', cities: [], custom: true, price }],
  },
});
/**
 * Returns a function, since `toThrow` has to make the call itself. The merge is shallow: a changed
 * `attrs` or `markets` replaces the whole object.
 */
const checking = (check: Check, change: Partial<ListingForm>) => () =>
  check({ ...form, ...change }, context);

const DETAILS_ERROR = 'اختر القسم الفرعي والمدينة واكتب عنوانًا من 5 أحرف على الأقل.';
const PRICE_ERROR = 'أدخل سعرًا صحيحًا بعملة السوق المختار.';
const giftOptions = { ...form.options, free: true };

// The padded title has 7 characters but 3 once trimmed, below the minimum of 5. The one-letter
// region isn't empty, so it gets past that test and is refused by `checkedPlace`.
test.each<[Check, Partial<ListingForm>, string]>([
  [checkedCategory, { cat: '' }, 'اختر القسم أولًا.'],
  [checkedDetails, { title: '  كام  ' }, DETAILS_ERROR],
  [checkedDetails, { city: '' }, DETAILS_ERROR],
  [checkedDetails, { country: 'MA', localCity: 'الرباط' }, 'أكمل حقل المحافظة أو المنطقة.'],
  [
    checkedDetails,
    { country: 'SA', localCity: 'الرياض', region: 'ا' },
    'أدخل المدينة والمنطقة أو الإمارة.',
  ],
  [checkedPrice, { price: '' }, PRICE_ERROR],
  [checkedPrice, { price: '1e5' }, WHOLE_HELP],
  [checkedPrice, { price: '12.500' }, WHOLE_HELP],
  [checkedPrice, { price: '2147483648' }, 'أعلى سعر يمكن نشره 2,147,483,647.'],
  [checkedPrice, withSaudiPrice('0'), 'أدخل سعرًا صحيحًا بعملة السعودية.'],
  [checkedContact, { phone: '12345' }, 'أدخل رقم هاتف صحيحًا مع رمز الدولة للرقم الدولي.'],
])('%p refuses %j', (check, change, sentence) => {
  expect(checking(check, change)).toThrow(sentence);
});

test.each<[string, Check, Partial<ListingForm>]>([
  ['checkedDetails ignores prices, which are typed later', checkedDetails, withSaudiPrice('0')],
  [
    'checkedPrice accepts a gift without a price',
    checkedPrice,
    { price: '0', options: giftOptions },
  ],
  ['checkedPrice accepts the highest price', checkedPrice, { price: '2147483647' }],
])('%s', (_name, check, change) => {
  expect(checking(check, change)).not.toThrow();
});

test('checkedPrice returns the price in plain digits', () => {
  expect(checking(checkedPrice, { price: '٢,٥٠٠' })()).toMatchObject({ price: '2500' });
});

// The order of the checks matters: the "title" case also lacks a city, but the title is looked at
// first. Without a city, the error names the governorate until one is chosen.
test.each<[string, Partial<ListingForm>]>([
  ['sub', { sub: '' }],
  ['title', { title: 'كام', city: '' }],
  ['gov', { city: '' }],
  ['city', { gov: '1', city: '' }],
  ['localCity', { country: 'SA' }],
  ['region', { country: 'SA', localCity: 'الرياض' }],
  ['condition', { attrs: { condition: 'ربما' } }],
])('checkedDetails names the field "%s" that has to be corrected', (field, change) => {
  expect(checking(checkedDetails, change)).toThrow(expect.objectContaining({ field }));
});

test('checkedPlace keeps typed places only outside Egypt, and refuses unknown markets', () => {
  expect(checkedPlace('', 'دبي', '')).toEqual({
    market: 'EG',
    currency: 'EGP',
    localCity: '',
    region: '',
  });
  expect(checkedPlace('AE', ' العين ', 'أبوظبي ')).toEqual({
    market: 'AE',
    currency: 'AED',
    localCity: 'العين',
    region: 'أبوظبي',
  });
  // An empty market falls back to Egypt, as above, but an unknown code must throw.
  expect(() => checkedPlace('FR', 'باريس', 'باريس')).toThrow('اختر سوقًا متاحًا.');
});
