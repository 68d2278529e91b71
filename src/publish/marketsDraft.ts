import type { Fulfilment, Workplace } from '@/classifieds/markets';
import { readWhole } from '@/lib/digits';
import type { MarketCode } from '@/locale/markets';

import type { MarketVisibility, VisibilityMode } from './visibility';

/** The seller's choice of markets for a listing, as it is edited in the form. */
export interface MarketsDraft {
  mode: VisibilityMode;
  /** The market in which the item is. */
  item: MarketCode;
  fulfilment: Fulfilment | '';
  workplace?: Workplace;
  residency: MarketCode[];
  confirmed: boolean;
  targets: TargetDraft[];
}

/** A market that shows the listing, other than the seller's own. */
interface TargetDraft {
  country: MarketCode;
  cities: string[];
  /** True if the market has its own price, which is `price` as typed. */
  custom: boolean;
  price: string;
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
      : targets.map((target) => ({
          country: target.country,
          cities: target.cities.length ? target.cities : null,
          price: ownPrice(target, item),
        })),
  };
}

/** The seller's own price for a market. In the item's market there is none: the listing's price applies. */
function ownPrice({ country, custom, price }: TargetDraft, item: MarketCode): string | null {
  if (!custom || !price || country === item) return null;
  // The server only reads plain digits. Text that isn't a number stays as typed, and is refused.
  return String(readWhole(price) || price);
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
