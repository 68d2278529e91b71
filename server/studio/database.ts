import type { Shipment } from '@/core/wire/payments';
import type {
  CartLine,
  CatalogOffer,
  CatalogProduct,
  StudioCoupon,
} from '@/core/wire/studio/catalogue';
import type { CartOptions } from '@/core/wire/studio/commerce';
import type { CompanyInvitation, StudioCompany } from '@/core/wire/studio/companies';
import type { AuditEntry, BuyerMembership } from '@/core/wire/studio/document';
import type { BranchWorkItem, CommerceOrder, RecurringOrder } from '@/core/wire/studio/orders';
import type { CommerceState } from '@/shop/rules/database';

import type { BuyingGroup } from '../shop/groups';
import type { StoredQuestion } from '../shop/questions';
import type { SampleRequest } from '../shop/samples';
import type { Bundle } from './bundles';
import type { Campaign } from './campaigns';
import { emptyHub, type HubDatabase } from './hub/database';
import type { StoredReview } from './reviews';
import { emptyTeam, type TeamDatabase } from './team/database';

/**
 * The shops of the marketplace, as plain data: an action works on a copy, which takes its place once
 * all of it has gone through. So nobody keeps hold of a record from here: ids are what lasts.
 * What only one family of actions needs stands in a field of its own.
 */
export interface ShopDatabase {
  products: CatalogProduct[];
  /** Every seller's, with their private figures. */
  offers: CatalogOffer[];
  companies: StudioCompany[];
  /** To `user`, until they answer. */
  invitations: (Omit<CompanyInvitation, 'name'> & { user: number })[];
  orders: CommerceOrder[];
  recurring: RecurringOrder[];
  /** By automatic order: the date that its owner was last told of. */
  announced: Record<string, string>;
  /** Order to the payment that it waits for or was paid with. */
  payments: Record<string, string>;
  /** By order: what was chosen for the cart that it came from. */
  chosen: Record<string, CartOptions>;
  /** By order: those that a courier fetched. */
  shipments: Record<string, Shipment>;
  branchWork: (Omit<BranchWorkItem, 'ended'> & { assignee: number })[];
  coupons: (StudioCoupon & { owner: number; min: number })[];
  campaigns: Campaign[];
  bundles: Bundle[];
  /** By company: grows with each change of what was promised. */
  revisions: Record<string, number>;
  /** By account. */
  memberships: Record<number, Required<BuyerMembership> & { shipments: number }>;
  audit: (AuditEntry & { user: number })[];
  reviews: StoredReview[];
  /** Newest first, as are the requests for samples. */
  questions: StoredQuestion[];
  samples: SampleRequest[];
  groups: BuyingGroup[];
  /** By account. */
  carts: Record<number, CartLine[]>;
  /** The stores' settings, and how shoppers want their orders. */
  commerce?: CommerceState;
  quotes: Record<number, CommerceOrder[]>;
  /** By account: the alerts it has opened. */
  readAlerts: Record<number, string[]>;
  hub: HubDatabase;
  team: TeamDatabase;
}

export const emptyShops = (): ShopDatabase => ({
  products: [],
  offers: [],
  companies: [],
  invitations: [],
  orders: [],
  recurring: [],
  announced: {},
  payments: {},
  chosen: {},
  shipments: {},
  branchWork: [],
  coupons: [],
  campaigns: [],
  bundles: [],
  revisions: {},
  memberships: {},
  audit: [],
  reviews: [],
  questions: [],
  samples: [],
  groups: [],
  carts: {},
  quotes: {},
  readAlerts: {},
  hub: emptyHub(),
  team: emptyTeam(),
});
