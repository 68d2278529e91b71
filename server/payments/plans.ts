/*
 * Sells monthly subscriptions and keeps them running. A purchase opens a payment that carries a
 * `grant` callback, and the callback adds a month, sets the company's plan or the membership, and
 * adds job credits. Each grant also schedules a check for the end of the paid time. That check
 * either opens a wallet payment, whose grant starts the next round, or ends the subscription and
 * restores the company's former plan. Subscriptions and credits are held in arrays inside `plans`,
 * so everything has to go through the one object it returns.
 */
import { holdsRole, MANAGER_ROLES } from '@/core/companies';
import type { PaymentsOverview } from '@/core/wire/paymentsOverview';
import { DAY } from '@/lib/durations';
import { egp } from '@/shop/amounts';

import { iso, refuse, text } from '../http';
import { later } from '../later';
import { notify } from '../notices';
import type { Account, State } from '../state';
import { withCoupon } from './coupons';
import type { StoredPayment } from './ledger';

type Product = PaymentsOverview['products'][number];

/**
 * A month is a fixed number of days: one bought on 31 January ends on 2 March, or on 1 March in a
 * leap year.
 */
const MONTH_DAYS = 30;

interface SubscriptionProduct extends Product {
  /** The plan that a company gets. */
  plan?: string;
  /** Job posts that are included in each paid month. */
  credits?: { scope: string; remaining: number };
}

/** Company plans are free here because the studio lets companies change them for free. */
const PRODUCTS: SubscriptionProduct[] = [
  {
    key: 'plan-team',
    title: 'باقة الفريق — شهر تجريبي',
    amount: 0,
    kind: 'plan',
    target: 'company',
    plan: 'team',
    credits: { scope: 'jobs', remaining: 5 },
  },
  {
    key: 'plan-scale',
    title: 'باقة التوسع — شهر تجريبي',
    amount: 0,
    kind: 'plan',
    target: 'company',
    plan: 'scale',
    credits: { scope: 'jobs', remaining: 20 },
  },
  {
    key: 'membership',
    title: 'عضوية تافريو — شهر، وأول 5 شحنات قياسية مجانًا',
    amount: 4900,
    kind: 'membership',
    target: '',
  },
];

interface Subscription {
  id: string;
  /** The account that pays. */
  owner: number;
  /**
   * Undefined for a membership, which belongs to the owner instead of a company.
   */
  companyId?: string;
  /**
   * An entry of `PRODUCTS` itself, not a copy: `grant` compares by identity to tell an extension
   * from a change of product.
   */
  product: SubscriptionProduct;
  endsAt: number;
  /**
   * False for free products from the start, and for others once the owner cancels. The paid time
   * still runs to its end.
   */
  renews: boolean;
  ended: boolean;
  /** The company's previous plan, which it gets back when the subscription ends. */
  previousPlan: string;
}

/** Monthly subscriptions: company plans, and the shoppers' membership. */
export function plans(state: State) {
  const subscriptions: Subscription[] = [];
  const credits: (PaymentsOverview['credits'][number] & { owner: number })[] = [];

  // A company's subscription is found whoever pays for it, so two managers can't run two plans
  // side by side. Without a company, the owner has to match.
  const findRunning = (
    owner: number,
    companyId: string | undefined,
    { kind }: SubscriptionProduct,
  ) =>
    subscriptions.find(
      (subscription) =>
        !subscription.ended &&
        subscription.companyId === companyId &&
        subscription.product.kind === kind &&
        (companyId !== undefined || subscription.owner === owner),
    );

  const companyOf = (companyId: string | undefined) =>
    state.studio.companies.find(({ id }) => id === companyId);

  /** Adds a subscription without any paid time yet. It ends the one that it replaces. */
  function subscribe(
    owner: number,
    companyId: string | undefined,
    product: SubscriptionProduct,
    replaced: Subscription | undefined,
  ): Subscription {
    // The timer of the replaced subscription still fires, but `renewOrEnd` skips ended ones, so it
    // can't reset the plan.
    if (replaced) replaced.ended = true;
    // The paid time starts at now, and `grant` adds the month. `previousPlan` is handed on from
    // the replaced subscription: a company that goes from starter to team and then to scale
    // returns to starter, not to the team plan whose subscription has ended. It is read here,
    // before `grant` sets the new plan.
    const subscription = {
      id: crypto.randomUUID(),
      owner,
      companyId,
      product,
      endsAt: state.now(),
      renews: product.amount > 0,
      ended: false,
      previousPlan: replaced?.previousPlan ?? companyOf(companyId)?.plan ?? 'starter',
    };
    subscriptions.push(subscription);
    return subscription;
  }

  /** Extends or starts a subscription by a month. It replaces one for another product of the same kind. */
  function grant(
    owner: number,
    companyId: string | undefined,
    product: SubscriptionProduct,
  ): boolean {
    const runningSubscription = findRunning(owner, companyId, product);
    const subscription =
      runningSubscription?.product === product
        ? runningSubscription
        : subscribe(owner, companyId, product, runningSubscription);
    // Extending adds to the time that is left: with 10 days remaining, the subscription then has
    // 40. A replaced product's remaining days aren't carried over.
    subscription.endsAt += MONTH_DAYS * DAY;
    setPlan(companyId, product.plan);
    if (product.kind === 'membership') {
      const expires = iso(subscription.endsAt);
      // Each paid month writes a new record, which sets the count of shipments back to 0.
      state.studio.memberships[owner] = { expires, active: true, shipments: 0 };
    }
    // Every grant adds a separate entry, so credits from an earlier month keep their own expiry
    // date.
    if (product.credits) {
      credits.push({
        ...product.credits,
        id: crypto.randomUUID(),
        owner,
        expires_at: iso(subscription.endsAt),
      });
    }
    // Each grant sets its own timer, and earlier ones aren't removed. They find a later `endsAt`
    // when they fire and do nothing.
    later(state, subscription.endsAt - state.now(), () => renewOrEnd(subscription));
    return true;
  }

  // Does nothing for a membership, which has neither a company nor a plan.
  function setPlan(companyId: string | undefined, plan: string | undefined): void {
    const company = companyOf(companyId);
    if (company && plan) company.plan = plan;
  }

  /** Renews the subscription from the wallet; ends it if the balance is too low. */
  function renewOrEnd(subscription: Subscription): void {
    const { owner, companyId, product } = subscription;
    // If a second month is bought on day 10, the first timer fires on day 30, finds an end on day
    // 60 and stops here. The second one does the work.
    if (subscription.ended || subscription.endsAt > state.now()) return;
    const { title, amount } = product;
    if (subscription.renews && state.payments.wallet.balanceOf(owner) >= amount) {
      // The subscription isn't marked as ended at this point, so `grant` finds it as running and
      // extends it, which also sets the next timer.
      const renew = () => grant(owner, companyId, product);
      state.payments.open(owner, { title, amount, purpose: 'product', grant: renew }, 'wallet');
      notify(state, owner, {
        title: `جُدّد اشتراكك من رصيد محفظتك: ${egp(amount)}`,
        body: title,
        route: '/payments?tab=purchases',
        kind: 'orders',
        tab: 'orders',
      });
      return;
    }
    subscription.ended = true;
    // If the company has chosen another plan in the studio meanwhile, it keeps that plan.
    if (companyOf(companyId)?.plan === product.plan) setPlan(companyId, subscription.previousPlan);
    // `renews` is still true if the balance was too low, and false if the owner cancelled or the
    // product was free. The title depends on it.
    notify(state, owner, {
      title: subscription.renews ? 'انتهى اشتراكك لأن رصيدك لا يكفي لتجديده' : 'انتهى اشتراكك',
      body: title,
      route: '/payments?tab=promote',
      kind: 'orders',
      tab: 'orders',
    });
  }

  // The fields are picked one by one so that `plan` and `credits` stay out of what the client
  // gets.
  return {
    products: PRODUCTS.map(({ key, title, amount, kind, target }): Product => ({
      key,
      title,
      amount,
      kind,
      target,
    })),

    companiesOf: (me: Account): PaymentsOverview['companies'] =>
      state.studio.companies
        .filter(({ id }) => holdsRole(state.studio.companies, id, me.id, MANAGER_ROLES))
        .map((company) => ({
          id: company.id,
          name: company.name || company.id,
          plan: company.plan ?? '',
        })),

    // Lists what this account pays for, newest first and with ended ones. A company's other
    // managers don't see it here.
    subscriptionsOf: (me: Account): PaymentsOverview['subscriptions'] =>
      subscriptions
        .filter(({ owner }) => owner === me.id)
        .map(({ id, product, endsAt, renews, ended }) => ({
          id,
          kind: product.kind,
          plan: product.plan ?? '',
          status: ended ? 'expired' : 'active',
          current_end: iso(endsAt),
          auto_renew: renews,
        }))
        .toReversed(),

    // Dates are compared as text, which works as long as `iso` gives them one fixed format.
    creditsOf: (me: Account): PaymentsOverview['credits'] =>
      credits
        .filter(({ owner, expires_at }) => owner === me.id && expires_at > iso(state.now()))
        .map(({ id, scope, remaining, expires_at }) => ({ id, scope, remaining, expires_at })),

    sells: (product: unknown) => PRODUCTS.some(({ key }) => key === product),

    buy(me: Account, body: Record<string, unknown>): StoredPayment {
      const product = PRODUCTS.find(({ key }) => key === body.product);
      if (!product) return refuse(400, 'اختر باقة.');
      // For a company product, an absent target is still checked below and refused, and isn't
      // taken for a personal subscription.
      const companyId = product.target === 'company' ? text(body.target) : undefined;
      if (
        companyId !== undefined &&
        !holdsRole(state.studio.companies, companyId, me.id, MANAGER_ROLES)
      ) {
        refuse(403, 'اختر شركة تديرها.');
      }
      // The month isn't granted here: the ledger receives the callback with the payment. The
      // amount comes from `withCoupon`.
      const newPayment = {
        title: product.title,
        ...withCoupon(state, me, product.amount, body.coupon),
        purpose: 'product',
        grant: () => grant(me.id, companyId, product),
      };
      return state.payments.open(me.id, newPayment, body.method);
    },

    // Only switches off the renewal. The subscription stays active until `endsAt`, when
    // `renewOrEnd` ends it.
    cancel(me: Account, { id }: Record<string, unknown>): void {
      const subscription = subscriptions.find(
        (subscription) => subscription.id === id && subscription.owner === me.id,
      );
      if (!subscription) return refuse(404, 'الاشتراك غير موجود.');
      subscription.renews = false;
    },
  };
}
