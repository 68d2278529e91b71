/*
 * Renders the wallet tab: topping up, gift cards and the list of transactions. The first two
 * sections appear only if `DIGITAL_PURCHASES` and their own capability are both on, while the
 * transactions are always shown. `TopUp` and `GiftCards` each hold their own amount and payment
 * method, so a choice in one doesn't affect the other. Both turn typed pounds into piastres and
 * send them through the shared `commands`.
 */
import { useState } from 'react';

import type { PaymentMethod } from '@/core/wire/payments';
import { Section } from '@/kit/content/Section';
import { LazyRows } from '@/kit/data/lazy';
import { AmountField } from '@/kit/forms/AmountField';
import { Field } from '@/kit/forms/Field';
import { dayText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { readWhole } from '@/lib/digits';

import { DIGITAL_PURCHASES, egp, piastresOf } from '../amounts';
import { Methods } from '../pay/Methods';
import { CommandButton } from './CommandButton';
import type { Commands, HubTabProps } from './commands';
import { Row } from './Row';
import { statusOf } from './statuses';

/** Tops up the wallet, sells and redeems gift cards, and lists the wallet's transactions. */
export function WalletTab({ overview, commands }: HubTabProps) {
  const { capabilities, wallet } = overview;
  return (
    <>
      {DIGITAL_PURCHASES && capabilities.walletTopup ? (
        <TopUp methods={overview.methods.topup} commands={commands} />
      ) : null}
      {DIGITAL_PURCHASES && capabilities.giftCards ? (
        <GiftCards overview={overview} commands={commands} />
      ) : null}
      <Section title="حركة المحفظة">
        {wallet.length ? null : <Text color={colors.ink2}>لا حركات بعد.</Text>}
        <LazyRows items={wallet} rowHeight={61}>
          {({ kind, memo, amount, at }, index) => (
            <Row
              // New entries appear at the top, so a key counted from the end stays the same.
              key={wallet.length - index}
              title={memo || kind}
              value={egp(amount)}
              note={dayText(at) || '—'}
            />
          )}
        </LazyRows>
      </Section>
    </>
  );
}

/**
 * The command has no success text, because a top-up isn't finished by this press. The app goes on
 * to a page for the new payment, and the wallet grows only once that is paid.
 */
function TopUp({ methods, commands }: { methods: PaymentMethod[]; commands: Commands }) {
  const [pounds, setPounds] = useState('200');
  // Undefined if no method is offered, which keeps the button disabled.
  const [method, setMethod] = useState(methods[0]?.key);
  // In piastres, so '250' becomes 25000. An empty field or a zero gives a falsy amount and
  // disables the button.
  const amount = piastresOf(pounds);
  return (
    <Section title="شحن المحفظة">
      <AmountField
        read={readWhole}
        label="المبلغ بالجنيه"
        value={pounds}
        onChangeText={setPounds}
        keyboardType="number-pad"
        maxLength={9}
      />
      <Methods label="وسيلة الدفع" of={methods} chosen={method} choose={setMethod} />
      <CommandButton
        title="متابعة الدفع"
        commands={commands}
        command={{ action: 'topup', amount, method }}
        disabled={!method || !amount}
      />
    </Section>
  );
}

/**
 * Redeeming and buying are separate commands with separate conditions: the first depends only on
 * the code, the second on the method and the amount. The cards listed below them show a dash for a
 * missing code, and their titles can be selected so that a code can be copied.
 */
function GiftCards({ overview: { methods, giftcards }, commands }: HubTabProps) {
  // Sent just as typed, including any spaces. Only the check for at least eight characters trims
  // it, so seven characters and a space don't enable the button.
  const [code, setCode] = useState('');
  const [pounds, setPounds] = useState('500');
  // Optional, so it plays no part in disabling the purchase and is sent even when empty.
  const [recipientPhone, setRecipientPhone] = useState('');
  // Comes from the methods for gift cards, which are a list of their own: the wallet can pay for a
  // card but not for a top-up.
  const [method, setMethod] = useState(methods.giftcard[0]?.key);
  // Inside the list of cards below, `amount` and `code` mean the card's own values and hide the
  // ones typed here.
  const amount = piastresOf(pounds);
  return (
    <Section title="بطاقات الهدايا">
      <Field
        label="رمز بطاقة لديك"
        value={code}
        onChangeText={setCode}
        autoCapitalize="characters"
        autoCorrect={false}
        maxLength={40}
      />
      <CommandButton
        outline
        title="أضف قيمة البطاقة لمحفظتي"
        commands={commands}
        command={{ action: 'giftcard.redeem', code }}
        successText="أُضيفت قيمة البطاقة إلى محفظتك."
        disabled={code.trim().length < 8}
      />
      <AmountField
        read={readWhole}
        label="قيمة بطاقة جديدة بالجنيه"
        value={pounds}
        onChangeText={setPounds}
        keyboardType="number-pad"
        maxLength={9}
      />
      <Field
        label="هاتف المُهدى إليه (اختياري)"
        value={recipientPhone}
        onChangeText={setRecipientPhone}
        keyboardType="phone-pad"
      />
      <Methods label="وسيلة الدفع" of={methods.giftcard} chosen={method} choose={setMethod} />
      <CommandButton
        title="شراء بطاقة هدية"
        commands={commands}
        command={{ action: 'buy', product: 'giftcard', amount, recipientPhone, method }}
        successText="اشتريت البطاقة؛ رمزها في القائمة."
        disabled={!method || !amount}
      />
      {giftcards.map(({ id, code, amount, status }) => (
        <Row
          key={id}
          selectable
          title={code || '—'}
          value={egp(amount)}
          note={statusOf(status).label}
        />
      ))}
    </Section>
  );
}
