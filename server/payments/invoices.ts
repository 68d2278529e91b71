import type { PaymentsOverview } from '@/core/wire/paymentsOverview';

import { refuse } from '../http';
import type { Account } from '../state';
import type { PaymentDesk, StoredPayment } from './desk';
import { invoicePage } from './invoicePage';

/** What a member has paid, in writing; the newest first. */
export const invoicesOf = ({ all }: PaymentDesk, me: Account): PaymentsOverview['invoices'] =>
  [...all.values()]
    .filter((payment) => payment.owner === me.id && isInvoiced(payment))
    .sort((a, b) => b.invoice! - a.invoice!)
    .map((payment) => ({
      id: payment.id,
      number: numberOf(payment),
      // Services are Tavrio's own; for anything else it only passes the money on.
      kind: ['product', 'story'].includes(payment.purpose) ? 'service' : 'receipt',
      total: payment.amount,
    }));

/** For whoever has its address, which nobody can guess. */
export function invoice({ all }: PaymentDesk, id: string): string {
  const payment = all.get(id);
  if (!payment || !isInvoiced(payment)) return refuse(404, 'الفاتورة غير موجودة.');
  return invoicePage(numberOf(payment), payment);
}

const isInvoiced = ({ invoice, status }: StoredPayment) =>
  invoice !== undefined && status === 'paid';

const numberOf = ({ invoice, settled }: StoredPayment) =>
  `TVR-${new Date(settled ?? 0).getUTCFullYear()}-${String(invoice).padStart(5, '0')}`;
