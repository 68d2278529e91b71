import { router } from 'expo-router';

import type { Payment } from '@/core/wire/payments';
import { openExternal } from '@/kit/links';

import { DIGITAL_PURCHASES, isDigitalPayment } from '../amounts';

/** Leads the payer on after a command: to the provider's page, with the app's own waiting under it. */
export function continuePayment(payment: Payment | undefined): void {
  if (!payment || (!DIGITAL_PURCHASES && isDigitalPayment(payment.purpose))) return;
  const { id, status, next } = payment;
  if (next.kind === 'redirect' && next.url) openExternal(next.url);
  if (status !== 'paid') router.push({ pathname: '/pay', params: { id } });
}
