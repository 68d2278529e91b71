import { get } from '@/core/requests';
import { readLatestPayment } from '@/core/wire/payments';
import { continuePayment } from '@/shop/pay/continuePayment';

/** Leads on to the payment of the order just placed. Where that fails, the payment is among the others. */
export const openPayment = async (): Promise<void> => {
  const { payment } = await get('/api/m/payments/latest')
    .then(readLatestPayment)
    .catch(() => ({ payment: undefined }));
  continuePayment(payment);
};
