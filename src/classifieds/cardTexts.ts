import type { ListingAttrs, ListingRecord } from '@/core/wire/listing';
import type { SpecField } from '@/core/wire/meta';
import { ago, num } from '@/kit/look/format';
import { hasKey } from '@/lib/collections';
import { isDay, timeOf } from '@/lib/dates';
import { groupThousands } from '@/lib/digits';
import { ltr } from '@/lib/ltr';
import { countedAfterPreposition } from '@/locale/counted';
import { isEnglish } from '@/locale/language';
import { currencyLabel, isMarket, marketOf, regions, type MarketCode } from '@/locale/markets';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { catBySlug, DISCOUNT_CATS, RENT_SUBS } from './categories';
import { CONDITION_OPTIONS, normalizeCondition } from './condition';
import { isReserved, marketOfItem } from './listing';
import { FULFILMENTS, listingMarkets, WORKPLACES } from './markets';
import { marketPrice, type FxRateTable } from './prices';
import { goneLabel, isFree, listingBadges, type ListingBadge } from './sellingOptions';
import { specText, withUnit } from './specTexts';

// Most texts are Arabic, which `Text` translates. Some functions write the English themselves.

type Attrs = ListingAttrs | null | undefined;

/** The item's condition; empty if it isn't one of `CONDITION_OPTIONS`. */
export function cardCondition(attrs: Attrs): string {
  const condition = normalizeCondition(attrs?.condition);
  return (CONDITION_OPTIONS as readonly string[]).includes(condition) ? condition : '';
}

/** A tag for the item: its condition, or else a fact that suits its category. */
export function cardTag(listing: ListingRecord): string {
  return cardCondition(listing.attrs) || (categoryTag(listing)?.text ?? '');
}

interface Tag {
  text: string;
  /** The key of the field that the text was made from. */
  key?: string;
}

function categoryTag({
  cat_slug,
  sub_slug = '',
  account_type,
  attrs,
}: ListingRecord): Tag | undefined {
  const spec = (key: string) => specText(attrs?.[key]);
  function fieldTag(key: string, before = ''): Tag | undefined {
    const text = spec(key);
    return text ? { text: before + text, key } : undefined;
  }
  const shortTag = (key: string) => (spec(key).length <= 14 ? fieldTag(key) : undefined);
  switch (cat_slug) {
    case 'real-estate':
      if (!RENT_SUBS.includes(sub_slug)) return fieldTag('saleType') ?? fieldTag('finishing');
      return fieldTag('finishing', 'إيجار · ') ?? { text: 'للإيجار' };
    case 'cars': {
      if (sub_slug === 'cars-rent') return { text: 'للإيجار' };
      const mileage = spec('km') ? Number(spec('km')) : NaN;
      if (Number.isFinite(mileage)) return { text: mileage > 0 ? 'مستعمل' : 'زيرو' };
      return fieldTag('year', 'موديل ');
    }
    case 'jobs':
      return fieldTag('jobType');
    case 'education':
      return fieldTag('deliveryMode');
    case 'digital-products':
      return fieldTag('license', 'ترخيص ');
    case 'animals':
      return Number(spec('count')) > 1 ? fieldTag('count', 'العدد ') : shortTag('age');
    case 'agriculture':
    case 'grocery':
      return shortTag('quantity');
    case 'travel-events':
      return shortTag('eventDate');
    case 'services':
      return { text: account_type === 'business' ? 'شركة خدمات' : 'مقدّم خدمة' };
    default:
      return undefined;
  }
}

/** Keys whose values the card's tag or price already shows. */
const SHOWN_ELSEWHERE = [
  'condition',
  'serviced',
  'saleType',
  'jobType',
  'deliveryMode',
  'license',
  'oldPrice',
];

/** Keys whose values need no label: "تويوتا", "2021". */
const NEED_NO_LABEL = [
  'brand',
  'year',
  'company',
  'model',
  'storage',
  'transmission',
  'fuel',
  'finishing',
  'material',
  'size',
];

/** A few short facts, in the order of the category's fields. */
export function cardSpecs(listing: ListingRecord, limit = 3): string[] {
  const specs: string[] = [];
  const tagKey = cardCondition(listing.attrs) ? undefined : categoryTag(listing)?.key;
  for (const field of catBySlug(listing.cat_slug)?.attrs ?? []) {
    if (specs.length >= limit) break;
    const { key, label, unit } = field;
    if (key.startsWith('_') || key === tagKey || SHOWN_ELSEWHERE.includes(key)) continue;
    const text = specText(listing.attrs?.[key]);
    if (!text || text.length > 20) continue;

    const value = specValue(text, field);
    const needsLabel = /^\d/.test(text) && !NEED_NO_LABEL.includes(key);
    if (unit) specs.push(withUnit(value, unit));
    else specs.push(needsLabel ? `${translate(label)} ${value}` : value);
  }
  return specs;
}

function specValue(text: string, { key, type }: SpecField): string {
  const isAmount = type === 'number' && key !== 'year' && /^\d+(\.\d+)?$/.test(text);
  if (isAmount) return num(text);
  return isDay(text) ? ltr(text) : translate(text);
}

export interface CardPrice {
  main: string;
  /** The price in the item's own market. */
  original: string;
  approx: boolean;
}

/** The price for a viewer in another market. Null for a viewer in the item's own market. */
export function cardViewPrice(
  listing: ListingRecord,
  viewerMarket: MarketCode,
  rates: FxRateTable,
): CardPrice | null {
  const { price = 0, attrs } = listing;
  const market = marketOfItem(listing);
  if (market === viewerMarket || !Number.isFinite(price) || price <= 0) return null;
  const sellerPrice = attrs?._mko?.p?.[viewerMarket];
  const converted = marketPrice(price, market, viewerMarket, sellerPrice, rates);
  if (!converted) return null;
  const { amount, label, approx } = converted;
  return {
    main: `${approx ? '≈ ' : ''}${groupThousands(amount)} ${label}`,
    original: `${groupThousands(price)} ${regions[market].label}`,
    approx,
  };
}

export const ownPrice = ({ price, currency }: ListingRecord) => ({
  amount: num(price),
  sign: currencyLabel(currency),
});

/** The card's facts for a screen reader, the price first. The title is read out separately. */
export function cardSpoken(
  listing: ListingRecord,
  viewPrice: CardPrice | null,
  whereabouts: string | null,
): string {
  const { amount, sign } = ownPrice(listing);
  const free = isFree(listing.attrs);
  const priceSignal = cardMarket(listing);
  const facts = [
    free ? 'مجاني' : (viewPrice?.main ?? `${amount} ${sign}`),
    cardStatus(listing),
    ...cardBadges(listing.attrs, listing, { max: 1, hideFree: true }).map(({ label }) => label),
    priceSignal && signalLabel(priceSignal),
    cardTag(listing),
    listing.city || listing.gov,
    whereabouts,
    listing.verified ? say('موثّق', 'Verified') : null,
  ];
  return facts
    .filter((fact) => !!fact)
    .map((fact) => translate(fact!))
    .join(say('، ', ', '));
}

/** The status shown on the photo. */
export function cardStatus(listing: ListingRecord): string | null {
  if (listing.status === 'sold') return goneLabel(listing.attrs);
  if (isReserved(listing)) return 'محجوز';
  if (listing.promotion) return 'مُروَّج';
  return listing.featured ? 'مميز' : null;
}

/** How a price compares with the average of similar listings. */
export interface MarketSignal {
  kind: 'fair' | 'below' | 'above';
  percent: number;
}

/** How the price compares with the average of similar listings; null if there is no average. */
export function cardMarket({ price, deal, n, attrs }: ListingRecord): MarketSignal | null {
  if (isFree(attrs) || !isNumber(price) || price <= 0 || !isNumber(deal)) return null;
  if (!isNumber(n) || n < 2) return null;
  const difference = Math.abs(deal);
  const percent = Math.round(difference);
  if (difference < 3) return { kind: 'fair', percent };
  return { kind: deal < 0 ? 'below' : 'above', percent };
}

export function signalLabel({ kind, percent }: MarketSignal): string {
  if (kind === 'fair') return say('قريب من سعر السوق', 'Near market average');
  if (isEnglish()) return `${percent}% ${kind} market`;
  return `${kind === 'below' ? 'أقل' : 'أعلى'} من السوق ${percent}٪`;
}

/** The discount in percent; null if it is too small for a badge, or too large to be believed. */
export function cardDiscount({ cat_slug = '', price, attrs }: ListingRecord): number | null {
  if (!DISCOUNT_CATS.includes(cat_slug) || isFree(attrs)) return null;
  const newPrice = Number(price);
  const oldPrice = Number(attrs?.oldPrice);
  if (!(newPrice > 0 && oldPrice > newPrice && Number.isFinite(oldPrice))) return null;
  const percent = Math.round((1 - newPrice / oldPrice) * 100);
  return percent >= 3 && percent <= 95 ? percent : null;
}

/** The badges over a card's photo, the discount first. */
export function cardBadges(
  attrs: Attrs,
  listing?: ListingRecord,
  { max = 2, hideFree = false } = {},
): ListingBadge[] {
  const discount = listing && cardDiscount({ ...listing, attrs: attrs ?? {} });
  const badges = listingBadges(attrs).filter((badge) => !(hideFree && badge.key === 'free'));
  if (discount) badges.unshift({ key: 'discount', label: `خصم ${discount}٪`, tone: 'red' });
  return badges.slice(0, max);
}

export const cardDistance = (km: unknown): number | null => (isNumber(km) && km >= 0 ? km : null);

const FROM_SOURCE: Record<string, string> = {
  gps: ' من موقعك',
  home: ' من البيت',
  work: ' من العمل',
};

export function cardDistanceLabel(km: unknown, source?: string): string | null {
  const distance = cardDistance(km);
  if (distance === null) return null;
  const text = distance < 1 ? 'أقل من 1 كم' : `≈ ${oneDecimal(distance)} كم`;
  return hasKey(FROM_SOURCE, source) ? text + FROM_SOURCE[source] : text;
}

const oneDecimal = (km: number) => Math.round(km * 10) / 10;

/** The item's country, for viewers in another market; otherwise null. */
export function cardItemPlace(listing: ListingRecord, viewerMarket: MarketCode): string | null {
  const market = marketOfItem(listing);
  return market === viewerMarket ? null : `السلعة في ${regions[market].name}`;
}

/** The text beside a listing's town: its country if it is in another market, else its distance. */
export function cardWhereabouts(
  listing: ListingRecord,
  viewerMarket: MarketCode,
  source?: string,
): string | null {
  const place = cardItemPlace(listing, viewerMarket);
  if (place) return place;
  if (!isEnglish()) return cardDistanceLabel(listing.km, source);
  const distance = cardDistance(listing.km);
  if (distance === null) return null;
  return distance < 1 ? '<1 km' : `≈ ${oneDecimal(distance)} km`;
}

/** The name of the market that the seller posts from, if the item is in another one. */
export function cardFrom(attrs: Attrs): string | null {
  const sellerMarket = attrs?._from;
  return isMarket(sellerMarket) && sellerMarket !== marketOf(attrs?._market)
    ? regions[sellerMarket].name
    : null;
}

export const postedFrom = (marketName: string) => translate(`يعلن من ${marketName}`);

/** The other markets where the listing is shown. */
export function cardAlsoIn(attrs: Attrs): string | null {
  const otherMarkets = new Set(listingMarkets(attrs));
  otherMarkets.delete(marketOf(attrs?._market));
  return [...otherMarkets].map((market) => regions[market].name).join('، ') || null;
}

export function cardMarketsCount(attrs: Attrs): string | null {
  const { length } = listingMarkets(attrs);
  return length > 1 ? `معروض في ${countedAfterPreposition(length, 'دولة')}` : null;
}

/** Labels that tell how buyers in other markets get the item, and where a job is done. */
export function cardFulfilment(attrs: Attrs) {
  const { f, w } = attrs?._mko ?? {};
  return {
    fulfilment: FULFILMENTS.find(({ value }) => value === f)?.label ?? null,
    workplace: WORKPLACES.find(({ value }) => value === w)?.label ?? null,
  };
}

/** How long ago a listing was posted; empty if the time is invalid. */
export function postedAgo(time: unknown, now = Date.now()): string {
  if (!isEnglish()) return ago(time, now);
  const postedAt = timeOf(time);
  if (postedAt === null) return '';
  const seconds = Math.max(0, (now - postedAt) / 1000);
  if (seconds < 60) return 'Just now';
  const minutes = Math.round(seconds / 60);
  if (minutes < 60) return `${minutes} min ago`;
  const hours = Math.round(minutes / 60);
  if (hours < 24) return `${hours}h ago`;
  const days = Math.round(hours / 24);
  if (days === 1) return 'Yesterday';
  if (days < 30) return `${days} days ago`;
  return new Date(postedAt).toLocaleDateString('en-US', {
    day: 'numeric',
    month: 'short',
    year: 'numeric',
  });
}

const isNumber = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value);
