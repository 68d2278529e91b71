import { readLenientAmount } from '@/lib/digits';

/** The fields of the profit calculator, as they were typed. */
export type Prices = Readonly<Record<keyof typeof INITIAL_PRICES, string>>;

export const INITIAL_PRICES = { price: '100', cost: '60', fees: '5', shipping: '10', returns: '2' };

/** The profit from these prices; NaN if a field isn't a number. */
export const profitOf = (prices: Prices): number => {
  const amountOf = (key: keyof Prices) => readLenientAmount(prices[key]) ?? 0;
  return (
    amountOf('price') -
    amountOf('cost') -
    amountOf('fees') -
    amountOf('shipping') -
    amountOf('returns')
  );
};
