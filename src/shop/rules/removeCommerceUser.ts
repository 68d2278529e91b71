/*
 * Rebuilds the shop state without one user. Rules, looks, charts and deals go by their seller, and
 * carts by the shopper's id. Extras, deals and official entries also go when their offer or
 * company is no longer in the database, which is why those must be removed first.
 */
import type { StudioDatabase } from './database';

/** Removes a user's shop data. Call it after their offers and companies have been removed. */
export function removeCommerceUser(database: StudioDatabase, userId: number): void {
  if (!database.commerce) return;
  const { rules, meta, deals, charts, looks, cart, official } = database.commerce;
  const offers = new Set(database.offers.map(({ id }) => id));
  const companies = new Set(database.companies.map(({ id }) => id));
  const isOthers = ({ seller }: { seller: number }) => seller !== userId;
  // The state is replaced whole, so a field that isn't listed here is lost.
  database.commerce = {
    rules: rules.filter(isOthers),
    looks: looks.filter(isOthers),
    charts: charts.filter(isOthers),
    deals: deals.filter((deal) => isOthers(deal) && offers.has(deal.offer)),
    meta: filterKeys(meta, (offer) => offers.has(offer)),
    cart: filterKeys(cart, (shopper) => shopper !== String(userId)),
    official: filterKeys(official, (company) => companies.has(company)),
  };
}

const filterKeys = <T>(
  table: Record<string, T>,
  test: (key: string) => boolean,
): Record<string, T> => Object.fromEntries(Object.entries(table).filter(([key]) => test(key)));
