import { isRecord } from '@/lib/collections';
import { readLenientAmount } from '@/lib/digits';

/** The parts of a purchase's cost, in the order of the form. */
export const costFields = ['price', 'delivery', 'installation', 'repairs', 'discount'] as const;

export type CostField = (typeof costFields)[number];

/** A possible purchase: its name, and its costs as they were typed. */
export type PurchaseOption = { name: string } & Record<CostField, string>;

export const blankOption = (name = ''): PurchaseOption => ({
  name,
  price: '',
  delivery: '',
  installation: '',
  repairs: '',
  discount: '',
});

const MAX_COST = 1_000_000_000;

/** The full cost; null without a price, or if the numbers can't be right. */
export function purchaseTotal(option: PurchaseOption): number | null {
  if (!option.price.trim()) return null;
  const costs = costFields.map((field) => readLenientAmount(option[field]) ?? 0);
  if (!costs.every((cost) => cost >= 0 && cost <= MAX_COST)) return null;
  const [price = 0, delivery = 0, installation = 0, repairs = 0, discount = 0] = costs;
  const total = price + delivery + installation + repairs - discount;
  return total < 0 ? null : Math.round(total * 100) / 100;
}

/** Whether there is a price, but the numbers can't be right. */
export const isImpossible = (option: PurchaseOption) =>
  option.price.trim() !== '' && purchaseTotal(option) === null;

/** Whether the options of a saved comparison are valid: there are always three. */
export const areValidOptions = (value: unknown): value is PurchaseOption[] =>
  Array.isArray(value) &&
  value.length === 3 &&
  value.every(
    (option) =>
      isRecord(option) && ['name', ...costFields].every((key) => typeof option[key] === 'string'),
  );
