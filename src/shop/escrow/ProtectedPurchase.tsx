/*
 * Takes the buyer from a quote to an order. The total is derived on each render from the quote and
 * the chosen delivery, and pressing the button first loads the quote again to see whether that
 * total still holds. If it does, the order is sent and the reply decides which page comes next. If
 * not, the new data goes up to the parent, comes back as props, and the buyer has to press again.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { Pay } from '@/core/payApi';
import { useSession } from '@/core/SessionProvider';
import { readListingPayment, readPurchase, type ListingPaymentInfo } from '@/core/wire/payments';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { Field } from '@/kit/forms/Field';
import { useAlertOnceLeft } from '@/kit/forms/useAlertOnceLeft';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { ScreenBody } from '@/kit/frames/Screen';
import { useWhenInFront } from '@/kit/frames/useWhenInFront';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { countedAfterPreposition } from '@/locale/counted';
import { say } from '@/locale/say';

import { egp } from '../amounts';
import { Methods } from '../pay/Methods';
import { useContinuePayment } from '../pay/useContinuePayment';
import { deliveriesOf, totalOf, type Delivery, type EscrowQuote } from './model';

interface ProtectedPurchaseProps {
  listingId: number;
  /**
   * The part of `info` that holds the prices, already narrowed by the caller. Both must come from
   * the same load.
   */
  quote: EscrowQuote;
  info: ListingPaymentInfo;
  /** Replaces `info` with newer data. */
  onNewInfo: (info: ListingPaymentInfo) => void;
}

/** The form in which the buyer chooses delivery and payment. */
export function ProtectedPurchase({ listingId, quote, info, onNewInfo }: ProtectedPurchaseProps) {
  const { methods, installments } = info;
  const router = useRouter();
  const whenInFront = useWhenInFront();
  const continuePayment = useContinuePayment();
  const ownPhone = useSession((session) => session.user?.phone);
  // Stays undefined until the buyer picks one, so that the default can follow the quote.
  const [chosenDelivery, setChosenDelivery] = useState<Delivery>();
  // Only the first load preselects a method: a reload must not change how the buyer pays.
  const [method, setMethod] = useState(methods[0]?.key);
  // Kept when the buyer switches to another method, which is why `buy` checks `choosesPlan` before
  // sending it.
  const [plan, setPlan] = useState<string>();
  const [address, setAddress] = useState('');
  /** The address of the last order that was sent, so that it no longer counts as unsaved. */
  const [sentAddress, setSentAddress] = useState('');
  const [phone, setPhone] = useState(ownPhone ?? '');
  const { run, busy, error } = useAction();
  const alertOnceLeft = useAlertOnceLeft();

  // Without a way to pay in the app, the courier isn't offered.
  const deliveries = deliveriesOf(quote, methods.length > 0);
  // `deliveriesOf` returns at least one entry in each of its branches, so the first one exists.
  const delivery = chosenDelivery ?? deliveries[0]!.value;
  const needsAddress = delivery !== 'meetup';
  const choosesPlan = method === 'installments' && installments.length > 0;
  const total = totalOf(quote, delivery);
  // Spaces alone don't count as an address, and neither does the text of an order that went
  // through.
  const isAddressNew = address.trim() !== '' && address.trim() !== sentAddress;
  // While an order is on its way the buyer may leave without being asked; `alertOnceLeft` reports
  // a refusal that comes later. A failed order leaves `sentAddress` as it was, so the address
  // counts as unsaved again.
  useUnsaved(needsAddress && isAddressNew && !busy);

  /** Throws if the price has changed since the page loaded: nobody should pay a total they haven't seen. */
  async function checkTotal(): Promise<void> {
    const newInfo = readListingPayment(await Pay.listing(listingId));
    const newQuote = newInfo.escrow;
    // An error doesn't stop the order: an earlier try without a reply may have reserved the item.
    if (!newQuote || 'error' in newQuote) return;
    // Compares totals, not single prices, so a new courier fee matters only if the courier is
    // chosen. With 96,900 piastres on the page and 81,600 in the new quote, the order stops here.
    if (totalOf(newQuote, delivery) === total) return;
    // Must come before the throw: it puts the new total on the page, and the next press compares
    // with that one. Otherwise each further press would fail in the same way.
    onNewInfo(newInfo);
    throw new Error('تغيّر السعر منذ فتحت الصفحة. راجع الإجمالي ثم ادفع.');
  }

  // Errors are left to `run`, whose `error` appears above the button.
  async function buy(): Promise<void> {
    await checkTotal();
    const installment = choosesPlan ? plan : undefined;
    const order = { listing: listingId, delivery, address, phone, method, installment };
    const { payment } = readPurchase(await Pay.command({ action: 'escrow.create', ...order }));
    // Reached only if the server took the order. The address is then no longer unsaved, so leaving
    // for the next page raises no question.
    setSentAddress(address.trim());
    // Without a payment in the reply the buyer goes to the list of deals. An open payment is
    // continued, and one that is already paid goes straight to its own page.
    if (!payment) whenInFront(() => router.replace('/payments?tab=deals'));
    else if (payment.status !== 'paid') continuePayment(payment);
    else whenInFront(() => router.replace({ pathname: '/pay', params: { id: payment.id } }));
  }

  // The button needs a method and, unless buyer and seller meet, an address of 8 characters after
  // trimming. The choices are locked while the order is sent, so the form keeps showing what was
  // ordered.
  return (
    <ScreenBody
      footer={
        <>
          <Feedback error={error} />
          <Box style={ui.between}>
            <Text weight="medium">الإجمالي</Text>
            <Text userContent weight="black" size={22} color={colors.navy}>
              {egp(total)}
            </Text>
          </Box>
          <Button
            title="ادفع وأحجز المبلغ لدى تافريو"
            busy={busy}
            disabled={!method || (needsAddress && address.trim().length < 8)}
            onPress={() => void run(alertOnceLeft(buy))}
          />
        </>
      }
    >
      <Quote quote={quote} />
      <Locked while={busy}>
        <Choices
          asGrid
          label={say('طريقة الاستلام', 'Delivery method')}
          value={delivery}
          items={deliveries}
          onChange={setChosenDelivery}
        />
        {needsAddress ? (
          <>
            <Field
              label="عنوان التسليم بالتفصيل"
              value={address}
              onChangeText={setAddress}
              multiline
              maxLength={400}
            />
            <Field
              label="هاتف الاستلام"
              value={phone}
              onChangeText={setPhone}
              keyboardType="phone-pad"
            />
          </>
        ) : null}
        <Methods label="وسيلة الدفع" of={methods} chosen={method} choose={setMethod} />
        {choosesPlan ? <Methods of={installments} chosen={plan} choose={setPlan} /> : null}
      </Locked>
    </ScreenBody>
  );
}

/**
 * Sums up the terms above the form. A fee of 0 is left out, and the return period appears only
 * with a guarantee.
 */
function Quote({ quote }: { quote: EscrowQuote }) {
  const { title, price, fee, agreed, autoReleaseDays, guarantee, returnDays } = quote;
  return (
    <Card gap={8}>
      <Text userContent weight="bold" size={19}>
        {title}
      </Text>
      <Text userContent weight="black" size={24} color={colors.navy}>
        {egp(price)}
      </Text>
      {fee ? <Text color={colors.ink2}>{`رسوم الحماية: ${egp(fee)}`}</Text> : null}
      {agreed ? <Text color={colors.ok}>السعر هو العرض المتفق عليه في المحادثة.</Text> : null}
      <Text color={colors.ink2}>
        {`يُحجز المبلغ لدى تافريو ولا يصل للبائع حتى تؤكد الاستلام، أو بعد ${countedAfterPreposition(autoReleaseDays, 'يوم')} من التسليم دون اعتراض. يمكنك فتح نزاع قبل ذلك.`}
      </Text>
      {guarantee ? (
        <Text weight="bold" color={colors.navy}>
          {`بائع معتمد: توصيل للمنزل وإمكانية الإرجاع خلال ${countedAfterPreposition(returnDays, 'يوم')} من الاستلام.`}
        </Text>
      ) : null}
    </Card>
  );
}
