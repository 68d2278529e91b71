import { statusNames } from '@/core/statusNames';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { hasKey, labelOf } from '@/lib/collections';

import { isOver } from './steps';

type WithPayment = Pick<CommerceOrder, 'payment'>;

/** Whether the order is only simulated, so that no real money moves. */
export const isTrial = ({ payment }: WithPayment): boolean =>
  payment === 'simulation' || payment === 'devtest';

/** Labels for orders with a real payment. Those in `statusNames` say that the order is only simulated. */
const PAID_LABELS: Readonly<Record<string, string>> = {
  held: 'تم حجز المخزون',
  shipped: 'تم الشحن',
};

export const statusLabel = (order: WithPayment, status: string): string =>
  !isTrial(order) && hasKey(PAID_LABELS, status)
    ? PAID_LABELS[status]!
    : labelOf(statusNames, status);

/** Whether the goods have yet to arrive. */
export const isComing = ({ status, history }: Pick<CommerceOrder, 'status' | 'history'>): boolean =>
  !isOver(status) && !history.some((event) => ARRIVED_STATUSES.includes(event.status));

const ARRIVED_STATUSES = ['delivered', 'completed'];

/** The seller's name; empty if none of the offers exists any more. */
export const storeNameOf = (
  { lines }: Pick<CommerceOrder, 'lines'>,
  offers: ReadonlyMap<string, CatalogOffer>,
): string => lines.map(({ offer }) => offers.get(offer)?.sellerName).find(Boolean) ?? '';

/** The name of a delivery service. If a courier was booked for the order, `carrier` already is its name. */
export const carrierName = (carrier: string): string => labelOf(CARRIERS, carrier);

const CARRIERS: Readonly<Record<string, string>> = {
  standard: 'ناقل أ',
  express: 'ناقل ب',
  collection: 'ناقل ج',
};
