/*
 * Compares `egp` with the platform's own Arabic number formatting, including zero, negative and
 * fractional piastres.
 */
import { egp } from './amounts';

test('`egp` writes an amount like Intl.NumberFormat in ar-EG', () => {
  const formatter = new Intl.NumberFormat('ar-EG');
  for (const amount of [0, 5, 950, 1050, 250.5, 123_456_789, -5000, -100_050]) {
    expect(egp(amount)).toBe(`${formatter.format(Math.round(amount) / 100)} ج.م`);
  }
});
