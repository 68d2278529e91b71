/*
 * Checks what commerceView shows to different viewers of the same shop: a buyer, the owner, a
 * stock keeper and somebody who was dismissed. The helpers build a valid deal or set, and each
 * test overrides just the fields it is about. Times are relative to NOW, so the cases can sit
 * exactly on a limit. The last test covers the governorate slugs.
 */
import type { FlashDeal, ShopLook } from '@/core/wire/studio/commerce';
import { DAY } from '@/lib/durations';
import {
  BUYER,
  DISMISSED,
  exampleShop,
  line,
  NOW,
  offer,
  order,
  OWNER,
  ruleContextOf,
  STOCK_KEEPER,
  timeAfter,
} from '@/testing/shop';

import { govName, isGov } from './governorates';
import { commerceView } from './view';

/**
 * By default the deal runs from a day before NOW to a day after it. A limit of 0 means that there
 * is none.
 */
const deal = (fields: Partial<FlashDeal> = {}): FlashDeal => ({
  id: 'deal',
  offer: 'sofa',
  seller: OWNER,
  company: 'house',
  title: 'Sofa',
  price: 8000,
  starts: timeAfter(-DAY),
  ends: timeAfter(DAY),
  limit: 0,
  perBuyer: 0,
  active: true,
  ...fields,
});

const look = (fields: Partial<ShopLook> = {}): ShopLook => ({
  id: 'look',
  seller: OWNER,
  company: 'house',
  title: 'Room',
  room: '',
  image: '',
  offers: [{ id: 'table', quantity: 10 }],
  price: 90_000,
  currency: 'EGP',
  country: 'EG',
  active: true,
  ...fields,
});

/**
 * The fields of the shop state go in the first argument of exampleShop, and other tables of the
 * database in the second.
 */
const shownDeals = (fields: Partial<FlashDeal>, viewer: number, offers = exampleShop().offers) =>
  commerceView(exampleShop({ deals: [deal(fields)] }, { offers }), ruleContextOf(viewer)).deals;

// Buyers see a deal up to 7 days before it starts. Exactly 7 days is still shown, and one
// millisecond more is not. A deal that ends at NOW is already over.
test.each<[string, 'everybody' | 'its shop only' | 'nobody', Partial<FlashDeal>]>([
  ['runs', 'everybody', {}],
  ['starts in 7 days', 'everybody', { starts: timeAfter(7 * DAY), ends: timeAfter(8 * DAY) }],
  ['starts later', 'its shop only', { starts: timeAfter(7 * DAY + 1), ends: timeAfter(8 * DAY) }],
  ['ends now', 'its shop only', { ends: NOW }],
  ['was stopped', 'its shop only', { active: false }],
  ['is for an offer that is gone', 'nobody', { offer: 'gone' }],
])('a flash deal that %s is shown to %s', (_, viewers, fields) => {
  expect(shownDeals(fields, BUYER)).toHaveLength(viewers === 'everybody' ? 1 : 0);
  expect(shownDeals(fields, OWNER)).toHaveLength(viewers === 'nobody' ? 0 : 1);
  // Somebody who was dismissed sees no more than a buyer does.
  expect(shownDeals(fields, DISMISSED)).toHaveLength(viewers === 'everybody' ? 1 : 0);
});

test('only its shop sees a deal on an offer that isn’t on sale yet', () => {
  const offers = [offer('sofa', { availableFrom: timeAfter(1) })];
  expect(shownDeals({}, BUYER, offers)).toEqual([]);
  expect(shownDeals({}, OWNER, offers)).toHaveLength(1);
});

test('a deal counts the pieces that were sold, without cancelled orders and returned pieces', () => {
  const dealOrder = (quantity: number, fields = {}) =>
    order([line('sofa', quantity, { deal: 'deal' })], fields);
  // Sold are 4 + 2 + (3 - 2) = 7 pieces, as the cancelled 5 don't count. The viewer bought 4 of
  // them, and buyer 8 the others.
  const orders = [
    dealOrder(4),
    dealOrder(2, { buyer: 8 }),
    dealOrder(5, { status: 'cancelled' }),
    order([line('sofa', 3, { deal: 'deal', returned: 2 })], { buyer: 8 }),
  ];
  const view = (limit: number) =>
    commerceView(exampleShop({ deals: [deal({ limit })] }, { orders }), ruleContextOf(BUYER))
      .deals[0];
  expect(view(0)).toMatchObject({ sold: 7, mine: 4, remaining: null, live: true });
  expect(view(9)).toMatchObject({ remaining: 2 });
  // The limit may be higher than the shop's stock.
  expect(view(500)).toMatchObject({ remaining: 493 });
  // With 7 sold, a limit of 5 would leave -2, which is shown as 0.
  expect(view(5)).toMatchObject({ remaining: 0 });
});

test('only its managers see a set with a sold-out piece', () => {
  // One table more than the default set asks for, which is enough to exceed the stock of the
  // example shop.
  const elevenTables = { offers: [{ id: 'table', quantity: 11 }] };
  const database = exampleShop({ looks: [look(), look({ id: 'sold-out', ...elevenTables })] });
  const ids = (viewer: number) =>
    commerceView(database, ruleContextOf(viewer)).looks.map(({ id }) => id);
  expect(ids(BUYER)).toEqual(['look']);
  // A stock keeper works for the shop but isn't one of its managers here, so the sold-out set
  // stays hidden.
  expect(ids(STOCK_KEEPER)).toEqual(['look']);
  expect(ids(OWNER)).toEqual(['look', 'sold-out']);
});

test('a branch shows no more stock than its offer has, and extras of deleted offers are left out', () => {
  const meta = { sofa: { branchStock: { nasr: 5, dokki: 1 } }, gone: { install: 0 } };
  const database = exampleShop({ meta }, { offers: [offer('sofa', { stock: 3 })] });
  const view = commerceView(database, ruleContextOf(BUYER));
  // Each branch is capped on its own: 5 becomes 3, the offer's stock, while 1 stays. The branches
  // together may therefore show more than the offer has.
  expect(view.meta).toEqual({ sofa: { branchStock: { nasr: 3, dokki: 1 } } });
});

test('slotUse counts bookings from today on', () => {
  const booked = (date: string, status = 'held') =>
    order([line('sofa')], {
      status,
      commerce: {
        request: '',
        deals: [],
        group: [],
        addons: [],
        lookDiscount: 0,
        subscribeSaving: 0,
        points: 0,
        pointsValue: 0,
        extras: 0,
        slot: { id: 'noon', date, label: '', from: '12:00', to: '14:00' },
      },
    });
  // One booking lies before today and one was refunded, so today keeps 2 of its 3 and the next day
  // has 1.
  const orders = [
    booked('2025-01-14'),
    booked('2025-01-15'),
    booked('2025-01-15'),
    booked('2025-01-15', 'refunded'),
    booked('2025-01-16'),
  ];
  expect(commerceView(exampleShop({}, { orders }), ruleContextOf(BUYER)).slotUse).toEqual([
    { key: '1:house', id: 'noon', date: '2025-01-15', used: 2 },
    { key: '1:house', id: 'noon', date: '2025-01-16', used: 1 },
  ]);
});

test('the view of a shop without saved settings is empty', () => {
  const view = commerceView(exampleShop({}, { commerce: undefined }), ruleContextOf(BUYER));
  expect(view).toMatchObject({ deals: [], meta: {}, rules: [], cart: {} });
});

test('isGov and govName accept only the exact slug of a governorate', () => {
  expect(govName('giza')).toBe('الجيزة');
  // Every plain object inherits 'constructor', so a bare property lookup would wrongly find it.
  for (const value of ['', 'Giza', 7, undefined, 'constructor']) {
    expect(isGov(value)).toBe(false);
    expect(govName(value)).toBe('');
  }
});
