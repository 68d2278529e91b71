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
  /** Minor units. */
  amount: number;
  purpose: string;
  method: MethodKey;
  status: 'pending' | Ending | 'refunded';
  expires: number;
  /** When it ended. */
  settled?: number;
  /** The number of its invoice: they count what was paid, in that order. */
  invoice?: number;
  /** What the provider or the outlet knows it by. */
  code: string;
  /** The number of a bank transfer, once the payer has told it. */
  transfer?: string;
  /** So much of it has gone back. */
  returned?: number;
  coupon?: string;
  /** Hands over what was paid for; false when that is no longer to be had. */
  grant: (payment: StoredPayment) => boolean;
}

export type NewPayment = Pick<StoredPayment, 'title' | 'amount' | 'purpose' | 'coupon' | 'grant'>;

/** `step` is what the payer does next, `life` how long that is waited for. */
const METHODS = {
  card: { label: 'بطاقة بنكية', step: 'redirect', life: 30 * MINUTE },
  mobile_wallet: { label: 'محفظة موبايل', step: 'redirect', life: 30 * MINUTE },
  installments: { label: 'تقسيط', step: 'redirect', life: 30 * MINUTE },
  fawry: { label: 'منافذ فوري', step: 'reference', life: 48 * HOUR },
  instapay: { label: 'إنستاباي', step: 'instapay', life: 24 * HOUR },
  wallet: { label: 'رصيد تافريو', step: 'none', life: 0 },
  /** For featured stories: they tell its payer where to send it. */
  transfer: { label: 'تحويل من محفظة موبايل', step: 'none', life: 2 * HOUR },
  devtest: { label: 'دفع تجريبي', step: 'devtest', life: 30 * MINUTE },
} as const;

type MethodKey = keyof typeof METHODS;

/** A transfer that was told of takes so long to arrive. */
const TRANSFER_MS = 10_000;

export type PaymentDesk = ReturnType<typeof paymentDesk>;

/** Takes payments and follows each to its one ending; `later` lets something happen by itself. */
export function paymentDesk(now: () => number, later: (ms: number, happen: () => void) => void) {
  const all = new Map<string, StoredPayment>();
  const wallet = wallets(now);
  let lastInvoice = 0;

  function settle(payment: StoredPayment, ending: Ending): void {
    if (payment.status !== 'pending') refuse(409, 'انتهت هذه العملية من قبل.');
    payment.status = ending;
    payment.settled = now();
    if (ending !== 'paid') return;
    if (!payment.grant(payment)) giveBack(payment);
    else if (payment.amount) payment.invoice = ++lastInvoice;
  }

  /** What went through a provider returns the same way; nobody watches that here. */
  function giveBack(payment: StoredPayment, part = payment.amount): void {
    const { owner, method, amount, title, returned = 0 } = payment;
    payment.returned = returned + part;
    if (payment.returned >= amount) payment.status = 'refunded';
    if (method === 'wallet') wallet.move(owner, 'refund', title, part);
  }

  function expire(payment: StoredPayment): void {
    if (payment.status === 'pending' && !payment.transfer) settle(payment, 'expired');
  }

  return {
    all,
    settle,
    expire,
    wallet,

    /** All of it, or the part that some of the goods cost. */
    refund(payment: StoredPayment, part?: number): void {
      if (payment.status !== 'paid') refuse(409, 'لا يمكن رد مبلغ هذه العملية.');
      giveBack(payment, part);
    },

    /** Nobody is charged for an account that is gone. */
    leave({ id }: Account): void {
      for (const payment of all.values()) {
        if (payment.owner === id && payment.status === 'pending') settle(payment, 'cancelled');
      }
    },

    /** Ways to pay so much; the balance is one of them while it is high enough. */
    methodsOf: (account: Account | null, amount = 1) =>
      (Object.keys(METHODS) as MethodKey[])
        .filter((key) => key !== 'transfer')
        .filter((key) => key !== 'wallet' || (account && wallet.balanceOf(account.id) >= amount))
        .map((key) => ({ key, label: METHODS[key].label })),

    /** A gift or a payment from the balance has ended when this returns. */
    open(owner: number, wanted: NewPayment, method: unknown): StoredPayment {
      if (!hasKey(METHODS, method)) return refuse(400, 'اختر وسيلة الدفع.');
      const { life } = METHODS[method];
      const payment: StoredPayment = {
        ...wanted,
        id: crypto.randomUUID(),
        owner,
        method,
        status: 'pending',
        expires: now() + life,
        code: method === 'fawry' ? outletCode(all.size) : crypto.randomUUID(),
      };
      const free = wanted.amount === 0;
      const fromBalance = method === 'wallet' && !free;
      if (fromBalance && wallet.balanceOf(owner) < wanted.amount) {
        refuse(409, 'رصيدك لا يكفي. اختر وسيلة دفع أخرى.');
      }

      all.set(payment.id, payment);
      if (fromBalance) wallet.move(owner, 'payment', wanted.title, -wanted.amount);
      if (free || fromBalance) settle(payment, 'paid');
      else later(life, () => expire(payment));
      return payment;
    },

    /** The payer says that the money is on its way, and by what it will be known. */
    tellTransfer(payment: StoredPayment, sign: string, arrived?: () => void): void {
      const { status, method, transfer } = payment;
      if (transfer === sign) return;
      if (status !== 'pending' || transfer || (method !== 'instapay' && method !== 'transfer')) {
        refuse(409, 'لا ننتظر تحويلًا لهذه العملية.');
      }
      payment.transfer = sign;
      later(TRANSFER_MS, () => {
        settle(payment, 'paid');
        arrived?.();
      });
    },

    /** As its payer sees it; `origin` is where the provider's page stands. */
    write(payment: StoredPayment, origin: string): Payment {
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

/** Whether it is paid on a page of its provider, or at an outlet; transfers and balances have none. */
export const isPaidOutside = ({ method }: StoredPayment): boolean =>
  ['redirect', 'reference'].includes(METHODS[method].step);

/** Nine digits, as outlets ask for. */
const outletCode = (before: number) => String(730_214_500 + before * 37);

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
