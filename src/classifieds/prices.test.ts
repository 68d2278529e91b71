/*
 * Tests price conversion, the merging of server rates and the caching of `fxRates`. The conversion
 * tests pass small rate tables or use `STATIC_FX`, so their results don't depend on loaded rates.
 * The `fxRates` tests replace the request with a mock and move a fake clock; they share one
 * module, whose cache lives on from test to test.
 */
import { api } from '@/core/api';
import { MARKETS, regions } from '@/locale/markets';

import { convertAmount, marketPrice, mergeFx, STATIC_FX } from './prices';

jest.mock('@/core/api', () => ({ api: jest.fn() }));

/**
 * Equal rates for AAA and BBB leave only the rounding to test. The 0 for ZZZ counts as a missing
 * rate.
 */
const rates = { USD: 1, AAA: 1, BBB: 1, ZZZ: 0 };

// The step grows with the amount: 1234 rounds to tens, 123,456 to hundreds. 99,999.5 is still
// below 100,000, so it uses tens and reaches 100,000.
test.each([
  [999.4, 999],
  [999.5, 1000],
  [1234, 1230],
  [99_999.5, 100_000],
  [123_456, 123_500],
  [0.4, null],
  [0, null],
  [NaN, null],
])('convertAmount rounds %d to %j', (amount, converted) => {
  expect(convertAmount(amount, 'AAA', 'BBB', rates)).toBe(converted);
});

test('convertAmount leaves the same currency unrounded, and gives null without a rate', () => {
  expect(convertAmount(12.34, 'AAA', 'AAA', rates)).toBe(12.34);
  expect(convertAmount(5, 'AAA', 'ZZZ', rates)).toBeNull();
  // An inherited property name must not pass for a currency code.
  expect(convertAmount(5, 'toString', 'AAA', rates)).toBeNull();
});

test('every market has its exchange rate', () => {
  expect(MARKETS.filter((market) => !STATIC_FX[regions[market].currency])).toEqual([]);
});

test('marketPrice uses the seller’s price for the market if it is valid, else converts', () => {
  // 1000 / 48.5 × 3.75 is 77.3, rounded to 77. A change to either built-in rate can change this
  // number.
  expect(marketPrice(1000, 'EG', 'SA')).toMatchObject({ amount: 77, label: 'ر.س', approx: true });
  expect(marketPrice(0, 'EG', 'SA', '1500')).toMatchObject({ amount: 1500, approx: false });
  for (const sellerPrice of [0, -5, 1500.5, '', 'x']) {
    expect(marketPrice(1000, 'EG', 'SA', sellerPrice)?.amount).toBe(77);
  }
  // 50 / 48.5 × 0.307 is about 0.32, which rounds to 0 and so gives null.
  expect(marketPrice(50, 'EG', 'KW')).toBeNull();
  expect(marketPrice(50, 'EG', 'XX')).toBeNull();
});

test('mergeFx keeps the built-in rate where the server’s is invalid', () => {
  // Only EUR and QAR get through: a string, zero, a negative rate and a lower-case code are
  // dropped, and USD is set back to 1.
  const merged = mergeFx({ EGP: '50', SAR: 0, AED: -1, kwd: 9, USD: 7, EUR: 0.9, QAR: 4 });
  expect(merged).toEqual({ ...STATIC_FX, EUR: 0.9, QAR: 4 });
  expect(mergeFx('nothing')).toEqual(STATIC_FX);
});

describe('fxRates', () => {
  const hour = 3_600_000;
  const ask = api as jest.Mock;

  const { fxRates } = jest.requireActual<typeof import('./exchangeRates')>('./exchangeRates');

  beforeAll(() => jest.useFakeTimers());
  // Also clears the call count, so each test counts its requests from zero.
  beforeEach(() => ask.mockReset());

  test('loads once for all callers, and again after six hours', async () => {
    ask.mockResolvedValue({ rates: { EGP: 60 } });
    const [first] = await Promise.all([fxRates(), fxRates()]);
    expect(first.EGP).toBe(60);
    expect(ask).toHaveBeenCalledTimes(1);

    jest.advanceTimersByTime(6 * hour);
    await fxRates();
    expect(ask).toHaveBeenCalledTimes(2);
  });

  test('keeps the old rates after a failure, and asks again an hour later', async () => {
    // Outlasts the rates that the test before may have left in the cache; otherwise the next call
    // would make no request.
    jest.advanceTimersByTime(6 * hour);
    ask.mockResolvedValueOnce({ rates: { EGP: 70 } });
    await fxRates();

    jest.advanceTimersByTime(6 * hour);
    ask.mockRejectedValue(new Error('down'));
    expect((await fxRates()).EGP).toBe(70);
    // Within the hour after the failure this call is answered from the store, so the count stays
    // at two: one success and one failure.
    await fxRates();
    expect(ask).toHaveBeenCalledTimes(2);

    jest.advanceTimersByTime(hour);
    await fxRates();
    expect(ask).toHaveBeenCalledTimes(3);
  });
});
