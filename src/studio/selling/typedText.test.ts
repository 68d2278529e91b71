/*
 * Tests the readers and checks for typed text, above all that names work in two languages, that
 * Arabic digits count, and that a refusal quotes the text at fault.
 */
import {
  checkClock,
  checkGovernorates,
  checkWeekdays,
  feeIn,
  governoratesIn,
  numbersIn,
  weekdaysIn,
} from './typedText';

test('governoratesIn reads Arabic and English names, with "=" or ":"', () => {
  // The first two lines name the same governorate, so the later fee wins: 45 pounds become 4500
  // piastres, and 12.5 become 1250.
  const lines = ['القاهرة=50', 'cairo: 45', 'أسوان = ١٢٫٥'];
  expect(governoratesIn(lines, feeIn).values).toEqual({ cairo: 4500, aswan: 1250 });
});

test.each([
  ['القاهره=50', 'a misspelt name'],
  ['القاهرة', 'no fee'],
  ['القاهرة=', 'an empty fee'],
  ['القاهرة=5O', 'a letter for a zero'],
  ['القاهرة=50=60', 'two fees'],
  ['=50', 'no name'],
])('checkGovernorates refuses "%s": %s', (line) => {
  // A valid line comes first, which proves that the message quotes the bad line.
  expect(checkGovernorates(feeIn)(['الجيزة=50', line])).toContain(`«${line}»`);
});

test('weekdaysIn reads the days of the week, and checkWeekdays names an unknown one', () => {
  expect(weekdaysIn('الجمعة، السبت الأحد')).toEqual([5, 6, 0]);
  expect(checkWeekdays('الجمعة، السبت')).toBeUndefined();
  expect(checkWeekdays('الجمعة، السبط')).toContain('«السبط»');
});

test('checkClock and numbersIn accept Arabic digits', () => {
  expect(checkClock('١٤:٣٠')).toBeUndefined();
  expect(checkClock('24:00')).toBeDefined();
  expect(numbersIn('٥٠×60*80')).toEqual([50, 60, 80]);
});
