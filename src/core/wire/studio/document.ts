import { either, flag, list, maybe, number, or, record, text, type Read } from '@/lib/read';

import { readCartLine, readCoupon, readOffer, readPriceReference, readProduct } from './catalogue';
import { readCommerceView } from './commerce';
import { readCompany, readInvitation, readStore } from './companies';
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

const readMembership = record({ expires: maybe(text), active: or(flag, false) });

/**
 * Everything a member buys and sells in the shops, and the business around it. The server makes it
 * anew for whoever asks; nothing in it is changed on the phone.
 */
export type StudioState = Read<typeof readStudio>;
export const readStudio = record({
  /** The server's time: what ISO texts are compared with. */
  now: or(text, ''),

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
  verificationQueue: list(readCompany),

  membership: or(readMembership, readMembership({})),
  audit: list(record({ id: text, at: or(text, ''), action: text, target: or(text, '') })),
  discovery: or(record({ personal: or(flag, false) }), { personal: false }),
  /** New in the shops that the member follows. */
  discoveryNotices: list(
    record({
      id: either(text, number),
      read: or(flag, false),
      seller: text,
      title: text,
      product: either(text, number),
    }),
  ),

  /** The shops' settings; absent, nothing that hangs on them is shown. */
  commerce: maybe(readCommerceView),
  operations: or(readOperations, readOperations({})),
  hub: or(readHub, readHub({})),
});

/** The document as the server writes it. */
export type StudioReply = Omit<StudioState, 'quote'> & { quote: CommerceOrder[] };
