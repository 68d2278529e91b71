import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { FlashDeal, ShopLook } from '@/core/wire/studio/commerce';
import type { CommerceOrder, OrderLine } from '@/core/wire/studio/orders';
import { sum } from '@/lib/figures';

import { commerceOf, type RuleContext, type StudioDatabase } from './database';
import { dealSold, isRunning } from './sales';
import { isSameStore, metaFor } from './stores';

/** The price per piece in a cart line of this quantity. */
export function commerceUnit(
  database: StudioDatabase,
  offer: CatalogOffer,
  context: RuleContext,
  quantity: number,
): number {
  const deal = usableDeal(database, offer, context, quantity);
  const priceInGroup = groupPrice(database, offer, context, quantity);
  return Math.min(offer.price, deal?.price ?? Infinity, priceInGroup ?? Infinity);
}

export const activeDeal = (
  database: StudioDatabase,
  offer: CatalogOffer,
  now: string,
): FlashDeal | undefined =>
  commerceOf(database).deals.find(
    (deal) => deal.offer === offer.id && isRunning(deal, now) && deal.price < offer.price,
  );

/** The offer's flash deal, if enough pieces are left at its price for the whole cart line. */
export function usableDeal(
  database: StudioDatabase,
  offer: CatalogOffer,
  { actor, now }: RuleContext,
  quantity: number,
): FlashDeal | undefined {
  const deal = activeDeal(database, offer, now);
  if (!deal) return undefined;
  const { id, limit, perBuyer } = deal;
  const exceedsLimit = limit !== 0 && dealSold(database, id) + quantity > limit;
  if (exceedsLimit) return undefined;
  const exceedsBuyerLimit =
    perBuyer !== 0 && dealSold(database, id, actor.id) + quantity > perBuyer;
  return exceedsBuyerLimit ? undefined : deal;
}

/** The price that the shopper's group has unlocked. It applies to single pieces only. */
export function groupPrice(
  database: StudioDatabase,
  offer: CatalogOffer,
  { commerce }: RuleContext,
  quantity: number,
): number | undefined {
  if (quantity !== 1 || !commerce?.group?.includes(offer.id)) return undefined;
  const price = metaFor(database, offer.id)?.group?.price;
  return price !== undefined && price < offer.price ? price : undefined;
}

/** The look with the highest discount on an order; the first one if several save the same. */
export function bestLook(
  database: StudioDatabase,
  order: Pick<CommerceOrder, 'seller' | 'company' | 'currency' | 'lines'>,
): { id: string; discount: number } | undefined {
  let best: { id: string; discount: number } | undefined;
  for (const look of commerceOf(database).looks) {
    if (!look.active || look.currency !== order.currency || !isSameStore(look, order)) continue;
    const discount = lookDiscount(look, order.lines);
    if (discount > (best?.discount ?? 0)) best = { id: look.id, discount };
  }
  return best;
}

/** The discount for all complete sets of a look among these lines; 0 if there is none. */
function lookDiscount({ offers, price }: ShopLook, lines: readonly OrderLine[]): number {
  const pieces = offers.map(({ id, quantity }) => {
    const line = lines.find(({ offer }) => offer === id);
    return { quantity, ordered: line?.quantity ?? 0, unit: line?.unit ?? 0 };
  });
  const sets = Math.min(...pieces.map(({ ordered, quantity }) => Math.floor(ordered / quantity)));
  const fullPrice = sum(pieces.map(({ unit, quantity }) => unit * quantity));
  return (fullPrice - price) * sets;
}
