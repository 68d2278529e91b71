import type { MarketsDraft } from '../visibility';

export interface PublishMarketPricesProps {
  value: MarketsDraft;
  /** In the currency of the item's market; 0 while there is none. */
  price: number;
  onChange: (markets: MarketsDraft) => void;
}

/** What the listing costs in each other market. */
export function PublishMarketPrices(_props: PublishMarketPricesProps) {
  return null;
}
