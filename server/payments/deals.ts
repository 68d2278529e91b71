import type { Shipment } from '@/core/wire/payments';
import type { ProtectedDeal } from '@/core/wire/paymentsOverview';
import { hasKey } from '@/lib/collections';
import { DAY } from '@/lib/durations';

import { sendDeliveryAddress } from '../chat/talk';
import { refuse, text, UNKNOWN_ACTION } from '../http';
import { later } from '../later';
import { notify } from '../notices';
import type { Account, Listing, State } from '../state';
import type { StoredPayment } from './ledger';
import { cancelCashOrders } from './orders';

/** The terms of a protected purchase. */
export interface Terms {
  id: string;
  listing: Listing;
  buyer: number;
  /** The amount that the seller gets, in minor units. */
  price: number;
  delivery: Delivery;
  /** The delivery address that the seller sees; blank if they meet. */
  to: string;
  /** Whether the buyer can return the goods. The money is then held until the time for returns is over. */
  guarantee: boolean;
}

/** A purchase whose money is held until the goods have arrived. */
export interface Deal extends Terms {
  payment: StoredPayment;
  status: Status;
  shipment: Shipment | null;
  /** The buyer's dispute or return request. */
  complaint?: { id: number; at: number; reason: string };
}

type Status = (typeof OPEN_STATUSES)[number] | 'released' | 'refunded' | 'cancelled';
const OPEN_STATUSES = ['held', 'shipped', 'delivered', 'disputed', 'return_requested'] as const;

export const DELIVERIES = {
  seller: 'توصيل من البائع المعتمد للمنزل',
  meetup: 'استلام يدًا بيد',
  courier: 'شحن عبر شركة الشحن',
};

export type Delivery = keyof typeof DELIVERIES;

/** Whether the money is still held. */
export const isOpen = ({ status }: Deal) =>
  OPEN_STATUSES.some((openStatus) => openStatus === status);

export const isDisputed = ({ status }: Deal) =>
  status === 'disputed' || status === 'return_requested';

/** Shipped goods count as delivered after this time, even if nobody confirms it. */
const TRANSIT_MS = 2 * DAY;
/** The staff have this long to decide a complaint. */
export const REVIEW_MS = 2 * DAY;
const RELEASE_DAYS = 3;
export const RETURN_DAYS = 7;

/** How many days after the delivery the buyer can still object. */
export const objectionDays = (guarantee: boolean) => (guarantee ? RETURN_DAYS : RELEASE_DAYS);

interface Step {
  by: Role;
  /** The step is possible only if the deal has one of these statuses. */
  from: readonly Status[];
  take: (deal: Deal, reason: string) => void;
}

type Role = ProtectedDeal['role'];

const DEALS_PAGE = '/payments?tab=deals';
const TOO_LATE = 'تغيّرت حالة الصفقة، ولم تعد هذه الخطوة ممكنة.';

export type ProtectedDeals = ReturnType<typeof protectedDeals>;

/** Moves protected deals from step to step, until the seller has the money or the buyer has it back. */
export function protectedDeals(state: State) {
  const { deals } = state;

  const roleOf = (me: Account, { buyer, listing }: Deal): Role | null => {
    if (buyer === me.id) return 'buyer';
    return listing.sellerId === me.id ? 'seller' : null;
  };

  function notifyParty(
    { listing, buyer }: Deal,
    role: Role,
    title: string,
    details = '',
    route = DEALS_PAGE,
  ) {
    const toSeller = role === 'seller';
    notify(state, toSeller ? listing.sellerId : buyer, {
      title,
      // The listing's title comes last: notifications cut off long texts, and the picture shows the goods.
      body: [details, listing.title].filter(Boolean).join('\n'),
      route,
      kind: 'orders',
      tab: 'orders',
      priority: 1,
      image: listing.images[0] ?? null,
      from: toSeller ? buyer : listing.sellerId,
    });
  }

  function markShipped(deal: Deal): void {
    deal.status = 'shipped';
    later(state, TRANSIT_MS, () => {
      if (deal.status === 'shipped') markDelivered(deal);
    });
  }

  function markDelivered(deal: Deal): void {
    deal.status = 'delivered';
    later(state, objectionDays(deal.guarantee) * DAY, () => {
      if (deal.status === 'delivered') release(deal);
    });
  }

  function unreserve({ listing }: Deal): void {
    delete listing.attrs._reserved;
    delete listing.paid;
  }

  function release(deal: Deal, note = ''): void {
    deal.status = 'released';
    if (deal.listing.status === 'active') deal.listing.status = 'sold';
    unreserve(deal);
    notifyParty(deal, 'seller', 'أصبح ثمن ما بعته متاحًا في أرباحك', note);
  }

  function refundBuyer(deal: Deal, status: 'refunded' | 'cancelled'): void {
    state.payments.refund(deal.payment);
    deal.status = status;
    unreserve(deal);
  }

  function cancelSale(deal: Deal): void {
    refundBuyer(deal, 'cancelled');
    notifyParty(deal, 'buyer', 'اعتذر البائع عن البيع ورُد إليك المبلغ');
  }

  function complain(deal: Deal, status: 'disputed' | 'return_requested', reason: string): void {
    if (reason.length < 10) refuse(400, 'اشرح المشكلة في 10 أحرف على الأقل.');
    deal.status = status;
    const title =
      status === 'disputed' ? 'فتح المشتري نزاعًا، وجُمّد المبلغ' : 'طلب المشتري إرجاع ما اشتراه';
    deal.complaint = { id: state.nextId(), at: state.now(), reason: reason.slice(0, 1000) };
    notifyParty(deal, 'seller', title, deal.complaint.reason);
    // Without a decision the buyer gets the money back.
    later(state, REVIEW_MS, () => {
      if (isDisputed(deal)) decide(deal, 'buyer');
    });
  }

  /** Decides a complaint: either the buyer or the seller gets the money. */
  function decide(deal: Deal, winner: Role, note = ''): void {
    if (!isDisputed(deal)) refuse(409, TOO_LATE);
    if (winner === 'buyer') {
      refundBuyer(deal, 'refunded');
      notifyParty(deal, 'buyer', 'رُد إليك مبلغ الصفقة', note);
      notifyParty(deal, 'seller', 'رُد مبلغ الصفقة إلى المشتري', note);
    } else {
      release(deal, note);
      notifyParty(deal, 'buyer', 'بعد المراجعة، ذهب مبلغ الصفقة إلى البائع', note);
    }
  }

  const steps: Record<string, Step> = {
    shipped: {
      by: 'seller',
      from: ['held'],
      take(deal) {
        markShipped(deal);
        notifyParty(deal, 'buyer', 'سلّم البائع مشترياتك أو شحنها. أكّد الاستلام بعد المعاينة');
      },
    },
    cancel: {
      by: 'seller',
      from: ['held'],
      take: cancelSale,
    },
    received: {
      by: 'buyer',
      from: ['held', 'shipped'],
      take(deal) {
        if (!deal.guarantee) return release(deal);
        markDelivered(deal);
        notifyParty(deal, 'seller', 'أكّد المشتري الاستلام، والمبلغ محجوز حتى تنتهي مدة الإرجاع');
      },
    },
    dispute: {
      by: 'buyer',
      from: ['held', 'shipped', 'delivered'],
      take: (deal, reason) => complain(deal, 'disputed', reason),
    },
    return: {
      by: 'buyer',
      from: ['delivered'],
      take(deal, reason) {
        if (!deal.guarantee) refuse(409, 'لا يشمل ضمان الإرجاع هذه الصفقة.');
        complain(deal, 'return_requested', reason);
      },
    },
  };

  return {
    decide,

    /** Opens the deal once the buyer has paid. */
    hold(terms: Terms, payment: StoredPayment): void {
      const { listing, buyer, delivery, to, id } = terms;
      listing.attrs._reserved = true;
      listing.paid = true;
      const deal: Deal = { ...terms, payment, status: 'held', shipment: null };
      deals.set(id, deal);
      const route = delivery === 'courier' ? `/escrow?deal=${id}` : DEALS_PAGE;
      // The buyer may have ordered the same listing for cash: that order is cancelled.
      const cashOrders = cancelCashOrders(
        state,
        (order) => order.buyer === buyer && order.listing === listing.id,
      );
      const cancelNote = cashOrders.length ? 'أُلغي طلبه بالدفع عند الاستلام.' : '';
      const details = [cancelNote, DELIVERIES[delivery], to].filter(Boolean).join('\n');
      notifyParty(deal, 'seller', 'تم بيع منتجك بحماية تافريو، والمبلغ محجوز لك', details, route);
      // Sellers who deliver themselves get the address in the chat.
      if (delivery === 'seller') sendDeliveryAddress(state, { listing: listing.id, buyer, to });
    },

    takeStep(me: Account, { id, step, reason }: Record<string, unknown>): void {
      const deal = deals.get(text(id));
      const role = deal && roleOf(me, deal);
      if (!deal || !role) return refuse(404, 'الصفقة غير موجودة.');
      const chosenStep = hasKey(steps, step) && steps[step];
      if (!chosenStep) return refuse(400, UNKNOWN_ACTION);
      const { by, from, take } = chosenStep;
      if (by !== role) refuse(403, 'هذه الخطوة متاحة للطرف الآخر في الصفقة فقط.');
      if (!from.includes(deal.status)) refuse(409, TOO_LATE);
      take(deal, text(reason));
    },

    /** Hands the goods to the courier for the seller. A repeated request returns the same shipment. */
    ship(me: Account, { id, pickupAddress }: Record<string, unknown>): Shipment {
      const deal = deals.get(text(id));
      if (deal?.listing.sellerId !== me.id) return refuse(404, 'الصفقة غير موجودة.');
      if (deal.delivery !== 'courier') refuse(409, 'لم يختر المشتري شركة الشحن.');
      if (text(pickupAddress).length < 8)
        refuse(400, 'اكتب بالتفصيل العنوان الذي يستلم منه المندوب الشحنة.');
      if (deal.shipment) return deal.shipment;
      if (deal.status !== 'held') refuse(409, TOO_LATE);
      deal.shipment = { tracking: `TVR${state.nextId()}`, status: 'shipped', events: [] };
      markShipped(deal);
      notifyParty(deal, 'buyer', `مشترياتك في الطريق. رقم التتبع: ${deal.shipment.tracking}`);
      return deal.shipment;
    },

    /**
     * Runs before an account is deleted. Its unsent sales are cancelled. Its purchases become disputes,
     * because the buyer may have the goods already. Shipped deals end by themselves.
     */
    endUnsentDeals(me: Account): void {
      for (const deal of deals.values()) {
        if (deal.status !== 'held') continue;
        if (deal.listing.sellerId === me.id) cancelSale(deal);
        else if (deal.buyer === me.id)
          complain(deal, 'disputed', 'أغلق المشتري حسابه قبل الاستلام.');
      }
    },

    dealsOf: (me: Account) => [...deals.values()].filter((deal) => roleOf(me, deal)).toReversed(),
  };
}
