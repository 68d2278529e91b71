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
 * What the shop's rules read and write. They never change a record: a new one takes its place. So a
 * refused action leaves everything as it was, and a copy, `{ ...database }`, is a place to try things.
 * Times are ISO texts in UTC, which compare as texts; amounts are minor units.
 */
export interface StudioDatabase {
  offers: CatalogOffer[];
  companies: StudioCompany[];
  orders: CommerceOrder[];
  recurring: RecurringOrder[];
  /** By account. */
  carts: Record<number, CartLine[]>;
  /** Missing before the first change. */
  commerce?: CommerceState;
}

/** What a save put in last stands last in its list. */
export interface CommerceState {
  rules: StoreRules[];
  /** By offer. */
  meta: Record<string, OfferExtras>;
  deals: FlashDeal[];
  charts: SizeChart[];
  looks: ShopLook[];
  /** By account. */
  cart: Record<number, CartOptions>;
  /** By company. */
  official: Record<string, OfficialLabel>;
}

/** The badge of an official store. */
export interface OfficialLabel {
  company: string;
  label: string;
  at: string;
  /** Who gave it. */
  by: number;
}

/** Who acts, and when. */
export interface RuleContext {
  actor: { id: number };
  now: string;
  /** A new id. */
  id: () => string;
  /** For pricing an order. */
  commerce?: {
    /** Offers whose group price the shopper has won. */
    group?: readonly string[];
    /** The recurring order that this checkout is for. */
    subscription?: string;
    /** The shopper's balance. */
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

/** A list with a record saved into it: at the end, in place of the one with its id. */
export const withSaved = <T extends { id: string }>(records: readonly T[], saved: T): T[] => [
  ...records.filter(({ id }) => id !== saved.id),
  saved,
];
