/*
 * Checks which barcodes count as valid, when two are the same, and which product of a catalogue a
 * code leads to.
 */
import { catalogHasBarcodes, catalogMatch, sameGtin, validGtin } from './gtin';

// For 4006381333931, the first twelve digits weighted 1 and 3 in turn add up to 89, and 1
// completes that to 90. Ten digits or a trailing space are refused, and so are zeros alone.
test.each([
  ['4006381333931', true],
  ['04006381333931', true],
  ['4006381333932', false],
  ['96385074', true],
  ['036000291452', true],
  ['00000000', false],
  ['0036000291', false],
  ['4006381333931 ', false],
])('validGtin(%p) is %p', (code, valid) => expect(validGtin(code)).toBe(valid));

test('sameGtin ignores leading zeros', () => {
  expect(sameGtin('036000291452', '0036000291452')).toBe(true);
  expect(sameGtin('4006381333931', '036000291452')).toBe(false);
  expect(sameGtin('', '')).toBe(false);
});

test('catalogMatch finds only a single product of the seller’s own', () => {
  const gtin = '4006381333931';
  const details = { title: 'هاتف', brand: 'ب', model: 'م', specs: {} };
  const phone = { ...details, id: 'p', owner: 1, category: 'mobiles', gtin };
  const match = (...products: (typeof phone)[]) => catalogMatch(products, 1, 'mobiles', `0${gtin}`);
  expect(match(phone, { ...phone, owner: 2 }, { ...phone, category: 'cars' })).toBe(phone);
  // Two products with the same code are ambiguous, so neither is chosen.
  expect(match(phone, { ...phone })).toBeNull();
  expect(catalogHasBarcodes([{ ...phone, gtin: '1' }], 1, 'mobiles')).toBe(false);
  expect(catalogHasBarcodes([phone], 1, 'mobiles')).toBe(true);
});
