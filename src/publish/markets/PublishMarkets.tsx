import type { MetaGovernorate } from '@/core/wire/catalog';
import type { MarketCode } from '@/locale/markets';

import type { MarketsDraft } from '../visibility';

export interface PublishMarketsProps {
  value: MarketsDraft;
  /** The seller's market. */
  home: MarketCode;
  cat: string;
  /** A verified business account. */
  business: boolean;
  govs: readonly MetaGovernorate[];
  onChange: (markets: MarketsDraft) => void;
}

/** Where a listing is shown. */
export function PublishMarkets(_props: PublishMarketsProps) {
  return null;
}
