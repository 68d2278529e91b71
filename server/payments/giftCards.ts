/*
 * Sells gift cards and wallet top-ups, redeems cards, and decides whether an account's wallet
 * allows its deletion. Both purchases take effect in a `grant` that the ledger calls once the
 * money is in: a top-up credits the wallet, a card is created and stored under its code. Redeeming
 * finds the card by that code and credits its amount to whoever enters it.
 */
import type { PaymentsOverview } from '@/core/wire/paymentsOverview';
import { numberOf } from '@/lib/digits';
import { normalizePhone, validPhone } from '@/locale/phones';

import { accountWithPhone } from '../account/accounts';
import { refuse, text } from '../http';
import { notify } from '../notices';
import type { Account, State } from '../state';
import { paymentOf } from '../studio/orderMoney';
import { isInStore } from '../studio/orders';
import { isDisputed } from './deals';
import type { StoredPayment } from './ledger';

type GiftCard = PaymentsOverview['giftcards'][number];

/** In minor units, like all amounts. */
const MIN_AMOUNT = 1000;
/**
 * 50,000 pounds. The message in `amountOf` spells out both limits, so change it with them.
 */
const MAX_AMOUNT = 5_000_000;

/** Gift cards, and top-ups of the wallet. */
export function giftCards(state: State) {
  const { payments } = state;
  /** The cards by code. `recipientId` is the account that received the card as a gift. */
  const cards = new Map<string, { buyer: number; recipientId?: number; card: GiftCard }>();

  return {
    // A Map keeps insertion order, so reversing it puts the newest card first. Redeemed cards stay
    // in the list.
    cardsOf: ({ id }: Account): PaymentsOverview['giftcards'] =>
      [...cards.values()]
        .filter(({ buyer, recipientId }) => buyer === id || recipientId === id)
        .toReversed()
        .map(({ card }) => card),

    topUp(me: Account, body: Record<string, unknown>): StoredPayment {
      const amount = amountOf(body);
      // Top-ups can't be paid from the wallet itself, nor in instalments.
      if (body.method === 'wallet' || body.method === 'installments') {
        refuse(400, 'اختر وسيلة الدفع.');
      }
      const title = 'شحن المحفظة';
      // Always returns true, so the ledger never refunds a top-up for lack of delivery.
      const grant = () => {
        payments.wallet.move(me.id, 'topup', title, amount);
        return true;
      };
      return payments.open(me.id, { title, amount, purpose: 'topup', grant }, body.method);
    },

    // Unlike a top-up, a card may be paid from the wallet.
    buy(me: Account, body: Record<string, unknown>): StoredPayment {
      const amount = amountOf(body);
      if (body.method === 'installments') refuse(400, 'اختر وسيلة الدفع.');
      // The phone is optional. Without one, both the validity check and the search for a recipient
      // are skipped.
      const phone = text(body.recipientPhone) && normalizePhone(body.recipientPhone);
      if (phone && !validPhone(phone)) refuse(400, 'راجع رقم الهاتف.');
      // The recipient is looked up on payment, not on ordering, so somebody who joins in between
      // still gets the card. If no account has the phone, only the buyer sees the card and can
      // pass on its code.
      const grant = () => {
        const code = newCode();
        const card = { id: crypto.randomUUID(), code, amount, status: 'active' };
        const recipient = phone ? accountWithPhone(state, phone) : undefined;
        cards.set(code, { buyer: me.id, recipientId: recipient?.id, card });
        if (recipient) {
          notify(state, recipient.id, {
            title: 'وصلتك بطاقة هدية من تافريو',
            body: code,
            route: '/payments?tab=wallet',
            kind: 'orders',
            tab: 'orders',
            from: me.id,
          });
        }
        return true;
      };
      const newPayment = { title: 'بطاقة هدية', amount, purpose: 'giftcard', grant };
      return payments.open(me.id, newPayment, body.method);
    },

    redeem(me: Account, body: Record<string, unknown>): void {
      // Codes are created in upper case, so one typed in lower case matches too.
      const card = cards.get(text(body.code).toUpperCase())?.card;
      if (!card) return refuse(404, 'رمز البطاقة غير صحيح.');
      if (card.status !== 'active') refuse(409, 'استُخدمت هذه البطاقة من قبل.');
      // Marks the card before crediting it, so a second attempt ends at the check above.
      card.status = 'redeemed';
      payments.wallet.move(me.id, 'giftcard', 'بطاقة هدية', card.amount);
    },
  };
}

/** Refuses to delete an account whose wallet has paid-in money, or is about to receive some. */
export function refuseFilledWallet(state: State, { id }: Account): void {
  const { payments, deals, studio } = state;
  const awaitsTransfer = [...payments.all.values()].some(
    ({ owner, status, transfer }) => owner === id && status === 'pending' && transfer,
  );
  if (awaitsTransfer) refuse(409, 'حوّلت مبلغًا لم يصلنا بعد. انتظر وصوله، ثم احذف حسابك.');
  // A purchase that was refunded in full has the status 'refunded' and no longer counts; one
  // refunded in part is still 'paid'.
  const isFromWallet = (payment?: StoredPayment) =>
    payment?.method === 'wallet' && payment.status === 'paid';
  const purchases = [...deals.values()].filter(
    ({ buyer, payment }) => buyer === id && isFromWallet(payment),
  );
  // Disputed orders are included for the next check. Once it has passed, `orders` holds only those
  // still in the store.
  const orders = studio.orders.filter(
    (order) =>
      order.buyer === id &&
      (isInStore(order) || order.status === 'disputed') &&
      isFromWallet(paymentOf(state, studio, order)),
  );
  // Must come before the check of `orders.length`, which would tell a member with a dispute to
  // wait for delivery.
  if (purchases.some(isDisputed) || orders.some(({ status }) => status === 'disputed')) {
    refuse(
      409,
      'لديك نزاع أو طلب إرجاع على مشتريات دفعت ثمنها من محفظتك. انتظر القرار، ثم احذف حسابك.',
    );
  }
  if (purchases.some(({ status }) => status === 'held')) {
    refuse(
      409,
      'دفعت من محفظتك ثمن صفقة محمية لم تصلك بعد. انتظر وصولها أو اطلب من البائع إلغاءها، ثم احذف حسابك.',
    );
  }
  if (orders.length) {
    refuse(409, 'دفعت من محفظتك ثمن طلب لم يصلك بعد. ألغِه أو انتظر وصوله، ثم احذف حسابك.');
  }
  // A smaller balance doesn't block deletion, as it couldn't buy even the smallest card: 999
  // passes, 1,000 is refused.
  if (payments.wallet.paidInOf(id) < MIN_AMOUNT) return;
  refuse(
    409,
    'لديك رصيد مدفوع في محفظتك أو ميزانية إعلاناتك. استخدمه، أو اشترِ به بطاقة هدية واحتفظ برمزها، ثم احذف حسابك.',
  );
}

/**
 * Expects minor units. Fractions and NaN fail the integer test; both limits themselves are
 * accepted.
 */
function amountOf(body: Record<string, unknown>): number {
  const amount = numberOf(body.amount);
  return Number.isSafeInteger(amount) && amount >= MIN_AMOUNT && amount <= MAX_AMOUNT
    ? amount
    : refuse(400, 'اكتب مبلغًا من 10 إلى 50000 جنيه.');
}

/** A random code, too long to guess: anyone who knows it can redeem the card. */
const newCode = () => `TVR-${crypto.randomUUID().replaceAll('-', '').slice(0, 16).toUpperCase()}`;
