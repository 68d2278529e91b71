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
  /** `owner` created the task. A company's task is managed by the company. */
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
  /** In minor units. 0 stands for any lower price. */
  target: number;
  /** The offer when the watch last looked. Only changes since then are news. */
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
