import { useRouter } from 'expo-router';

import type { Payment } from '@/core/wire/payments';
import { openExternal } from '@/kit/frames/links';
import { useGoOn } from '@/kit/frames/useGoOn';

import { DIGITAL_PURCHASES, isDigitalPayment } from '../amounts';

/** Leads the payer on after a command: to the provider's page, with the app's own waiting under it. */
export function useContinuePayment(): (payment: Payment | undefined) => void {
  const router = useRouter();
  const goOn = useGoOn();
  return (payment) => {
    if (!payment) return;
    const { id, status, next, purpose } = payment;
    if (!DIGITAL_PURCHASES && isDigitalPayment(purpose)) return;
    goOn(() => {
      if (next.kind === 'redirect' && next.url) openExternal(next.url);
      if (status !== 'paid') router.push({ pathname: '/pay', params: { id } });
    });
  };
}
