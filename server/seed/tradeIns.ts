/*
 * Builds the list of prices for used devices; `price` makes each entry from a store, a device, a
 * base price and one of two sets of deductions.
 */
import type { PriceRule } from '../shop/tradeIns';
import type { PersonKey } from './people';

/** Deductions for flaws, in percent. */
const USUAL_DEDUCTIONS = {
  screen: { scratched: 10, cracked: 35 },
  function: { partial: 30, dead: 70 },
};
/**
 * Higher than the usual deduction in each of the four cases, such as 45 instead of 35 for a
 * cracked screen.
 */
const STRICT_DEDUCTIONS = {
  screen: { scratched: 15, cracked: 45 },
  function: { partial: 40, dead: 85 },
};

type Price = Pick<PriceRule, 'brand' | 'model' | 'base' | 'deductions'> & { store: PersonKey };

/**
 * Stores the base in hundredths: 17,500 pounds become 1,750,000. Entries with the same deductions
 * share one object, so changing it in place would change them all.
 */
const price = (
  store: PersonKey,
  brand: string,
  model: string,
  pounds: number,
  deductions = USUAL_DEDUCTIONS,
): Price => ({ store, brand, model, base: pounds * 100, deductions });

/** Prices that stores pay for used devices. */
export const TRADE_IN_PRICES: Price[] = [
  price('phones', 'Apple', 'iPhone 13', 17_500),
  price('phones', 'Apple', 'iPhone 14 Pro', 31_000),
  price('phones', 'Samsung', 'Galaxy S23', 16_000),
  price('phones', 'Samsung', 'Galaxy A54', 7200),
  price('phones', 'Xiaomi', 'Redmi Note 12', 3900, STRICT_DEDUCTIONS),
  price('seller', 'Apple', 'iPhone 13', 18_200, STRICT_DEDUCTIONS),
  price('seller', 'Samsung', 'Galaxy S23', 15_250, STRICT_DEDUCTIONS),
  price('appliances', 'Sony', 'PlayStation 5', 14_500),
  price('appliances', 'LG', 'OLED C2 55', 19_000, STRICT_DEDUCTIONS),
];
