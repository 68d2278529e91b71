/*
 * Offers the steps that the given roles can take in the order's present status, and carries out
 * the one that is pressed. `stepsFor` picks the steps; `take` then either opens a form, whose own
 * save sends the command, or asks for confirmation and acts directly. Above the buttons stand the
 * pickup code, for the buyer of a held pickup order, and the reason of a dispute.
 */
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { StepButtons } from '@/kit/controls/StepButtons';
import type { PageForm } from '@/kit/forms/FormOver';
import { confirmStep } from '@/kit/frames/Alert';
import { Text } from '@/kit/look/Text';
import { asWritten } from '@/lib/ltr';

import { useStudio } from '../studio';
import { stepForms } from './forms';
import { isTrial } from './orderTexts';
import { stepsFor, type OrderRole, type OrderStep } from './steps';

interface OrderStepsProps {
  order: CommerceOrder;
  roles: readonly OrderRole[];
}

export function OrderSteps({ order, roles }: OrderStepsProps) {
  const { act, open, send, busyWith } = useStudio();
  const { id, status, method, pickup, reason } = order;

  async function take(step: OrderStep) {
    const { action, approve, asks, by } = step;
    if (asks) return open(stepForms[asks](order, send) as PageForm);
    if (!(await confirmStep(step))) return;
    // Spreading `false` adds nothing, so `approve` is left out where a step doesn't define it, yet
    // a rejection still sends `approve: false`. "order.ship" is for sales alone and gets
    // `simulateSeller: false`; "order.cancel" is also open to the buyer and doesn't.
    const fields = {
      id,
      ...(approve !== undefined && { approve }),
      ...(by.includes('sales') && !by.includes('buyer') && { simulateSeller: false }),
    };
    await act(action, fields, { key: keyOf(id, { action, approve }) });
  }

  return (
    <>
      {status === 'held' && method === 'pickup' && roles.includes('buyer') && pickup ? (
        <Text weight="bold">{`رمز التسليم: ${pickup} — شاركه بعد فحص السلعة واستلامها فقط.`}</Text>
      ) : null}
      {status === 'disputed' && reason ? <Text>{`سبب النزاع: ${asWritten(reason)}`}</Text> : null}
      <StepButtons
        steps={stepsFor(order, roles).map((step) => ({
          ...step,
          label: (!isTrial(order) && step.paidLabel) || step.label,
        }))}
        isBusy={(step) => busyWith(keyOf(id, step))}
        isDisabled={({ handsOver = false }) => handsOver && order.paymentStatus === 'pending'}
        onTake={(step) => void take(step)}
      />
    </>
  );
}

/**
 * Approving and rejecting share one action, so the key includes `approve`: "A1 order.approve true"
 * and "A1 order.approve false" show their progress separately. Both `take` and `isBusy` must build
 * the key here, or the button wouldn't show that it is busy.
 */
const keyOf = (id: string, { action, approve = true }: Pick<OrderStep, 'action' | 'approve'>) =>
  `${id} ${action} ${approve}`;
