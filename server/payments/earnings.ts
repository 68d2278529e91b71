/*
 * Works out what a seller has earned from sales, pays it out on request and exports it as CSV.
 * Sales come from `salesOf` and payouts from `state.payouts`; balances are computed from both on
 * each call, not stored. A payout needs a saved profile first, and it remembers the ids of its
 * sales so that they don't enter a later one.
 */
import type { PaymentsOverview } from '@/core/wire/paymentsOverview';
import { DAY } from '@/lib/durations';
import { sum } from '@/lib/figures';
import { normalizePhone, validPhone } from '@/locale/phones';
import { statusOf } from '@/shop/hub/statuses';

import { cairoDay, iso, refuse, text } from '../http';
import { later } from '../later';
import { notify } from '../notices';
import { getOrCreate, type Account, type State } from '../state';
import { objectionDays, type ProtectedDeals } from './deals';
import { salesOf, type Sale } from './sales';

type Earnings = PaymentsOverview['earnings'];
type PayoutProfile = NonNullable<Earnings['profile']>;
/** A payout, with the ids of the sales that it pays for. */
export type Payout = Earnings['payouts'][number] & { sales: ReadonlySet<string> };

/** 100 pounds, in minor units. */
const MIN_PAYOUT = 10_000;

export function earnings(state: State, deals: ProtectedDeals) {
  // Belongs to this one call of `earnings`: a second call would start without profiles, while the
  // payouts in `state` would still be there.
  const payoutProfiles = new Map<number, PayoutProfile>();
  // Has to give the stored array itself, because `requestPayout` adds to it in place.
  const payoutsOf = (me: Account) => getOrCreate(state.payouts, me.id, (): Payout[] => []);

  /** The member's sales. A sale in a payout has the payout's status. */
  const memberSales = (me: Account): Sale[] =>
    salesOf(state, deals, me).map((sale) => {
      // Only released sales are looked up; held or reversed ones keep their own status.
      const payout = isReleased(sale) && payoutsOf(me).find(({ sales }) => sales.has(sale.id));
      return payout ? { ...sale, status: payoutStatus(payout) } : sale;
    });

  function earningsOf(me: Account): Earnings {
    const sales = memberSales(me);
    const payouts = payoutsOf(me);
    // Sums by the status after payouts are applied, so a sale in a payout no longer counts as
    // released.
    const netOf = (saleStatus: string) =>
      sum(sales.filter(({ status }) => status === saleStatus).map(({ net }) => net));
    return {
      balances: {
        held: netOf('held'),
        available: availableEarnings(state, deals, me),
        payout: sum(payouts.filter(({ status }) => status === 'requested').map(amountOf)),
      },
      releaseDays: objectionDays(false),
      payoutMin: MIN_PAYOUT,
      ...(payoutProfiles.has(me.id) && { profile: payoutProfiles.get(me.id)! }),
      settlements: sales.map(({ at: _at, sent: _sent, ...settlement }) => settlement),
      payouts: payouts.map(({ sales: _sales, ...payout }) => payout),
    };
  }

  return {
    earningsOf,

    savePayoutProfile(me: Account, body: Record<string, unknown>): void {
      const method = text(body.method);
      const holder = text(body.holder).slice(0, 100);
      if (holder.length < 3) refuse(400, 'اكتب اسم صاحب الحساب.');
      // Refuses a bad destination before anything is saved, so the previous profile stays.
      const destination = destinationOf(method, text(body.destination));
      const bank = method === 'bank' ? text(body.bank).slice(0, 80) : '';
      if (method === 'bank' && !bank) refuse(400, 'اكتب اسم البنك.');
      payoutProfiles.set(me.id, { method, holder, destination, bank });
    },

    /** Requests a payout of all available earnings. */
    requestPayout(me: Account): void {
      // These settlements already carry payout statuses, so the filter for released ones below
      // picks just the sales that no earlier payout covers.
      const { balances, settlements } = earningsOf(me);
      const { available } = balances;
      if (!payoutProfiles.has(me.id)) refuse(409, 'احفظ حساب الصرف أولًا.');
      if (available < MIN_PAYOUT) refuse(409, 'أرباحك المتاحة أقل من الحد الأدنى للصرف.');
      const payout = {
        id: crypto.randomUUID(),
        requested_at: iso(state.now()),
        amount: available,
        status: 'requested',
        sales: new Set(settlements.filter(isReleased).map(({ id }) => id)),
      };
      // Newest first. From here on the amount is subtracted from the available earnings.
      payoutsOf(me).unshift(payout);
      later(state, DAY, () => {
        // Changes the same object that is in the list, so the sales in it turn from "processing"
        // to "paid" and the sum leaves the `payout` balance.
        payout.status = 'paid';
        notify(state, me.id, {
          title: 'وصلت أرباحك إلى حساب الصرف',
          body: '',
          route: '/payments?tab=earnings',
          kind: 'orders',
          tab: 'orders',
        });
      });
    },

    /** All sales and payouts, as a file for spreadsheets. */
    statement(me: Account): { name: string; csv: string } {
      // Reversed sales show a net of 0, and payouts are negative, so the net column can be added
      // up.
      const rows = [
        ['التاريخ', 'البيان', 'الصافي بالجنيه', 'العمولة والضريبة', 'الحالة'],
        ...memberSales(me).map(({ at, title = '', net, commission, vat, status }) => [
          cairoDay(at),
          title,
          pounds(status === 'reversed' ? 0 : net),
          pounds(commission + vat),
          statusOf(status).label,
        ]),
        ...payoutsOf(me).map(({ requested_at, amount, status }) => [
          cairoDay(Date.parse(requested_at)),
          'صرف',
          pounds(-amount),
          pounds(0),
          statusOf(status).label,
        ]),
      ];
      // Without the byte order mark spreadsheets misread Arabic.
      const csv = `\uFEFF${rows.map((row) => row.map(csvCell).join(',')).join('\r\n')}\r\n`;
      return { name: `tavrio-statement-${iso(state.now()).slice(0, 10)}.csv`, csv };
    },
  };
}

/**
 * Starts from the plain sales, not `memberSales`: that would hide paid-out sales and then subtract
 * their payouts as well. With 15000 and 12000 released and a payout of 15000, 12000 is left.
 */
function availableEarnings(state: State, deals: ProtectedDeals, me: Account): number {
  const releasedSales = salesOf(state, deals, me).filter(isReleased);
  return (
    sum(releasedSales.map(({ net }) => net)) - sum((state.payouts.get(me.id) ?? []).map(amountOf))
  );
}

/** Refuses to delete an account that still has earnings to be paid out. */
export function refuseUnpaidEarnings(state: State, deals: ProtectedDeals, me: Account): void {
  const available = availableEarnings(state, deals, me);
  if (available >= MIN_PAYOUT) {
    refuse(409, 'لك أرباح لم تُصرف. اطلب صرفها من «المحفظة والمدفوعات» أولًا، ثم احذف حسابك.');
  }
  // Held sales count only once sent, since `endUnsentDeals` cancels the unsent ones when an
  // account is deleted.
  const heldSales = salesOf(state, deals, me).filter(
    ({ status, sent }) => status === 'held' && sent,
  );
  // Neither part needs to reach the minimum alone: 6000 available and 5000 held make 11000, which
  // is refused. Smaller sums don't block the deletion.
  if (available + sum(heldSales.map(({ net }) => net)) >= MIN_PAYOUT) {
    refuse(409, 'ثمن بعض ما بعته ما زال محجوزًا. انتظر حتى يصبح متاحًا واطلب صرفه، ثم احذف حسابك.');
  }
}

const amountOf = ({ amount }: Payout) => amount;
const isReleased = ({ status }: { status: string }) => status === 'released';
/**
 * A payout starts as "requested", which its sales show as "processing".
 */
const payoutStatus = ({ status }: Payout) => (status === 'paid' ? 'paid' : 'processing');

/**
 * Returns the account in the form to store, such as a normalized phone number or an IBAN without
 * spaces, and refuses unknown methods.
 */
function destinationOf(method: string, typedAccount: string): string {
  if (method === 'mobile_wallet') {
    const phone = normalizePhone(typedAccount);
    return validPhone(phone) ? phone : refuse(400, 'راجع رقم المحفظة.');
  }
  if (method === 'instapay') {
    return /^[\w.+@-]{3,40}$/.test(typedAccount)
      ? typedAccount
      : refuse(400, 'راجع عنوان إنستاباي.');
  }
  if (method !== 'bank') return refuse(400, 'اختر طريقة الصرف.');
  const iban = typedAccount.replace(/\s/g, '').toUpperCase();
  return isIban(iban) ? iban : refuse(400, 'راجع رقم IBAN.');
}

/** Whether this is the IBAN of an Egyptian bank, with correct check digits. */
function isIban(iban: string): boolean {
  if (!/^EG\d{27}$/.test(iban)) return false;
  // The standard IBAN check: country and check digits move to the end, with E as 14 and G as 16,
  // and the remainder by 97 must be 1. The 31 digits are too many for an exact `Number`, hence
  // `BigInt`.
  const digits = `${iban.slice(4)}1416${iban.slice(2, 4)}`;
  return BigInt(digits) % 97n === 1n;
}

/**
 * The two fixed decimals matter to `csvCell`, which recognizes negative amounts by them.
 */
const pounds = (minor: number) => (minor / 100).toFixed(2);

/**
 * Quotes a CSV value. Spreadsheets would run a title that begins like a formula, so it gets an apostrophe.
 */
function csvCell(value: string): string {
  // A minus sign is allowed only before a plain amount: "-100.00" stays as it is, while "-1+2"
  // gets the apostrophe.
  const safeValue = /^[=+@\t\r]|^-(?!\d+\.\d\d$)/.test(value) ? `'${value}` : value;
  // Quoting every cell keeps commas and line breaks in titles inside their cell; quotes within are
  // doubled.
  return `"${safeValue.replaceAll('"', '""')}"`;
}
