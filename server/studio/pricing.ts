/*
 * Turns cart lines into priced orders, one for each store, and reads the checkout choices that
 * they depend on. Lines are first matched to offers and grouped by seller and company; each group
 * then gets unit prices, a shipping fee and either a coupon or a bundle discount, before the
 * shared shop rules finish the order. The orders of one checkout are priced in turn, and each sees
 * those before it, because they share the coupon's budget and the free shipments of a membership.
 */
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
import { unitPriceAfterTier } from '@/studio/cart/storeTotals';

import { orRefuse, refuse, text } from '../http';
import { offerIdsAtGroupPrice } from '../shop/groups';
import { bestBundle } from './bundles';
import { ownPrice, refuseUnavailable } from './cart';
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

/**
 * Consent must be exactly `true`; a truthy value such as 'yes' is refused. The coupon code is put
 * in upper case here because `couponFor` compares codes exactly, and an empty `buyerCompany`
 * becomes undefined, which skips the role check.
 */
export function readCheckout({ db, me }: Context, input: Record<string, unknown>): Checkout {
  const { method, carrier, consent } = input;
  if (consent !== true) refuse(400, 'أكّد بيانات الطلب أولًا.');
  if (method !== 'shipping' && method !== 'pickup') return refuse(400, 'اختر طريقة الاستلام.');
  if (carrier !== 'standard' && carrier !== 'express' && carrier !== 'collection') {
    return refuse(400, 'اختر خدمة الشحن.');
  }
  const address = text(input.address);
  // A pickup may leave the address empty, but the limit of 400 characters holds for both methods.
  if (address.length > 400 || (method === 'shipping' && address.length < 5)) {
    refuse(400, 'اكتب عنوان التسليم كاملًا.');
  }
  const buyerCompany = text(input.buyerCompany) || undefined;
  if (buyerCompany && !holdsRole(db.companies, buyerCompany, me.id, BUYER_ROLES)) {
    refuse(403, 'دورك في الشركة لا يسمح بالشراء باسمها.');
  }
  return { address, method, carrier, coupon: text(input.coupon).toUpperCase(), buyerCompany };
}

const BUYER_ROLES = ['owner', 'manager', 'buyer'];

/**
 * Prices the lines as one order for each store. It takes pickups out of their branch's stock, so pass a copy
 * of the data if nothing is ordered yet.
 */
export function priceOrders(
  context: Context,
  lines: readonly CartLine[],
  checkout: Checkout,
  input: Record<string, unknown>,
  subscriptionId?: string,
): CommerceOrder[] {
  if (!lines.length) refuse(409, 'السلة فارغة.');
  const ruleContext: RuleContext = {
    ...ruleContextOf(context),
    commerce: {
      group: offerIdsAtGroupPrice(context.db, context.me.id, context.now),
      points: context.state.points.balanceOf(context.me.id),
      subscription: subscriptionId,
    },
  };
  // The array is passed on while it fills, so the second store's order already counts the discount
  // and the free shipment that the first one used.
  const orders: CommerceOrder[] = [];
  for (const purchases of groupByStore(context, lines)) {
    orders.push(priceOrder(context, purchases, checkout, input, ruleContext, orders));
  }
  // One store that accepts the coupon is enough. The checkout is refused only if no order could
  // use the code.
  if (checkout.coupon && !orders.some(({ coupon }) => coupon)) {
    refuse(409, 'هذا الكوبون لا يصلح لهذه السلة.');
  }
  return orders;
}

interface Purchase {
  offer: CatalogOffer;
  quantity: number;
}

function groupByStore(context: Context, lines: readonly CartLine[]) {
  const purchases = lines.map(({ offer: id, quantity }) => {
    const offer =
      context.db.offers.find((offer) => offer.id === id) ??
      refuse(409, 'أحد منتجات السلة لم يعد معروضًا. أزله ثم أكمل.');
    // Each line is checked on its own, before grouping, so one unavailable line stops the whole
    // checkout.
    refuseUnavailable(context, offer, quantity);
    return { offer, quantity };
  });
  return groupBy(purchases, ({ offer }) => sellerKey(offer.seller, offer.company)).values();
}

function priceOrder(
  context: Context,
  purchases: [Purchase, ...Purchase[]],
  { coupon: code, ...checkout }: Checkout,
  input: Record<string, unknown>,
  ruleContext: RuleContext,
  checkoutOrders: CommerceOrder[],
): CommerceOrder {
  const { db, me, now, newId } = context;
  const offers = purchases.map(({ offer }) => offer);
  const { seller, company, currency } = purchases[0].offer;
  // The lower of the shop rules' price and the buyer's `ownPrice`; without an own price, Infinity
  // leaves the first one standing. With 900, 850 and a tier price of 870, the unit is 850, so
  // three pieces cost 2550.
  const unitBeforeTier = ({ offer, quantity }: Purchase) =>
    Math.min(
      commerceUnit(db, offer, ruleContext, quantity),
      ownPrice(context, { offer: offer.id, quantity }) ?? Infinity,
    );
  const lines = purchases.map(({ offer, quantity }) => {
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
  const goodsTotal = sum(lines.map(({ total }) => total));
  // Shipping is worked out from the total without quantity tiers, while the coupon's minimum order
  // is tested against `goodsTotal`, which includes them.
  const totalBeforeTiers = sum(
    purchases.map((purchase) => unitBeforeTier(purchase) * purchase.quantity),
  );
  const shipping = shippingOf(context, checkout, checkoutOrders, () =>
    sellerShipping(db, seller, company, offers, totalBeforeTiers, input, me.id),
  );
  const store = { seller, company, currency };
  const coupon = couponFor(context, code, store, goodsTotal, checkoutOrders);
  // Coupon and bundle never add up. The bundle is looked for only if no coupon applied, which
  // includes a coupon whose budget is used up.
  const bundle = coupon ? undefined : bestBundle(db, now, { ...store, lines });

  // `checkout` is spread near the end, without the typed coupon code, which would otherwise
  // overwrite `coupon` even where this store didn't accept it. The terms are copied into the
  // order, with the slowest offer's delivery days.
  const order: CommerceOrder = {
    id: newId(),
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
      returns: db.companies.find((entry) => entry.id === company)?.returns ?? '',
      deliveryDays: Math.max(...offers.map(({ deliveryDays }) => deliveryDays)),
    },
    ...checkout,
    payment: 'simulation',
  };
  // Runs before the promise is read, since the order has no `commerce` until then. An estimate
  // that is already set is kept.
  orRefuse(() => finishCommerceOrder(db, order, input, ruleContext, offers, checkoutOrders));
  const promised = order.commerce?.promise?.date;
  if (promised) order.deliveryEstimate ??= eveningOf(promised);
  return order;
}

/** The shipping fee. The first standard shipments of a membership are free. */
function shippingOf(
  { db, me, now }: Context,
  { method, carrier }: Pick<Checkout, 'method' | 'carrier'>,
  checkoutOrders: readonly CommerceOrder[],
  calculateFee: () => number,
): Pick<CommerceOrder, 'shipping' | 'membershipSaving'> {
  // Returns before `calculateFee` is called, so a pickup never runs the store's shipping rules.
  if (method === 'pickup') return { shipping: 0 };
  const shipping = Math.round(calculateFee() * CARRIERS[carrier]);
  const { expires = '', active, shipments = 0 } = db.memberships[me.id] ?? {};
  // Adds the free shipments of this checkout to those stored. With 4 stored and one earlier order
  // that saved its fee, the count is 5, and this order pays.
  const usedShipments =
    shipments + checkoutOrders.filter(({ membershipSaving }) => membershipSaving).length;
  const isFree =
    active && expires > now && usedShipments < FREE_SHIPMENTS && carrier === 'standard';
  // A fee that is already 0 gets no `membershipSaving`, so it doesn't use up a free shipment.
  return isFree && shipping ? { shipping: 0, membershipSaving: shipping } : { shipping };
}

/** The coupon's discount, as far as its budget allows it. */
function couponFor(
  { db, now }: Context,
  code: string,
  store: { seller: number; company?: string; currency: string },
  goodsTotal: number,
  checkoutOrders: readonly CommerceOrder[],
): { code: string; discount: number } | undefined {
  // The coupon's owner must be able to act for this store in a stock role, so a code works only in
  // the stores that its owner manages.
  const coupon = db.coupons.find(
    (coupon) =>
      coupon.code === code &&
      coupon.currency === store.currency &&
      coupon.expires > now &&
      goodsTotal >= coupon.minOrder &&
      mayActFor(db.companies, store, coupon.owner, STOCK_ROLES),
  );
  // `coupon.spent` isn't updated here, so what earlier orders of this checkout took is subtracted
  // separately.
  const usedBudget = checkoutOrders.reduce(
    (sum, order) => sum + (order.coupon === code ? order.discount : 0),
    0,
  );
  // With a budget of 1000, 900 spent and 60 used in this checkout, 40 remain. 15 percent of 999
  // rounds down to 149, so the discount is 40.
  const remainingBudget = coupon ? coupon.budget - coupon.spent - usedBudget : 0;
  return coupon && remainingBudget > 0
    ? { code, discount: Math.min(remainingBudget, Math.floor((goodsTotal * coupon.percent) / 100)) }
    : undefined;
}
