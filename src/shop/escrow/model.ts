/*
 * Derives from a quote how an item can be delivered and what it costs.
 */
import type { ListingPaymentInfo } from '@/core/wire/payments';

import { egp } from '../amounts';

export type EscrowQuote = Exclude<NonNullable<ListingPaymentInfo['escrow']>, { error: string }>;

export type Delivery = 'seller' | 'meetup' | 'courier';

/**
 * The first entry is the form's default, so the order matters and the list must never be empty. A
 * guarantee leaves the seller's own delivery as the single choice.
 */
export function deliveriesOf(
  { guarantee, shipFee }: EscrowQuote,
  canPayInApp: boolean,
): { value: Delivery; label: string }[] {
  if (guarantee) return [{ value: 'seller', label: 'توصيل من البائع المعتمد للمنزل' }];
  const meetup = { value: 'meetup', label: 'استلام يدًا بيد' } as const;
  if (!canPayInApp) return [meetup];
  return [meetup, { value: 'courier', label: `شحن عبر شركة شحن (+${egp(shipFee)})` }];
}

/** The total that the buyer pays, in piastres. */
export const totalOf = ({ price, fee, shipFee }: EscrowQuote, delivery: Delivery) =>
  price + fee + (delivery === 'courier' ? shipFee : 0);
