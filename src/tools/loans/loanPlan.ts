import { groupThousands } from '@/lib/digits';

export interface LoanQuery {
  price: number;
  /** Percent of the price. */
  downPct: number;
  /** Percent a year. */
  ratePct: number;
  years: number;
  /** "flat": interest on the whole amount every year. "reducing", the default: on the remaining balance. */
  method?: 'flat' | 'reducing';
  /** Percent of the financed amount, paid at the start. */
  feesPct?: number;
}

export interface LoanPlan {
  down: number;
  principal: number;
  monthly: number;
  months: number;
  totalPaid: number;
  totalInterest: number;
  fees: number;
}

/** Calculates a loan. Numbers outside the usual limits are set to the nearest limit. */
export function loanPlan({ method, ...query }: LoanQuery): LoanPlan {
  const price = clamp(query.price, 0, Infinity);
  const months = Math.round(clamp(query.years, 0, 40) * 12);
  const down = Math.round((price * clamp(query.downPct, 0, 100)) / 100);
  const principal = Math.max(0, price - down);
  const installmentFor = method === 'flat' ? flatInstallment : amortized;
  const monthly = installmentFor(principal, clamp(query.ratePct, 0, 60), months);
  const totalPaid = Math.round(monthly * months);
  return {
    down,
    principal,
    monthly: Math.round(monthly),
    months,
    totalPaid,
    totalInterest: Math.max(0, totalPaid - principal),
    fees: Math.round((principal * clamp(query.feesPct ?? 0, 0, 20)) / 100),
  };
}

export interface AffordabilityQuery extends Pick<LoanQuery, 'ratePct' | 'years' | 'downPct'> {
  /** Per month, after taxes. */
  income: number;
  /** Monthly payments for other debts. */
  debts: number;
  /** The largest share of the income that may go to all debts, in percent. */
  dtiPct: number;
  /** Savings for the down payment. If they are missing, they don't limit the price. */
  savings?: number | null;
}

export interface AffordabilityResult {
  maxPayment: number;
  maxLoan: number;
  maxPrice: number;
  down: number;
}

/** Calculates the highest price that somebody can afford, and the loan for it. */
export function affordability({ savings, ...query }: AffordabilityQuery): AffordabilityResult {
  const income = clamp(query.income, 0, Infinity);
  const debts = clamp(query.debts, 0, Infinity);
  const debtShare = clamp(query.dtiPct, 5, 70) / 100;
  const payment = Math.max(0, income * debtShare - debts);
  const months = Math.round(clamp(query.years, 1, 40) * 12);
  const downShare = clamp(query.downPct, 0, 95) / 100;
  const loan = principalFor(payment, clamp(query.ratePct, 0, 60), months);
  let price = loan / (1 - downShare);
  if (savings != null && savings >= 0 && downShare > 0) {
    price = Math.min(price, savings / downShare);
  }
  return {
    maxPayment: Math.round(payment),
    maxLoan: Math.round(loan),
    maxPrice: Math.round(price),
    down: Math.round(price * downShare),
  };
}

/** The monthly instalment with interest on the remaining balance. */
export function amortized(principal: number, ratePct: number, months: number): number {
  if (principal <= 0 || months <= 0) return 0;
  const rate = monthlyRate(ratePct);
  return rate > 0 ? (principal * rate) / (1 - (1 + rate) ** -months) : principal / months;
}

/** The monthly instalment with interest on the whole amount every year. */
export function flatInstallment(principal: number, ratePct: number, months: number): number {
  if (principal <= 0 || months <= 0) return 0;
  return (principal + principal * (ratePct / 100) * (months / 12)) / months;
}

/** The loan that a monthly payment pays off. */
export function principalFor(payment: number, ratePct: number, months: number): number {
  if (payment <= 0 || months <= 0) return 0;
  const rate = monthlyRate(ratePct);
  return rate > 0 ? (payment * (1 - (1 + rate) ** -months)) / rate : payment * months;
}

/** To the nearest whole number: 1234.5 → "1,235". */
export const fmtMoney = groupThousands;

const monthlyRate = (ratePct: number) => ratePct / 100 / 12;

const clamp = (value: number, low: number, high: number) =>
  Math.min(high, Math.max(low, Number.isFinite(value) ? value : 0));
