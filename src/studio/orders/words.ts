import { statusNames } from '@/core/statusNames';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { hasKey, labelOf } from '@/lib/collections';

import { isOver } from './steps';

type Paid = Pick<CommerceOrder, 'payment'>;

/** Only played through: no money moves for it. */
export const isTrial = ({ payment }: Paid): boolean =>
  payment === 'simulation' || payment === 'devtest';

/** The words of a trial would be untrue of an order that is really paid. */
const PAID: Readonly<Record<string, string>> = {
  held: 'تم حجز المخزون',
  shipped: 'تم الشحن',
};

export const statusLabel = (order: Paid, status: string): string =>
  !isTrial(order) && hasKey(PAID, status) ? PAID[status]! : labelOf(statusNames, status);

/** Whether its goods are still to arrive: afterwards nobody expects them. */
export const isComing = ({ status, history }: Pick<CommerceOrder, 'status' | 'history'>): boolean =>
  !isOver(status) && !history.some((past) => ARRIVED.includes(past.status));

const ARRIVED = ['delivered', 'completed'];

/** Who sells it, while the goods are still offered. */
export const storeOf = (
  { lines }: Pick<CommerceOrder, 'lines'>,
  offers: ReadonlyMap<string, CatalogOffer>,
): string => lines.map(({ offer }) => offers.get(offer)?.sellerName).find(Boolean) ?? '';

/** A parcel service by its name; one that was called for the order comes with its own. */
export const carrierName = (carrier: string): string => labelOf(CARRIERS, carrier);

const CARRIERS: Readonly<Record<string, string>> = {
  standard: 'ناقل أ',
  express: 'ناقل ب',
  collection: 'ناقل ج',
};
