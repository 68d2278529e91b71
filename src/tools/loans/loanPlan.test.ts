/*
 * Checks the loan arithmetic and the reading of typed rates with tables of cases. Most rows change
 * a few fields of a shared base query, and `toMatchObject` compares just the fields that a row
 * lists, so a row shows what its case is about.
 */
import { affordability, loanPlan, type AffordabilityQuery, type LoanQuery } from './loanPlan';
import { readRate } from './rate';

/**
 * Leaves 350,000 to finance. Flat interest is 350,000 × 12% × 5 = 210,000, so 560,000 is spread
 * over 60 months. The instalment rounds to 9333, and 60 × 9333 would be 559,980, which is why the
 * total must come from the unrounded one.
 */
const carLoan: LoanQuery = {
  price: 500_000,
  downPct: 30,
  ratePct: 12,
  years: 5,
  method: 'flat',
  feesPct: 2,
};
/**
 * Has no `method`, so it also covers the default, "reducing".
 */
const homeLoan: LoanQuery = { price: 1_000_000, downPct: 20, ratePct: 20, years: 10 };

// Limits apply before the arithmetic: 130% down counts as 100%, and NaN counts as 0.
test.each<[name: string, LoanQuery, object]>([
  [
    'interest on what is still owed',
    homeLoan,
    { down: 200_000, principal: 800_000, months: 120, monthly: 15_460, totalInterest: 1_055_254 },
  ],
  [
    'interest on the whole amount, from the unrounded instalment',
    carLoan,
    { principal: 350_000, monthly: 9333, totalPaid: 560_000, totalInterest: 210_000, fees: 7000 },
  ],
  [
    'the same loan, but interest on what is still owed',
    { ...carLoan, method: 'reducing' },
    { monthly: 7786, totalInterest: 117_133 },
  ],
  ['no interest', { ...homeLoan, ratePct: 0 }, { monthly: 6667, totalInterest: 0 }],
  [
    'no time to pay',
    { ...homeLoan, years: 0 },
    { principal: 800_000, monthly: 0, totalInterest: 0 },
  ],
  [
    'a down payment above the price',
    { ...carLoan, downPct: 130 },
    { principal: 0, monthly: 0, fees: 0 },
  ],
  ['unreadable numbers', { ...homeLoan, price: NaN, ratePct: NaN }, { down: 0, monthly: 0 }],
])('loanPlan with %s: %j gives %j', (_, query, plan) =>
  expect(loanPlan(query)).toMatchObject(plan),
);

/**
 * Leaves 30,000 × 40% − 2000 = 10,000 a month, for 180 months.
 */
const buyer: AffordabilityQuery = {
  income: 30_000,
  debts: 2000,
  dtiPct: 40,
  ratePct: 20,
  years: 15,
  downPct: 20,
};

// Savings of 100,000 at 20% down cap the price at 500,000. Without a down payment they don't
// count, which also avoids a division by zero. A share of 90% is cut to 70%: 21,000 − 2000 =
// 19,000.
test.each<[name: string, query: Partial<AffordabilityQuery>, result: object]>([
  [
    'the income as the only limit',
    {},
    { maxPayment: 10_000, maxLoan: 569_380, maxPrice: 711_725, down: 142_345 },
  ],
  [
    'savings that limit the down payment',
    { savings: 100_000 },
    { maxPrice: 500_000, down: 100_000 },
  ],
  ['unknown savings', { savings: null }, { maxPrice: 711_725 }],
  ['no savings', { savings: 0 }, { maxPrice: 0, down: 0 }],
  ['no savings and no down payment', { savings: 0, downPct: 0 }, { maxPrice: 569_380, down: 0 }],
  [
    'debts that leave nothing of the income',
    { debts: 12_000 },
    { maxPayment: 0, maxLoan: 0, maxPrice: 0, down: 0 },
  ],
  ['no interest', { ratePct: 0, downPct: 0 }, { maxLoan: 1_800_000 }],
  ['a share above the highest allowed one', { dtiPct: 90 }, { maxPayment: 19_000 }],
])('`affordability` with %s: %j gives %j', (_, query, result) =>
  expect(affordability({ ...buyer, ...query })).toMatchObject(result),
);

// `toBe` compares with `Object.is`, so NaN matches NaN here.
test.each([
  ['12.5', 12.5],
  // In a percentage a comma is a decimal point.
  ['12,5', 12.5],
  ['١٢٫٥', 12.5],
  ['12.5%', 12.5],
  ['١٢،٥ ٪', 12.5],
  ['', 0],
  ['كثير', NaN],
])('readRate reads "%s" as %d', (text, rate) => expect(readRate(text)).toBe(rate));
