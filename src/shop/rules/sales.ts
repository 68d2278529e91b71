import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { FlashDeal } from '@/core/wire/studio/commerce';
import type { CommerceOrder } from '@/core/wire/studio/orders';

import type { StudioDatabase } from './database';

/** Whether the offer is active and within its sales period. */
export const isOfferOpen = (offer: CatalogOffer, now: string): boolean =>
  offer.active &&
  (!offer.availableFrom || offer.availableFrom <= now) &&
  (!offer.availableUntil || offer.availableUntil > now);

/** Whether an order counts towards the limit of a flash deal and the capacity of a delivery slot. */
export const stillCounts = ({ status }: CommerceOrder): boolean =>
  status !== 'cancelled' && status !== 'refunded';

/** The number of pieces sold at a flash deal's price, to everybody or to one buyer. */
export function dealSold({ orders }: StudioDatabase, dealId: string, buyerId?: number): number {
  return orders
    .filter((order) => stillCounts(order) && (buyerId === undefined || order.buyer === buyerId))
    .flatMap(({ lines }) => lines)
    .filter((line) => line.deal === dealId)
    .reduce((total, { quantity, returned }) => total + quantity - returned, 0);
}

/** The pieces left at a deal's price; null if the deal has no limit. */
export const dealLeft = (database: StudioDatabase, { id, limit }: FlashDeal) =>
  limit > 0 ? Math.max(0, limit - dealSold(database, id)) : null;

export const isRunning = (
  { active, starts, ends }: Pick<FlashDeal, 'active' | 'starts' | 'ends'>,
  now: string,
): boolean => active && starts <= now && ends > now;
