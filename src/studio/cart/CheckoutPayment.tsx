import { useEffect, useEffectEvent } from 'react';

import { useCapabilities } from '@/core/capabilities';
import { get } from '@/core/requests';
import { readPaymentMethods, type PaymentMethods } from '@/core/wire/payments';
import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Choices } from '@/kit/controls/Choice';
import { Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

/** The method of an order that is only simulated, without payment. */
export const NO_PAYMENT = '';

export interface PaymentChoice {
  method: string;
  /** The key of the instalment plan, for paying in instalments. */
  installment?: string;
}

type PricedOrders = readonly { currency: string }[];

interface CheckoutPaymentProps {
  /** In minor units. */
  total: number;
  orders: PricedOrders;
  /** Null until the payment methods are loaded. */
  choice: PaymentChoice | null;
  onChoose: (choice: PaymentChoice | null) => void;
}

/** Chooses the payment method, or says that the order is only simulated if the shops take no money. */
export function CheckoutPayment(props: CheckoutPaymentProps) {
  const { commerce } = useCapabilities();
  return commerce ? <MethodChoice {...props} /> : <NoPayment {...props} />;
}

function NoPayment({ onChoose }: CheckoutPaymentProps) {
  const choose = useEffectEvent(onChoose);
  useEffect(() => choose({ method: NO_PAYMENT }), []);
  return <Text color={colors.ink2}>{noteOf(NO_PAYMENT)}</Text>;
}

function MethodChoice({ total, orders, choice, onChoose }: CheckoutPaymentProps) {
  const allowsOnline = canPayOnline(orders);
  const resource = useResource(
    () =>
      get(`/api/m/payments/methods?amount=${total}`)
        .then(readPaymentMethods)
        .then(withPreview)
        .then((methods) => (allowsOnline ? methods : withoutOnline(methods))),
    [total, allowsOnline],
  );
  const { data } = resource;
  const chooseFirst = useEffectEvent(() => {
    if (!data) {
      onChoose(null);
      return;
    }
    // Keeps the user's choice when the methods have loaded again and still include it.
    const isChosen = data.methods.some(({ key }) => key === choice?.method);
    if (!isChosen) onChoose({ method: data.methods[0]?.key ?? NO_PAYMENT });
  });
  useEffect(() => chooseFirst(), [data]);

  return (
    <Loaded of={resource}>
      {({ methods, installments }) => {
        if (!methods.length) return <Text color={colors.ink2}>{noteOf(NO_PAYMENT)}</Text>;
        const plans = installments.filter(({ minAmount }) => minAmount <= total);
        const method = choice?.method ?? NO_PAYMENT;
        return (
          <Card>
            <SectionTitle title="وسيلة الدفع" />
            <Choices
              asGrid
              value={method}
              // Instalments are offered only if a plan allows this total.
              items={itemsOf(methods.filter(({ key }) => key !== 'installments' || plans.length))}
              onChange={(newMethod) => {
                const firstPlan = newMethod === 'installments' ? plans[0]?.key : undefined;
                onChoose({ method: newMethod, installment: firstPlan });
              }}
            />
            {method === 'installments' ? (
              <Choices
                asGrid
                value={choice?.installment}
                items={itemsOf(plans)}
                onChange={(installment) => onChoose({ method, installment })}
              />
            ) : null}
            <Text size={13} color={colors.ink2}>
              {noteOf(method)}
            </Text>
            <CurrencyNote orders={orders} />
          </Card>
        );
      }}
    </Loaded>
  );
}

/** For an order in another currency, says that the app takes payments in Egyptian pounds only. */
export function CurrencyNote({ orders }: { orders: PricedOrders }) {
  const { commerce } = useCapabilities();
  if (!commerce || canPayOnline(orders)) return null;
  return (
    <Text size={13} color={colors.ink2}>
      الدفع داخل التطبيق بالجنيه المصري فقط؛ يمكنك دفع هذا الطلب عند الاستلام.
    </Text>
  );
}

const canPayOnline = (orders: PricedOrders) => orders.every(({ currency }) => currency === 'EGP');

const withoutOnline = ({ methods }: PaymentMethods): PaymentMethods => ({
  installments: [],
  methods: methods.filter(({ key }) => key === NO_PAYMENT || key === 'cod'),
});

const itemsOf = (choices: readonly { key: string; label: string }[]) =>
  choices.map(({ key, label }) => ({ value: key, label }));

/** Servers with test payments also offer an order without payment. */
function withPreview({ methods, installments }: PaymentMethods): PaymentMethods {
  const hasTestPayments = methods.some(({ key }) => key === 'devtest');
  if (!hasTestPayments) return { methods, installments };
  const preview = { key: NO_PAYMENT, label: 'معاينة بدون دفع' };
  return { methods: [preview, ...methods], installments };
}

function noteOf(method: string): string {
  if (method === NO_PAYMENT) return 'طلب معاينة — لا خصم مالي ولا شحن حقيقي.';
  if (method === 'devtest') return 'بيئة التطوير: دفع تجريبي دون خصم فعلي.';
  if (method === 'cod') return 'تدفع للمندوب عند الاستلام.';
  return 'يُحجز المبلغ لدى تافريو ولا يُحوَّل للبائع إلا بعد التسليم ونافذة الإرجاع.';
}
