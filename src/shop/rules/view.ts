/*
 * Assembles what one viewer sees of a shop's commerce data. The stored records come from
 * `commerceOf`, and offers are indexed by id first, because deals, looks and extras refer to
 * offers by id alone. Deals and looks then pass a visibility test that managers of the store may
 * bypass, while sales figures and slot use are worked out from the database on each call. Entries
 * that need extra or lowered figures are copied with a spread, so the stored records keep their
 * own values.
 */
import { MANAGER_ROLES, mayActFor } from '@/core/companies';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type {
  FlashDeal,
  OfferExtras,
  ShopLook,
  StoreCommerceView,
} from '@/core/wire/studio/commerce';

import { commerceOf, type RuleContext, type StudioDatabase } from './database';
import { EARN_PER_MINOR, POINT_VALUE, REDEEM_MAX, REDEEM_MAX_PERCENT, REDEEM_MIN } from './loyalty';
import { dealLeft, dealSold, stillCounts, isOfferOpen, isRunning } from './sales';
import { manages, sellerKey, type Store } from './stores';

/**
 * Seven days, or 604,800,000 ms: at noon on a Monday, a deal that starts by noon on the next
 * Monday is already announced.
 */
const ANNOUNCED_MS = 7 * 24 * 60 * 60 * 1000;

/** The shop's settings as one viewer may see them. */
export function commerceView(
  database: StudioDatabase,
  { actor, now }: RuleContext,
): StoreCommerceView {
  const { rules, meta, deals, charts, looks, cart, official } = commerceOf(database);
  const offers = new Map(database.offers.map((offer) => [offer.id, offer]));
  // Turned back into ISO text because `isAnnounced` compares it with `deal.starts` as strings,
  // which follows time order only while both have the same format.
  const latestStart = new Date(Date.parse(now) + ANNOUNCED_MS).toISOString();

  const isManager = (store: Store) => mayActFor(database.companies, store, actor.id, MANAGER_ROLES);

  // A deal counts from a week before its start, the limit included, until the moment it ends. The
  // upcoming ones are told apart by `live` below.
  const isAnnounced = (deal: FlashDeal, offer: CatalogOffer) =>
    deal.active && deal.ends > now && deal.starts <= latestStart && isOfferOpen(offer, now);

  const isInStock = (look: ShopLook) =>
    look.offers.every(({ id, quantity }) => {
      // One missing, closed or short offer hides the whole look. A look without offers passes,
      // since `every` is true for an empty list.
      const offer = offers.get(id);
      return offer !== undefined && isOfferOpen(offer, now) && offer.stock >= quantity;
    });

  return {
    deals: deals.flatMap((deal) => {
      const offer = offers.get(deal.offer);
      // Comes before the manager test, so a deal whose offer is gone is left out for managers too.
      if (!offer) return [];
      if (!isAnnounced(deal, offer) && !isManager(deal)) return [];
      return {
        ...deal,
        sold: dealSold(database, deal.id),
        remaining: dealLeft(database, deal),
        mine: dealSold(database, deal.id, actor.id),
        live: isRunning(deal, now),
      };
    }),
    meta: Object.fromEntries(
      Object.entries(meta).flatMap(([id, extras]) => {
        const offer = offers.get(id);
        return offer ? [[id, withinStock(extras, offer.stock)]] : [];
      }),
    ),
    slotUse: slotUse(database, now.slice(0, 10)),
    rules: rules.map((storeRules) => ({
      ...storeRules,
      mine: manages(database, storeRules, actor.id),
    })),
    charts,
    looks: looks.filter((look) => (look.active && isInStock(look)) || isManager(look)),
    official: Object.fromEntries(
      Object.entries(official).map(([company, { label, at }]) => [company, { label, at }]),
    ),
    cart: cart[actor.id] ?? {},
    constants: {
      pointValue: POINT_VALUE,
      earnPerMinor: EARN_PER_MINOR,
      redeemMin: REDEEM_MIN,
      redeemMax: REDEEM_MAX,
      redeemMaxPercent: REDEEM_MAX_PERCENT,
    },
  };
}

/** Lowers the stock of each branch to the offer's total stock. */
function withinStock(extras: OfferExtras, stock: number): OfferExtras {
  const { branchStock } = extras;
  if (!branchStock) return extras;
  // Caps each branch separately: with a total of 5, branches holding 8 and 3 become 5 and 3, so
  // their sum may still exceed the total.
  const counts = Object.entries(branchStock).map(([id, count]) => [id, Math.min(count, stock)]);
  return { ...extras, branchStock: Object.fromEntries(counts) };
}

/** Counts the orders that are booked into each delivery slot, from today on. */
function slotUse({ orders }: StudioDatabase, today: string): StoreCommerceView['slotUse'] {
  const uses = new Map<string, StoreCommerceView['slotUse'][number]>();
  for (const order of orders) {
    const slot = order.commerce?.slot;
    // Both dates are compared as text by day, so a slot earlier today still counts.
    if (!slot || !stillCounts(order) || slot.date < today) continue;
    const key = sellerKey(order.seller, order.company);
    const slotKey = `${key}|${slot.id}|${slot.date}`;
    // Starts at 0 for a new combination of seller, slot and date; a second order in the same one
    // makes `used` 2.
    const used = uses.get(slotKey)?.used ?? 0;
    uses.set(slotKey, { key, id: slot.id, date: slot.date, used: used + 1 });
  }
  return [...uses.values()];
}
