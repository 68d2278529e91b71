import type { Payment } from '@/core/wire/payments';
import { hasKey } from '@/lib/collections';
import { HOUR, MINUTE } from '@/lib/durations';

import { iso, refuse } from '../http';
import type { Account } from '../state';
import { wallets } from './wallets';

type Ending = 'paid' | 'failed' | 'expired' | 'cancelled';

export interface StoredPayment {
  id: string;
  owner: number;
  title: string;
  /** In minor units. */
  amount: number;
  purpose: string;
  method: MethodKey;
  status: 'pending' | Ending | 'refunded';
  expires: number;
  /** When the payment ended. */
  settled?: number;
  /** The invoice's number. Invoices are numbered in the order of payment. */
  invoice?: number;
  /** Identifies the payment at the provider or the outlet. */
  code: string;
  /** The reference by which the transfer is recognized, once the payer has entered it. */
  transfer?: string;
  /** The part of the amount that was refunded. */
  returned?: number;
  coupon?: string;
  /** Delivers what was paid for; returns false if it is no longer available. */
  grant: (payment: StoredPayment) => boolean;
}

export type NewPayment = Pick<StoredPayment, 'title' | 'amount' | 'purpose' | 'coupon' | 'grant'>;

/** `step` is what the payer does next. The payment expires after `life`. */
const METHODS = {
  card: { label: 'بطاقة بنكية', step: 'redirect', life: 30 * MINUTE },
  mobile_wallet: { label: 'محفظة موبايل', step: 'redirect', life: 30 * MINUTE },
  installments: { label: 'تقسيط', step: 'redirect', life: 30 * MINUTE },
  fawry: { label: 'منافذ فوري', step: 'reference', life: 48 * HOUR },
  instapay: { label: 'إنستاباي', step: 'instapay', life: 24 * HOUR },
  wallet: { label: 'رصيد تافريو', step: 'none', life: 0 },
  /** For featured stories only: their page tells the payer where to send the money. */
  transfer: { label: 'تحويل من محفظة موبايل', step: 'none', life: 2 * HOUR },
  devtest: { label: 'دفع تجريبي', step: 'devtest', life: 30 * MINUTE },
} as const;

type MethodKey = keyof typeof METHODS;

/** A simulated transfer arrives this long after the payer has entered its reference. */
const TRANSFER_MS = 10_000;

export type PaymentLedger = ReturnType<typeof paymentLedger>;

/** Opens payments and follows each one until it ends. `later` schedules a function. */
export function paymentLedger(
  now: () => number,
  later: (ms: number, callback: () => void) => void,
) {
  const payments = new Map<string, StoredPayment>();
  const wallet = wallets(now);
  let lastInvoice = 0;

  function settle(payment: StoredPayment, ending: Ending): void {
    if (payment.status !== 'pending') refuse(409, 'انتهت هذه العملية بالفعل.');
    payment.status = ending;
    payment.settled = now();
    if (ending !== 'paid') return;
    const isDelivered = payment.grant(payment);
    if (!isDelivered) markRefunded(payment);
    else if (payment.amount) payment.invoice = ++lastInvoice;
  }

  /** Marks the amount as refunded. Only the wallet is really credited: the providers are simulated. */
  function markRefunded(payment: StoredPayment, part = payment.amount): void {
    const { owner, method, amount, title, returned = 0 } = payment;
    payment.returned = returned + part;
    if (payment.returned >= amount) payment.status = 'refunded';
    if (method === 'wallet') wallet.move(owner, 'refund', title, part);
  }

  function expire(payment: StoredPayment): void {
    if (payment.status === 'pending' && !payment.transfer) settle(payment, 'expired');
  }

  return {
    all: payments,
    settle,
    expire,
    wallet,

    refund(payment: StoredPayment, part?: number): void {
      if (payment.status !== 'paid') refuse(409, 'لا يمكن رد مبلغ هذه العملية.');
      markRefunded(payment, part);
    },

    /** Cancels the pending payments of an account that is deleted. */
    cancelPending({ id }: Account): void {
      for (const payment of payments.values()) {
        if (payment.owner === id && payment.status === 'pending') settle(payment, 'cancelled');
      }
    },

    /** The ways to pay this amount. The wallet is one of them if its balance is high enough. */
    methodsOf: (account: Account | null, amount = 1) =>
      (Object.keys(METHODS) as MethodKey[])
        .filter((key) => key !== 'transfer')
        .filter((key) => key !== 'wallet' || (account && wallet.balanceOf(account.id) >= amount))
        .map((key) => ({ key, label: METHODS[key].label })),

    /** Starts a payment. It has already ended on return if it is free or paid from the wallet. */
    open(owner: number, newPayment: NewPayment, method: unknown): StoredPayment {
      if (!hasKey(METHODS, method)) return refuse(400, 'اختر وسيلة الدفع.');
      const { life } = METHODS[method];
      const payment: StoredPayment = {
        ...newPayment,
        id: crypto.randomUUID(),
        owner,
        method,
        status: 'pending',
        expires: now() + life,
        code: method === 'fawry' ? outletCode(payments.size) : crypto.randomUUID(),
      };
      const isFree = newPayment.amount === 0;
      const isFromWallet = method === 'wallet' && !isFree;
      if (isFromWallet && wallet.balanceOf(owner) < newPayment.amount) {
        refuse(409, 'رصيدك لا يكفي. اختر وسيلة دفع أخرى.');
      }

      payments.set(payment.id, payment);
      if (isFromWallet) wallet.move(owner, 'payment', newPayment.title, -newPayment.amount);
      if (isFree || isFromWallet) settle(payment, 'paid');
      else later(life, () => expire(payment));
      return payment;
    },

    /** Records that the payer has sent a transfer, with the reference by which it is recognized. */
    noteTransfer(payment: StoredPayment, reference: string, onArrival?: () => void): void {
      const { status, method, transfer } = payment;
      if (transfer === reference) return;
      if (status !== 'pending' || transfer || (method !== 'instapay' && method !== 'transfer')) {
        refuse(409, 'لا ننتظر تحويلًا لهذه العملية.');
      }
      payment.transfer = reference;
      later(TRANSFER_MS, () => {
        settle(payment, 'paid');
        onArrival?.();
      });
    },

    /** The payment as its payer receives it. `origin` is the address of the provider's page. */
    toRecord(payment: StoredPayment, origin: string): Payment {
      const { id, title, status, amount, purpose, method, transfer } = payment;
      const { label } = METHODS[method];
      return {
        id,
        title,
        status,
        amount,
        methodLabel: label,
        purpose,
        next: status === 'pending' ? stepOf(payment, origin) : { kind: 'none' },
        ...(transfer && { instapayRef: transfer }),
      };
    },
  };
}

/** Whether the payer pays on a provider's page or at an outlet. */
export const isPaidOutside = ({ method }: StoredPayment): boolean =>
  ['redirect', 'reference'].includes(METHODS[method].step);

/** Outlets accept only codes of nine digits. */
const outletCode = (paymentCount: number) => String(730_214_500 + paymentCount * 37);

function stepOf({ method, code, expires, amount }: StoredPayment, origin: string): Payment['next'] {
  const { step } = METHODS[method];
  if (step === 'redirect') return { kind: step, url: `${origin}/api/checkout/${code}` };
  if (step === 'reference') return { kind: step, reference: code, expiresAt: iso(expires) };
  if (step !== 'instapay') return { kind: step };
  return {
    kind: step,
    instapay: { ipa: 'tavrio@instapay', phone: '01000200300', name: 'تافريو للتجارة', amount },
  };
}
