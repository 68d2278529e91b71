import { useEffect, useEffectEvent, useState } from 'react';

import { money } from '@/core/amounts';
import { isOutcomeUnknown } from '@/core/keyedWrites';
import { get } from '@/core/requests';
import { readLatestPayment } from '@/core/wire/payments';
import type { StudioState } from '@/core/wire/studio/document';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { OverPage } from '@/kit/frames/OverPage';
import { ScreenBody } from '@/kit/frames/Screen';
import { Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { sum } from '@/lib/figures';
import { useContinuePayment } from '@/shop/pay/useContinuePayment';

import { OrderExtras } from '../orders/OrderExtras';
import { OrderSummary } from '../orders/OrderSummary';
import { isTrial, storeNameOf } from '../orders/orderTexts';
import { useStudio } from '../studio';
import type { PendingCheckout } from './checkoutForm';
import { CheckoutPayment, NO_PAYMENT, type PaymentChoice } from './CheckoutPayment';
import { quoteTerms } from './quoteTerms';

/** A checkout with its quoted prices, which stay on screen if the order is refused. */
export interface QuotedCheckout {
  checkout: PendingCheckout;
  quote: StudioState['quote'];
}

interface CheckoutReviewProps extends QuotedCheckout {
  /** Loads the current prices. */
  refresh: () => Promise<void>;
  onClose: () => void;
}

/** The page that shows the final prices and places the order. */
export function CheckoutReview({ checkout, quote, refresh, onClose }: CheckoutReviewProps) {
  const { state, offers, send, show } = useStudio();
  // A total across several currencies isn't shown, but the server checks it.
  const currencies = new Set(quote.map(({ currency }) => currency));
  const total = sum(quote.map((order) => order.total));
  // Null until the payment methods are loaded. The order can't be placed before that.
  const [payment, setPayment] = useState<PaymentChoice | null>(null);
  const { run, busyWith, busy, error } = useAction();
  const continuePayment = useContinuePayment();

  // Whether the reply to an order was lost. If the cart is empty afterwards, the order was placed.
  const [isReplyLost, setIsReplyLost] = useState(false);
  const isPlaced = isReplyLost && !state.cart.length;
  const showOrders = useEffectEvent(() => {
    onClose();
    show('orders');
  });
  useEffect(() => {
    if (isPlaced) showOrders();
  }, [isPlaced]);

  async function placeOrder({ method, installment }: PaymentChoice) {
    const request = send('checkout', {
      ...checkout,
      ...(method && { paymentMethod: method }),
      ...(method && installment && { installment }),
      expectedTerms: quoteTerms(quote),
      expectedTotal: total,
    });
    // Stays true after a second try, which may be refused because the first one has placed the order.
    request.catch((failure) => setIsReplyLost((wasLost) => wasLost || isOutcomeUnknown(failure)));
    await request;
    onClose();
    show('orders');
    if (method !== NO_PAYMENT) void latestPayment().then(continuePayment);
  }

  return (
    <OverPage title="راجع السعر النهائي" onClose={onClose}>
      <ScreenBody
        footer={
          <>
            <Feedback error={error} />
            {currencies.size === 1 ? (
              <Text weight="bold" style={styles.total}>
                {quote.length > 1
                  ? `إجمالي الطلبات ${money(total, quote[0]?.currency)}`
                  : `الإجمالي ${money(total, quote[0]?.currency)}`}
              </Text>
            ) : null}
            <Button
              title={
                isTrial({ payment: payment?.method || 'simulation' })
                  ? 'تأكيد الطلب التجريبي بالسعر المعروض'
                  : 'تأكيد الطلب بالسعر المعروض'
              }
              busy={busyWith('order')}
              disabled={busy || !payment}
              onPress={() => payment && void run('order', () => placeOrder(payment))}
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
        <Locked while={busy}>
          <CheckoutPayment total={total} orders={quote} choice={payment} onChoose={setPayment} />
        </Locked>
        {quote.map((order) => (
          <Card key={order.id}>
            <Text userContent weight="bold">
              {storeNameOf(order, offers)}
            </Text>
            <OrderSummary order={order} />
            <OrderExtras order={{ ...order, payment: payment?.method ?? order.payment }} />
          </Card>
        ))}
        <Button outline title="رجوع للمراجعة" disabled={busy} onPress={onClose} />
      </ScreenBody>
    </OverPage>
  );
}

/** The payment of the order just placed. If this fails, the payments page still lists it. */
const latestPayment = () =>
  get('/api/m/payments/latest')
    .then(readLatestPayment)
    .then(({ payment }) => payment)
    .catch(() => undefined);

const styles = { total: { textAlign: 'center' } } as const;
