import { useState } from 'react';

import { isOutcomeUnknown } from '@/core/keyedWrites';
import { Pay } from '@/core/payApi';
import { readPurchase } from '@/core/wire/payments';
import type { PaymentsOverview } from '@/core/wire/paymentsOverview';
import { runOrReload } from '@/kit/data/runOrReload';
import { useAction } from '@/kit/data/useAction';
import type { ResourceState } from '@/kit/data/useResource';

import { useContinuePayment } from '../pay/useContinuePayment';

/** The body of a request to `Pay.command`. */
export interface Command {
  action: string;
  id?: string;
  step?: string;
  product?: string;
  [field: string]: unknown;
}

export type Commands = ReturnType<typeof useCommands>;

export interface HubTabProps {
  overview: PaymentsOverview;
  commands: Commands;
}

/** Sends the commands of all tabs of the payments page, one at a time. */
export function useCommands<T>({ data, reload }: ResourceState<T>) {
  const { run, busy, busyWith, error: failure, clearMessages } = useAction();
  const [notice, setNotice] = useState('');
  /** The page's data when a reply was lost; undefined if none was lost since the last command. */
  const [dataAtLoss, setDataAtLoss] = useState<T | null>();
  // Newer data shows what came of the command, so the error disappears.
  const isErrorOutdated = Boolean(dataAtLoss) && dataAtLoss !== data;
  const error = isErrorOutdated ? '' : failure;
  const continuePayment = useContinuePayment();
  return {
    busy,
    busyWith: (command: Command) => busyWith(keyOf(command)),
    error,
    notice: error ? '' : notice,
    clearResult(): void {
      clearMessages();
      setNotice('');
    },
    /** Returns false if the command failed. The message is shown unless a payment is still due. */
    async run(command: Command, message = ''): Promise<boolean> {
      if (busy) return false;
      setNotice('');
      setDataAtLoss(undefined);
      return run(keyOf(command), async () => {
        const request = runOrReload(() => Pay.command(command), reload);
        request.catch((failure) => {
          if (isOutcomeUnknown(failure)) setDataAtLoss(data);
        });
        const { payment } = readPurchase(await request);
        if (payment && payment.status !== 'paid') return continuePayment(payment);
        setNotice(message);
        await reload();
      });
    },
  };
}

const keyOf = ({ action, id, step, product }: Command) => [action, id, step, product].join(' ');
