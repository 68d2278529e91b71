import { useIsFocused, useRouter, type Href } from 'expo-router';
import Ban from 'lucide-react-native/icons/ban';
import { useState } from 'react';

import type { ActionClient } from '@/core/documents';
import { Pay } from '@/core/payApi';
import { readPaymentReply, readPurchase, type Payment } from '@/core/wire/payments';
import { Button } from '@/kit/controls/Button';
import { Empty, Feedback, Loaded } from '@/kit/data/states';
import { useDocument } from '@/kit/data/useDocument';
import { usePoll } from '@/kit/data/usePoll';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';
import { useLeave } from '@/kit/frames/useLeave';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { say } from '@/locale/say';

import { DIGITAL_OFF, DIGITAL_PURCHASES, isDigitalPayment } from '../amounts';
import { PaymentSteps } from './PaymentSteps';
import { PaymentSummary } from './PaymentSummary';

/** Shows one payment and follows it until it is paid, refused or cancelled. */
export function PayScreen() {
  const { id = '' } = useRouteParams('id');
  return (
    <MemberScreen title="الدفع" scroll={false}>
      <PaymentProgress key={id} id={id} />
    </MemberScreen>
  );
}

const isOpen = ({ status }: Payment) => status === 'created' || status === 'pending';
const isBlocked = (payment: Payment) =>
  isOpen(payment) && !DIGITAL_PURCHASES && isDigitalPayment(payment.purpose);

function PaymentProgress({ id }: { id: string }) {
  const [client] = useState(() => clientOf(id));
  const { document, act, busyWith, error } = useDocument(client, [id]);
  const payment = document.data;
  const watching = payment !== null && isOpen(payment) && !isBlocked(payment);
  const inFront = useIsFocused();
  usePoll(document.reload, { everyMs: 5000, active: watching && inFront, atOnce: false });

  return (
    <ScreenBody footer={payment && !watching ? <ContinueButton payment={payment} /> : null}>
      <Loaded of={document}>
        {(payment) =>
          isBlocked(payment) ? (
            <Empty glyph={Ban} title={DIGITAL_OFF} />
          ) : (
            <>
              <PaymentSummary payment={payment} />
              {watching ? <PaymentSteps payment={payment} act={act} busyWith={busyWith} /> : null}
              <Feedback error={error} />
            </>
          )
        }
      </Loaded>
    </ScreenBody>
  );
}

/** The page that shows what was paid for, by the payment's purpose. */
const RESULT_PAGES: Record<string, Href> = {
  order: '/studio?section=orders',
  escrow: '/payments?tab=deals',
  product: '/payments?tab=purchases',
};

const UNPAID = ['failed', 'expired', 'cancelled'];

function ContinueButton({ payment: { purpose, status } }: { payment: Payment }) {
  const router = useRouter();
  const leave = useLeave();

  function leavePage(): void {
    if (!UNPAID.includes(status)) router.dismissTo(RESULT_PAGES[purpose] ?? '/payments?tab=wallet');
    // The products of an unpaid order return to the cart. Other purchases start on the previous page.
    else if (purpose === 'order') router.dismissTo('/studio?section=cart');
    else leave();
  }
  // The dictionary translates this word as "Follow", the button on a seller's page.
  return <Button title={say('متابعة', 'Continue')} onPress={leavePage} />;
}

function clientOf(id: string): ActionClient<Payment> {
  const load = async () => readPaymentReply(await Pay.intent(id)).payment;
  return {
    load,
    async act(action, fields = {}) {
      // Only the test payments of the development environment have an outcome.
      const reply =
        'outcome' in fields
          ? Pay.devtest(id, fields.outcome === 'paid' ? 'paid' : 'fail')
          : Pay.command({ action, id, ...fields });
      // Not every reply contains the payment.
      return readPurchase(await reply).payment ?? load();
    },
  };
}
