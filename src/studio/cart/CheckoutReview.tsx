import { useState } from 'react';

import { money } from '@/core/amounts';
import { get } from '@/core/requests';
import { readLatestPayment } from '@/core/wire/payments';
import type { StudioState } from '@/core/wire/studio/document';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { OverPage } from '@/kit/frames/OverPage';
import { ScreenBody } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { useContinuePayment } from '@/shop/pay/useContinuePayment';

import { OrderExtras } from '../orders/OrderExtras';
import { OrderSummary } from '../orders/OrderSummary';
import { isTrial, storeOf } from '../orders/words';
import { useStudio } from '../studio';
import type { PendingCheckout } from './checkoutForm';
import { CheckoutPayment, NOT_PAID, type PaymentChoice } from './CheckoutPayment';
import { quoteTerms } from './quoteTerms';

interface CheckoutReviewProps {
  pending: PendingCheckout;
  /** Asks for the prices of now. */
  refresh: () => Promise<void>;
  onClose: () => void;
}

/** The last look at the prices, and the one button that orders. */
export function CheckoutReview({ pending, refresh, onClose }: CheckoutReviewProps) {
  const { state, offers, send, show } = useStudio();
  const { quote } = state;
  const currency = quote[0]?.currency ?? 'EGP';
  const total = quote.reduce((sum, order) => sum + order.total, 0);
  // Null until it is known how this can be paid: until then nothing is ordered.
  const [payment, setPayment] = useState<PaymentChoice | null>(null);
  const { run, busyWith, busy, error } = useAction();
  const continuePayment = useContinuePayment();

  async function order({ method, installment }: PaymentChoice) {
    await send('checkout', (newest: StudioState | null) => ({
      ...pending,
      ...(method && { paymentMethod: method }),
      ...(method && installment && { installment }),
      expectedTerms: quoteTerms(newest?.quote ?? quote),
      expectedTotal: total,
    }));
    onClose();
    show('orders');
    if (method !== NOT_PAID) void latestPayment().then(continuePayment);
  }

  return (
    <OverPage title="راجع السعر النهائي" onClose={onClose}>
      <ScreenBody
        footer={
          <>
            <Feedback error={error} />
            <Text weight="bold" style={styles.total}>
              {quote.length > 1
                ? `إجمالي الطلبات ${money(total, currency)}`
                : `الإجمالي ${money(total, currency)}`}
            </Text>
            <Button
              title={
                isTrial({ payment: payment?.method || 'simulation' })
                  ? 'تأكيد الطلب التجريبي بالسعر المعروض'
                  : 'تأكيد الطلب بالسعر المعروض'
              }
              busy={busyWith('order')}
              disabled={busy || !payment}
              onPress={() => payment && void run('order', () => order(payment))}
            />
            {error ? (
              <Button
                outline
                title="تحديث السعر"
                busy={busyWith('refresh')}
                disabled={busy}
                onPress={() => void run('refresh', refresh)}
              />
            ) : null}
          </>
        }
      >
        <CheckoutPayment total={total} currency={currency} choice={payment} onChoose={setPayment} />
        {quote.map((order) => (
          <Card key={order.id}>
            <Text userContent weight="bold">
              {storeOf(order, offers)}
            </Text>
            <OrderSummary order={order} />
            <OrderExtras order={order} />
          </Card>
        ))}
        <Button outline title="رجوع للمراجعة" disabled={busy} onPress={onClose} />
      </ScreenBody>
    </OverPage>
  );
}

/** Of the order just placed. Where this fails, the payment is among the others. */
const latestPayment = () =>
  get('/api/m/payments/latest')
    .then(readLatestPayment)
    .then(({ payment }) => payment)
    .catch(() => undefined);

const styles = { total: { textAlign: 'center' } } as const;
