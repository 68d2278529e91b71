import type { PropertyUnit } from '@/core/wire/specialists/properties';

/** Whether the owner has described the unit. Its availability and notes on visitors don't count. */
export const isDeclared = (details: PropertyUnit | undefined): details is PropertyUnit =>
  Object.entries(details ?? {}).some(([key, value]) => value && !IGNORED_KEYS.includes(key));

const IGNORED_KEYS = ['listing', 'leadNotes', 'available', 'availableAt'];

export interface PropertyCostSummary {
  /** The price plus all fees that are paid once. */
  total: number;
  /** The security deposit, which is paid back in the end. */
  security: number;
  /** The amount due before moving in. */
  upfront: number;
  /** The rest of the price after the deposit. */
  remaining: number;
  /** The monthly instalment without interest; null if everything is paid at once. */
  monthly: number | null;
  /** The monthly fees on top of the instalments. */
  recurring: number;
}

/** Works out the costs of a unit, in the listing's currency. */
export function propertyCost(
  details: Pick<PropertyUnit, 'totalPrice' | 'deposit' | 'fees' | 'paymentMonths'> &
    Partial<PropertyUnit>,
): PropertyCostSummary {
  const { totalPrice, deposit, fees, paymentMonths } = details;
  const { commission = 0, refundableSecurity = 0, recurringFees = 0 } = details;
  const remaining = Math.max(0, totalPrice - deposit);
  return {
    total: totalPrice + fees + commission,
    security: refundableSecurity,
    upfront: deposit + fees + commission + refundableSecurity,
    remaining,
    monthly: paymentMonths ? remaining / paymentMonths : null,
    recurring: recurringFees,
  };
}
