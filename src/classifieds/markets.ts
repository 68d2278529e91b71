/*
 * Defines the delivery and workplace choices, whose types derive from the lists, and works out a
 * listing's markets: `_mk` decides if it is set, otherwise the single `_market` does.
 */
import type { ListingAttrs } from '@/core/wire/listing';
import { isMarket, marketOf, type MarketCode } from '@/locale/markets';

// Options for listings that are shown in several markets.

export const FULFILMENTS = [
  { value: 'pickup', label: 'استلام من مكان السلعة' },
  { value: 'arrange', label: 'يمكن الاتفاق على التوصيل أو الشحن' },
  { value: 'remote', label: 'عن بُعد' },
] as const;
export type Fulfilment = (typeof FULFILMENTS)[number]['value'];

export const WORKPLACES = [
  { value: 'onsite', label: 'حضوري' },
  { value: 'hybrid', label: 'هجين' },
  { value: 'remote', label: 'عن بُعد' },
] as const;
export type Workplace = (typeof WORKPLACES)[number]['value'];

/** The markets where a listing is shown. */
export const listingMarkets = (attrs: ListingAttrs | null | undefined): MarketCode[] =>
  attrs?._mk ? marketsIn(attrs._mk) : [marketOf(attrs?._market)];

/**
 * Drops unknown codes but keeps order and duplicates. Anything but an array gives an empty list,
 * without falling back to `_market`.
 */
export const marketsIn = (list: unknown): MarketCode[] =>
  Array.isArray(list) ? list.filter(isMarket) : [];
