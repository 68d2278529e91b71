/** @jest-environment node */
import { decodeVin, decodeImei } from './vinAndImei';

/**
 * Fixed, so that the latest accepted model year is 2027 whenever the tests run.
 */
const NOW = Date.parse('2026-05-01');

// The tenth character gives the year: "3" is at index 23, so 2003 fits and 2033 is too late.
test.each([
  ['1hgcm82633a004352', 'هوندا', [2003], 'ok'],
  // European VINs have no check digit.
  ['WVWZZZ1KZAW000001', 'فولكس فاجن', [1980, 2010], 'unused'],
  ['KMHD841CBKU000001', 'هيونداي', [1989, 2019], 'unused'],
])(
  'decodeVin reads %s as a %s of %j, with the check digit "%s"',
  (vin, make, modelYears, checkDigit) =>
    expect(decodeVin(vin, NOW)).toMatchObject({ make, modelYears, checkDigit }),
);

// In turn: 16 characters, the letter O, and a changed check digit.
test.each(['1HGCM82633A00435', '1HGCM82633A00435O', '1HGCM82643A004352'])(
  'decodeVin refuses %s',
  (vin) => expect(() => decodeVin(vin, NOW)).toThrow(),
);

test('decodeImei refuses an IMEI with a wrong length or check digit', () => {
  expect(decodeImei('٤٩-015420-323751-8').tac).toBe('49015420');
  // The last digit 9 instead of 8 makes the sum 61 instead of 60.
  expect(() => decodeImei('490154203237519')).toThrow('راجع الأرقام');
  expect(() => decodeImei('4901542032375')).toThrow('15');
});
