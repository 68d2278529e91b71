import type { Fulfilment, Workplace } from '@/classifieds/markets';
import { readWhole } from '@/lib/digits';
import type { MarketCode } from '@/locale/markets';

import type { MarketVisibility, VisibilityMode } from './visibility';

/** The seller's choice of markets for a listing, as it is edited in the form. */
export interface MarketsDraft {
  mode: VisibilityMode;
  item: MarketCode;
  fulfilment: Fulfilment | '';
  workplace?: Workplace;
  residency: MarketCode[];
  confirmed: boolean;
  /** If `custom` is true, the market has its own price, as typed. */
  targets: { country: MarketCode; cities: string[]; custom: boolean; price: string }[];
}

export function draftFromVisibility(visibility: MarketVisibility): MarketsDraft {
  const { mode, item, targets, fulfilment, workplace, residency } = visibility;
  return {
    mode,
    item,
    fulfilment: fulfilment ?? '',
    workplace,
    residency: residency ?? [],
    confirmed: mode !== 'home',
    targets: targets.map(({ country, cities, price }) => ({
      country,
      cities: cities ?? [],
      custom: !!price,
      price: price ? String(price) : '',
    })),
  };
}

/** The choice as it is sent to the server, where `parseVisibility` reads it. */
export function marketsPayload(draft: MarketsDraft) {
  const { mode, item, fulfilment, workplace, residency, confirmed, targets } = draft;
  const atHome = mode === 'home';
  return {
    mode,
    ...(!atHome && { item }),
    ...(fulfilment && { fulfilment }),
    ...(workplace && { workplace }),
    residency,
    confirmed,
    targets: atHome
      ? []
      : targets.map(({ country, cities, custom, price }) => ({
          country,
          cities: cities.length ? cities : null,
          // In the item's own market, the listing's price applies. The server only reads plain digits.
          price: custom && price && country !== item ? String(readWhole(price) || price) : null,
        })),
  };
}

export const emptyMarkets = (item: MarketCode): MarketsDraft => ({
  mode: 'home',
  item,
  fulfilment: '',
  residency: [],
  confirmed: false,
  targets: [],
});

export const itemMarket = (draft: MarketsDraft, home: MarketCode): MarketCode =>
  draft.mode === 'home' ? home : draft.item;
