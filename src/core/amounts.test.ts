/*
 * Pins how the amount helpers round, separate digits and treat missing or unreadable input, mostly
 * as tables with one row per case.
 */
import { egp, fmt, minor, money, numIn } from './amounts';

test.each([
  [12345, undefined, '123.45 EGP'],
  [110, undefined, '1.1 EGP'],
  [100000, 'SAR', '1,000 SAR'],
  [-150050, undefined, '-1,500.5 EGP'],
  [null, undefined, '0 EGP'],
])('`money` writes %p minor units of %p as %p', (amount, currency, text) => {
  expect(money(amount, currency)).toBe(text);
});

// Halves round upwards, so 1234567.5 ends in 568 while -2.5 becomes -2.
test('`fmt` and `egp` write whole numbers, and a dash if there is none', () => {
  expect([fmt(1234567.5), fmt(-2.5), fmt(0), fmt(null), egp(undefined)]).toEqual([
    '1,234,568',
    '-2',
    '0',
    '—',
    '— ج.م',
  ]);
});

test.each([
  ['١٢٣٤', 1234],
  ['۱۲۳۴', 1234],
  ['٢٫٥', 2.5],
  ['١٬٢٥٠', 1250],
  // Keyboards have different decimal separators.
  ['2,5', 2.5],
  ['١٢٥٠،٥٠', 1250.5],
  ['1,250', 1250],
  ['1,250,000.5', 1250000.5],
  ['7 50', 750],
  ['-3.5', -3.5],
  ['', 0],
  ['abc', 0],
  ['Infinity', 0],
  // Ambiguous: 500,000 or 500.
  ['500.000', 0],
])('numIn reads %p as %p', (text, value) => {
  expect(numIn(text)).toBe(value);
});

// 4.35 * 100 is 434.99999999999994 in floating point and rounds to 435. Only Arabic digits are
// converted, so the Arabic decimal separator gives NaN.
test.each([
  ['', 0],
  [undefined, 0],
  [' ١٢ ', 1200],
  [4.35, 435],
  ['0.285', 28],
  ['١٢٫٥', NaN],
  ['1,000', NaN],
  [NaN, NaN],
])('`minor` converts %p to %p', (value, units) => expect(minor(value)).toBe(units));
