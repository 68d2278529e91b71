import { flag, list, maybe, or, record, text, type Read } from '@/lib/read';

import { readId } from '../id';
import { readNow } from '../now';
import { readCartLine, readCoupon, readOffer, readPriceReference, readProduct } from './catalogue';
import { readCommerceView } from './commerce';
import { readCompany, readInvitation, readReviewed, readStore } from './companies';
import { readGrowth } from './growth';
import { readHub } from './hub';
import {
  readBranchWork,
  readOrder,
  readPurchaseReview,
  readQuotedOrder,
  readRecurring,
  readReport,
  type CommerceOrder,
} from './orders';
import { readOperations } from './team';

/** A buyer's; empty before its first start. */
export type BuyerMembership = Read<typeof readMembership>;
const readMembership = record({ expires: maybe(text), active: or(flag, false) });

/** What the member did. */
export type AuditEntry = Read<typeof readAuditEntry>;
const readAuditEntry = record({ id: text, at: or(text, ''), action: text, target: or(text, '') });

/** Something new in a shop that the member follows. */
export type DiscoveryNotice = Read<typeof readDiscoveryNotice>;
const readDiscoveryNotice = record({
  id: readId,
  read: or(flag, false),
  seller: text,
  title: text,
  /** A model of the catalogue. */
  product: text,
});

/**
 * Everything a member buys and sells in the shops, and the business around it. The server makes it
 * anew for whoever asks; nothing in it is changed on the phone.
 */
export type StudioState = Read<typeof readStudio>;
export const readStudio = record({
  now: readNow,

  products: list(readProduct),
  /** What the member can see and buy, their own too. */
  offers: list(readOffer),
  cart: list(readCartLine),
  /** The cart, priced: one order for each seller. */
  quote: list(readQuotedOrder),
  orders: list(readOrder),
  reviews: list(readPurchaseReview),
  priceReferences: list(readPriceReference),
  recurring: list(readRecurring),

  /** What the member sells. */
  inventory: list(readOffer),
  coupons: list(readCoupon),
  reports: list(readReport),
  branchWork: list(readBranchWork),
  growth: or(readGrowth, readGrowth({})),

  companies: list(readCompany),
  invitations: list(readInvitation),
  stores: list(readStore),
  canReviewVerification: or(flag, false),
  verificationQueue: list(readReviewed),

  membership: or(readMembership, readMembership({})),
  audit: list(readAuditEntry),
  discovery: or(record({ personal: or(flag, false) }), { personal: false }),
  discoveryNotices: list(readDiscoveryNotice),

  /** The shops' settings; absent, nothing that hangs on them is shown. */
  commerce: maybe(readCommerceView),
  operations: or(readOperations, readOperations({})),
  hub: or(readHub, readHub({})),
});

/** The document as the server writes it. */
export type StudioReply = Omit<StudioState, 'quote'> & { quote: CommerceOrder[] };
