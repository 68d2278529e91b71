/*
 * Turns a shipment's status and event list into messages, and offers the one action that fits the
 * viewer. A correction moves through the events: the buyer of a stuck shipment sends an address,
 * "correction_requested" becomes the last event, and the seller then gets a button to record the
 * review. The component sends nothing itself; it calls `onCorrect` and `onReview` and shows
 * whatever shipment it is given next.
 */
import { useState } from 'react';

import type { Shipment } from '@/core/wire/payments';
import { Button } from '@/kit/controls/Button';
import { Field } from '@/kit/forms/Field';
import { Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { asWritten } from '@/lib/ltr';
import { translate } from '@/locale/translate';
import { statusOf } from '@/shop/hub/statuses';

interface ShipmentNewsProps {
  shipment: Shipment;
  isSeller: boolean;
  busy: boolean;
  onReview: () => void;
  onCorrect: (address: string) => void;
}

/** The status of a shipment. The buyer can correct a wrong address here, which the seller reviews. */
export function ShipmentNews({ shipment, isSeller, busy, onReview, onCorrect }: ShipmentNewsProps) {
  // Lives as long as the component, so the typed text is still there if the form is hidden during
  // a pending correction and comes back later.
  const [address, setAddress] = useState('');
  const { status, events } = shipment;
  // Undefined for a shipment without events; the comparisons below then simply fail.
  const lastEvent = events.at(-1);
  // Searches backwards for the latest exception, because later events may follow it. With the
  // events "exception" and "correction_requested", `lastEvent` is the request while `problem` is
  // still the exception, whose note and follow-up time are shown.
  const problem = events.findLast((event) => event.status === 'exception');
  const isStuck = status === 'exception';
  // While this holds, the buyer's form is hidden, so a second request can't be sent on top of an
  // open one.
  const isCorrectionPending = lastEvent?.status === 'correction_requested';
  const label = isStuck ? 'تعذّر التوصيل' : statusOf(status).label;
  return (
    <>
      <Text size={13}>{`${translate('حالة الشحنة:')} ${translate(label)}`}</Text>
      {isStuck && problem ? (
        <Text size={13} color={colors.red}>
          {`${translate(problem.note)} · ${translate('المتابعة لدى البائع مع الناقل')}`}
        </Text>
      ) : null}
      {isCorrectionPending ? (
        <Text size={13}>{`طلب تصحيح العنوان قيد المراجعة: ${asWritten(lastEvent.note)}`}</Text>
      ) : null}
      {isStuck && problem?.followUpAt ? (
        <Text size={13}>
          {Date.parse(problem.followUpAt) < Date.now()
            ? 'حان موعد متابعة الدعم'
            : 'متابعة الدعم خلال يوم من ظهور الاستثناء'}
        </Text>
      ) : null}
      {isSeller && isCorrectionPending ? (
        <Button title="تسجيل مراجعة طلب التصحيح" busy={busy} onPress={onReview} />
      ) : null}
      {lastEvent?.status === 'correction_reviewed' ? (
        <Text size={13}>راجع البائع طلب التصحيح. تحديث العنوان النهائي لدى الناقل.</Text>
      ) : null}
      {!isSeller && isStuck && !isCorrectionPending ? (
        <Locked while={busy}>
          <Field
            multiline
            label="العنوان المصحح ليراجعه البائع"
            maxLength={400}
            value={address}
            onChangeText={setAddress}
          />
          <Button
            outline
            title="طلب مراجعة العنوان"
            busy={busy}
            disabled={!address.trim()}
            onPress={() => onCorrect(address)}
          />
        </Locked>
      ) : null}
    </>
  );
}
