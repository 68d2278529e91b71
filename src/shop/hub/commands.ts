import { useState } from 'react';

import { Pay } from '@/core/payApi';
import { readBought } from '@/core/wire/payments';
import type { PaymentsOverview } from '@/core/wire/paymentsOverview';
import { orCatchUp } from '@/kit/data/orCatchUp';
import { useAction } from '@/kit/data/useAction';

import { useContinuePayment } from '../pay/useContinuePayment';

/** As the payments service takes it. */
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

/** The one way in which the tabs of the hub change anything. */
export function useCommands(reload: () => Promise<void>) {
  const { run, busy, busyWith, error, forget } = useAction();
  const [notice, setNotice] = useState('');
  const continuePayment = useContinuePayment();
  return {
    busy,
    busyWith: (command: Command) => busyWith(nameOf(command)),
    error,
    notice: error ? '' : notice,
    forget(): void {
      forget();
      setNotice('');
    },
    /** `done` is said once nothing is left to be paid. */
    run(command: Command, done = ''): void {
      if (busy) return;
      setNotice('');
      void run(nameOf(command), async () => {
        const { payment } = readBought(await orCatchUp(() => Pay.command(command), reload));
        if (payment && payment.status !== 'paid') return continuePayment(payment);
        setNotice(done);
        await reload();
      });
    },
  };
}

const nameOf = ({ action, id, step, product }: Command) => [action, id, step, product].join(' ');
