import type {
  HubAuction,
  HubState,
  HubTask,
  MilestoneContract,
  OfferCollection,
  QuoteRequest,
  SupplierQuote,
} from '@/core/wire/studio/hub';

type Owned<T> = T & { owner: number };

/** The hub's data of all members. Each part shows a member only what they may see. */
export interface HubDatabase {
  requests: QuoteRequest[];
  quotes: (Omit<SupplierQuote, 'mine'> & { supplier: number })[];
  contracts: MilestoneContract[];
  auctions: StoredAuction[];
  collections: Owned<OfferCollection>[];
  watches: OfferWatch[];
  notices: { id: string; user: number; title: string; body: string }[];
  templates: Owned<HubState['templates'][number]>[];
  builds: Owned<HubState['builds'][number]>[];
  /** `owner` created the task. If it belongs to a company, the company's managers manage it. */
  tasks: Owned<Omit<HubTask, 'canManage'>>[];
}

export interface StoredAuction extends Omit<HubAuction, 'bids'> {
  offer: string;
  /** Nobody wins below this price, which only the owner knows. */
  reserve: number;
  bids: { bidder: number; amount: number }[];
}

export interface OfferWatch {
  owner: number;
  offer: string;
  /** In minor units. 0 means any price lower than the current one. */
  target: number;
  /** The offer's price and availability at the last check. The member is notified of changes since then. */
  price: number;
  available: boolean;
}

export const emptyHub = (): HubDatabase => ({
  requests: [],
  quotes: [],
  contracts: [],
  auctions: [],
  collections: [],
  watches: [],
  notices: [],
  templates: [],
  builds: [],
  tasks: [],
});
