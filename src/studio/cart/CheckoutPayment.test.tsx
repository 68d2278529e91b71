/*
 * Checks that `CheckoutPayment` keeps the buyer's choice when the payment methods load again with
 * other contents.
 */
import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { MINUTE } from '@/lib/durations';
import { setForeground } from '@/testing/device';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait } from '@/testing/showScreen';

import { CheckoutPayment, type PaymentChoice } from './CheckoutPayment';

/**
 * Holds the choice as the review page does, starting from null. The orders are in EGP, so online
 * methods stay on offer.
 */
function Checkout() {
  const [choice, setChoice] = useState<PaymentChoice | null>(null);
  const orders = [{ currency: 'EGP' }];
  return <CheckoutPayment total={90_000} orders={orders} choice={choice} onChoose={setChoice} />;
}

test('the chosen payment method stays when others are offered on return to the app', async () => {
  const { marketplace } = await showScreen(<Checkout />, { as: 'buyer' });
  await press('منافذ فوري');
  // Replaced only after the first load, so the instalment plans vanish with the reload on return.
  replaceInReplies(marketplace, /payments\/methods$/, { installments: [] });
  act(() => setForeground(false));
  await wait(11 * MINUTE);
  await act(async () => setForeground(true));
  await wait();
  expect(screen.queryByText('تقسيط')).toBeNull();
  expect(screen.getByLabelText('منافذ فوري')).toBeSelected();
});
