/*
 * Checks the pure helpers of the listing page's model: masking a phone number, averaging ratings,
 * choosing specs and photos, and composing texts. One small listing, run through the same reader
 * as the page's data, is the base that the tests spread and extend.
 */
import { readListingPageData } from '@/core/wire/listing';

import {
  mayGetCheaper,
  phoneBeginning,
  photosOf,
  quickMessages,
  ratingOf,
  shareText,
  specsOf,
} from './model';

/**
 * Has no photo, category or attributes of its own, so a test that needs them adds them to a copy.
 */
const { listing } = readListingPageData({
  listing: { id: 7, title: 'كنبة', price: 12500, currency: 'SAR' },
});

// Spaces go first. Eleven digits leave four and seven dots, seven digits leave four and three
// dots, and five digits or fewer show none at all.
test.each([
  ['0100 123 4567', '0100•••••••'],
  ['1234567', '1234•••'],
  ['12345', '••••'],
])('phoneBeginning of %s is %s', (phone, masked) => expect(phoneBeginning(phone)).toBe(masked));

test('ratingOf counts only comments with stars', () => {
  const comment = (rating?: number) => ({ id: 1, name: 'منى', body: '', rating });
  // Both a missing rating and a 0 are skipped, so the average is (5 + 4) / 2 and the count is 2,
  // not 4.
  expect(ratingOf([comment(5), comment(4), comment(), comment(0)])).toEqual({
    average: 4.5,
    count: 2,
  });
  // Without any stars the result is null, not an average of 0.
  expect(ratingOf([comment()])).toBeNull();
});

test('specsOf leaves out empty values and internal keys', () => {
  // The labels carry hints for the input form, an "optional" note and a date pattern, which the
  // expected texts no longer have.
  const meta = {
    cats: [],
    attrs: {
      cars: [
        { key: 'km', label: 'العداد (اختياري)', type: 'number' as const, unit: 'كم' },
        { key: 'trip', label: 'المدة', type: 'number' as const, unit: 'ساعة' },
        { key: 'until', label: 'الانتهاء YYYY-MM-DD', type: 'text' as const },
      ],
    },
  };
  // The last three keys have no field in the metadata: brand and condition still get proper
  // labels, while odd falls back to its own key.
  const specs = {
    km: 85_000,
    trip: 8,
    until: '2027-01-02',
    brand: 'فيات',
    condition: 'used',
    odd: 'x',
  };
  // The free mark, the currency, the empty string and the null must all be missing from the
  // result.
  const attrs = { _free: '1', currency: 'EGP', ...specs, color: '', year: null };
  expect(specsOf({ ...listing, cat_slug: 'cars', attrs }, meta)).toEqual([
    { key: 'km', label: 'العداد', value: '85,000 كم' },
    { key: 'trip', label: 'المدة', value: '8 ساعات' },
    { key: 'until', label: 'الانتهاء', value: '2027-01-02' },
    { key: 'brand', label: 'الماركة', value: 'فيات' },
    { key: 'condition', label: 'الحالة', value: 'مستعمل' },
    { key: 'odd', label: 'odd', value: 'x' },
  ]);
});

test('photosOf falls back to the photo of the card', () => {
  // One usable image is enough for the card's photo to be ignored.
  expect(photosOf({ ...listing, images: ['/a.jpg', ''], img: '/b.jpg' })).toEqual(['/a.jpg']);
  expect(photosOf({ ...listing, img: '/b.jpg' })).toEqual(['/b.jpg']);
  expect(photosOf(listing)).toEqual([]);
});

test('shareText has the title, the price, the number and the link', () => {
  // The link is matched by pattern because its beginning comes from the settings.
  expect(shareText(listing).split('\n')).toEqual([
    'كنبة',
    '12,500 ر.س',
    'تافريو - إعلان رقم 7',
    expect.stringMatching(/^https?:.*\/l\/7$/),
  ]);
});

test.each([
  ['furniture', {}, true, true],
  ['furniture', { _free: '1' }, false, false],
  ['furniture', { _auction: '1' }, true, true],
  ['jobs', {}, false, false],
])(
  '%s with %j: may get cheaper %s, asked for the last price %s',
  (cat_slug, attrs, getsCheaper, asksLastPrice) => {
    // The status is set because mayGetCheaper requires an active listing. quickMessages doesn't
    // look at it.
    const item = { ...listing, status: 'active', cat_slug, attrs };
    expect(mayGetCheaper(item)).toBe(getsCheaper);
    expect(quickMessages(item).includes('ما آخر سعر؟')).toBe(asksLastPrice);
  },
);
