/*
 * Checks the rules of journeys as plain functions, without rendering: which kinds a listing gets,
 * how typed times and amounts are read, and when an absence can be reported. The tables pair
 * inputs with exact results, mostly at the edges.
 */
import { eligibleKinds } from './kinds';
import { isoOf } from './moments';
import { readLines, totalOf } from './quote';
import { JOURNEY_STEPS } from './steps';

// In the second row, the category brings rental and supply, and the subcategory adds repair. The
// ids must come in the order of `JOURNEY_KINDS`.
test.each([
  ['electronics', undefined, ['rental', 'repair']],
  ['business-industry', 'repair', ['rental', 'repair', 'supply']],
  ['real-estate', 'tailoring', ['custom']],
  ['', '', []],
])('eligibleKinds of a listing in category "%s", subcategory "%s" are %j', (cat, sub, ids) =>
  expect(eligibleKinds(cat, sub).map(({ id }) => id)).toEqual(ids),
);

test('isoOf refuses incomplete and impossible times', () => {
  // Months count from 0, so 1 is February, and 2028 is a leap year. Building the expected value
  // from local time lets the test pass in any time zone.
  const local = new Date(2028, 1, 29, 23, 59).toISOString();
  expect(isoOf({ day: '2028-02-29', clock: '23:59' })).toBe(local);
  // The first fault is for text of the right shape that names no real day, the second for text of
  // the wrong shape, such as a one-digit month or hour 24.
  for (const [day, clock, fault] of [
    ['2027-02-29', '10:00', 'التاريخ غير صالح.'],
    ['2027-13-01', '10:00', 'التاريخ غير صالح.'],
    ['2027-2-09', '10:00', 'أدخل تاريخ YYYY-MM-DD ووقت HH:MM صحيحين.'],
    ['٢٠٢٧-٠٢-٠٩', '10:00', 'أدخل تاريخ YYYY-MM-DD ووقت HH:MM صحيحين.'],
    ['2027-02-09', '24:00', 'أدخل تاريخ YYYY-MM-DD ووقت HH:MM صحيحين.'],
  ] as const) {
    expect(() => isoOf({ day, clock })).toThrow(fault);
  }
});

// Totals are in hundredths, and halves round up: 1.5 times 1.15 is 1.725, so 173.
test.each([
  ['1', '1500', 150_000],
  ['1', '1,500', 150_000],
  ['2', '12٫50', 2500],
  ['0.29', '0.50', 15],
  ['1.5', '1.15', 173],
  ['0.125', '1,000', 125_00],
  // Refused: numbers that could mean two amounts, or that are missing or too low.
  ['1', '12,5', null],
  ['1', '1.500', null],
  ['1,5', '100', null],
  ['1', '', null],
  ['0', '100', null],
  ['1', '-5', null],
])('the total of %s times %s is %s', (quantity, unitPrice, total) => {
  // Wrapped in a function so that `toThrow` can catch the error.
  const read = () => totalOf(readLines([{ label: 'بند', quantity, unitPrice }]));
  if (total === null) expect(read).toThrow('بالأرقام');
  else expect(read()).toBe(total);
});

test('a provider can report an absent client half an hour after the start of an appointment', () => {
  const { when } = JOURNEY_STEPS.find(({ verb }) => verb === 'no_show')!;
  const start = '2027-01-01T10:00:00.000Z';
  const [lesson, custom] = [eligibleKinds('education')[0]!, eligibleKinds('fashion')[0]!];
  const after = (minutes: number) => Date.parse(start) + minutes * 60_000;
  // One millisecond before the half hour is still too early; the exact half hour counts. `custom`
  // isn't dated, so it's refused even after an hour.
  expect(when?.({ kind: lesson, start, now: after(30) - 1 })).toBe(false);
  expect(when?.({ kind: lesson, start, now: after(30) })).toBe(true);
  expect(when?.({ kind: custom, start, now: after(60) })).toBe(false);
});
