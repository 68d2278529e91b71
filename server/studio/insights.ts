import { ADMIN, FINANCE, holdsRole, planOf } from '@/core/companies';
import type { PriceReference } from '@/core/wire/studio/catalogue';
import type { CommerceOrder, StoreReport } from '@/core/wire/studio/orders';
import { groupBy } from '@/lib/collections';

import { iso } from '../http';
import type { ShopDatabase } from './database';
import type { Desk, Family } from './family';

const DAY = 86_400_000;
const PERSONAL_DAYS = 30;
const SHOWN = 50;
/** Fewer would tell what one buyer paid. */
const SAMPLE = 3;

/** What the orders come to: for their sellers, and for everybody who asks for a price. */
export const insights: Family = {
  actions: {},
  about: (desk) => ({
    reports: reportsFor(desk),
    priceReferences: priceReferences(desk.db),
    audit: desk.db.audit
      .filter(({ user }) => user === desk.me.id)
      .slice(-SHOWN)
      .toReversed()
      .map(({ user: _user, ...entry }) => entry),
  }),
};

function reportsFor({ state, db, me }: Desk): StoreReport[] {
  const own = db.companies
    .filter(({ id }) => holdsRole(db.companies, id, me.id, [...ADMIN, ...FINANCE]))
    .map((company) => ({
      company: company.id,
      name: company.name,
      days: planOf(company).reportDays as number,
    }));
  return [...own, { company: undefined, name: me.name, days: PERSONAL_DAYS }].flatMap((store) => {
    const from = iso(state.now() - store.days * DAY);
    const sold = db.orders.filter(
      (order) =>
        order.at >= from &&
        order.company === store.company &&
        (store.company !== undefined || order.seller === me.id),
    );
    return [...groupBy(sold, ({ currency }) => currency).values()].map((orders) =>
      reportOf(db, { ...store, from }, orders),
    );
  });
}

function reportOf(
  db: ShopDatabase,
  store: Pick<StoreReport, 'company' | 'name' | 'days' | 'from'>,
  orders: readonly [CommerceOrder, ...CommerceOrder[]],
): StoreReport {
  const done = orders.filter(({ status }) => status === 'completed');
  const costOf = (offer: string) => db.offers.find(({ id }) => id === offer)?.cost ?? 0;
  const revenue = sum(done.map(({ total, refunded }) => total - refunded));
  const cost = sum(
    done.flatMap(({ lines, shipping }) => [
      shipping,
      ...lines.map(({ offer, quantity, returned }) => costOf(offer) * (quantity - returned)),
    ]),
  );
  return {
    ...store,
    currency: orders[0].currency,
    revenue,
    cost,
    profit: revenue - cost,
    refunded: sum(orders.map(({ refunded }) => refunded)),
    orders: orders.map(({ id, currency, status, total, refunded }) => ({
      id,
      currency,
      status,
      total,
      refunded,
    })),
  };
}

function priceReferences(db: ShopDatabase): PriceReference[] {
  const offers = new Map(db.offers.map((offer) => [offer.id, offer]));
  const sales = db.orders
    .filter(({ status }) => status === 'completed')
    .flatMap(({ at, currency, lines }) =>
      lines.flatMap(({ offer: id, product, variant, unit }) => {
        const offer = offers.get(id);
        if (!offer) return [];
        const { condition, country } = offer;
        return { at, unit, product, variant, condition, country, currency };
      }),
    );
  const key = ({ product, variant, condition, country, currency }: (typeof sales)[number]) =>
    [product, variant, condition, country, currency].join('|');
  return [...groupBy(sales, key).values()]
    .filter(({ length }) => length >= SAMPLE)
    .map((group) => {
      const { at: _at, unit: _unit, ...about } = group[0];
      const days = group.map(({ at }) => at).sort();
      return {
        ...about,
        median: median(group.map(({ unit }) => unit)),
        sample: group.length,
        from: days[0]!,
        to: days.at(-1)!,
      };
    });
}

function median(numbers: readonly number[]): number {
  const sorted = numbers.toSorted((a, b) => a - b);
  const middle = Math.floor(sorted.length / 2);
  return sorted.length % 2
    ? sorted[middle]!
    : Math.round((sorted[middle - 1]! + sorted[middle]!) / 2);
}

const sum = (numbers: readonly number[]) => numbers.reduce((all, one) => all + one, 0);
