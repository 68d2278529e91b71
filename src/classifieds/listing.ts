import type { ListingDetail, ListingRecord } from '@/core/wire/listing';
import { timeOf } from '@/lib/dates';
import { DAY } from '@/lib/durations';
import { countedAfterPreposition } from '@/locale/counted';
import { isMarket, marketOf, type MarketCode } from '@/locale/markets';

export const MAX_PHOTOS = 10;

/** The market where the item is. */
export const marketOfItem = ({ market, attrs }: ListingRecord): MarketCode =>
  isMarket(market) ? market : marketOf(attrs?._market);

export const isReserved = (listing: ListingRecord): boolean => listing.attrs?._reserved === true;

/** Days until a time, rounded up; null if the time is invalid. */
export function daysLeft(until: unknown, now = Date.now()): number | null {
  const time = timeOf(until);
  return time === null ? null : Math.ceil((time - now) / DAY);
}

/** How often and how fast a seller replies, as a text. */
export function responseLabel(response: ListingDetail['seller_response']): string | null {
  if (!response) return null;
  const rate = Math.round(response.rate);
  const { minutes } = response;
  if (minutes === undefined) return `يرد على ${rate}٪ من المحادثات`;
  if (minutes < 60) return `يرد عادةً خلال أقل من ساعة · ${rate}٪`;
  if (minutes < 1440)
    return `يرد عادةً خلال ${countedAfterPreposition(Math.round(minutes / 60), 'ساعة')} · ${rate}٪`;
  return `يرد عادةً خلال ${countedAfterPreposition(Math.round(minutes / 1440), 'يوم')} · ${rate}٪`;
}

/** How far the price is below its highest value. The last entry of `history` is the current price. */
export function priceDrop(history: ListingDetail['history'], price: number): number {
  const earlierPrices = history.slice(0, -1).map((entry) => Number(entry.price) || 0);
  return Math.max(0, Math.max(0, ...earlierPrices) - price);
}
