/*
 * Draws one protected deal as a card with its facts and the buttons for the steps that its viewer
 * may take now. The deal's role and status choose the buttons, and a press hands one of the fixed
 * `Step` objects to `take`. Whether a step is running is known to the parent and arrives through
 * `busy` and `busyWith`. The only state kept here is the typed complaint, which `take` receives as
 * the reason.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { ProtectedDeal } from '@/core/wire/paymentsOverview';
import { Button } from '@/kit/Button';
import { Field } from '@/kit/Field';
import { card } from '@/kit/menu';
import { Pill } from '@/kit/Pill';
import { Box } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { ui } from '@/kit/ui';
import { translate } from '@/locale/translate';

import { egp } from '../amounts';
import { statusOf } from './statuses';

/** What a side does next, and the sentence that follows. */
export interface Step {
  step: string;
  title: string;
  done: string;
}

interface DealCardProps {
  deal: ProtectedDeal;
  courier: boolean;
  /** While any step of any deal is on its way. */
  busy: boolean;
  busyWith: (step: Step) => boolean;
  take: (step: Step, reason?: string) => void;
}

export function DealCard({ deal, courier, busy, busyWith, take }: DealCardProps) {
  const router = useRouter();
  const { id, title, status, role, delivery } = deal;
  const held = status === 'held';
  // A seller can act only while the money is held. Once the status is "shipped", both the shipping
  // and the cancelling buttons are gone.
  const selling = role === 'seller' && held;
  // A buyer may still complain after "delivered", so that status counts here, although the button
  // that confirms the receipt is left out for it below.
  const buying = role === 'buyer' && ['held', 'shipped', 'delivered'].includes(status);
  // The running step shows as busy and the others as disabled. While `SHIPPED` runs, it gets busy
  // true and disabled false, and `CANCEL` gets busy false and disabled true.
  const stateOf = (step: Step) => ({ busy: busyWith(step), disabled: busy && !busyWith(step) });

  return (
    <Box style={styles.deal}>
      <Box style={ui.between}>
        <Text userContent weight="bold" size={16} style={styles.title}>
          {title}
        </Text>
        <Pill {...statusOf(status)} />
      </Box>
      <Text userContent color={colors.ink2}>
        {factsOf(deal)}
      </Text>
      {selling && delivery === 'courier' && courier ? (
        <Button
          title="شحن عبر شركة الشحن"
          disabled={busy}
          onPress={() => router.push({ pathname: '/escrow', params: { deal: id } })}
        />
      ) : null}
      {selling ? (
        <>
          <Button title={SHIPPED.title} {...stateOf(SHIPPED)} onPress={() => take(SHIPPED)} />
          <Button outline title={CANCEL.title} {...stateOf(CANCEL)} onPress={() => take(CANCEL)} />
        </>
      ) : null}
      {buying && status !== 'delivered' ? (
        <Button title={RECEIVED.title} {...stateOf(RECEIVED)} onPress={() => take(RECEIVED)} />
      ) : null}
      {buying ? <Complaint deal={deal} stateOf={stateOf} take={take} /> : null}
    </Box>
  );
}

interface ComplaintProps extends Pick<DealCardProps, 'deal' | 'take'> {
  stateOf: (step: Step) => { busy: boolean; disabled: boolean };
}

/**
 * The button stays disabled until the reason has ten characters without its outer spaces. The
 * reason itself goes to `take` as typed, outer spaces included.
 */
function Complaint({ deal: { guarantee, status }, stateOf, take }: ComplaintProps) {
  const [reason, setReason] = useState('');
  // A return needs both the guarantee and the delivery. A guaranteed deal that is still held or
  // shipped gets a dispute instead, and so does a delivered deal without the guarantee. The typed
  // reason survives the change from one to the other, because the component stays in place.
  const returning = guarantee && status === 'delivered';
  const step = returning ? RETURN : DISPUTE;
  const { busy, disabled } = stateOf(step);
  return (
    <>
      <Field
        label={returning ? 'سبب الإرجاع' : 'اشرح المشكلة'}
        value={reason}
        onChangeText={setReason}
        multiline
        maxLength={1000}
        style={styles.reason}
      />
      <Button
        outline
        title={step.title}
        busy={busy}
        disabled={disabled || reason.trim().length < 10}
        onPress={() => take(step, reason)}
      />
    </>
  );
}

/**
 * Names the other side, not the viewer: a buyer sees the seller's name and a seller the buyer's.
 * The result has two parts, or three if the deal has the guarantee.
 */
function factsOf({ role, seller_name, buyer_name, amount, guarantee }: ProtectedDeal): string {
  // A name in other letters than the sentence keeps its place.
  const other =
    role === 'buyer' ? `البائع: \u2068${seller_name}\u2069` : `المشتري: \u2068${buyer_name}\u2069`;
  const facts = [translate(other), egp(amount)];
  return [...facts, ...(guarantee ? [translate('ضمان إرجاع 7 أيام')] : [])].join(' · ');
}

/**
 * `stateOf` and `take` get the same object for a step, so the busy state and the press always
 * speak of the same step. These constants may stand below the components because they are read
 * only while rendering, after the module has loaded.
 */
const SHIPPED: Step = { step: 'shipped', title: 'تم التسليم / الشحن', done: 'أُبلغ المشتري.' };
const CANCEL: Step = {
  step: 'cancel',
  title: 'اعتذار عن البيع ورد المبلغ',
  done: 'أُلغيت الصفقة ورُد المبلغ للمشتري.',
};
const RECEIVED: Step = {
  step: 'received',
  title: 'استلمت المنتج وهو مطابق',
  done: 'شكرًا! تم تأكيد الاستلام.',
};
/**
 * Shared by the dispute and the return, since both tell the buyer that the amount is frozen.
 */
const COMPLAINED = 'وصل طلبك لفريق تافريو وجُمّد المبلغ.';
const DISPUTE: Step = { step: 'dispute', title: 'فتح نزاع', done: COMPLAINED };
const RETURN: Step = { step: 'return', title: 'طلب إرجاع ضمن الضمان', done: COMPLAINED };

const styles = {
  deal: { ...card, padding: 16, gap: 12 },
  title: { flex: 1 },
  reason: { minHeight: 76 },
} as const;
