/*
 * Builds the sample records on which tests run the shop's rules. Offers, orders and the company
 * pass through the same readers as wire data, and `exampleShop` joins offers and the company into
 * one database, then freezes its contents. Time and new ids are fixed too, so a rule gives the
 * same result on each run.
 */
import { readOffer, type CatalogOffer } from '@/core/wire/studio/catalogue';
import { readCompany } from '@/core/wire/studio/companies';
import { readOrder, type CommerceOrder, type OrderLine } from '@/core/wire/studio/orders';
import {
  emptyCommerce,
  type CommerceState,
  type RuleContext,
  type StudioDatabase,
} from '@/shop/rules/database';

/** User ids. `DISMISSED` is a former manager of the company. */
export const OWNER = 1;
export const DISMISSED = 2;
export const STOCK_KEEPER = 3;
export const SALESMAN = 4;
export const NEIGHBOUR = 5;
export const BUYER = 9;

/** A Wednesday, noon in Cairo. */
export const NOW = '2025-01-15T10:00:00.000Z';

/**
 * Negative values give earlier times: `timeAfter(-60_000)` is one minute before `NOW`.
 */
export const timeAfter = (milliseconds: number): string =>
  new Date(Date.parse(NOW) + milliseconds).toISOString();

/**
 * Ids count from `new-1` within one context. A second context starts again at `new-1`, so steps
 * that add records to the same database should share one.
 */
export function ruleContextOf(actor: number, commerce?: RuleContext['commerce']): RuleContext {
  let idCount = 0;
  return { actor: { id: actor }, now: NOW, id: () => `new-${++idCount}`, commerce };
}

/**
 * An override that is `undefined` still replaces the default, which is how the lamp loses the
 * company `house`.
 */
export const offer = (id: string, overrides: Partial<CatalogOffer> = {}): CatalogOffer =>
  readOffer({
    id,
    product: `model-${id}`,
    seller: OWNER,
    company: 'house',
    title: `The ${id}`,
    price: 10_000,
    shipping: 500,
    stock: 10,
    deliveryDays: 5,
    active: true,
    ...overrides,
  });

/** A company with two branches that sells a sofa and a table, and a neighbour who sells a lamp. */
export function exampleShop(
  commerce: Partial<CommerceState> = {},
  overrides: Partial<StudioDatabase> = {},
): StudioDatabase {
  // `overrides` comes last, so a `commerce` in it replaces the merged one. Whatever the caller
  // passes in gets frozen as well.
  const database: StudioDatabase = {
    offers: [
      offer('sofa'),
      offer('table'),
      offer('lamp', { seller: NEIGHBOUR, company: undefined }),
    ],
    companies: [company],
    orders: [],
    recurring: [],
    carts: {},
    commerce: { ...emptyCommerce(), ...commerce },
    ...overrides,
  };
  // Rules must replace records, not change them. Writing into a frozen one fails the test.
  Object.values(database).forEach(freeze);
  return database;
}

export const company = readCompany({
  id: 'house',
  name: 'House',
  owner: OWNER,
  members: [
    { user: OWNER, role: 'owner', active: true },
    { user: DISMISSED, role: 'manager', active: false },
    { user: STOCK_KEEPER, role: 'inventory', active: true },
    { user: SALESMAN, role: 'sales', active: true },
  ],
  branches: [
    { id: 'nasr', name: 'Nasr City', address: 'Abbas El Akkad 1' },
    { id: 'dokki', name: 'Dokki', address: 'Tahrir 2' },
  ],
  verification: { status: 'verified' },
});

/**
 * The total follows from `quantity` alone: `line('sofa', 3)` totals 30,000. A test that overrides
 * `unit` must override `total` too.
 */
export const line = (
  offer: string,
  quantity = 1,
  overrides: Partial<OrderLine> = {},
): OrderLine => ({
  offer,
  product: `model-${offer}`,
  title: offer,
  variant: '',
  quantity,
  unit: 10_000,
  total: 10_000 * quantity,
  returned: 0,
  ...overrides,
});

/** An order from the company, whose total isn't computed yet. */
export const order = (lines: OrderLine[], overrides: Partial<CommerceOrder> = {}): CommerceOrder =>
  readOrder({
    id: 'order',
    buyer: BUYER,
    seller: OWNER,
    company: 'house',
    status: 'held',
    lines,
    shipping: 500,
    total: 0,
    ...overrides,
  });

/**
 * Goes down to primitives and null, where it stops. A record that contained itself would never
 * end.
 */
function freeze(value: unknown): void {
  if (typeof value !== 'object' || value === null) return;
  Object.freeze(value);
  Object.values(value).forEach(freeze);
}
