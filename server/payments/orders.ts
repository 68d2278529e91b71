/*
 * Keeps the orders that buyers pay in cash on delivery, without the payment ledger. Posting an
 * order creates one or updates the buyer's open order for the same listing, then sends the address
 * to the chat and notifies the seller. All functions work on the one list in `state.cashOrders`
 * and change its orders in place. Cancelled orders stay in it, so buyers still see them.
 */
import { Hono } from 'hono';

import { canBuyNow } from '@/classifieds/sellingOptions';
import type { ListingOrder } from '@/core/wire/orders';
import { DAY } from '@/lib/durations';
import { regions } from '@/locale/markets';
import { orderDetails } from '@/shop/orders/rules';

import { sectionOf } from '../categories';
import { agreedPrice } from '../chat/offers';
import { sendDeliveryAddress } from '../chat/talk';
import { fields, iso, member, orRefuse, refuse, text, type HonoEnv } from '../http';
import { listingOr404 } from '../listing/listings';
import { notify } from '../notices';
import { listingByTitle } from '../seed/listingByTitle';
import { ORDERS } from '../seed/orders';
import { idOfPerson } from '../seed/people';
import { hasBlocked, type Account, type Listing, type State } from '../state';

export interface CashOrder {
  /** The order as its buyer receives it. */
  shown: ListingOrder;
  buyer: number;
  /**
   * The listing's id, not the object, so the seller has to be looked up through `state.listings`.
   */
  listing: number;
  /** The delivery address that the seller sees. */
  to: string;
}

/** Orders of listings that are paid in cash on delivery. */
export function orders(state: State): Hono<HonoEnv> {
  const cashOrders = state.cashOrders;

  // Does no checks; callers must do them. The total is in whole currency units, unlike payment
  // amounts. Adding at the front keeps the list newest first, and the returned order is the stored
  // one, so callers can still change it.
  function placeOrder(buyer: number, listing: Listing, to: string): CashOrder {
    const { id, title, market } = listing;
    const buyerView: ListingOrder = {
      id: state.nextId(),
      title,
      total: agreedPrice(listing, buyer) ?? listing.price,
      currency: regions[market].currency,
      status: 'new',
      created_at: iso(state.now()),
    };
    const order = { shown: buyerView, buyer, listing: id, to };
    cashOrders.unshift(order);
    return order;
  }

  // Each order is added at the front, so going backwards leaves them in the sequence of `ORDERS`.
  // The status and date that `placeOrder` set are then overwritten.
  for (const { titleStart, daysAgo, status } of ORDERS.toReversed()) {
    const created_at = iso(state.now() - daysAgo * DAY);
    Object.assign(placeOrder(idOfPerson('buyer'), listingByTitle(state, titleStart), '').shown, {
      status,
      created_at,
    });
  }

  return new Hono<HonoEnv>()
    .get('/api/m/orders', (call) => {
      const { id } = member(call);
      // Sends only `shown`, which lacks the delivery address.
      return call.json({
        items: cashOrders.flatMap(({ buyer, shown }) => (buyer === id ? shown : [])),
      });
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
      const firstOrder = cashOrders.find(
        ({ buyer, listing: listingId, shown }) =>
          buyer === me.id &&
          listingId === listing.id &&
          shown.status === 'new' &&
          Date.parse(shown.created_at) >= (listing.backSince ?? 0),
      );
      // Null or undefined means that no price was agreed, and the listing's own applies. A first
      // order at 500 drops to 450 if that is the price now, but stays at 500 if it has risen to
      // 600.
      const agreed_price = agreedPrice(listing, me.id);
      // If the price has fallen since the first order, the lower one applies: the buyer has just seen it.
      if (firstOrder)
        firstOrder.shown.total = Math.min(firstOrder.shown.total, agreed_price ?? listing.price);
      // Repeating a request with the same details ends here, so the seller gets no second message.
      // This comes before the availability checks, so the buyer gets the existing order's id even
      // if the listing can't be ordered any more.
      if (firstOrder?.to === to) return call.json({ id: firstOrder.shown.id });

      if (listing.sellerId === me.id) refuse(400, 'لا يمكنك الشراء من نفسك.');
      if (hasBlocked(state, listing.sellerId, me.id)) {
        refuse(403, 'لا يمكن الطلب من هذا المعلن.');
      }
      const cat_slug = sectionOf(listing.sub).cat.slug;
      if (listing.paid || !canBuyNow({ ...listing, cat_slug, agreed_price })) {
        refuse(409, 'لم يعد هذا المنتج متاحًا للطلب.');
      }
      // A reused order keeps its id and date.
      const order = firstOrder ?? placeOrder(me.id, listing, to);
      // Has to precede `sendDeliveryAddress`, which receives the order; for a new order it changes
      // nothing.
      order.to = to;
      const conversation = sendDeliveryAddress(state, order);
      notify(state, listing.sellerId, {
        title: firstOrder
          ? 'تغيّر عنوان طلب على إعلانك'
          : 'طلب جديد على إعلانك، والدفع عند الاستلام',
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
export function cancelCashOrders(
  state: State,
  matches: (order: CashOrder) => boolean,
): CashOrder[] {
  // Orders with any other status are left alone, even if they match. The selection is complete
  // before a status changes, so `matches` sees the orders as they were.
  const openOrders = state.cashOrders.filter(
    (order) => order.shown.status === 'new' && matches(order),
  );
  for (const { shown } of openOrders) shown.status = 'cancelled';
  return openOrders;
}

/** Cancels the cash orders of an account that is deleted, and notifies the other side. */
export function dropCashOrders(state: State, me: Account): void {
  // Gives undefined once the listing is gone from the state, so run this while the member's
  // listings are still there. Otherwise their buyers' orders aren't matched.
  const sellerOf = ({ listing }: CashOrder) => state.listings.get(listing)?.sellerId;
  const cancelledOrders = cancelCashOrders(state, (order) =>
    [order.buyer, sellerOf(order)].includes(me.id),
  );
  for (const order of cancelledOrders) {
    const { shown, buyer, listing } = order;
    // The member may be either side, so the notice goes to the other one. If that is a seller
    // whose listing no longer exists, the order is cancelled without a notice.
    const recipient = buyer === me.id ? sellerOf(order) : buyer;
    if (recipient === undefined) continue;
    notify(state, recipient, {
      title: 'أُلغي طلب لأن صاحب الحساب الآخر غادر تافريو',
      body: shown.title,
      route: recipient === buyer ? '/orders' : `/listing/${listing}`,
      kind: 'orders',
      tab: 'orders',
    });
  }
}
