import type { CartLine, CatalogOffer } from '@/core/wire/studio/catalogue';
import type {
  CartOptions,
  FlashDeal,
  OfferExtras,
  ShopLook,
  SizeChart,
  StoreRules,
} from '@/core/wire/studio/commerce';
import type { StudioCompany } from '@/core/wire/studio/companies';
import type { CommerceOrder, RecurringOrder } from '@/core/wire/studio/orders';

/**
 * The data that the functions in this folder read and change. They replace records instead of mutating them.
 * So a refused action changes nothing, and an order can be priced on a copy, `{ ...database }`. Times are ISO
 * strings in UTC, amounts are in minor units.
 */
export interface StudioDatabase {
  offers: CatalogOffer[];
  companies: StudioCompany[];
  orders: CommerceOrder[];
  recurring: RecurringOrder[];
  /** By the shopper's id. */
  carts: Record<number, CartLine[]>;
  /** Undefined until something is saved in it. */
  commerce?: CommerceState;
}

/** The lists are in the order in which their records were last saved. */
export interface CommerceState {
  rules: StoreRules[];
  /** By the offer's id. */
  meta: Record<string, OfferExtras>;
  deals: FlashDeal[];
  charts: SizeChart[];
  looks: ShopLook[];
  /** By the shopper's id. */
  cart: Record<number, CartOptions>;
  /** By the company's id. */
  official: Record<string, OfficialLabel>;
}

export interface OfficialLabel {
  company: string;
  label: string;
  at: string;
  /** The id of the account that gave the badge. */
  by: number;
}

/** The member who runs an action, and the time. */
export interface RuleContext {
  actor: { id: number };
  now: string;
  /** Creates a new id. */
  id: () => string;
  /** Only needed for pricing an order. */
  commerce?: {
    /** The ids of offers whose group price the shopper has unlocked. */
    group?: readonly string[];
    /** The id of the recurring order that this checkout is for. */
    subscription?: string;
    /** The number of points that the shopper has. */
    points?: number;
  };
}

export const emptyCommerce = (): CommerceState => ({
  rules: [],
  meta: {},
  deals: [],
  charts: [],
  looks: [],
  cart: {},
  official: {},
});

export const commerceOf = ({ commerce }: StudioDatabase): CommerceState =>
  commerce ?? emptyCommerce();

export function writeCommerce(database: StudioDatabase, change: Partial<CommerceState>): void {
  database.commerce = { ...commerceOf(database), ...change };
}

/** Puts a record at the end of a list, and removes the old one with its id. */
export const withSaved = <T extends { id: string }>(records: readonly T[], record: T): T[] => [
  ...records.filter(({ id }) => id !== record.id),
  record,
];
