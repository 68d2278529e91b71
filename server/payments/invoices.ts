import type { PaymentsOverview } from '@/core/wire/paymentsOverview';

import { refuse } from '../http';
import type { Account } from '../state';
import { invoicePage } from './invoicePage';
import type { PaymentLedger, StoredPayment } from './ledger';

/** The member's invoices, newest first. */
export const invoicesOf = ({ all }: PaymentLedger, me: Account): PaymentsOverview['invoices'] =>
  [...all.values()]
    .filter((payment) => payment.owner === me.id && isInvoiced(payment))
    .sort((a, b) => b.invoice! - a.invoice!)
    .map((payment) => ({
      id: payment.id,
      number: invoiceNumber(payment),
      // Only what Tavrio sells itself gets an invoice for a service. All other payments get a receipt.
      kind: ['product', 'story'].includes(payment.purpose) ? 'service' : 'receipt',
      total: payment.amount,
    }));

/** The invoice's page. It needs no sign-in, because nobody can guess its address. */
export function renderInvoice({ all }: PaymentLedger, id: string): string {
  const payment = all.get(id);
  if (!payment || !isInvoiced(payment)) return refuse(404, 'الفاتورة غير موجودة.');
  return invoicePage(invoiceNumber(payment), payment);
}

const isInvoiced = ({ invoice, status }: StoredPayment) =>
  invoice !== undefined && status === 'paid';

const invoiceNumber = ({ invoice, settled }: StoredPayment) =>
  `TVR-${new Date(settled ?? 0).getUTCFullYear()}-${String(invoice).padStart(5, '0')}`;
