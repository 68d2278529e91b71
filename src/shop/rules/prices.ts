import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { FlashDeal } from '@/core/wire/studio/commerce';
import type { CommerceOrder } from '@/core/wire/studio/orders';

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
  const group = groupPrice(database, offer, context, quantity);
  return Math.min(offer.price, deal?.price ?? Infinity, group ?? Infinity);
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
  const hasRoom = (limit: number, sold: () => number) => limit === 0 || sold() + quantity <= limit;
  return hasRoom(deal.limit, () => dealSold(database, deal.id)) &&
    hasRoom(deal.perBuyer, () => dealSold(database, deal.id, actor.id))
    ? deal
    : undefined;
}

/** The price that the shopper's group has unlocked. It applies to single pieces only. */
export function groupPrice(
  database: StudioDatabase,
  offer: CatalogOffer,
  { commerce }: RuleContext,
  quantity: number,
): number | undefined {
  const group = metaFor(database, offer.id)?.group;
  const isWon = quantity === 1 && commerce?.group?.includes(offer.id);
  return group && isWon && group.price < offer.price ? group.price : undefined;
}

/** The look with the highest discount on an order; the first one if several save the same. */
export function bestLook(
  database: StudioDatabase,
  order: Pick<CommerceOrder, 'seller' | 'company' | 'currency' | 'lines'>,
): { id: string; discount: number } | undefined {
  const lineOf = (offer: string) => order.lines.find((line) => line.offer === offer);
  let best: { id: string; discount: number } | undefined;
  for (const look of commerceOf(database).looks) {
    if (!look.active || look.currency !== order.currency || !isSameStore(look, order)) continue;
    const sets = Math.min(
      ...look.offers.map(({ id, quantity }) => Math.floor((lineOf(id)?.quantity ?? 0) / quantity)),
    );
    const full = look.offers.reduce(
      (sum, { id, quantity }) => sum + (lineOf(id)?.unit ?? 0) * quantity,
      0,
    );
    const discount = (full - look.price) * sets;
    if (discount > (best?.discount ?? 0)) best = { id: look.id, discount };
  }
  return best;
}
