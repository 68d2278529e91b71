import { Hono } from 'hono';

import { isForSale } from '@/classifieds/sellingOptions';
import type { ListingOrder } from '@/core/wire/orders';
import { DAY } from '@/lib/durations';
import { regions } from '@/locale/markets';
import { orderDetails } from '@/shop/orders/rules';

import { sectionOf } from '../categories';
import { agreedPrice } from '../chat/offers';
import { sendDeliveryAddress } from '../chat/talk';
import { fields, iso, orRefuse, member, refuse, text, type Caller } from '../http';
import { listingOr404 } from '../listing/listings';
import { notify } from '../notices';
import { ORDERS } from '../seed/orders';
import { idOfPerson } from '../seed/people';
import { listingByTitle } from '../seed/listingByTitle';
import { hasBlocked, type Account, type Listing, type State } from '../state';

export interface CashOrder {
  /** The order as its buyer receives it. */
  shown: ListingOrder;
  buyer: number;
  listing: number;
  /** The delivery address that the seller sees. */
  to: string;
}

/** Orders of listings that are paid in cash on delivery. */
export function orders(state: State): Hono<Caller> {
  const all = state.cashOrders;

  function open(buyer: number, listing: Listing, to: string): CashOrder {
    const { id, title, market } = listing;
    const shown: ListingOrder = {
      id: state.nextId(),
      title,
      total: agreedPrice(listing, buyer) ?? listing.price,
      currency: regions[market].currency,
      status: 'new',
      created_at: iso(state.now()),
    };
    const order = { shown, buyer, listing: id, to };
    all.unshift(order);
    return order;
  }

  for (const { titleStart, age, status } of ORDERS.toReversed()) {
    const created_at = iso(state.now() - age * DAY);
    Object.assign(open(idOfPerson('buyer'), listingByTitle(state, titleStart), '').shown, {
      status,
      created_at,
    });
  }

  return new Hono<Caller>()
    .get('/api/m/orders', (call) => {
      const { id } = member(call);
      return call.json({ items: all.flatMap(({ buyer, shown }) => (buyer === id ? shown : [])) });
    })

    .post('/api/m/orders', async (call) => {
      const me = member(call);
      const body = await fields(call);
      const listing = listingOr404(state, body.listing);
      const { name, phone, address } = orRefuse(() =>
        orderDetails({
          name: text(body.name),
          phone: text(body.phone),
          address: text(body.address),
        }),
      );
      const to = `${name} · ${phone} · ${address}`;

      // A buyer who got no reply may order again. The first order is then kept, with the new address.
      const before = all.find(
        ({ buyer, listing: about, shown }) =>
          buyer === me.id &&
          about === listing.id &&
          shown.status === 'new' &&
          Date.parse(shown.created_at) >= (listing.backSince ?? 0),
      );
      const agreed_price = agreedPrice(listing, me.id);
      // If the price has fallen since the first order, the lower one applies: the buyer has just seen it.
      if (before) before.shown.total = Math.min(before.shown.total, agreed_price ?? listing.price);
      if (before?.to === to) return call.json({ id: before.shown.id });

      if (listing.sellerId === me.id) refuse(400, 'لا يمكنك الشراء من نفسك.');
      if (hasBlocked(state, listing.sellerId, me.id)) {
        refuse(403, 'لا يمكن الطلب من هذا المعلن.');
      }
      const cat_slug = sectionOf(listing.sub).cat.slug;
      if (listing.paid || !isForSale({ ...listing, cat_slug, agreed_price })) {
        refuse(409, 'لم يعد هذا المنتج متاحًا للطلب.');
      }
      const order = before ?? open(me.id, listing, to);
      order.to = to;
      const conversation = sendDeliveryAddress(state, order);
      notify(state, listing.sellerId, {
        title: before ? 'تغيّر عنوان طلب على إعلانك' : 'طلب جديد على إعلانك، والدفع عند الاستلام',
        body: `${listing.title}\n${to}`,
        route: `/chat/${conversation.id}`,
        kind: 'orders',
        tab: 'orders',
        priority: 1,
        image: listing.images[0] ?? null,
        from: me.id,
      });
      return call.json({ id: order.shown.id });
    });
}

/** Cancels the open cash orders that match, and returns them. */
export function callOffCash(state: State, which: (order: CashOrder) => boolean): CashOrder[] {
  const open = state.cashOrders.filter((order) => order.shown.status === 'new' && which(order));
  for (const { shown } of open) shown.status = 'cancelled';
  return open;
}

/** Cancels the cash orders of an account that is deleted, and notifies the other side. */
export function dropCashOrders(state: State, me: Account): void {
  const sellerOf = ({ listing }: CashOrder) => state.listings.get(listing)?.sellerId;
  const own = callOffCash(state, (order) => [order.buyer, sellerOf(order)].includes(me.id));
  for (const order of own) {
    const { shown, buyer, listing } = order;
    const other = buyer === me.id ? sellerOf(order) : buyer;
    if (other === undefined) continue;
    notify(state, other, {
      title: 'أُلغي طلب لأن صاحب الحساب الآخر غادر تافريو',
      body: shown.title,
      route: other === buyer ? '/orders' : `/listing/${listing}`,
      kind: 'orders',
      tab: 'orders',
    });
  }
}
