import { readAmount, readDecimal, readLenientAmount, readWhole } from './digits';

test.each([
  // The examples from the comment in `digits.ts`.
  ['1,500', 1500, 1500, 1500, 1500],
  ['12.5', 12.5, 12.5, 12.5, NaN],
  ['8.500', 8.5, NaN, NaN, NaN],
  ['2,5', NaN, NaN, 2.5, NaN],

  ['٣٠٠٬٠٠٠', 300000, 300000, 300000, 300000],
  ['12٫5', 12.5, 12.5, 12.5, NaN],
  ['۷ 50', 750, 750, 750, 750],
  ['1,234,567', 1234567, 1234567, 1234567, 1234567],
  ['٢،٥٠٠', 2500, 2500, 2500, 2500],
  ['2,5000', NaN, NaN, 2.5, NaN],
  // This may mean half a dinar, so it isn't read as 500.
  ['0,500', NaN, NaN, NaN, NaN],
  ['1500,500', NaN, NaN, NaN, NaN],
  ['0,500,000', NaN, NaN, NaN, NaN],
  ['0500', 500, 500, 500, 500],
  ['13 500 000 000', 13_500_000_000, 13_500_000_000, 13_500_000_000, 13_500_000_000],
  // Copied from an Arabic page, with its hidden direction marks.
  ['\u2066\u200E1,500\u200F\u2069', 1500, 1500, 1500, 1500],
  ['\u061C-\u0661\u066C\u0665\u0660\u0660', -1500, -1500, -1500, NaN],
  ['  ', null, null, null, null],
  ['-5', -5, -5, -5, NaN],
  ['خمسة', NaN, NaN, NaN, NaN],
  ['1e3', NaN, NaN, NaN, NaN],
])(
  'readDecimal, readAmount, readLenientAmount and readWhole read "%s" as %s, %s, %s and %s',
  (text, decimal, amount, lenientAmount, wholeNumber) => {
    expect(readDecimal(text)).toEqual(decimal);
    expect(readAmount(text)).toEqual(amount);
    expect(readLenientAmount(text)).toEqual(lenientAmount);
    expect(readWhole(text)).toEqual(wholeNumber);
  },
);
