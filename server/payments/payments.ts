/*
 * Serves the payment API, the invoice page and the provider's checkout page as one Hono app over
 * the shared ledger in `state.payments`. The feature objects are built once per state, and the
 * routes hand requests to them. A command either changes something and has no payment, or opens or
 * updates a payment in the ledger. Pending payments can then be settled through the test route,
 * the checkout page or a recorded transfer. Each account's commands are remembered by `requestId`,
 * so a retry doesn't run them twice.
 */
import { Hono } from 'hono';

import type { ListingPaymentInfo, PaymentMethods } from '@/core/wire/payments';
import { hasKey } from '@/lib/collections';

import { fields, member, refuse, text, UNKNOWN_ACTION, type Call, type HonoEnv } from '../http';
import { listingOr404 } from '../listing/listings';
import { notify } from '../notices';
import { seedPayments } from '../seed/payments';
import { getOrCreate, type Account, type State } from '../state';
import { paymentOf } from '../studio/orderMoney';
import { handleShipment, SHIPMENT_STEPS } from '../studio/shipments';
import { adBudget } from './adBudget';
import { checkoutPage } from './checkoutPage';
import { protectedDeals } from './deals';
import { earnings } from './earnings';
import { escrow, INSTALLMENTS, MIN_INSTALLMENT_TOTAL } from './escrow';
import { giftCards } from './giftCards';
import { renderInvoice } from './invoices';
import { isPaidOutside, type StoredPayment } from './ledger';
import { overview } from './overview';
import { plans } from './plans';
import { promotions } from './promotions';
import { warehouse } from './warehouse';

/** All requests about payments, and the pages of the payment provider. */
export function payments(state: State): Hono<HonoEnv> {
  const ledger = state.payments;
  const promotion = promotions(state);
  const gifts = giftCards(state);
  // Earnings and escrow get this same object, so it must be built before them.
  const deals = protectedDeals(state);
  const payouts = earnings(state, deals);
  const protection = escrow(state, deals);
  const subscriptions = plans(state);
  const ads = adBudget(state);
  const stock = warehouse(state);
  const parts = { deals, gifts, payouts, subscriptions, ads, stock };
  // Seeding uses the objects built above, so that demo data lands in the state that the routes
  // read.
  seedPayments(state, { protection, subscriptions, stock });
  /** The commands of each account by `requestId`: the body that was sent, and the payment. */
  const commands = new Map<
    number,
    Map<string, { sentBody: string; payment: StoredPayment | null }>
  >();

  // A payment of another account gives the same 404 as an unknown id, so the answer doesn't tell
  // that it exists.
  const ownPayment = (me: Account, id: unknown): StoredPayment => {
    const payment = ledger.all.get(text(id));
    return payment?.owner === me.id ? payment : refuse(404, 'عملية الدفع غير موجودة.');
  };
  const paymentRecord = (call: Call, payment: StoredPayment) =>
    ledger.toRecord(payment, new URL(call.req.url).origin);

  // Notes the bank reference that a buyer sends after a transfer. It must be unique among the
  // payments of all accounts, but the payment itself is skipped in the comparison, so sending its
  // own reference again isn't a conflict.
  function recordTransfer(payment: StoredPayment, reference: string): void {
    if (reference.length < 4 || reference.length > 80) refuse(400, 'اكتب رقم عملية التحويل كاملًا.');
    if (
      [...ledger.all.values()].some(
        (existing) => existing !== payment && existing.transfer === reference,
      )
    ) {
      refuse(409, 'رقم التحويل هذا مسجل لعملية أخرى.');
    }
    // The callback reads `payment.status` when it runs. The listing may have been sold by then, so
    // the notice tells of either the payment or the refund.
    ledger.noteTransfer(payment, reference, () =>
      notify(state, payment.owner, {
        title:
          payment.status === 'paid'
            ? 'وصل تحويلك وتم الدفع'
            : 'لم يعد ما دفعت ثمنه متاحًا، ورُد إليك المبلغ',
        body: payment.title,
        route: `/pay?id=${payment.id}`,
        kind: 'orders',
        tab: 'orders',
      }),
    );
  }

  // Commands that have no payment to return. The methods are stored without their objects, so they
  // must work without `this`.
  const changes: Record<string, (me: Account, body: Record<string, unknown>) => void> = {
    'escrow.action': deals.takeStep,
    'giftcard.redeem': gifts.redeem,
    'payout.profile': payouts.savePayoutProfile,
    'payout.request': payouts.requestPayout,
    'subscription.cancel': subscriptions.cancel,
    'ads.fund': ads.fund,
    'ads.withdraw': ads.withdraw,
    'fulfilment.inbound': stock.announceShipment,
  };

  /** Runs the command and returns its payment; null if there is nothing to pay. */
  function runCommand(me: Account, body: Record<string, unknown>): StoredPayment | null {
    const change = hasKey(changes, body.action) && changes[body.action];
    if (change) {
      change(me, body);
      return null;
    }
    // The order of the `buy` checks matters. Gift cards and subscriptions come first, because the
    // last `buy` takes `target` as a listing, and would answer a membership with a 404.
    if (body.action === 'topup') return gifts.topUp(me, body);
    if (body.action === 'buy' && body.product === 'giftcard') return gifts.buy(me, body);
    if (body.action === 'buy' && subscriptions.sells(body.product)) {
      return subscriptions.buy(me, body);
    }
    if (body.action === 'buy') return promotion.buy(me, listingOr404(state, body.target), body);
    if (body.action === 'escrow.create') return protection.buy(me, body);
    // From here on, the action concerns an existing payment of this account. The payment is looked
    // up before the action is checked, so an unknown id is refused first.
    const payment = ownPayment(me, body.id);
    if (body.action === 'intent.instapay') {
      recordTransfer(payment, text(body.reference));
      return payment;
    }
    if (body.action !== 'intent.cancel') refuse(400, UNKNOWN_ACTION);
    // Once a reference is recorded, the money may be on its way, so the payment has to stay open
    // for it.
    if (payment.transfer) refuse(409, 'أرسلت التحويل بالفعل، ولا يمكن إلغاء العملية.');
    ledger.settle(payment, 'cancelled');
    return payment;
  }

  return new Hono<HonoEnv>()
    .get('/api/m/payments', (call) => {
      const listingId = call.req.query('listing');
      // Without a `listing`, the answer is the account's own overview and needs a member. With
      // one, guests are answered too, so `me` can be undefined below.
      if (listingId === undefined) return call.json(overview(state, parts, member(call)));
      const me = call.get('viewer');
      const listing = listingOr404(state, listingId);
      const isOwn = listing.sellerId === me?.id;
      const quote = protection.quote(listing, me);
      // Methods are chosen for the full sum: a price of 5000 with a fee of 100 asks for 5100. If
      // the listing can't be quoted, no price is passed.
      const price = 'error' in quote ? undefined : quote.price + quote.fee;
      return call.json({
        escrow: quote,
        own: isOwn,
        methods: ledger.methodsOf(me, price).filter(({ key }) => !isOwn || key !== 'installments'),
        installments: isOwn ? [] : INSTALLMENTS,
        products: [],
        ...(isOwn && promotion.infoFor(listing)),
      } satisfies ListingPaymentInfo);
    })

    .get('/api/m/payments/methods', (call) => {
      const me = member(call);
      // A missing, zero or unreadable amount counts as 1.
      const amount = Number(call.req.query('amount')) || 1;
      return call.json({
        methods: [
          ...ledger.methodsOf(me, amount).filter(allowsInstallments(amount)),
          { key: 'cod', label: 'عند الاستلام' },
        ],
        installments: INSTALLMENTS.map((plan) => ({ ...plan, minAmount: MIN_INSTALLMENT_TOTAL })),
      } satisfies PaymentMethods);
    })

    .get('/api/m/payments/latest', (call) => {
      const me = member(call);
      // Takes the buyer's last order in the list. If there is none, or it has no payment, the
      // answer is an empty object.
      const order = state.studio.orders.findLast(({ buyer }) => buyer === me.id);
      const payment = order && paymentOf(state, state.studio, order);
      return call.json(payment ? { payment: paymentRecord(call, payment) } : {});
    })

    .get('/api/m/payments/statement', (call) => call.json(payouts.statement(member(call))))

    .get('/api/m/payments/intents/:id', (call) =>
      call.json({ payment: paymentRecord(call, ownPayment(member(call), call.req.param('id'))) }),
    )

    .post('/api/m/payments', async (call) => {
      const me = member(call);
      // `requestId` is split off so that the saved body holds the command alone.
      const { requestId, ...body } = await fields(call);
      // These commands can be repeated without harm, so they need no `requestId`.
      if (body.action === 'shipment.escrow') {
        return call.json({ shipment: deals.ship(me, body) });
      }
      if (hasKey(SHIPMENT_STEPS, body.action)) {
        return call.json({ shipment: handleShipment(state, me, body.action, body) });
      }
      const key = text(requestId) || refuse(400, 'لم تصلنا كل البيانات. حدّث التطبيق وحاول مجددًا.');
      const ownCommands = getOrCreate(commands, me.id, () => new Map());
      // Bodies are compared as text, so the same fields in another order count as a different
      // command.
      const sentBody = JSON.stringify(body);
      // A repeated command gets the same answer, and isn't run again.
      const savedCommand = ownCommands.get(key);
      if (savedCommand && savedCommand.sentBody !== sentBody)
        refuse(409, 'تغيّرت بيانات العملية منذ بدأتها. ارجع إلى الصفحة السابقة وحاول مجددًا.');
      // The check is for the saved command and not for its payment, which is null for commands
      // without one. Those must not run again either.
      const payment = savedCommand ? savedCommand.payment : runCommand(me, body);
      // Reached only if the command wasn't refused, so after a refusal the same `requestId` can be
      // tried again.
      ownCommands.set(key, { sentBody, payment });
      if (!payment) return call.json({});
      // A zero amount, such as a free company plan, needs no payment page, so the client just
      // learns that it was free.
      return call.json(payment.amount ? { payment: paymentRecord(call, payment) } : { free: true });
    })

    .post('/api/payments/devtest', async (call) => {
      const { id, outcome } = await fields(call);
      const payment = ownPayment(member(call), id);
      if (payment.method !== 'devtest') refuse(403, 'هذه ليست عملية تجريبية.');
      // Any outcome other than "paid" counts as failed.
      ledger.settle(payment, outcome === 'paid' ? 'paid' : 'failed');
      return call.json({ payment: paymentRecord(call, payment) });
    })

    .get('/pay/invoice/:id', (call) => call.html(renderInvoice(ledger, call.req.param('id'))))

    .get('/api/checkout/:code', (call) =>
      call.html(checkoutPage(paymentByCode(ledger.all, call.req.param('code')))),
    )
    .post('/api/checkout/:code', async (call) => {
      const payment = paymentByCode(ledger.all, call.req.param('code'));
      const { ending } = await call.req.parseBody();
      // A form that is sent again after the payment has ended changes nothing and just leads back
      // to the page.
      if (payment.status === 'pending') {
        if (ending === 'expired') ledger.expire(payment);
        else if (ending === 'paid' || ending === 'failed') ledger.settle(payment, ending);
        else refuse(400, UNKNOWN_ACTION);
      }
      // Status 303 makes the browser load the page with GET, so reloading it doesn't send the form
      // again.
      return call.redirect(call.req.path, 303);
    });
}

/**
 * Takes the amount first and returns the filter for the list of methods. Being a `const`, it can't
 * be used before the module has loaded, which is fine for a route handler.
 */
const allowsInstallments =
  (amount: number) =>
  ({ key }: { key: string }) =>
    key !== 'installments' || amount >= MIN_INSTALLMENT_TOTAL;

/**
 * Finds a payment by its checkout code, without asking for a member. Payments that aren't paid
 * outside get the same 404 as an unknown code.
 */
function paymentByCode(
  allPayments: ReadonlyMap<string, StoredPayment>,
  code: string,
): StoredPayment {
  const payment = [...allPayments.values()].find(
    (payment) => payment.code === code && isPaidOutside(payment),
  );
  return payment ?? refuse(404, 'عملية الدفع غير موجودة.');
}
