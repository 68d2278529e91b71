import type { ListingRecord } from '@/core/wire/listing';
import { num } from '@/kit/look/format';
import { hasKey, isRecord } from '@/lib/collections';
import { groupThousands } from '@/lib/digits';
import { currencyLabel, isMarket, regions, type MarketCode } from '@/locale/markets';
import { translate } from '@/locale/translate';

/** "12,500 ج.م" */
export const priceText = ({ price, currency }: Pick<ListingRecord, 'price' | 'currency'>): string =>
  `${num(price)} ${translate(currencyLabel(currency))}`;

/** Units per US dollar, by currency code. */
export type FxRateTable = Readonly<Record<string, number>>;

// prettier-ignore
export const STATIC_FX: FxRateTable = {
  USD: 1, EGP: 48.5, SAR: 3.75, AED: 3.6725, KWD: 0.307, QAR: 3.64,
  BHD: 0.376, OMR: 0.3845, JOD: 0.709, LBP: 89500, SYP: 13000, IQD: 1310,
  ILS: 3.7, YER: 530, LYD: 5.45, TND: 3, DZD: 133, MAD: 9.6,
  MRU: 39.8, SDG: 600, SOS: 571, DJF: 177.7, KMF: 452,
};

export const FX_UPDATED = '2026-11-20';

/** The built-in rates, replaced by the server's where those are valid. */
export function mergeFx(rates: unknown): FxRateTable {
  const validRates = Object.entries(isRecord(rates) ? rates : {}).filter(
    ([code, rate]) => /^[A-Z]{3}$/.test(code) && Number.isFinite(rate) && (rate as number) > 0,
  );
  return { ...STATIC_FX, ...(Object.fromEntries(validRates) as FxRateTable), USD: 1 };
}

/**
 * Converts an amount. Null if it isn't positive, if a rate is missing, or if the result rounds to 0 and would
 * look free.
 */
export function convertAmount(
  amount: number,
  from: string,
  to: string,
  rates: FxRateTable = STATIC_FX,
): number | null {
  if (!Number.isFinite(amount) || amount <= 0) return null;
  if (from === to) return amount;
  const fromRate = hasKey(rates, from) && rates[from];
  const toRate = hasKey(rates, to) && rates[to];
  if (!fromRate || !toRate) return null;
  return roundPrice((amount / fromRate) * toRate) || null;
}

/** Rounds a converted price, which is only approximate. */
function roundPrice(value: number): number {
  const step = value < 1000 ? 1 : value < 100_000 ? 10 : 100;
  return Math.round(value / step) * step;
}

export interface ConvertedPrice {
  amount: number;
  currency: string;
  /** The currency sign that follows the amount. */
  label: string;
  /** False if the seller set the price for this market. */
  approx: boolean;
}

/** An item's price in the viewer's market: the seller's own price for that market, or a converted one. */
export function marketPrice(
  price: unknown,
  itemMarket: unknown,
  viewerMarket: unknown,
  sellerPrice?: unknown,
  rates: FxRateTable = STATIC_FX,
): ConvertedPrice | null {
  if (!isMarket(itemMarket) || !isMarket(viewerMarket)) return null;
  const fixedPrice = Number(sellerPrice ?? 0);
  if (Number.isSafeInteger(fixedPrice) && fixedPrice > 0)
    return priceIn(fixedPrice, viewerMarket, false);
  const amount = convertAmount(
    typeof price === 'number' ? price : NaN,
    regions[itemMarket].currency,
    regions[viewerMarket].currency,
    rates,
  );
  return amount === null ? null : priceIn(amount, viewerMarket, itemMarket !== viewerMarket);
}

function priceIn(amount: number, market: MarketCode, approx: boolean): ConvertedPrice {
  const { currency, label } = regions[market];
  return { amount, currency, label, approx };
}

/** 1234.5 → "1,235" */
export const groupDigits = groupThousands;
