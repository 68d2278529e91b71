/*
 * Checks which table row `optionRules` picks for a category and subcategory, and how the delivery
 * texts are built from that row.
 */
import { deliveryChoices, deliveryText, optionRules } from './optionRules';

/**
 * The keys come out in the order of `SALE_OPTIONS`, whatever the order in a row's `allow`.
 */
const allowed = (cat: string, sub: string) =>
  Object.entries(optionRules(cat, sub).allow)
    .filter(([, yes]) => yes)
    .map(([key]) => key)
    .join(' ');

// An unknown subcategory falls back to its category's row, and `cars-sale` without a category
// still finds the row of `cars`.
test.each([
  ['', '', 'free swap pickup seller shipping auction priceDrop'],
  ['services', '', ''],
  ['electronics', 'gaming', 'free swap pickup seller shipping auction priceDrop'],
  ['electronics', 'لا أحد يعرفه', 'free swap pickup seller shipping priceDrop'],
  // "event-tickets" has its own options, although its category has none.
  ['travel-events', 'event-tickets', 'pickup seller priceDrop'],
  ['', 'cars-sale', 'swap pickup seller auction priceDrop'],
])('optionRules for %s / %s allow: %s', (cat, sub, expected) => {
  expect(allowed(cat, sub)).toBe(expected);
});

test('optionRules accepts the Arabic name of a subcategory', () => {
  expect(optionRules('cars', 'سيارات للإيجار')).toEqual(optionRules('cars', 'cars-rent'));
});

// Furniture doesn't allow `shipping`, so that method is left out. Cars have their own delivery
// title, so the line has no prefix.
test('deliveryText uses the category’s own names', () => {
  const methods = ['pickup', 'seller', 'shipping'] as const;
  expect(deliveryText(methods, 'furniture', '')).toBe('التسليم: استلام من البائع · البائع يوصّل');
  expect(deliveryText(methods, 'cars', '')).toBe('معاينة واستلام من البائع · البائع يسلّم في موقعك');
  expect(deliveryText(methods, 'jobs', '')).toBe('');
  expect(deliveryChoices(optionRules('real-estate', 'lands'))).toEqual([
    { key: 'pickup', label: 'متاح للمعاينة' },
  ]);
});
