/*
 * Turns the `next` of a payment into what the payer sees: a button to the provider's page, a
 * reference number to pay at an outlet, a transfer form, or two test buttons. The branches test
 * different values of `next.kind`, so one step shows at most, and an unknown kind shows none. The
 * steps keep no payment state of their own: they send commands through `act`, read their progress
 * through `busyWith`, and change when the parent passes a new `payment`.
 */
import { useState } from 'react';

import type { Payment } from '@/core/wire/payments';
import { Button } from '@/kit/controls/Button';
import type { LiveDocument } from '@/kit/data/useDocument';
import { Field } from '@/kit/forms/Field';
import { openExternal } from '@/kit/frames/links';
import { momentText } from '@/kit/look/format';
import { Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { egp } from '../amounts';
import { Copyable } from './Copyable';

interface PaymentStepsProps extends Pick<LiveDocument<Payment>, 'act' | 'busyWith'> {
  payment: Payment;
}

/** Shows the payer's next step for an open payment, and the button that cancels it. */
export function PaymentSteps({ payment, act, busyWith }: PaymentStepsProps) {
  // `instapayRef` is set once a transfer number has been sent. From then on the cancel button is
  // gone, so the payer can't cancel here a transfer that is waiting to be confirmed.
  const { next, instapayRef } = payment;
  return (
    <>
      {next.kind === 'redirect' && next.url ? <ProviderStep url={next.url} /> : null}
      {next.kind === 'reference' && next.reference ? (
        <OutletStep reference={next.reference} until={next.expiresAt} />
      ) : null}
      {next.kind === 'instapay' && next.instapay ? (
        <TransferStep
          transfer={next.instapay}
          sentReference={instapayRef}
          busy={busyWith('intent.instapay')}
          send={(reference) => void act('intent.instapay', { reference })}
        />
      ) : null}
      {next.kind === 'devtest' ? <TestStep act={act} busyWith={busyWith} /> : null}
      {instapayRef ? null : (
        <Button
          outline
          title="إلغاء العملية"
          busy={busyWith('intent.cancel')}
          onPress={() => void act('intent.cancel')}
        />
      )}
    </>
  );
}

function ProviderStep({ url }: { url: string }) {
  return (
    <>
      <Text>أكمل الدفع في صفحة الدفع الآمنة ثم ارجع للتطبيق؛ تتحدث الحالة تلقائيًا.</Text>
      <Button title="فتح صفحة الدفع" onPress={() => openExternal(url)} />
    </>
  );
}

function OutletStep({ reference, until }: { reference: string; until: string | undefined }) {
  // The validity line depends on the formatted text rather than on `until`, so it is left out when
  // there is no text to show.
  const end = momentText(until);
  return (
    <>
      <Text>ادفع في أي منفذ فوري أو من تطبيق myFawry أو تطبيق البنك بهذا الرقم المرجعي:</Text>
      <Copyable value={reference} />
      {end ? <Text size={12} color={colors.ink2}>{`صالح حتى ${end}`}</Text> : null}
    </>
  );
}

interface TransferStepProps {
  /**
   * Non-null because the parent renders this step only after checking `next.instapay`.
   */
  transfer: NonNullable<Payment['next']['instapay']>;
  /** The transfer number that the payer has already sent. */
  sentReference: string | undefined;
  /**
   * Locks the field and the button together, so the number can't change while it is being sent.
   */
  busy: boolean;
  send: (reference: string) => void;
}

function TransferStep({ transfer, sentReference, busy, send }: TransferStepProps) {
  // Holds the typed number until it is sent; `sentReference` comes from the payment and replaces
  // the form when it is set. The button needs four characters without the surrounding spaces: "
  // 123 " counts as three and keeps it disabled.
  const [reference, setReference] = useState('');
  return (
    <>
      <Text>حوّل المبلغ بالضبط عبر تطبيق إنستاباي إلى:</Text>
      {transfer.ipa ? <Copyable value={transfer.ipa} /> : null}
      {transfer.phone ? <Copyable value={transfer.phone} /> : null}
      <Text color={colors.ink2}>{`باسم: ${transfer.name} · المبلغ: ${egp(transfer.amount)}`}</Text>
      {sentReference ? (
        <Text accessibilityLiveRegion="polite" color={colors.ok}>
          {`استلمنا رقم التحويل (${sentReference}). يؤكده فريق المالية خلال ساعات العمل.`}
        </Text>
      ) : (
        <Locked while={busy}>
          <Field
            label="رقم عملية التحويل من إيصال إنستاباي"
            value={reference}
            onChangeText={setReference}
            autoCapitalize="characters"
            autoCorrect={false}
            maxLength={80}
          />
          <Button
            title="أرسلت التحويل"
            busy={busy}
            disabled={reference.trim().length < 4}
            onPress={() => send(reference)}
          />
        </Locked>
      )}
    </>
  );
}

function TestStep({ act, busyWith }: Pick<PaymentStepsProps, 'act' | 'busyWith'>) {
  // Both buttons send the same command, so the outcome is also passed as the key.
  // `busyWith('paid')` and `busyWith('fail')` ask for these keys, which lets the pressed button
  // alone show progress.
  const end = (outcome: 'paid' | 'fail') => void act('devtest', { outcome }, { key: outcome });
  return (
    <>
      <Text color={colors.ink2}>بيئة التطوير: دفع تجريبي لا يخصم أموالًا.</Text>
      <Button title="محاكاة دفع ناجح" busy={busyWith('paid')} onPress={() => end('paid')} />
      <Button outline title="محاكاة رفض" busy={busyWith('fail')} onPress={() => end('fail')} />
    </>
  );
}
