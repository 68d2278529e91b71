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

/** What the workspace of all members holds; each part hands out only what its reader may see. */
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
  /** `owner` made it; a company's task belongs to the company. */
  tasks: Owned<Omit<HubTask, 'canManage'>>[];
}

export interface StoredAuction extends Omit<HubAuction, 'bids'> {
  offer: string;
  /** Below it nobody wins. Only the owner knows it. */
  reserve: number;
  bids: { bidder: number; amount: number }[];
}

export interface OfferWatch {
  owner: number;
  offer: string;
  /** Minor units; 0 waits for any lower price. */
  target: number;
  /** What was last seen of the offer: news is what differs from it. */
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
