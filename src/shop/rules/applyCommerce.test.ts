/*
 * Tests the commerce actions through applyCommerce, the same entry for every action. The helper
 * `run` sends one action as a given user, and busyShop uses it to build a shop with saved records,
 * whose ids follow from the order of its calls. One table lists refused requests with their exact
 * sentences; the tests after it check what accepted requests store. Actions change the database
 * they are given, so results are read from that same object.
 */
import { DAY } from '@/lib/durations';
import {
  BUYER,
  DISMISSED,
  exampleShop,
  NEIGHBOUR,
  NOW,
  offer,
  OWNER,
  ruleContextOf,
  SALESMAN,
  STOCK_KEEPER,
  timeAfter,
} from '@/testing/shop';

import { applyCommerce } from './applyCommerce';
import type { StudioDatabase } from './database';

/**
 * The counter is shared by the tests in this file and only busyShop resets it. Tests that start
 * from exampleShop therefore read an id from the saved record instead of expecting a fixed one.
 */
let idCount = 0;
const id = () => `new-${++idCount}`;

/**
 * `action` is spread last, so the fields cannot replace it. The counted `id` overrides the one in
 * the context, which makes new ids predictable.
 */
const run = (database: StudioDatabase, actor: number, action: string, fields: object) =>
  applyCommerce(database, { ...fields, action }, { ...ruleContextOf(actor), id });

/**
 * The sofa costs 10,000, so 9000 is a valid deal price. Cases override single fields of this deal.
 */
const sofaDeal = { offer: 'sofa', price: 9000, starts: NOW, ends: timeAfter(DAY) };
/**
 * The 70 is a number on purpose: a saved chart holds it as the text "70".
 */
const chart = { category: 'ملابس', name: 'قمصان', columns: ['المقاس', 'الطول'], rows: [['M', 70]] };
/**
 * The two pieces cost 20,000 together and a set must cost less, so 19,999 is the highest price
 * accepted.
 */
const look = { title: 'Room', price: 19_999, offers: [{ id: 'sofa' }, { id: 'table' }] };
/**
 * The governorate is left out here. Cases that must get past its check add it themselves.
 */
const subscription = { offer: 'sofa', consent: true, days: 30, address: 'شارع النيل 5' };

/** The ids of the records that `busyShop` saves. */
const DEAL = 'new-2';
/**
 * The numbers follow the order of saves in busyShop: the delivery slot takes new-1, then come the
 * deal, the look and the chart. Another save that needs an id, placed before these, would shift
 * the constants.
 */
const LOOK = 'new-3';
const CHART = 'new-4';

/** A shop in which each kind of record has been saved once. */
function busyShop(fields: Partial<StudioDatabase> = {}): StudioDatabase {
  // Without this reset, the constants above would hold only for the first shop that is built.
  idCount = 0;
  const database = exampleShop({}, fields);
  run(database, OWNER, 'shop.rules.save', {
    company: 'house',
    shipping: { mode: 'governorate', flat: 900, byGov: { giza: 300 } },
    slots: [{ from: '12:00', to: '14:00' }],
  });
  // The 10 is the subscription discount in percent, and having it is what makes the sofa open to
  // subscriptions. The subscription test expects the same 10 in its terms.
  run(database, OWNER, 'shop.meta.save', { offer: 'sofa', install: 0, subscribe: 10 });
  run(database, OWNER, 'shop.deal.save', sofaDeal);
  run(database, OWNER, 'shop.look.save', look);
  run(database, OWNER, 'shop.chart.save', { ...chart, company: 'house' });
  return database;
}

/**
 * The first three items fill the placeholders of the test title in this order, so moving them
 * would garble the names of the cases.
 */
type Refused = [action: string, fields: object, actor: number, sentence: string];

// Several rows sit just past a limit. Branch counts of 6 + 5 = 11 exceed the sofa's stock of 10, a
// deal of 14 days and one millisecond is too long, and a deal that starts one millisecond before
// the saved one ends overlaps it. "constructor" is a name that plain objects inherit, so it shows
// that only the listed actions are accepted. The row with a valid governorate and 1.5 points shows
// that one bad field refuses the whole request.
test.each<Refused>([
  ['shop.everything', {}, OWNER, 'العملية غير مدعومة.'],
  ['constructor', {}, OWNER, 'العملية غير مدعومة.'],

  ['shop.rules.save', { company: 'house' }, STOCK_KEEPER, 'ليست لديك صلاحية لهذا المتجر.'],
  ['shop.rules.save', { company: 'house' }, DISMISSED, 'ليست لديك صلاحية لهذا المتجر.'],
  ['shop.rules.save', { company: 'none' }, OWNER, 'ليست لديك صلاحية لهذا المتجر.'],
  ['shop.rules.save', { giftWrap: 2.5 }, OWNER, 'رسوم التغليف خارج النطاق المسموح.'],
  ['shop.rules.save', { shipping: { byGov: { Giza: 1 } } }, OWNER, 'محافظة غير معروفة.'],
  ['shop.rules.save', { shipping: { flat: -1 } }, OWNER, 'الرسوم الثابتة خارج النطاق المسموح.'],
  [
    'shop.rules.save',
    { delivery: { closed: [0, 1, 2, 3, 4, 5, 6] } },
    OWNER,
    'اترك يوم عمل واحدًا على الأقل.',
  ],
  ['shop.rules.save', { delivery: { cutoff: '24:00' } }, OWNER, 'الوقت بصيغة HH:MM.'],
  [
    'shop.rules.save',
    { slots: [{ from: '14:00', to: '14:00' }] },
    OWNER,
    'نهاية الفترة بعد بدايتها.',
  ],
  [
    'shop.rules.save',
    { slots: [{ from: '12:00', to: '14:00', label: '' }] },
    OWNER,
    'اسم الفترة: من 2 إلى 40 حرف.',
  ],
  [
    'shop.rules.save',
    { slots: [{ from: '12:00', to: '14:00', days: [] }] },
    OWNER,
    'اختر يومًا واحدًا على الأقل للفترة.',
  ],
  ['shop.rules.save', { slots: Array(13).fill('') }, OWNER, 'الحد الأقصى 12 فترة توصيل.'],
  ['shop.rules.save', { branchGov: { nasr: 'cairo' } }, OWNER, 'الفرع غير موجود في المتجر.'],

  ['shop.meta.save', { offer: 'gone' }, OWNER, 'العرض غير موجود.'],
  ['shop.meta.save', { offer: 'sofa' }, SALESMAN, 'لا تملك صلاحية إدارة هذا العرض.'],
  [
    'shop.meta.save',
    { offer: 'old', subscribe: 0 },
    OWNER,
    'الاشتراك للمنتجات ذات المخزون المتجدد فقط.',
  ],
  ['shop.meta.save', { offer: 'sofa', dims: { w: 10, d: 0 } }, OWNER, 'العمق خارج النطاق المسموح.'],
  [
    'shop.meta.save',
    { offer: 'sofa', compat: ['a/b/c'] },
    OWNER,
    'اكتب الموديل بصيغة الماركة/الموديل.',
  ],
  ['shop.meta.save', { offer: 'sofa', sizeChart: 'none' }, OWNER, 'دليل المقاسات غير موجود.'],
  [
    'shop.meta.save',
    { offer: 'sofa', sample: {} },
    OWNER,
    'أضف لونًا أو خامة واحدة على الأقل للعينة.',
  ],
  [
    'shop.meta.save',
    { offer: 'sofa', group: { price: 10_000 } },
    OWNER,
    'سعر المجموعة أقل من السعر العادي.',
  ],

  ['shop.branch.stock', { offer: 'lamp' }, NEIGHBOUR, 'مخزون الفروع لعروض الشركات فقط.'],
  ['shop.branch.stock', { offer: 'sofa', stock: { roof: 1 } }, OWNER, 'الفرع غير موجود.'],
  [
    'shop.branch.stock',
    { offer: 'sofa', stock: { nasr: 6, dokki: 5 } },
    OWNER,
    'مجموع كميات الفروع أكبر من إجمالي المخزون.',
  ],

  ['shop.deal.save', sofaDeal, STOCK_KEEPER, 'لا تملك صلاحية إدارة هذا العرض.'],
  ['shop.deal.save', { ...sofaDeal, id: 'other' }, OWNER, 'العرض غير موجود.'],
  [
    'shop.deal.save',
    { ...sofaDeal, price: 10_000 },
    OWNER,
    'سعر عرض البرق يجب أن يكون أقل من السعر الحالي.',
  ],
  [
    'shop.deal.save',
    { ...sofaDeal, ends: timeAfter(14 * DAY + 1) },
    OWNER,
    'راجع بداية العرض ونهايته؛ أقصى مدة 14 يومًا.',
  ],
  [
    'shop.deal.save',
    { ...sofaDeal, ends: 'غدًا' },
    OWNER,
    'راجع بداية العرض ونهايته؛ أقصى مدة 14 يومًا.',
  ],
  [
    'shop.deal.save',
    { ...sofaDeal, starts: timeAfter(DAY - 1), ends: timeAfter(2 * DAY) },
    OWNER,
    'يوجد عرض برق آخر لنفس المنتج في هذه الفترة.',
  ],
  ['shop.deal.stop', { id: DEAL }, STOCK_KEEPER, 'لا تملك صلاحية هذا العرض.'],

  [
    'shop.look.save',
    { ...look, offers: [{ id: 'sofa' }] },
    OWNER,
    'اختر من 2 إلى 10 منتجات للمجموعة.',
  ],
  [
    'shop.look.save',
    { ...look, offers: [{ id: 'sofa' }, { id: 'sofa' }] },
    OWNER,
    'لا تكرر المنتج داخل المجموعة.',
  ],
  [
    'shop.look.save',
    { ...look, offers: [{ id: 'sofa' }, { id: 'riyadh' }] },
    OWNER,
    'منتجات المجموعة من المتجر والسوق نفسهما.',
  ],
  [
    'shop.look.save',
    { ...look, price: 20_000 },
    OWNER,
    'سعر المجموعة يجب أن يقل عن مجموع أسعار القطع.',
  ],
  [
    'shop.look.save',
    { ...look, image: 'http://example.com/a.jpg' },
    OWNER,
    'اختر صورة مرفوعة أو رابط HTTPS.',
  ],
  ['shop.look.pause', { id: LOOK }, BUYER, 'لا تملك صلاحية هذه المجموعة.'],

  [
    'shop.chart.save',
    { ...chart, columns: ['المقاس'] },
    OWNER,
    'أضف عمودين على الأقل (مثل المقاس والطول).',
  ],
  ['shop.chart.save', { ...chart, rows: [['M']] }, OWNER, 'كل صف يحتوي قيمة لكل عمود.'],
  ['shop.chart.save', { ...chart, id: CHART }, BUYER, 'الدليل غير موجود.'],
  ['shop.chart.delete', { id: CHART }, BUYER, 'لا تملك صلاحية هذا الدليل.'],

  ['cart.look', { id: 'none' }, BUYER, 'المجموعة غير متاحة.'],
  ['cart.look', { id: LOOK }, SALESMAN, 'تغير توافر إحدى قطع المجموعة.'],

  ['cart.options', { governorate: 'Cairo' }, BUYER, 'اختر محافظة صحيحة.'],
  [
    'cart.options',
    { gift: { message: 'x'.repeat(251) } },
    BUYER,
    'رسالة الهدية: من 0 إلى 250 حرف.',
  ],
  ['cart.options', { addons: { sofa: ['paint'] } }, BUYER, 'إضافة غير معروفة.'],
  ['cart.options', { addons: { sofa: ['haul'] } }, BUYER, 'الإضافة غير متاحة لهذا المنتج.'],
  ['cart.options', { governorate: 'giza', points: 1.5 }, BUYER, 'النقاط خارج النطاق المسموح.'],
  [
    'cart.options',
    { slots: { '1:house': { id: 'a', date: '15-01-2025' } } },
    BUYER,
    'تاريخ الموعد بصيغة YYYY-MM-DD.',
  ],

  [
    'recurring.auto',
    { ...subscription, offer: 'table' },
    BUYER,
    'البائع لم يفعّل الاشتراك لهذا المنتج.',
  ],
  ['recurring.auto', subscription, SALESMAN, 'لا يمكنك الاشتراك في منتجك.'],
  [
    'recurring.auto',
    { ...subscription, consent: 1 },
    BUYER,
    'وافق على إنشاء الطلب تلقائيًا في موعده (يمكنك التخطي أو الإيقاف قبله).',
  ],
  ['recurring.auto', { ...subscription, days: 6 }, BUYER, 'عدد الأيام خارج النطاق المسموح.'],
  ['recurring.auto', { ...subscription, quantity: 11 }, BUYER, 'الكمية غير متوفرة حاليًا.'],
  ['recurring.auto', { ...subscription, governorate: 'Giza' }, BUYER, 'اختر محافظة التوصيل.'],
  [
    'recurring.auto',
    { ...subscription, governorate: 'giza', next: NOW },
    BUYER,
    'اختر موعد أول طلب خلال 180 يومًا.',
  ],
])('%s with %j is refused to user %i', (action, fields, actor, sentence) => {
  const { offers } = exampleShop();
  // A used offer cannot have subscriptions, and an offer from another market cannot share a set
  // with the sofa. Both are needed only by rows of the table.
  const otherOffers = [
    offer('old', { condition: 'used' }),
    offer('riyadh', { country: 'SA', currency: 'SAR' }),
  ];
  // The shop is frozen after it is filled. A rule that replaced a top-level part before refusing
  // would raise a TypeError instead, and its message would not match the sentence. Freezing does
  // not reach nested objects.
  const database = Object.freeze(busyShop({ offers: [...offers, ...otherOffers] }));
  // An Error object makes toThrow compare the whole message; a plain string would also accept a
  // longer message that contains it.
  expect(() => run(database, actor, action, fields)).toThrow(new Error(sentence));
});

test('fields that saved rules leave out keep their values, and null removes one', () => {
  // Starts without any commerce data, so the first save has to create it.
  const database = exampleShop({}, { commerce: undefined });
  const rules = () => database.commerce?.rules;
  run(database, NEIGHBOUR, 'shop.rules.save', { giftWrap: 0 });
  // Without a company, the key is the seller's id followed by a colon.
  const defaults = { key: '5:', seller: NEIGHBOUR, slots: [], branchGov: {}, at: NOW };
  expect(rules()).toEqual([{ ...defaults, giftWrap: 0 }]);
  // An unknown mode falls back to "flat", the text "250" becomes a number, and the missing parts
  // of shipping get defaults. The gift wrap price is left out here, so it stays until the next
  // save removes it with null.
  run(database, NEIGHBOUR, 'shop.rules.save', { shipping: { mode: 'by weight', flat: '250' } });
  run(database, NEIGHBOUR, 'shop.rules.save', { giftWrap: null });
  const shipping = { mode: 'flat', flat: 250, byGov: {}, freeAbove: 0 };
  expect(rules()).toEqual([{ ...defaults, shipping }]);
});

test('saved delivery slots keep their ids, and missing fields get default values', () => {
  const database = exampleShop();
  const save = (slots: object[]) => {
    run(database, OWNER, 'shop.rules.save', { company: 'house', slots });
    return database.commerce?.rules[0]?.slots ?? [];
  };
  const [noon, evening] = save([
    { from: '12:00', to: '14:00' },
    { from: '18:00', to: '20:00', days: [5, 5], capacity: 2 },
  ]);
  // The label is made from the two times. Without a choice of days the slot gets every weekday
  // except 5, and its capacity is 5. The evening slot names day 5 twice, which is stored once.
  expect(noon).toMatchObject({ label: '12:00–14:00', days: [0, 1, 2, 3, 4, 6], capacity: 5 });
  expect(evening).toMatchObject({ days: [5], capacity: 2 });
  // The list replaces the old one: the noon slot comes back unchanged with its id, and the evening
  // slot, which is not sent, is gone.
  expect(save([{ ...noon }])).toEqual([noon]);
});

test('an offer’s extras can be added and removed, without leaving an empty entry', () => {
  const database = exampleShop();
  const save = (fields: object) => {
    run(database, STOCK_KEEPER, 'shop.meta.save', { offer: 'sofa', ...fields });
    return database.commerce?.meta.sofa;
  };
  // A price of 0 means that the service is free, so it is kept, while an empty value stores
  // nothing. The two spellings of the model become one in lower case.
  expect(save({ install: 0, haul: '', compat: ['Brand/One', 'brand/one'] })).toEqual({
    install: 0,
    compat: ['brand/one'],
  });
  // The install price comes from the save before. A group needs only its price, here one below the
  // sofa's 10,000; size and hours have defaults.
  expect(save({ group: { price: 9999 } })).toMatchObject({
    install: 0,
    group: { price: 9999, size: 3, hours: 24 },
  });
  // Removing the last extra removes the offer's entry too, so the meta record does not fill up
  // with empty objects.
  expect(save({ install: null, compat: [], group: null })).toBeUndefined();
  expect(database.commerce?.meta).toEqual({});

  const saveStock = (counts: object) => {
    run(database, STOCK_KEEPER, 'shop.branch.stock', { offer: 'sofa', stock: counts });
    return database.commerce?.meta;
  };
  // A count of 0 is not stored. The 10 pieces in one branch equal the whole stock, which is still
  // allowed.
  expect(saveStock({ nasr: 10, dokki: 0 })).toEqual({ sofa: { branchStock: { nasr: 10 } } });
  expect(saveStock({ nasr: 0, dokki: 0 })).toEqual({});
});

test('a flash deal can start when another ends, and a stopped deal starts again when saved', () => {
  const database = exampleShop();
  const save = (fields: object) => {
    run(database, OWNER, 'shop.deal.save', { ...sofaDeal, ...fields });
    return database.commerce?.deals ?? [];
  };
  // Exactly 14 days is the longest period accepted.
  const [first] = save({ ends: timeAfter(14 * DAY) });
  expect(first).toMatchObject({ title: 'The sofa', company: 'house', limit: 0, active: true });
  // The second deal starts at the instant the first one ends. The end does not belong to the
  // period, so the two do not overlap.
  expect(save({ starts: timeAfter(14 * DAY), ends: timeAfter(15 * DAY) })).toHaveLength(2);
  run(database, OWNER, 'shop.deal.stop', { id: first?.id });
  expect(database.commerce?.deals[0]?.active).toBe(false);
  // Saving with the id of the stopped deal changes that deal and activates it again. It is looked
  // up at the end of the list, where the save puts it.
  expect(save({ id: first?.id, price: 5000 }).at(-1)).toMatchObject({
    id: first?.id,
    price: 5000,
    active: true,
  });
});

test('deleting a size chart removes it from its offers', () => {
  const database = exampleShop();
  run(database, STOCK_KEEPER, 'shop.chart.save', { ...chart, company: 'house' });
  const [savedChart] = database.commerce?.charts ?? [];
  // The stock keeper saves the chart, but it belongs to the company's owner. Cells become text,
  // and a missing `fit` becomes empty.
  expect(savedChart).toMatchObject({
    seller: OWNER,
    company: 'house',
    rows: [['M', '70']],
    fit: '',
  });
  run(database, OWNER, 'shop.meta.save', { offer: 'sofa', sizeChart: savedChart?.id });
  run(database, OWNER, 'shop.chart.delete', { id: savedChart?.id });
  expect(database.commerce).toMatchObject({ charts: [], meta: { sofa: {} } });
  // The comparison above accepts extra fields on the sofa, so this line proves that the reference
  // is gone.
  expect(database.commerce?.meta.sofa).not.toHaveProperty('sizeChart');
});

test('a set is added to the quantities in the cart, completely or not at all', () => {
  // Eight sofas and two sets make 10, the whole stock, so a third set fails. The tables must then
  // stay at 2 as well, because a set is never added in part.
  const database = busyShop({ carts: { [BUYER]: [{ offer: 'sofa', quantity: 8 }] } });
  const buy = () => run(database, BUYER, 'cart.look', { id: LOOK });
  buy();
  buy();
  const expectedCart = [
    { offer: 'sofa', quantity: 10 },
    { offer: 'table', quantity: 2 },
  ];
  expect(database.carts[BUYER]).toEqual(expectedCart);
  expect(buy).toThrow('تغير توافر إحدى قطع المجموعة.');
  expect(database.carts[BUYER]).toEqual(expectedCart);
});

test('a set from another country can’t be added to the cart', () => {
  const offers = [...exampleShop().offers, offer('riyadh', { country: 'SA' })];
  // The cart already holds an offer from another country than the set, and a cart serves one
  // market at a time.
  const database = busyShop({ offers, carts: { [BUYER]: [{ offer: 'riyadh', quantity: 1 }] } });
  const buy = () => run(database, BUYER, 'cart.look', { id: LOOK });
  expect(buy).toThrow('أكمل طلب السوق الحالي قبل تغيير البلد.');
});

test('options of the cart can be changed one by one', () => {
  const database = busyShop();
  const save = (fields: object) => {
    run(database, BUYER, 'cart.options', fields);
    return database.commerce?.cart[BUYER];
  };
  const gift = { wrap: false, message: 'كل عام وأنت بخير', to: '', hidePrices: true };
  const addons = { sofa: ['install'] };
  // The line break and the space at the end of the message are cleaned up, and null points count
  // as 0. The gift fields that are missing get their defaults: no wrapping, and hidden prices.
  const options = { governorate: 'giza', gift: { message: 'كل عام\nوأنت بخير ' }, points: null };
  // A repeated addon is stored once, and an offer with an empty list is left out.
  save({ ...options, addons: { sofa: ['install', 'install'], table: [] } });
  // An empty body changes nothing, so this returns what the first save stored.
  expect(save({})).toEqual({ governorate: 'giza', gift, addons, points: 0 });
  expect(save({ governorate: '' })).toEqual({ gift, addons, points: 0 });
  expect(save({ gift: null })).toEqual({ addons, points: 0 });
});

test('subscribing again changes the subscription, even at the limit of subscriptions', () => {
  // These old terms differ from the new ones, so leftovers would show: the percentage must change
  // from 5 to 10, and the last error must disappear.
  const auto = { address: '', percent: 5, consentAt: NOW, lastError: 'نفد' };
  const recurringOrder = { user: BUYER, quantity: 1, days: 7, next: NOW, active: true, auto };
  // Twenty active subscriptions reach the limit. Only the first is for the sofa.
  const subscriptions = Array.from({ length: 20 }, (_, index) => ({
    ...recurringOrder,
    id: `r${index}`,
    offer: index ? `other-${index}` : 'sofa',
  }));
  const subscribe = (database: StudioDatabase) =>
    run(database, BUYER, 'recurring.auto', { ...subscription, governorate: 'giza' }).recurring;
  // No first date is sent, so the first order comes one full interval, 30 days, after now.
  const terms = {
    quantity: 1,
    days: 30,
    next: timeAfter(30 * DAY),
    active: true,
    auto: { address: 'شارع النيل 5', governorate: 'giza', percent: 10, consentAt: NOW },
  };

  const changed = subscribe(busyShop({ recurring: subscriptions }));
  expect(changed).toHaveLength(20);
  expect(changed[0]).toEqual({ id: 'r0', user: BUYER, offer: 'sofa', ...terms });

  // Nineteen remain, so this one is the twentieth and still fits. Its id follows the four that
  // busyShop used.
  const newSubscription = subscribe(busyShop({ recurring: subscriptions.slice(1) })).at(-1);
  expect(newSubscription).toEqual({ id: 'new-5', user: BUYER, offer: 'sofa', ...terms });

  // Twenty subscriptions again, but none for the sofa, so the request would add a twenty-first.
  const otherSubscriptions = [
    ...subscriptions.slice(1),
    { ...recurringOrder, id: 'r20', offer: 'other-20' },
  ];
  expect(() => subscribe(busyShop({ recurring: otherSubscriptions }))).toThrow(
    'الحد الأقصى 20 اشتراكًا نشطًا.',
  );
});
