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
 * The data of all shops. An action changes a copy, which replaces the original once the whole action has
 * succeeded. So don't keep references to these records, only their ids.
 */
export interface ShopDatabase {
  products: CatalogProduct[];
  /** The offers of all sellers, with their private figures. */
  offers: CatalogOffer[];
  companies: StudioCompany[];
  /** Invitations that `user` hasn't answered yet. */
  invitations: (Omit<CompanyInvitation, 'name'> & { user: number })[];
  orders: CommerceOrder[];
  recurring: RecurringOrder[];
  /** By subscription id: the date of the last order that its owner was notified about. */
  announced: Record<string, string>;
  /** By order id: the id of its payment. */
  paymentIds: Record<string, string>;
  /** By order id: the options of the cart that it came from. */
  cartOptions: Record<string, CartOptions>;
  /** By order id: its shipment, if a courier was booked. */
  shipments: Record<string, Shipment>;
  branchWork: (Omit<BranchWorkItem, 'ended'> & { assignee: number })[];
  coupons: (StudioCoupon & { owner: number; minOrder: number })[];
  campaigns: Campaign[];
  bundles: Bundle[];
  /** By company id: the revision of its return terms. */
  revisions: Record<string, number>;
  /** By account id. */
  memberships: Record<number, Required<BuyerMembership> & { shipments: number }>;
  audit: (AuditEntry & { user: number })[];
  reviews: StoredReview[];
  /** Newest first, like `samples`. */
  questions: StoredQuestion[];
  samples: SampleRequest[];
  groups: BuyingGroup[];
  /** By account id. */
  carts: Record<number, CartLine[]>;
  /** The stores' settings, and the options of the shoppers' carts. */
  commerce?: CommerceState;
  quotes: Record<number, CommerceOrder[]>;
  /** By account id: the ids of the alerts that the member has read. */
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
  paymentIds: {},
  cartOptions: {},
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
