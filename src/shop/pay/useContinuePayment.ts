import { useRouter } from 'expo-router';

import type { Payment } from '@/core/wire/payments';
import { openExternal } from '@/kit/frames/links';
import { useWhenInFront } from '@/kit/frames/useWhenInFront';

import { DIGITAL_PURCHASES, isDigitalPayment } from '../amounts';

/** Returns a function that opens the payment page, and the provider's page if the payment needs it. */
export function useContinuePayment(): (payment: Payment | undefined) => void {
  const router = useRouter();
  const whenInFront = useWhenInFront();
  return (payment) => {
    if (!payment) return;
    const { id, status, next, purpose } = payment;
    if (!DIGITAL_PURCHASES && isDigitalPayment(purpose)) return;
    whenInFront(() => {
      if (next.kind === 'redirect' && next.url) openExternal(next.url);
      if (status !== 'paid') router.push({ pathname: '/pay', params: { id } });
    });
  };
}
