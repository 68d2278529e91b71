import {
  acceptsSwap,
  deliveryOf,
  isDeliveryMethod,
  isFree,
  isOn,
  type DeliveryMethod,
} from '@/classifieds/sellingOptions';
import type { ListingAttrs } from '@/core/wire/listing';
import { uniqueBy } from '@/lib/collections';
import { readWhole } from '@/lib/digits';
import { say } from '@/locale/say';

/** The amounts are texts while the seller types, and whole numbers after `validateOptions`. */
export interface ListingOptions<Amount = string | number> {
  swap: boolean;
  free: boolean;
  delivery: DeliveryMethod[];
  auction?: { increment: Amount; hours: Amount; reserve?: Amount };
  /** Takes `pct` percent off the price every `days` days, down to `floor`. */
  priceDrop?: { pct: Amount; days: Amount; floor: Amount };
}

/** Possible durations of an auction, in hours. */
export const AUCTION_DURATIONS = [
  {
    value: 24,
    // Translated here, because the dictionary has this word as a unit after a number.
    get label() {
      return say('يوم', '1 day');
    },
  },
  { value: 72, label: '3 أيام' },
  { value: 168, label: 'أسبوع' },
  { value: 336, label: 'أسبوعان' },
];

export const emptyOptions = (): ListingOptions => ({ swap: false, free: false, delivery: [] });

/** Options for the edit form. Auctions and price drops are managed on the listing's page. */
export const optionsFromAttrs = (attrs: ListingAttrs | null | undefined): ListingOptions => ({
  swap: acceptsSwap(attrs),
  free: isFree(attrs),
  delivery: deliveryOf(attrs),
});

/** Returns the options with their amounts as numbers, or throws the first error. */
export function validateOptions(options: ListingOptions, price: number): ListingOptions<number> {
  const { free, auction, priceDrop, delivery } = options;
  if (free && auction) throw new Error('الإعلان المجاني لا يكون مزادًا.');
  if (auction && priceDrop) throw new Error('اختر المزاد أو خفض السعر التلقائي، وليس الاثنين.');
  if (delivery.length > 3) throw new Error('خيارات التسليم غير صالحة.');
  return {
    ...options,
    auction: auction && checkedAuction(auction, price),
    priceDrop: priceDrop && checkedPriceDrop(priceDrop, price),
  };
}

/** Highest price that the server accepts, in any currency. */
export const HIGHEST_PRICE = 2_147_483_647;

function checkedAuction(auction: NonNullable<ListingOptions['auction']>, price: number) {
  const increment = toWhole(auction.increment);
  const hours = toWhole(auction.hours);
  const reserve = toWhole(auction.reserve);
  if (!(price > 0)) throw new Error('حدّد سعر بداية المزاد في خانة السعر.');
  if (!isWithin(increment, 1, Math.max(1, price))) {
    throw new Error('أقل زيادة للمزايدة من 1 حتى سعر البداية.');
  }
  if (!AUCTION_DURATIONS.some(({ value }) => value === hours)) {
    throw new Error('اختر مدة صحيحة للمزاد.');
  }
  if (reserve !== 0 && !isWithin(reserve, price, HIGHEST_PRICE)) {
    throw new Error('السعر الاحتياطي يجب ألا يقل عن سعر البداية.');
  }
  return { increment, hours, reserve: reserve || undefined };
}

function checkedPriceDrop(priceDrop: NonNullable<ListingOptions['priceDrop']>, price: number) {
  const pct = toWhole(priceDrop.pct);
  const days = toWhole(priceDrop.days);
  const floor = toWhole(priceDrop.floor);
  if (!isWithin(pct, 1, 30)) throw new Error('نسبة الخفض من 1 إلى 30٪.');
  if (!isWithin(days, 1, 30)) throw new Error('مدة الخفض من يوم إلى 30 يومًا.');
  if (!(floor >= 1 && floor < price)) {
    throw new Error('أقل سعر تقبله يجب أن يكون أقل من السعر الحالي وأكبر من صفر.');
  }
  return { pct, days, floor };
}

/** 0 for an empty field; NaN for anything but a whole number, so that every range check fails. */
const toWhole = (value: unknown) => readWhole(String(value ?? '')) ?? 0;

const isWithin = (value: number, min: number, max: number) => value >= min && value <= max;

/** The options as form fields for the server. */
export function optionFields(options: ListingOptions): Record<string, string> {
  const { free, auction, priceDrop } = options;
  const fields: Record<string, string> = {
    options: '1',
    swap: options.swap ? '1' : '0',
    free: free ? '1' : '0',
    delivery: options.delivery.join(','),
  };
  if (free) return fields;
  if (auction) {
    fields.auction = '1';
    fields.auctionIncrement = String(auction.increment);
    fields.auctionHours = String(auction.hours);
    if (auction.reserve) fields.auctionReserve = String(auction.reserve);
  } else if (priceDrop) {
    fields.priceDropPct = String(priceDrop.pct);
    fields.priceDropDays = String(priceDrop.days);
    fields.priceDropFloor = String(priceDrop.floor);
  }
  return fields;
}

/** Reads the options from the fields that `optionFields` makes. Used by the server. */
export function optionsFromFields(field: (name: string) => unknown): ListingOptions {
  const text = (name: string) => String(field(name) ?? '').trim();
  const methods = text('delivery')
    .split(',')
    .map((method) => method.trim())
    .filter(isDeliveryMethod);
  return {
    swap: isOn(field('swap')),
    free: isOn(field('free')),
    delivery: uniqueBy(methods, (method) => method),
    auction: isOn(field('auction'))
      ? {
          increment: toWhole(field('auctionIncrement')),
          hours: toWhole(field('auctionHours')),
          reserve: text('auctionReserve') ? toWhole(field('auctionReserve')) : undefined,
        }
      : undefined,
    priceDrop: text('priceDropPct')
      ? {
          pct: toWhole(field('priceDropPct')),
          days: toWhole(field('priceDropDays')),
          floor: toWhole(field('priceDropFloor')),
        }
      : undefined,
  };
}
