import { isForSale } from '@/catalog/sellingOptions';
import type { ListingPaymentInfo, Shipment } from '@/core/wire/payments';
import { hasKey } from '@/lib/collections';
import { normalizePhone, validPhone } from '@/locale/phones';

import { sectionOf } from '../catalogue';
import { refuse, text } from '../http';
import { listingOr404 } from '../listings';
import { notify, type News } from '../notices';
import type { Account, Listing, State } from '../state';
import type { StoredPayment } from './desk';

/** A purchase whose money waits until the goods have arrived. */
interface Deal {
  id: string;
  listing: Listing;
  buyer: number;
  delivery: Delivery;
  /** Where to, as the seller reads it; blank for a meeting. */
  to: string;
  shipment: Shipment | null;
}

const DELIVERIES = {
  seller: 'توصيل من البائع المعتمد للمنزل',
  meetup: 'استلام يدًا بيد',
  courier: 'شحن عبر شركة الشحن',
};

type Delivery = keyof typeof DELIVERIES;

export const INSTALLMENTS = [
  { key: '3', label: '3 أشهر' },
  { key: '6', label: '6 أشهر' },
  { key: '12', label: '12 شهرًا' },
];

const SHIP_FEE = 6500;
const RELEASE_DAYS = 3;
const RETURN_DAYS = 14;

type Quote = Exclude<NonNullable<ListingPaymentInfo['escrow']>, { error: string }>;

/** Buying from strangers without trusting them with the money. */
export function escrow(state: State) {
  const deals = new Map<string, Deal>();

  function quote(listing: Listing, buyer: Account | null): Quote | { error: string } {
    const { sellerId, title, sub } = listing;
    if (sellerId === buyer?.id) return { error: 'هذا إعلانك أنت.' };
    if (!isForSale({ ...listing, cat_slug: sectionOf(sub).cat.slug })) {
      return { error: 'الشراء المحمي غير متاح لهذا الإعلان.' };
    }
    const offer = agreedOffer(listing, buyer);
    const price = (offer ?? listing.price) * 100;
    const guarantee = state.accounts.get(sellerId)?.accountType === 'business';
    return {
      title,
      price,
      fee: Math.round(price * 0.02),
      shipFee: SHIP_FEE,
      agreed: offer !== undefined,
      autoReleaseDays: RELEASE_DAYS,
      guarantee,
      returnDays: guarantee ? RETURN_DAYS : 0,
    };
  }

  /** What the seller last agreed to in the conversation with this buyer. */
  function agreedOffer({ id }: Listing, buyer: Account | null): number | undefined {
    const talk = [...state.conversations.values()].find(
      (one) => one.listing === id && one.buyer === buyer?.id,
    );
    const offer = talk?.messages.findLast(
      ({ kind, status }) => kind === 'offer' && status === 'accepted',
    );
    return offer?.amount ?? undefined;
  }

  function hold(deal: Deal): boolean {
    const { listing, delivery, to, buyer, id } = deal;
    // Somebody else was quicker, or the seller has taken it back: the money returns.
    if (listing.status !== 'active' || listing.attrs._reserved) return false;
    listing.attrs._reserved = true;
    deals.set(id, deal);
    const courier = delivery === 'courier';
    tell(listing.sellerId, listing, {
      title: 'اشترى أحدهم إعلانك بحماية تافريو، والمبلغ محجوز لك',
      body: [listing.title, DELIVERIES[delivery], to].filter(Boolean).join('\n'),
      route: courier ? `/escrow?deal=${id}` : `/listing/${listing.id}`,
      from: buyer,
    });
    return true;
  }

  const tell = (account: number, { images }: Listing, news: Omit<News, 'kind' | 'tab'>) =>
    notify(state, account, {
      priority: 1,
      image: images[0] ?? null,
      ...news,
      kind: 'orders',
      tab: 'orders',
    });

  return {
    quote,

    buy(me: Account, order: Record<string, unknown>): StoredPayment {
      const listing = listingOr404(state, order.listing);
      const offer = quote(listing, me);
      if ('error' in offer) return refuse(409, offer.error);
      if (state.blocked.get(listing.sellerId)?.has(me.id)) {
        refuse(403, 'لا يمكن الشراء من هذا المعلن.');
      }
      const { delivery, method, installment } = order;
      const offered = offer.guarantee ? ['seller'] : ['meetup', 'courier'];
      if (!hasKey(DELIVERIES, delivery) || !offered.includes(delivery)) {
        return refuse(400, 'اختر طريقة الاستلام.');
      }
      if (method === 'installments' && !INSTALLMENTS.some(({ key }) => key === installment)) {
        refuse(400, 'اختر خطة التقسيط.');
      }
      const to = delivery === 'meetup' ? '' : destination(order);
      const deal: Deal = {
        id: crypto.randomUUID(),
        listing,
        buyer: me.id,
        delivery,
        to,
        shipment: null,
      };
      const amount = offer.price + offer.fee + (delivery === 'courier' ? offer.shipFee : 0);
      const wanted = {
        title: listing.title,
        amount,
        purpose: 'escrow',
        grant: () => hold(deal),
      };
      return state.payments.open(me.id, wanted, method);
    },

    /** The seller agrees to hand the goods to the courier. */
    ship(me: Account, { id, pickupAddress }: Record<string, unknown>): Shipment {
      const deal = deals.get(text(id));
      if (deal?.listing.sellerId !== me.id) return refuse(404, 'الصفقة غير موجودة.');
      if (deal.delivery !== 'courier') refuse(409, 'لم يختر المشتري شركة الشحن.');
      if (text(pickupAddress).length < 8) refuse(400, 'اكتب عنوان الاستلام منك بالتفصيل.');
      if (!deal.shipment) {
        deal.shipment = { tracking: `TVR${state.nextId()}` };
        tell(deal.buyer, deal.listing, {
          title: `مشترياتك في الطريق. رقم التتبع: ${deal.shipment.tracking}`,
          body: deal.listing.title,
          route: `/listing/${deal.listing.id}`,
        });
      }
      return deal.shipment;
    },
  };
}

function destination(order: Record<string, unknown>): string {
  const address = text(order.address);
  const phone = normalizePhone(order.phone);
  if (address.length < 8) refuse(400, 'اكتب عنوان التسليم بالتفصيل.');
  if (!validPhone(phone)) refuse(400, 'راجع رقم الهاتف.');
  return `${phone} · ${address}`;
}
