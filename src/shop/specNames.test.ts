/*
 * Checks that keys without a translation pass through unchanged, and that translated ones keep
 * their values.
 */
import { shownSpecs } from './specNames';

test('shownSpecs keeps the seller’s own names and translates technical keys', () => {
  const specs = { Color: 'Black', اللون: 'أسود', socket: 'AM5', sourceUrl: 'https://example.com' };
  expect(shownSpecs(specs)).toEqual({
    Color: 'Black',
    اللون: 'أسود',
    المقبس: 'AM5',
    'مصدر المواصفات': 'https://example.com',
  });
});
