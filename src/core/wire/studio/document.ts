import { flag, list, maybe, or, record, text, type Read } from '@/lib/read';

import { readId } from '../id';
import { readNow } from '../now';
import { readCartLine, readCoupon, readOffer, readPriceReference, readProduct } from './catalogue';
import { readCommerceView } from './commerce';
import { readCompany, readInvitation, readReviewedCompany, readStore } from './companies';
import { readGrowth } from './growth';
import { readHub } from './hub';
import {
  readBranchWork,
  readOrder,
  readPurchaseReview,
  readQuotedOrder,
  readRecurring,
  readStoreReport,
  type CommerceOrder,
} from './orders';
import { readOperations } from './team';

/** A buyer's membership. `expires` is missing if they never had one. */
export type BuyerMembership = Read<typeof readMembership>;
const readMembership = record({ expires: maybe(text), active: or(flag, false) });

/** An entry in the log of the member's actions. */
export type AuditEntry = Read<typeof readAuditEntry>;
const readAuditEntry = record({ id: text, at: or(text, ''), action: text, target: or(text, '') });

/** A new product in a shop that the member follows. */
export type DiscoveryNotice = Read<typeof readDiscoveryNotice>;
const readDiscoveryNotice = record({
  id: readId,
  read: or(flag, false),
  seller: text,
  title: text,
  /** The id of a catalogue model. */
  product: text,
});

/** A member's purchases, sales, companies and team. The server builds the document for each request. */
export type StudioState = Read<typeof readStudio>;
export const readStudio = record({
  now: readNow,

  products: list(readProduct),
  /** The offers that the member can see, including their own. */
  offers: list(readOffer),
  cart: list(readCartLine),
  /** The cart with its prices, as one order per seller. */
  quote: list(readQuotedOrder),
  orders: list(readOrder),
  reviews: list(readPurchaseReview),
  priceReferences: list(readPriceReference),
  recurring: list(readRecurring),

  /** The member's own offers. */
  inventory: list(readOffer),
  coupons: list(readCoupon),
  reports: list(readStoreReport),
  branchWork: list(readBranchWork),
  growth: or(readGrowth, readGrowth({})),

  companies: list(readCompany),
  invitations: list(readInvitation),
  stores: list(readStore),
  canReviewVerification: or(flag, false),
  verificationQueue: list(readReviewedCompany),

  membership: or(readMembership, readMembership({})),
  audit: list(readAuditEntry),
  discovery: or(record({ personal: or(flag, false) }), { personal: false }),
  discoveryNotices: list(readDiscoveryNotice),

  /** The shops' settings. If they are missing, the app hides the features that need them. */
  commerce: maybe(readCommerceView),
  operations: or(readOperations, readOperations({})),
  hub: or(readHub, readHub({})),
});

/** The document as the server sends it, before `readQuotedOrder` adds `sent`. */
export type StudioReply = Omit<StudioState, 'quote'> & { quote: CommerceOrder[] };
