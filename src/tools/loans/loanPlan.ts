export interface LoanQuery {
  price: number;
  /** Percent of the price. */
  downPct: number;
  /** Percent a year. */
  ratePct: number;
  years: number;
  /** "flat": interest on the whole amount every year; else on what is still owed. */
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

/** What a loan costs. Numbers beyond what is offered anywhere count as the nearest that is. */
export function loanPlan({ method, ...typed }: LoanQuery): LoanPlan {
  const price = within(typed.price, 0, Infinity);
  const months = Math.round(within(typed.years, 0, 40) * 12);
  const down = Math.round((price * within(typed.downPct, 0, 100)) / 100);
  const principal = Math.max(0, price - down);
  const instalment = method === 'flat' ? flatInstalment : amortized;
  const monthly = instalment(principal, within(typed.ratePct, 0, 60), months);
  const totalPaid = Math.round(monthly * months);
  return {
    down,
    principal,
    monthly: Math.round(monthly),
    months,
    totalPaid,
    totalInterest: Math.max(0, totalPaid - principal),
    fees: Math.round((principal * within(typed.feesPct ?? 0, 0, 20)) / 100),
  };
}

function amortized(principal: number, ratePct: number, months: number): number {
  if (principal <= 0 || months <= 0) return 0;
  const rate = ratePct / 100 / 12;
  return rate > 0 ? (principal * rate) / (1 - (1 + rate) ** -months) : principal / months;
}

function flatInstalment(principal: number, ratePct: number, months: number): number {
  if (principal <= 0 || months <= 0) return 0;
  return (principal + principal * (ratePct / 100) * (months / 12)) / months;
}

const within = (value: number, low: number, high: number) =>
  Math.min(high, Math.max(low, Number.isFinite(value) ? value : 0));
