/*
 * Shows how an order is paid and lets its two sides work with the shipment. Nothing is fetched
 * when the panel appears: the shipment stays empty until somebody asks for its news or books a
 * courier. Each command goes through `sendCommand`, and each press goes through `run` of one
 * shared `useAction`, so one press disables or locks the other shipment controls and its error
 * ends up in the same `Feedback`. `ShipmentNews` only displays the shipment and calls back; the
 * commands it triggers are sent from here.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useCapabilities } from '@/core/capabilities';
import { Pay } from '@/core/payApi';
import { readShipmentReply, type Shipment } from '@/core/wire/payments';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { Field } from '@/kit/forms/Field';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { labelOf } from '@/lib/collections';
import { joined } from '@/locale/joined';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { statusOf } from '@/shop/hub/statuses';

import { useStudio } from '../studio';
import { carrierName } from './orderTexts';
import { ShipmentNews } from './ShipmentNews';

/** The payment and the shipment of an order; null for an order that is only simulated. */
export function OrderPaymentPanel({
  order,
  isSeller,
}: {
  order: CommerceOrder;
  isSeller: boolean;
}) {
  const router = useRouter();
  const { courier } = useCapabilities();
  // Undefined until the news is loaded or a courier is booked. That hides `ShipmentNews` and is
  // also one of the conditions of `mayBook`.
  const [shipment, setShipment] = useState<Shipment>();
  const [city, setCity] = useState('');
  const [bookingNotice, setBookingNotice] = useState('');
  const { run, busyWith, busy, error } = useAction();
  const { reload } = useStudio();
  const { id, payment, paymentStatus, tracking, carrier, method, status, fulfilledBy } = order;
  // This return has to stay below the hooks. React needs the same hooks in each render, and an
  // order can change while the panel is mounted.
  if (!paymentStatus || payment === 'simulation') return null;

  // Merges the action and its fields into one flat object, and unwraps the shipment from the
  // checked reply. The result can be undefined, which is why `bookCourier` reads it with `?.`.
  const sendCommand = async (action: string, fields: object) =>
    readShipmentReply(await Pay.command({ action, ...fields })).shipment;
  const loadShipment = async () =>
    setShipment(await sendCommand('shipment.get', { kind: 'order', ref: id }));
  // Sends the command first and then loads the shipment anew, so that the events on screen come
  // from "shipment.get" and not from the command's own reply. If the command throws, the load is
  // skipped and the shipment shown before stays.
  const updateShipment = async (action: string, fields: object = {}) => {
    await sendCommand(action, { ref: id, ...fields });
    await loadShipment();
  };
  // The notice and the shipment are set before `reload`, so both are visible even if reloading the
  // studio fails. An absent or empty tracking number appears as a dash in the notice.
  async function bookCourier() {
    const newShipment = await sendCommand('shipment.order', { id, city });
    setBookingNotice(`أُنشئت الشحنة — رقم التتبع ${newShipment?.tracking || '—'}.`);
    setShipment(newShipment);
    await reload();
  }

  // All conditions must hold together. A held shipping order with the payment status "cod"
  // qualifies although no money has come in yet, while "pending" doesn't. `!shipment` takes the
  // form away as soon as `bookCourier` has stored its result.
  const mayBook =
    isSeller &&
    courier &&
    !shipment &&
    status === 'held' &&
    method === 'shipping' &&
    (paymentStatus === 'paid' || paymentStatus === 'cod');

  return (
    <Box style={styles.box}>
      <Text size={13}>
        {joined([
          paymentText(payment, paymentStatus),
          fulfilledBy === 'tavrio' && 'يشحن من مستودع تافريو',
        ])}
      </Text>
      {isSeller && paymentStatus === 'pending' ? (
        <Text size={12} color={colors.red}>
          لا تشحن قبل تأكد الدفع.
        </Text>
      ) : null}
      {!isSeller && paymentStatus === 'pending' ? (
        <Button
          outline
          title="إكمال الدفع"
          onPress={() => router.push('/payments?tab=purchases')}
        />
      ) : null}
      {tracking && carrier !== 'standard' ? (
        <Text size={12}>{`رقم التتبع (${translate(carrierName(carrier))}): ${tracking}`}</Text>
      ) : null}
      {tracking ? (
        <Button
          outline
          title="عرض تحديثات الشحنة"
          busy={busyWith('look')}
          disabled={busy}
          onPress={() => void run('look', loadShipment)}
        />
      ) : null}
      {shipment ? (
        <ShipmentNews
          shipment={shipment}
          isSeller={isSeller}
          busy={busy}
          onReview={() => void run(() => updateShipment('shipment.review'))}
          onCorrect={(address) =>
            void run(() => updateShipment('shipment.correction', { address }))
          }
        />
      ) : null}
      {mayBook ? (
        <Locked while={busy}>
          <Field label="مدينة المشتري" maxLength={60} value={city} onChangeText={setCity} />
          <Button
            title="إنشاء بوليصة شحن واستدعاء المندوب"
            busy={busyWith('book')}
            onPress={() => void run('book', bookCourier)}
          />
        </Locked>
      ) : null}
      <Feedback error={error} notice={bookingNotice} />
    </Box>
  );
}

/** The payment method and the status of the payment. */
function paymentText(paymentMethod: string, status: string): string {
  // Fawry gets its label from `say`, which is given both an Arabic and an English text; the other
  // methods are looked up in the table below.
  const methodLabel =
    paymentMethod === 'fawry' ? say('فوري', 'Fawry') : labelOf(PAYMENT_METHODS, paymentMethod);
  // Cash on delivery has the same label as a method and as a status, so the set shows it once.
  const labels = new Set([methodLabel, statusOf(status).label]);
  return `${translate('الدفع:')} ${[...labels].map((label) => translate(label)).join(' — ')}`;
}

/**
 * Keyed by the order's `payment` value. "fawry" is absent on purpose of the lookup, since
 * `paymentText` handles it before it gets here.
 */
const PAYMENT_METHODS: Record<string, string> = {
  card: 'بطاقة',
  mobile_wallet: 'محفظة موبايل',
  installments: 'تقسيط',
  instapay: 'إنستاباي',
  cod: 'عند الاستلام',
  wallet: 'رصيد المحفظة',
  devtest: 'دفع تجريبي',
};

const styles = {
  box: { gap: 10, padding: 14, borderRadius: radius.md, backgroundColor: colors.lightSoft },
} as const;
