import type { PropertyUnit } from '@/core/wire/specialists/properties';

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
