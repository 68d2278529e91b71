import type { Shipment } from '@/core/wire/payments';
import type { ProtectedDeal } from '@/core/wire/paymentsOverview';
import { hasKey } from '@/lib/collections';
import { DAY } from '@/lib/durations';

import { sayWhereTo } from '../chat/talk';
import { refuse, text } from '../http';
import { later } from '../later';
import { notify } from '../notices';
import type { Account, Listing, State } from '../state';
import type { StoredPayment } from './desk';
import { callOffCash } from './orders';

/** What buyer and seller agreed on. */
export interface Terms {
  id: string;
  listing: Listing;
  buyer: number;
  /** What the seller gets, in minor units. */
  price: number;
  delivery: Delivery;
  /** Where to, as the seller reads it; blank for a meeting. */
  to: string;
  /** Received goods may still be sent back, and the money waits for that. */
  guarantee: boolean;
}

/** A purchase whose money waits until the goods have arrived. */
export interface Deal extends Terms {
  payment: StoredPayment;
  status: Status;
  shipment: Shipment | null;
  /** What the buyer finds wrong. */
  complaint?: { id: number; at: number; reason: string };
}

type Status = (typeof OPEN)[number] | 'released' | 'refunded' | 'cancelled';
const OPEN = ['held', 'shipped', 'delivered', 'disputed', 'return_requested'] as const;

export const DELIVERIES = {
  seller: 'توصيل من البائع المعتمد للمنزل',
  meetup: 'استلام يدًا بيد',
  courier: 'شحن عبر شركة الشحن',
};

export type Delivery = keyof typeof DELIVERIES;

/** Whether the money still waits. */
export const isOpen = ({ status }: Deal) => OPEN.some((open) => open === status);

/** Whether the buyer complains, and waits for a decision. */
export const isDisputed = ({ status }: Deal) =>
  status === 'disputed' || status === 'return_requested';

/** Nobody said that it arrived: it has by then. */
const TRANSIT_MS = 2 * DAY;
/** Complaints are looked into for so long. */
export const REVIEW_MS = 2 * DAY;
const RELEASE_DAYS = 3;
export const RETURN_DAYS = 7;

/** After the goods have arrived the buyer has so long to object. */
export const daysToObject = (guarantee: boolean) => (guarantee ? RETURN_DAYS : RELEASE_DAYS);

interface Step {
  by: Role;
  /** Where the deal stands when it can be taken. */
  from: readonly Status[];
  take: (deal: Deal, reason: string) => void;
}

type Role = ProtectedDeal['role'];

const HUB = '/payments?tab=deals';
const TOO_LATE = 'تغيّرت حالة الصفقة، ولم تعد هذه الخطوة ممكنة.';

export type ProtectedDeals = ReturnType<typeof protectedDeals>;

/** Follows what was paid for to where its money belongs: with the seller, or back with the buyer. */
export function protectedDeals(state: State) {
  const { deals } = state;

  const roleOf = (me: Account, { buyer, listing }: Deal): Role | null => {
    if (buyer === me.id) return 'buyer';
    return listing.sellerId === me.id ? 'seller' : null;
  };

  function tell({ listing, buyer }: Deal, to: Role, title: string, more = '', route = HUB) {
    const sellerIsTold = to === 'seller';
    notify(state, sellerIsTold ? listing.sellerId : buyer, {
      title,
      // Its picture shows what it is about; the list of notices cuts long ones off.
      body: [more, listing.title].filter(Boolean).join('\n'),
      route,
      kind: 'orders',
      tab: 'orders',
      priority: 1,
      image: listing.images[0] ?? null,
      from: sellerIsTold ? buyer : listing.sellerId,
    });
  }

  function send(deal: Deal): void {
    deal.status = 'shipped';
    later(state, TRANSIT_MS, () => {
      if (deal.status === 'shipped') arrive(deal);
    });
  }

  function arrive(deal: Deal): void {
    deal.status = 'delivered';
    later(state, daysToObject(deal.guarantee) * DAY, () => {
      if (deal.status === 'delivered') release(deal);
    });
  }

  function free({ listing }: Deal): void {
    delete listing.attrs._reserved;
    delete listing.paid;
  }

  function release(deal: Deal, note = ''): void {
    deal.status = 'released';
    if (deal.listing.status === 'active') deal.listing.status = 'sold';
    free(deal);
    tell(deal, 'seller', 'أصبح ثمن إعلانك متاحًا في أرباحك', note);
  }

  function giveBack(deal: Deal, status: 'refunded' | 'cancelled'): void {
    state.payments.refund(deal.payment);
    deal.status = status;
    free(deal);
  }

  function callOff(deal: Deal): void {
    giveBack(deal, 'cancelled');
    tell(deal, 'buyer', 'اعتذر البائع عن البيع ورُد إليك المبلغ');
  }

  function complain(deal: Deal, status: 'disputed' | 'return_requested', reason: string): void {
    if (reason.length < 10) refuse(400, 'اشرح المشكلة في 10 أحرف على الأقل.');
    deal.status = status;
    const asked =
      status === 'disputed' ? 'فتح المشتري نزاعًا، وجُمّد المبلغ' : 'طلب المشتري إرجاع ما اشتراه';
    deal.complaint = { id: state.nextId(), at: state.now(), reason: reason.slice(0, 1000) };
    tell(deal, 'seller', asked, deal.complaint.reason);
    // What nobody has decided by then is the buyer's money.
    later(state, REVIEW_MS, () => {
      if (isDisputed(deal)) decide(deal, 'buyer');
    });
  }

  /** Ends a complaint: the money goes to one of the two. */
  function decide(deal: Deal, whose: Role, note = ''): void {
    if (!isDisputed(deal)) refuse(409, TOO_LATE);
    if (whose === 'buyer') {
      giveBack(deal, 'refunded');
      tell(deal, 'buyer', 'رُد إليك مبلغ الصفقة', note);
      tell(deal, 'seller', 'رُد مبلغ الصفقة إلى المشتري', note);
    } else {
      release(deal, note);
      tell(deal, 'buyer', 'راجعنا شكواك، وذهب مبلغ الصفقة إلى البائع', note);
    }
  }

  const steps: Record<string, Step> = {
    shipped: {
      by: 'seller',
      from: ['held'],
      take(deal) {
        send(deal);
        tell(deal, 'buyer', 'سلّم البائع مشترياتك أو شحنها. أكّد الاستلام بعد المعاينة');
      },
    },
    cancel: {
      by: 'seller',
      from: ['held'],
      take: callOff,
    },
    received: {
      by: 'buyer',
      from: ['held', 'shipped'],
      take(deal) {
        if (!deal.guarantee) return release(deal);
        arrive(deal);
        tell(deal, 'seller', 'أكّد المشتري الاستلام، والمبلغ محجوز حتى تنتهي مدة الإرجاع');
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

    /** The money has come. */
    hold(terms: Terms, payment: StoredPayment): void {
      const { listing, buyer, delivery, to, id } = terms;
      listing.attrs._reserved = true;
      listing.paid = true;
      const deal: Deal = { ...terms, payment, status: 'held', shipment: null };
      deals.set(id, deal);
      const ship = delivery === 'courier' ? `/escrow?deal=${id}` : HUB;
      // Nobody pays once more at the door.
      const ordered = callOffCash(
        state,
        (order) => order.buyer === buyer && order.listing === listing.id,
      );
      const instead = ordered.length && 'أُلغي طلبه بالدفع عند الاستلام.';
      const how = [instead, DELIVERIES[delivery], to].filter(Boolean).join('\n');
      tell(deal, 'seller', 'اشترى أحدهم إعلانك بحماية تافريو، والمبلغ محجوز لك', how, ship);
      // A courier knows the way; sellers who bring it themselves need it.
      if (delivery === 'seller') sayWhereTo(state, { listing: listing.id, buyer, to });
    },

    step(me: Account, { id, step, reason }: Record<string, unknown>): void {
      const deal = deals.get(text(id));
      const role = deal && roleOf(me, deal);
      if (!deal || !role) return refuse(404, 'الصفقة غير موجودة.');
      const wanted = hasKey(steps, step) && steps[step];
      if (!wanted) return refuse(400, 'إجراء غير معروف.');
      const { by, from, take } = wanted;
      if (by !== role) refuse(403, 'هذه الخطوة للطرف الآخر في الصفقة.');
      if (!from.includes(deal.status)) refuse(409, TOO_LATE);
      take(deal, text(reason));
    },

    /** The seller agrees to hand the goods to the courier. */
    ship(me: Account, { id, pickupAddress }: Record<string, unknown>): Shipment {
      const deal = deals.get(text(id));
      if (deal?.listing.sellerId !== me.id) return refuse(404, 'الصفقة غير موجودة.');
      if (deal.delivery !== 'courier') refuse(409, 'لم يختر المشتري شركة الشحن.');
      if (text(pickupAddress).length < 8) refuse(400, 'اكتب عنوان الاستلام منك بالتفصيل.');
      if (deal.shipment) return deal.shipment;
      if (deal.status !== 'held') refuse(409, TOO_LATE);
      deal.shipment = { tracking: `TVR${state.nextId()}`, status: 'shipped', events: [] };
      send(deal);
      tell(deal, 'buyer', `مشترياتك في الطريق. رقم التتبع: ${deal.shipment.tracking}`);
      return deal.shipment;
    },

    /**
     * Before an account closes. Its buyer may have the goods in hand already, so that the seller is
     * heard; what is on its way ends by itself.
     */
    leave(me: Account): void {
      for (const deal of deals.values()) {
        if (deal.status !== 'held') continue;
        if (deal.listing.sellerId === me.id) callOff(deal);
        else if (deal.buyer === me.id)
          complain(deal, 'disputed', 'أغلق المشتري حسابه قبل الاستلام.');
      }
    },

    /** The newest first. */
    of: (me: Account) => [...deals.values()].filter((deal) => roleOf(me, deal)).toReversed(),
  };
}
