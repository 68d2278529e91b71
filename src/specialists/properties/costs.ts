import type { PropertyUnit } from '@/core/wire/specialists/properties';

/** A unit that only holds notes on its visitors, or whether it is free, says nothing yet of what it is. */
export const isDeclared = (unit: PropertyUnit | undefined): unit is PropertyUnit =>
  Object.entries(unit ?? {}).some(([key, value]) => value && !BESIDE.includes(key));

const BESIDE = ['listing', 'leadNotes', 'available', 'availableAt'];

export interface PropertyCostSummary {
  /** The price with what is paid on top of it, once. */
  total: number;
  /** Comes back in the end. */
  security: number;
  /** Before moving in. */
  upfront: number;
  /** Of the price, after the deposit. */
  remaining: number;
  /** Without interest; null when all is paid at once. */
  monthly: number | null;
  /** Beside the instalments. */
  recurring: number;
}

/** What a unit comes to, in the listing's currency. */
export function propertyCost(
  unit: Pick<PropertyUnit, 'totalPrice' | 'deposit' | 'fees' | 'paymentMonths'> &
    Partial<PropertyUnit>,
): PropertyCostSummary {
  const { totalPrice, deposit, fees, paymentMonths } = unit;
  const { commission = 0, refundableSecurity: security = 0, recurringFees: recurring = 0 } = unit;
  const remaining = Math.max(0, totalPrice - deposit);
  return {
    total: totalPrice + fees + commission,
    security,
    upfront: deposit + fees + commission + security,
    remaining,
    monthly: paymentMonths ? remaining / paymentMonths : null,
    recurring,
  };
}
