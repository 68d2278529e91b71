/*
 * Pins the short texts on a listing card: tag, specs, discount, badges, price comparison,
 * converted price, place and age. Most cases build a bare listing with just the fields under test
 * and compare the exact Arabic text, while a few switch to English. Functions that depend on the
 * time get a fixed `now`, and the price conversion gets its rate table as an argument, so the
 * expected values don't drift.
 */
import type { ListingAttrs, ListingRecord } from '@/core/wire/listing';
import { setLanguage } from '@/locale/language';

import {
  cardAlsoIn,
  cardBadges,
  cardDiscount,
  cardFrom,
  cardMarket,
  cardSpecs,
  cardTag,
  cardViewPrice,
  cardWhereabouts,
  postedAgo,
} from './cardTexts';
import { daysLeft, priceDrop, responseLabel } from './listing';
import { STATIC_FX } from './prices';

// The language is shared by all tests here and some switch it to English, so each test has to
// start from Arabic again.
beforeEach(() => setLanguage('ar'));

const listing = (record: Partial<ListingRecord>): ListingRecord => ({
  id: 1,
  title: '',
  ...record,
});

// The rows follow the order of precedence. A recognised condition beats the mileage, a mileage of
// 0 means "زيرو", and an empty mileage falls through to the year. An age is a tag only up to 14
// characters: the text of exactly 14 passes, the one of 16 gives no tag.
test.each<[string, string, ListingAttrs, string]>([
  ['cars', 'cars-sale', { condition: 'جديد', km: '900' }, 'جديد'],
  ['cars', 'cars-sale', { condition: 'Open box' }, 'كسر زيرو'],
  ['cars', 'cars-sale', { km: '0' }, 'زيرو'],
  ['cars', 'cars-sale', { km: 15000 }, 'مستعمل'],
  ['cars', 'cars-sale', { km: '', year: 2020 }, 'موديل 2020'],
  ['cars', 'cars-sale', { km: 'abc' }, ''],
  ['real-estate', 'apartments-rent', { finishing: 'لوكس' }, 'إيجار · لوكس'],
  ['real-estate', 'apartments-rent', {}, 'للإيجار'],
  ['animals', 'pets', { count: '1', age: 'سنة' }, 'سنة'],
  ['animals', 'pets', { count: '3', age: 'سنة' }, 'العدد 3'],
  ['animals', 'pets', { age: 'خمسة عشر حرفًا' }, 'خمسة عشر حرفًا'],
  ['animals', 'pets', { age: 'أكثر من خمسة عشر' }, ''],
  ['services', 'moving', {}, 'مقدّم خدمة'],
])('the tag of %s / %s with %j is %j', (cat_slug, sub_slug, attrs, tag) => {
  expect(cardTag(listing({ cat_slug, sub_slug, attrs }))).toBe(tag);
});

test('cardSpecs adds units and labels, and skips long values', () => {
  // "5+" starts with a digit but isn't a plain number, so it gets its label and no number
  // formatting. The area has a unit instead of a label, and the floor is a word that explains
  // itself.
  const flat = { cat_slug: 'real-estate', attrs: { area: '1250.5', rooms: '5+', floor: 'الأرضي' } };
  expect(cardSpecs(listing(flat))).toEqual(['1,250.5 م²', 'الغرف 5+', 'الأرضي']);
  // The brand has 21 characters, one over the limit, and is skipped without using up one of the
  // three places. The year is never grouped, so it stays "2021" while the mileage becomes
  // "45,000".
  const car = { brand: 'x'.repeat(21), year: '2021', km: '45000', fuel: 'بنزين', color: 'أحمر' };
  expect(cardSpecs(listing({ cat_slug: 'cars', attrs: car }))).toEqual([
    '2021',
    '45,000 كم',
    'بنزين',
  ]);
});

// The field that made the tag is left out of the specs. In the first grocery row the tag comes
// from the condition, so the quantity stays among the specs; in the second the quantity is the tag
// and no spec is left.
test.each<[string, ListingAttrs, string, string[]]>([
  ['animals', { count: '3', age: 'سنة' }, 'العدد 3', ['سنة']],
  ['animals', { count: '1', age: '3 شهور' }, '3 شهور', ['العدد 1']],
  ['grocery', { quantity: '5 كجم', condition: 'جديد' }, 'جديد', ['الكمية أو الوزن 5 كجم']],
  ['grocery', { quantity: '5 كجم' }, '5 كجم', []],
  ['cars', { year: '2020', fuel: 'بنزين' }, 'موديل 2020', ['بنزين']],
])('the tag and specs of a card in %s with %j repeat no fact', (cat_slug, attrs, tag, specs) => {
  const item = listing({ cat_slug, attrs });
  expect([cardTag(item), cardSpecs(item)]).toEqual([tag, specs]);
});

// Both limits are inclusive: 970 of 1000 is 3 percent and 50 of 1000 is 95, while 2 and 96 percent
// give null. A price of 0 or one above the old price is no discount either.
test.each([
  [970, '1000', 3],
  [980, '1000', null],
  [50, '1000', 95],
  [40, '1000', null],
  [1000, '900', null],
  [0, '900', null],
])(
  'cardDiscount: price %d after an old price of %s is a discount of %j percent',
  (price, oldPrice, percent) => {
    const phone = { cat_slug: 'mobiles', price };
    expect(cardDiscount(listing({ ...phone, attrs: { oldPrice } }))).toBe(percent);
    // A free item and a category without discounts give null whatever the prices are.
    expect(cardDiscount(listing({ ...phone, attrs: { oldPrice, _free: '1' } }))).toBeNull();
    expect(cardDiscount(listing({ price, cat_slug: 'cars', attrs: { oldPrice } }))).toBeNull();
  },
);

test('cardBadges gives the first two badges, or as many as asked for, the discount first', () => {
  const attrs = { _free: '1', _swap: '1', _delivery: 'shipping' };
  const keys = (...args: Parameters<typeof cardBadges>) =>
    cardBadges(...args).map((badge) => badge.key);
  // Without a listing there is no price to work out a discount from, and the default maximum of
  // two cuts off the shipping badge.
  expect(keys(attrs)).toEqual(['free', 'swap']);
  expect(keys(attrs, undefined, { hideFree: true })).toEqual(['swap', 'shipping']);
  // 500 after 1000 is a discount of 50 percent. It goes in front before the list is cut to `max`,
  // so it displaces the swap badge.
  const reduced = listing({ cat_slug: 'mobiles', price: 500 });
  expect(keys({ _swap: '1', oldPrice: '1000' }, reduced, { max: 1 })).toEqual(['discount']);
});

// The kind depends on the unrounded difference, the percentage shown on the rounded one: 2.6 is
// below 3 and thus "fair", yet shows as 3, while exactly 3 is already "above". A single listing is
// too few for an average.
test.each([
  [-2.6, 5, { kind: 'fair', percent: 3 }],
  [-12.4, 5, { kind: 'below', percent: 12 }],
  [3, 5, { kind: 'above', percent: 3 }],
  [-12, 1, null],
  [undefined, 5, null],
])(
  'cardMarket for a price %j percent away from the average of %d listings is %j',
  (deal, n, signal) => {
    expect(cardMarket(listing({ price: 100, deal, n }))).toEqual(signal);
  },
);

describe('the card of a listing from another market', () => {
  // `_mko.p` holds the seller's own prices by market. The 900 for EG replaces the converted
  // amount, and the "≈" goes away with it.
  const attrs = { _market: 'SA', _mko: { p: { EG: 900 } } };

  test('shows the price in the viewer’s currency above the original one', () => {
    const saudi = listing({ price: 1000, attrs: { _market: 'SA' } });
    expect(cardViewPrice(saudi, 'EG', STATIC_FX)).toEqual({
      main: '≈ 12,930 ج.م',
      original: '1,000 ر.س',
      approx: true,
    });
    expect(cardViewPrice({ ...saudi, attrs }, 'EG', STATIC_FX)?.main).toBe('900 ج.م');
    expect(cardViewPrice(saudi, 'SA', STATIC_FX)).toBeNull();
  });

  test('shows the item’s country instead of a distance', () => {
    const whereabouts = (record: Partial<ListingRecord>) =>
      cardWhereabouts(listing(record), 'EG', 'gps');
    // The country wins although a distance is given too.
    expect(whereabouts({ market: 'SA', km: 5 })).toBe('السلعة في السعودية');
    expect(whereabouts({ km: 0.4 })).toBe('أقل من 1 كم من موقعك');
    expect(whereabouts({ km: 12.34 })).toBe('≈ 12.3 كم من موقعك');
    expect(whereabouts({})).toBeNull();
    // Comes last, as the lines above expect Arabic. The English text leaves out where the distance
    // is measured from.
    setLanguage('en');
    expect(whereabouts({ km: 5 })).toBe('≈ 5 km');
  });

  test('names the seller’s and the other countries, but not the item’s own', () => {
    expect(cardFrom({ _from: 'SA' })).toBe('السعودية');
    // Without `_market` the item counts as being in EG, so a seller in EG isn't worth a mention.
    expect(cardFrom({ _from: 'EG' })).toBeNull();
    // The repeated SA appears once, and EG is dropped as the item's own market.
    expect(cardAlsoIn({ _mk: ['SA', 'EG', 'AE', 'SA'] })).toBe('السعودية، الإمارات');
    expect(cardAlsoIn({})).toBeNull();
  });
});

// Each unit is rounded from the one before: 90 minutes are 1.5 hours and become 2, 36 hours are
// 1.5 days and become 2. From 30 days on the date is shown instead.
test.each([
  [0.5, 'Just now'],
  [90, '2h ago'],
  [36 * 60, '2 days ago'],
  [24 * 60, 'Yesterday'],
  [40 * 24 * 60, 'Nov 22, 2025'],
])('postedAgo in English, %d minutes after publishing, is "%s"', (minutes, text) => {
  setLanguage('en');
  // Noon in local time keeps the expected date the same in every time zone, since the date is also
  // printed in local time.
  const now = new Date(2026, 0, 1, 12).getTime();
  expect(postedAgo(now - minutes * 60_000, now)).toBe(text);
});

test('daysLeft rounds up to whole days, and is null without a date', () => {
  const now = Date.parse('2026-01-01T00:00:00Z');
  expect(daysLeft('2026-01-02T12:00:00Z', now)).toBe(2);
  // A day and a half ago is -1.5 days, which rounds up to -1, not to -2.
  expect(daysLeft('2025-12-30T12:00:00Z', now)).toBe(-1);
  expect(daysLeft('', now)).toBeNull();
});

test('priceDrop is how far the price is below its highest value, or 0', () => {
  const history = (...prices: number[]) => prices.map((price) => ({ at: '', price }));
  expect(priceDrop(history(1200, 1000, 900), 900)).toBe(300);
  // The current price is itself the highest, so an increase counts as no drop.
  expect(priceDrop(history(800, 900), 900)).toBe(0);
  expect(priceDrop([], 900)).toBe(0);
});

test('responseLabel says how fast and how often a seller replies', () => {
  expect(responseLabel({ rate: 92.4, minutes: 35 })).toBe('يرد عادةً خلال أقل من ساعة · 92٪');
  expect(responseLabel({ rate: 80, minutes: 150 })).toBe('يرد عادةً خلال 3 ساعات · 80٪');
  // 3000 minutes are 50 hours, which is told in days.
  expect(responseLabel({ rate: 50, minutes: 3000 })).toBe('يرد عادةً خلال يومين · 50٪');
  expect(responseLabel(null)).toBeNull();
});
