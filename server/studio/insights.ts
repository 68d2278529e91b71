import { FINANCE_ROLES, holdsRole, planOf } from '@/core/companies';
import type { PriceReference } from '@/core/wire/studio/catalogue';
import type { CommerceOrder, StoreReport } from '@/core/wire/studio/orders';
import { groupBy } from '@/lib/collections';
import { DAY } from '@/lib/durations';
import { sum } from '@/lib/figures';
import { completedPrices } from '@/shop/rules/completedPrices';

import { iso } from '../http';
import type { ShopDatabase } from './database';
import type { Context, StudioPart } from './part';

const PERSONAL_REPORT_DAYS = 30;
const MAX_ENTRIES = 50;

/** Sellers' sales reports, the usual prices of products, and the member's activity log. */
export const insights: StudioPart = {
  actions: {},
  dataFor: (context) => ({
    reports: reportsFor(context),
    priceReferences: priceReferences(context),
    audit: context.db.audit
      .filter(({ user }) => user === context.me.id)
      .slice(-MAX_ENTRIES)
      .toReversed()
      .map(({ user: _user, ...entry }) => entry),
  }),
};

function reportsFor({ state, db, me }: Context): StoreReport[] {
  const companies = db.companies
    .filter(({ id }) => holdsRole(db.companies, id, me.id, FINANCE_ROLES))
    .map((company) => ({
      company: company.id,
      name: company.name,
      days: planOf(company).reportDays as number,
    }));
  const personal = { company: undefined, name: me.name, days: PERSONAL_REPORT_DAYS };
  return [...companies, personal].flatMap((store) => {
    const from = iso(state.now() - store.days * DAY);
    const storeOrders = db.orders.filter(
      (order) =>
        order.at >= from &&
        order.company === store.company &&
        (store.company !== undefined || order.seller === me.id),
    );
    return [...groupBy(storeOrders, ({ currency }) => currency).values()].map((orders) =>
      reportOf(db, { ...store, from }, orders),
    );
  });
}

function reportOf(
  db: ShopDatabase,
  store: Pick<StoreReport, 'company' | 'name' | 'days' | 'from'>,
  orders: readonly [CommerceOrder, ...CommerceOrder[]],
): StoreReport {
  const completed = orders.filter(({ status }) => status === 'completed');
  const costOf = (offerId: string) => db.offers.find(({ id }) => id === offerId)?.cost ?? 0;
  const revenue = sum(completed.map(({ total, refunded }) => total - refunded));
  const cost = sum(
    completed.flatMap(({ lines, shipping }) => [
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

/** The usual prices. Orders don't contain the goods' condition and country, so the offers add them. */
function priceReferences({ db, now }: Context): PriceReference[] {
  const offers = new Map(db.offers.map((offer) => [offer.id, offer]));
  const orders = db.orders.map((order) => ({
    ...order,
    lines: order.lines.map((line) => {
      const { condition, country } = offers.get(line.offer) ?? {};
      return { ...line, condition, country };
    }),
  }));
  return completedPrices(orders, now);
}
