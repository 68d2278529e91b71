import { holdsRole, mayActFor, STOCK_ROLES } from '@/core/companies';
import type { CartLine, CatalogOffer } from '@/core/wire/studio/catalogue';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { groupBy } from '@/lib/collections';
import { sum } from '@/lib/figures';
import { eveningOf } from '@/shop/rules/cairo';
import type { RuleContext } from '@/shop/rules/database';
import { finishCommerceOrder } from '@/shop/rules/finishOrder';
import { commerceUnit } from '@/shop/rules/prices';
import { sellerShipping } from '@/shop/rules/shipping';
import { sellerKey } from '@/shop/rules/stores';
import { unitPriceAfterTier } from '@/studio/cart/sellers';

import { orRefuse, refuse, text } from '../http';
import { groupPricesOf } from '../shop/groups';
import { bestBundle } from './bundles';
import { mayBuy, ownPrice } from './cart';
import type { Context } from './part';
import { ruleContextOf } from './shopRules';

export interface Checkout {
  address: string;
  method: 'shipping' | 'pickup';
  carrier: keyof typeof CARRIERS;
  coupon: string;
  buyerCompany?: string;
}

/** The factor by which each carrier changes the store's shipping fee. */
const CARRIERS = { standard: 1, express: 1.5, collection: 0.8 };

/** The free shipments in a month of membership. */
export const FREE_SHIPMENTS = 5;

export function readCheckout({ db, me }: Context, sent: Record<string, unknown>): Checkout {
  const { method, carrier, consent } = sent;
  if (consent !== true) refuse(400, 'أكّد بيانات الطلب أولًا.');
  if (method !== 'shipping' && method !== 'pickup') return refuse(400, 'اختر طريقة الاستلام.');
  if (carrier !== 'standard' && carrier !== 'express' && carrier !== 'collection') {
    return refuse(400, 'اختر خدمة الشحن.');
  }
  const address = text(sent.address);
  if (address.length > 400 || (method === 'shipping' && address.length < 5)) {
    refuse(400, 'اكتب عنوان التسليم كاملًا.');
  }
  const buyerCompany = text(sent.buyerCompany) || undefined;
  if (buyerCompany && !holdsRole(db.companies, buyerCompany, me.id, BUYERS)) {
    refuse(403, 'دورك في الشركة لا يسمح بالشراء باسمها.');
  }
  return { address, method, carrier, coupon: text(sent.coupon).toUpperCase(), buyerCompany };
}

const BUYERS = ['owner', 'manager', 'buyer'];

/**
 * Prices the lines as one order for each store. It takes pickups out of their branch's stock, so pass a copy
 * of the data if nothing is ordered yet.
 */
export function priceOrders(
  context: Context,
  lines: readonly CartLine[],
  checkout: Checkout,
  sent: Record<string, unknown>,
  subscription?: string,
): CommerceOrder[] {
  if (!lines.length) refuse(409, 'السلة فارغة.');
  const ruleContext: RuleContext = {
    ...ruleContextOf(context),
    commerce: {
      group: groupPricesOf(context.db, context.me.id, context.now),
      points: context.state.points.balanceOf(context.me.id),
      subscription,
    },
  };
  const priced: CommerceOrder[] = [];
  for (const bought of byStore(context, lines)) {
    priced.push(priceOrder(context, bought, checkout, sent, ruleContext, priced));
  }
  if (checkout.coupon && !priced.some(({ coupon }) => coupon)) {
    refuse(409, 'هذا الكوبون لا يصلح لهذه السلة.');
  }
  return priced;
}

interface Bought {
  offer: CatalogOffer;
  quantity: number;
}

function byStore(context: Context, lines: readonly CartLine[]) {
  const bought = lines.map(({ offer: id, quantity }) => {
    const offer =
      context.db.offers.find((one) => one.id === id) ??
      refuse(409, 'أحد منتجات السلة لم يعد معروضًا. أزله ثم أكمل.');
    mayBuy(context, offer, quantity);
    return { offer, quantity };
  });
  return groupBy(bought, ({ offer }) => sellerKey(offer.seller, offer.company)).values();
}

function priceOrder(
  context: Context,
  bought: [Bought, ...Bought[]],
  { coupon: code, ...checkout }: Checkout,
  sent: Record<string, unknown>,
  ruleContext: RuleContext,
  earlier: CommerceOrder[],
): CommerceOrder {
  const { db, me, now, id } = context;
  const offers = bought.map(({ offer }) => offer);
  const { seller, company, currency } = bought[0].offer;
  const unitBeforeTier = ({ offer, quantity }: Bought) =>
    Math.min(
      commerceUnit(db, offer, ruleContext, quantity),
      ownPrice(context, { offer: offer.id, quantity }) ?? Infinity,
    );
  const lines = bought.map(({ offer, quantity }) => {
    const unit = Math.min(unitBeforeTier({ offer, quantity }), unitPriceAfterTier(offer, quantity));
    return {
      offer: offer.id,
      product: offer.product,
      title: offer.title,
      variant: offer.variant,
      quantity,
      unit,
      total: unit * quantity,
      returned: 0,
      warranty: offer.warranty || undefined,
    };
  });
  const goods = sum(lines.map(({ total }) => total));
  const beforeTiers = sum(bought.map((one) => unitBeforeTier(one) * one.quantity));
  const shipping = shippingOf(context, checkout, earlier, () =>
    sellerShipping(db, seller, company, offers, beforeTiers, sent, me.id),
  );
  const store = { seller, company, currency };
  const coupon = couponFor(context, code, store, goods, earlier);
  const bundle = coupon ? undefined : bestBundle(db, now, { ...store, lines });

  const order: CommerceOrder = {
    id: id(),
    at: now,
    buyer: me.id,
    seller,
    company,
    status: 'held',
    history: [],
    currency,
    lines,
    ...shipping,
    discount: (coupon ?? bundle)?.discount ?? 0,
    coupon: coupon?.code,
    bundle: bundle?.id,
    total: 0,
    refunded: 0,
    terms: {
      revision: db.revisions[company ?? ''] ?? 1,
      returns: db.companies.find((one) => one.id === company)?.returns ?? '',
      deliveryDays: Math.max(...offers.map(({ deliveryDays }) => deliveryDays)),
    },
    ...checkout,
    payment: 'simulation',
  };
  orRefuse(() => finishCommerceOrder(db, order, sent, ruleContext, offers, earlier));
  const promised = order.commerce?.promise?.date;
  if (promised) order.deliveryEstimate ??= eveningOf(promised);
  return order;
}

/** The shipping fee. The first standard shipments of a membership are free. */
function shippingOf(
  { db, me, now }: Context,
  { method, carrier }: Pick<Checkout, 'method' | 'carrier'>,
  earlier: readonly CommerceOrder[],
  fee: () => number,
): Pick<CommerceOrder, 'shipping' | 'membershipSaving'> {
  if (method === 'pickup') return { shipping: 0 };
  const shipping = Math.round(fee() * CARRIERS[carrier]);
  const { expires = '', active, shipments = 0 } = db.memberships[me.id] ?? {};
  const used = shipments + earlier.filter(({ membershipSaving }) => membershipSaving).length;
  const free = active && expires > now && used < FREE_SHIPMENTS && carrier === 'standard';
  return free && shipping ? { shipping: 0, membershipSaving: shipping } : { shipping };
}

/** The coupon's discount, as far as its budget allows it. */
function couponFor(
  { db, now }: Context,
  code: string,
  store: { seller: number; company?: string; currency: string },
  goods: number,
  earlier: readonly CommerceOrder[],
): { code: string; discount: number } | undefined {
  const coupon = db.coupons.find(
    (one) =>
      one.code === code &&
      one.currency === store.currency &&
      one.expires > now &&
      goods >= one.min &&
      mayActFor(db.companies, store, one.owner, STOCK_ROLES),
  );
  const given = earlier.reduce((sum, one) => sum + (one.coupon === code ? one.discount : 0), 0);
  const left = coupon ? coupon.budget - coupon.spent - given : 0;
  return coupon && left > 0
    ? { code, discount: Math.min(left, Math.floor((goods * coupon.percent) / 100)) }
    : undefined;
}
