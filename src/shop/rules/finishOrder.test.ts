/*
 * Runs single orders through finishCommerceOrder against an example shop and checks the amounts,
 * stock, slots and refusals that result. The helpers build a database from the buyer's cart
 * options and the store's settings, then finish an order in it and hand back that same, now
 * changed, order. An order isn't added to the database by finishing it, so tests that need earlier
 * orders pass them in, either as stored ones or as part of the same checkout. Unit prices and the
 * shop's clock come from the shared example, where a sofa costs 10,000.
 */
import type { CartOptions, StoreRules } from '@/core/wire/studio/commerce';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { DAY } from '@/lib/durations';
import {
  BUYER,
  exampleShop,
  line,
  offer,
  order,
  OWNER,
  ruleContextOf,
  timeAfter,
} from '@/testing/shop';

import { restoreCommerce } from './branches';
import { clearCommerceCart } from './cartOptions';
import type { CommerceState, RuleContext, StudioDatabase } from './database';
import { finishCommerceOrder } from './finishOrder';
import type { Body } from './input';
import { commerceUnit } from './prices';
import { sellerShipping } from './shipping';

/**
 * The cart files its chosen branches and slots under this same key, "1:house". Shipping, gift
 * wrapping and delivery rules are left out, so a test that needs one has to add it.
 */
const rules = (fields: Partial<StoreRules> = {}): StoreRules => ({
  key: '1:house',
  seller: OWNER,
  company: 'house',
  slots: [],
  branchGov: {},
  at: '',
  ...fields,
});

/**
 * A limit of 0 means no limit: this deal also applies to a line of two pieces when nothing else is
 * set.
 */
const deal = (fields = {}) => ({
  id: 'deal',
  offer: 'sofa',
  seller: OWNER,
  company: 'house',
  title: '',
  price: 8000,
  starts: timeAfter(-DAY),
  ends: timeAfter(DAY),
  limit: 0,
  perBuyer: 0,
  active: true,
  ...fields,
});

/**
 * The options become the buyer's cart. Whatever is passed as commerce replaces a whole list or
 * map, so a test that gives its own rules loses the default ones.
 */
const shop = (
  options: CartOptions = {},
  commerce: Partial<CommerceState> = {},
  data: Partial<StudioDatabase> = {},
) => exampleShop({ cart: { [BUYER]: options }, rules: [rules()], ...commerce }, data);

/**
 * The database is passed on as it is, without a copy, so a pickup order really reduces the stock
 * in it. The order is changed in place, and returned only for convenience.
 */
function finish(
  database: StudioDatabase,
  newOrder: CommerceOrder,
  extra: {
    body?: object;
    commerce?: RuleContext['commerce'];
    /**
     * Orders of the same checkout, which aren't stored yet but already use up slots and points.
     */
    earlier?: CommerceOrder[];
  } = {},
) {
  const context = ruleContextOf(BUYER, extra.commerce);
  const body = { requestId: 'r', ...extra.body };
  finishCommerceOrder(database, newOrder, body, context, database.offers, extra.earlier);
  return newOrder;
}

describe('a piece costs', () => {
  // The eight pieces belong to another buyer, so they count towards the deal's total limit but not
  // towards this buyer's share.
  const eightSold = [order([line('sofa', 8, { deal: 'deal' })], { buyer: 7 })];
  const oneBought = [order([line('sofa', 1, { deal: 'deal' })])];
  const group = { price: 7000, size: 3, hours: 24 };

  // With a limit of 10 and 8 sold, a line of 2 just fits. A line of 3 would make 11, and then all
  // its pieces cost the full price, not just the one too many. A deal that ends at this very
  // moment is already over. The group price holds for a single piece, so a line of 2 falls back to
  // the deal.
  test.each([
    ['the price of the deal, up to its limit', { limit: 10 }, eightSold, 2, 8000],
    ['the full price for a line that passes the limit', { limit: 10 }, eightSold, 3, 10_000],
    ['the full price beyond the buyer’s share', { perBuyer: 2 }, oneBought, 2, 10_000],
    ['the full price when the deal is over', { ends: timeAfter(0) }, [], 1, 10_000],
    ['the group price if that is lower still', {}, [], 1, 7000, ['sofa']],
    ['the price of the deal for two pieces, even with a group price', {}, [], 2, 8000, ['sofa']],
  ])('%s', (_, fields, orders, quantity, price, groupOffers: string[] = []) => {
    const database = shop({}, { deals: [deal(fields)], meta: { sofa: { group } } }, { orders });
    const context = ruleContextOf(BUYER, { group: groupOffers });
    expect(commerceUnit(database, offer('sofa'), context, quantity)).toBe(price);
  });

  // The deal costs 8000. At the same price the deal wins, and the group price has to be lower,
  // here by 1, to replace it.
  test.each([
    [8000, { deals: ['deal'], group: [] }],
    [7999, { deals: [], group: ['sofa'] }],
  ])(
    'an order names the deal or group that sets its price, with a group price of %i',
    (price, expected) => {
      const meta = { sofa: { group: { ...group, price } } };
      const database = shop({}, { deals: [deal()], meta });
      const { commerce, lines } = finish(database, order([line('sofa')]), {
        commerce: { group: ['sofa'] },
      });
      expect(commerce).toMatchObject(expected);
      // With the group price, the expected list is empty, so this also checks that the line
      // carries no deal.
      expect(lines[0]?.deal).toBe(expected.deals[0]);
    },
  );
});

describe('the shipping fee', () => {
  // Giza's fee of 0 is a real fee, which must not be mistaken for a missing one and replaced by
  // the flat 900.
  const shipping = { mode: 'governorate', flat: 900, byGov: { giza: 0 }, freeAbove: 50_000 };
  const offers = [offer('sofa'), offer('table', { shipping: 700 })];
  const fee = (commerce: object, goods: number, body: Body) =>
    sellerShipping(
      shop({ governorate: 'giza' }, commerce),
      OWNER,
      'house',
      offers,
      goods,
      body,
      BUYER,
    );

  // The cart says Giza, and a governorate in the checkout overrides it. Even an empty one does,
  // which is why that case gets the flat fee. The value for free shipping is inclusive: 49,999 is
  // still below it and 50,000 reaches it.
  test.each([
    ['is the dearest offer’s without rules', {}, 1, {}, 700],
    ['is the governorate’s, even if that is 0', { shipping }, 49_999, {}, 0],
    ['is flat elsewhere', { shipping }, 1, { governorate: 'qena' }, 900],
    ['is flat when the checkout names no governorate', { shipping }, 1, { governorate: '' }, 900],
    ['is free from a value on', { shipping }, 50_000, { governorate: 'qena' }, 0],
  ])('%s', (_, fields, goods, body, expected) => {
    expect(fee({ rules: [rules(fields)] }, goods, body)).toBe(expected);
  });

  test('by governorate needs a governorate, unless shipping is free', () => {
    const database = shop({}, { rules: [rules({ shipping })] });
    expect(() => finish(database, order([line('sofa')]))).toThrow(
      'اختر محافظة التوصيل لحساب الشحن لدى هذا البائع.',
    );
    // Five sofas reach the 50,000 for free shipping, and the order comes with a fee of 0, so no
    // governorate is asked for.
    expect(finish(database, order([line('sofa', 5)], { shipping: 0 })).total).toBe(50_000);
  });
});

test('the total includes goods, shipping, discounts, services, gift wrapping and points', () => {
  const look = {
    id: 'look',
    seller: OWNER,
    company: 'house',
    title: '',
    room: '',
    image: '',
    offers: [
      { id: 'sofa', quantity: 1 },
      { id: 'table', quantity: 1 },
    ],
    price: 18_000,
    currency: 'EGP',
    country: 'EG',
    active: true,
  };
  const gift = { wrap: true, message: '', to: 'Mona', hidePrices: true };
  const options = {
    governorate: 'giza',
    addons: { sofa: ['install' as const] },
    gift,
    points: 300,
  };
  const database = shop(options, {
    looks: [look],
    rules: [rules({ giftWrap: 250 })],
    meta: { sofa: { install: 1500 } },
  });
  // Two of each make two complete sets. A set costs 18,000 instead of 20,000.
  const lines = [line('sofa', 2), line('table', 2)];
  const pricedOrder = finish(database, order(lines, { discount: 1000 }), {
    commerce: { points: 5000 },
  });
  expect(pricedOrder).toMatchObject({
    // Two sets save 2,000 each, and the order had a discount of 1,000.
    discount: 5000,
    total: 40_000 + 500 - 5000 + 3250 - 3000,
    commerce: {
      request: 'r',
      governorate: 'giza',
      look: 'look',
      lookDiscount: 4000,
      addons: [{ offer: 'sofa', kind: 'install', quantity: 2, fee: 1500, total: 3000 }],
      gift: { ...gift, fee: 250 },
      extras: 3250,
      points: 300,
      pointsValue: 3000,
      promise: { date: '2025-01-20', basis: 'seller-days', governorate: 'giza' },
    },
  });
  // The order has a promised date in its commerce block, but the store has no delivery rules and
  // no slot was booked, so the order itself promises nothing.
  expect(pricedOrder.promisedAt).toBeUndefined();

  // The same goods would form a set, but a coupon rules out the discount for it.
  const withCoupon = finish(database, order([line('sofa'), line('table')], { coupon: 'c' }));
  expect(withCoupon.commerce).toMatchObject({ lookDiscount: 0 });

  // The add-ons, gift and points were meant for the finished order. The governorate stays for the
  // next one.
  clearCommerceCart(database, BUYER);
  expect(database.commerce?.cart[BUYER]).toEqual({ governorate: 'giza' });
});

test('the discount is never higher than the price of the goods', () => {
  // The discount of 700 is cut to the 500 that the goods cost, so the remaining total of 500 is
  // the shipping alone. With nothing left to pay for goods, no points are used either.
  const cheapLine = line('sofa', 1, { unit: 500, total: 500 });
  const pricedOrder = finish(shop({ points: 100 }), order([cheapLine], { discount: 700 }), {
    commerce: { points: 100 },
  });
  expect(pricedOrder).toMatchObject({ discount: 500, total: 500, commerce: { points: 0 } });
});

// Points can pay 30% of the goods, at 10 a point, so 20,000 allows 600 of them and 1000 only 30,
// which is too few to use. A balance of 49 is too small as well. No order takes more than 2000,
// and other currencies take none.
test.each([
  [1000, 100, 1000, 0, 'EGP'],
  [20_000, 100, 1000, 100, 'EGP'],
  [20_000, 100, 49, 0, 'EGP'],
  [20_000, 1000, 1000, 600, 'EGP'],
  [10_000_000, 9000, 9000, 2000, 'EGP'],
  [20_000, 100, 1000, 0, 'SAR'],
])(
  'for goods of %i, with %i points asked for and %i held, %i are used',
  (total, points, balance, used, currency) => {
    const pricedOrder = finish(
      shop({ points }),
      order([line('sofa', 1, { total })], { currency }),
      {
        commerce: { points: balance },
      },
    );
    expect(pricedOrder.commerce).toMatchObject({ points: used, pointsValue: used * 10 });
  },
);

test('the orders of one checkout share the points', () => {
  const database = shop({ points: 300 });
  const commerce = { points: 1000 };
  const buy = (total: number, earlierOrders: CommerceOrder[]) =>
    finish(database, order([line('sofa', 1, { total })]), { commerce, earlier: earlierOrders });
  // Goods of 8000 allow 240 points. That leaves 60 of the 300 that the buyer asked for, although
  // the second order alone could take 600.
  const first = buy(8000, []);
  const second = buy(20_000, [first]);
  expect([first.commerce?.points, second.commerce?.points]).toEqual([240, 60]);
  expect(buy(20_000, [first, second]).commerce?.points).toBe(0);
});

test('a subscription’s order gets its discount, but only for its owner', () => {
  const auto = { percent: 15, address: '', consentAt: '' };
  const terms = { id: 'r', offer: 'sofa', quantity: 1, days: 30, next: '', active: true, auto };
  const subscriptionOrder = (user: number) =>
    finish(
      shop({}, {}, { recurring: [{ ...terms, user }] }),
      order([line('sofa', 1, { total: 999 })]),
      {
        commerce: { subscription: 'r' },
      },
    );
  // 15% of 999 is 149.85, which is rounded down.
  expect(subscriptionOrder(BUYER)).toMatchObject({
    discount: 149,
    commerce: { subscribeSaving: 149, subscription: 'r' },
  });
  // The recurring order now belongs to user 7 while the buyer is still the one checking out, so
  // its id alone earns no discount.
  expect(subscriptionOrder(7)).toMatchObject({ discount: 0, commerce: { subscribeSaving: 0 } });
});

test('a gift message is kept if the store doesn’t wrap gifts', () => {
  const gift = { wrap: true, message: 'Happy day', to: '', hidePrices: true };
  const { commerce } = finish(shop({ gift }), order([line('sofa')]));
  expect(commerce?.gift).toMatchObject({ wrap: false, fee: 0, wrapUnavailable: true });
  // Hiding the prices isn't enough to make a gift: without wrapping or a message, none is stored.
  const emptyGift = { ...gift, wrap: false, message: '' };
  expect(finish(shop({ gift: emptyGift }), order([line('sofa')])).commerce?.gift).toBeUndefined();
});

describe('a pickup order', () => {
  const meta = { sofa: { branchStock: { nasr: 3, dokki: 20 } } };
  const pickup = (quantity: number) => order([line('sofa', quantity)], { method: 'pickup' });

  test('reduces the branch’s stock, which gets cancelled goods back', () => {
    const database = shop({ branches: { '1:house': 'nasr' } }, { meta });
    // Reads the stock anew each time, because a change replaces these records and an object kept
    // from before would still show the old numbers.
    const branchStock = () => database.commerce?.meta.sofa?.branchStock;
    const pricedOrder = finish(database, pickup(2));
    expect(pricedOrder.commerce?.branch).toMatchObject({ id: 'nasr', name: 'Nasr City' });
    expect(branchStock()).toEqual({ nasr: 1, dokki: 20 });
    const [orderLine] = pricedOrder.lines;
    // The stock went from 3 to 1. One of the two pieces is marked as returned, and the branch ends
    // up with 2.
    restoreCommerce(database, { ...pricedOrder, lines: [{ ...orderLine!, returned: 1 }] });
    expect(branchStock()).toEqual({ nasr: 2, dokki: 20 });
  });

  test('changes no stock if it is priced on a copy of the database', () => {
    const database = shop({ branches: { '1:house': 'nasr' } }, { meta });
    // Even a shallow copy is enough, since the new stock is assigned to the copy and the old
    // records aren't touched.
    finish({ ...database }, pickup(3));
    expect(database.commerce?.meta).toEqual(meta);
  });

  // Dokki has 20 pieces, so a quantity of 11 fails on the offer's own stock. The case with a
  // service names no branch, yet the sentence is about the service, because services are checked
  // first.
  test.each<[string, CartOptions, number, string]>([
    ['without a branch', {}, 1, 'اختر فرع الاستلام لهذا المتجر من خيارات الطلب.'],
    [
      'with more pieces than the branch has',
      { branches: { '1:house': 'nasr' } },
      4,
      'الكمية غير متوفرة في فرع Nasr City.',
    ],
    [
      'with more pieces than the offer has',
      { branches: { '1:house': 'dokki' } },
      11,
      'الكمية غير متوفرة في فرع Dokki.',
    ],
    [
      'with a service',
      { addons: { sofa: ['install'] } },
      1,
      'التركيب ورفع الجهاز القديم متاحان مع التوصيل فقط.',
    ],
  ])('is refused: %s', (_, options, quantity, sentence) => {
    // Writing to the frozen database would throw a different error, so this also proves that a
    // refused order changes no stock. An Error object makes toThrow compare the whole message,
    // where a string would match a part of it.
    const database = Object.freeze(shop(options, { meta }));
    expect(() => finish(database, pickup(quantity))).toThrow(new Error(sentence));
  });
});

describe('bulky goods', () => {
  // The earliest delivery day is the 20th, a Monday. Fridays have no slot.
  const slot = { id: 'noon', label: 'ظهرًا', from: '12:00', to: '14:00', capacity: 2 };
  const slots = [{ ...slot, days: [0, 1, 2, 3, 4, 6] }];
  const bulkyShop = (date?: string, id = 'noon', orders: CommerceOrder[] = []) =>
    shop(
      date ? { slots: { '1:house': { id, date } } } : {},
      { rules: [rules({ slots })], meta: { sofa: { bulky: true } } },
      { orders },
    );

  // These are the first and the last possible day: March 6 is 45 days after January 20.
  test.each(['2025-01-20', '2025-03-06'])('can be delivered on %s', (date) => {
    const pricedOrder = finish(bulkyShop(date), order([line('sofa')]));
    expect(pricedOrder.commerce).toMatchObject({
      slot: { id: 'noon', date, label: 'ظهرًا', from: '12:00', to: '14:00' },
      promise: { date, basis: 'slot' },
    });
    // 19:00 UTC is 21:00 in Cairo on both days, as summer time hasn't begun.
    expect(pricedOrder.deliveryEstimate).toBe(`${date}T19:00:00.000Z`);
  });

  // February 30 doesn't exist and is refused like a day that is too early. March 7 is a Friday as
  // well as 46 days away, and the sentence shows that the range is checked before the weekday.
  // January 24 is a Friday within the range.
  test.each([
    [undefined, 'noon', 'اختر موعد توصيل القطع الكبيرة من خيارات الطلب.'],
    ['2025-01-20', 'gone', 'الموعد المختار لم يعد متاحًا.'],
    ['2025-01-19', 'noon', 'أقرب موعد للتوصيل 2025-01-20.'],
    ['2025-02-30', 'noon', 'أقرب موعد للتوصيل 2025-01-20.'],
    ['2025-03-07', 'noon', 'اختر موعدًا خلال 45 يومًا.'],
    ['2025-01-24', 'noon', 'هذه الفترة غير متاحة في اليوم المختار.'],
  ])('can’t be delivered on %s in the slot "%s"', (date, id, sentence) => {
    const database = Object.freeze(bulkyShop(date, id));
    expect(() => finish(database, order([line('sofa')]))).toThrow(new Error(sentence));
  });

  test('can’t be delivered in a slot that stored orders and the same checkout have filled', () => {
    const first = finish(bulkyShop('2025-01-20'), order([line('sofa')]));
    // The slot takes two orders. The cancelled one must not count, or the second order would
    // already be refused.
    const database = bulkyShop('2025-01-20', 'noon', [first, { ...first, status: 'cancelled' }]);
    const second = finish(database, order([line('sofa')]));
    // One stored order and one from this checkout fill the slot. Without the earlier order, the
    // third would find only one booking.
    const third = () => finish(database, order([line('sofa')]), { earlier: [second] });
    expect(third).toThrow('اكتملت سعة هذه الفترة؛ اختر موعدًا آخر.');
  });
});

test('an order with a service that the seller has withdrawn is refused', () => {
  // The cart still asks for the service, but the offer has no fee for it any more.
  const database = shop({ addons: { sofa: ['haul'] } });
  expect(() => finish(database, order([line('sofa')]))).toThrow(
    'إحدى الإضافات لم تعد متاحة لهذا المنتج؛ راجع خيارات الطلب.',
  );
});
