/*
 * Checks the rules that the cart must share with the server: the text of the accepted terms,
 * prices and shipping per store, delivery days, services and the checkout form. Offers and store
 * data pass through the same readers as real responses, so a test names only the fields that
 * matter to it. The expected amounts follow from the default price of 999 in `makeOffer`.
 */
import { readOffer } from '@/core/wire/studio/catalogue';
import { readCommerceView } from '@/core/wire/studio/commerce';
import { readForm } from '@/kit/forms/formModel';

import { checkoutForm } from './checkoutForm';
import { quoteTerms } from './quoteTerms';
import { offeredAddons, slotChoices, storesInCart } from './storeOptions';
import { missesDeal, storeTotals } from './storeTotals';

test('quoteTerms repeats the server’s terms exactly', () => {
  // Holds more than the terms: the order's `id` and the line's `title` must not turn up in the
  // text. It has no company, branch or warranty, to show what becomes of absent values.
  const order = {
    id: 'not part of it',
    seller: 3,
    currency: 'EGP',
    method: 'shipping',
    carrier: 'standard',
    address: 'شارع 9',
    terms: { returns: '14 يومًا', note: 'unknown here', revision: 2 },
    lines: [{ title: 'x', offer: 'o', quantity: 2, unit: 5, total: 10 }],
    shipping: 1,
    discount: 0,
    total: 11,
    commerce: { pointsValue: 0, extras: 0, addons: [], slot: { to: '14:00', id: 's' } },
  };
  // Compared as text, so the order of the keys counts too. JSON leaves out undefined properties,
  // so company and branch vanish, but an undefined array element becomes null: the last value of
  // the line is its absent warranty.
  expect(quoteTerms([{ sent: order }])).toBe(
    '[{"seller":3,"currency":"EGP","method":"shipping","carrier":"standard","address":"شارع 9",' +
      '"slot":{"to":"14:00","id":"s"},"extras":0,"addons":[],"points":0,"shipping":1,"discount":0,' +
      '"total":11,"terms":{"returns":"14 يومًا","note":"unknown here","revision":2},' +
      '"lines":[["o",2,5,10,null]]}]',
  );
});

/**
 * `fields` is spread last and can therefore replace any default.
 */
const makeOffer = (id: string, fields: object = {}) =>
  readOffer({
    id,
    product: id,
    seller: 1,
    title: id,
    price: 999,
    stock: 9,
    active: true,
    ...fields,
  });

test('storeTotals charges one shipping fee per store, and the best quantity discount or flash deal', () => {
  // Three pieces of "a" reach the tier: 999 less 10% is 899.1, rounded to 899, and 3 × 899 = 2697.
  // Two pieces of "b" don't, so they cost 2 × 999 = 1998.
  const tiers = [{ quantity: 3, percent: 10 }];
  const offers = [
    makeOffer('a', { shipping: 3000, tiers }),
    makeOffer('b', { shipping: 5000, tiers }),
  ];
  const offersById = new Map(offers.map((offer) => [offer.id, offer]));
  // "gone" has no offer, so `storesInCart` drops it and it adds nothing to the totals.
  const cart = [
    { offer: 'a', quantity: 3 },
    { offer: 'b', quantity: 2 },
    { offer: 'gone', quantity: 1 },
  ];
  const stores = storesInCart(cart, offersById);
  // Without store rules the higher of the two fees is charged, 5000, not their sum of 8000.
  expect(storeTotals(stores)).toMatchObject([{ goods: 2697 + 1998, shipping: 5000 }]);
  // The store's shipping rules and its flash deals apply as they do in the order.
  const deal = { id: 'd', offer: 'b', price: 900, live: true, remaining: 5, perBuyer: 2 };
  // `boughtCount` is how many deal pieces the shopper already has. The limit is 2 and the cart
  // holds 2, so a single earlier piece rules the deal out for the whole line.
  const commerce = (boughtCount: number) =>
    readCommerceView({
      deals: [{ ...deal, seller: 1, title: 'b', starts: '', ends: '', mine: boughtCount }],
      rules: [{ key: '1:', seller: 1, shipping: { mode: 'flat', flat: 700, freeAbove: 4900 } }],
    });
  // With the deal, the goods count as 3 × 999 + 2 × 900 = 4797 towards free shipping. That is
  // below 4900, so the flat fee applies.
  expect(storeTotals(stores, commerce(0))).toMatchObject([{ goods: 2697 + 1800, shipping: 700 }]);
  // Without the deal they count as 5 × 999 = 4995, and shipping is free. The quantity discount
  // must not be subtracted here: 4695 would miss the threshold.
  expect(storeTotals(stores, commerce(1))).toMatchObject([{ goods: 2697 + 1998, shipping: 0 }]);
  // Seller 1 without a company has the key "1:", and the second line is the one for "b".
  const line = stores.get('1:')![1]!;
  expect([0, 1].map((boughtCount) => missesDeal(line, commerce(boughtCount).deals))).toEqual([
    false,
    true,
  ]);
});

const SLOT = { id: 's', label: 'صباحًا', from: '10:00', to: '14:00', capacity: 2 };

test('slotChoices begins with the first day on which the store can deliver bulky goods', () => {
  const sofa = makeOffer('sofa', { deliveryDays: 9 });
  const commerce = readCommerceView({
    meta: { sofa: { bulky: true } },
    rules: [{ key: '1:', seller: 1, slots: [{ ...SLOT, days: [0, 1, 2, 3, 4, 5, 6] }] }],
    slotUse: [{ key: '1:', id: 's', date: '2026-03-11', used: 2 }],
  });
  // It is 2 March in Cairo, and nine delivery days lead to 11 March. Both places of the slot are
  // taken on that day, so 12 March comes first.
  const lines = [{ offer: sofa, quantity: 1 }] as [{ offer: typeof sofa; quantity: number }];
  // At 22:30 UTC the next day has begun in Cairo.
  const days = slotChoices(commerce, '1:', lines, '', '2026-03-01T22:30:00.000Z');
  expect(days.map(({ date }) => date).slice(0, 2)).toEqual(['2026-03-12', '2026-03-13']);
  expect(days).toHaveLength(6);
});

test('offeredAddons leaves out services that the store has withdrawn', () => {
  // A fee of 0 still counts as offered, so "install" stays for "a", while "haul" has no fee there
  // and goes. The store does offer "haul" for "b", but "b" isn't in the cart, so its whole entry
  // goes.
  const { meta } = readCommerceView({ meta: { a: { install: 0 }, b: { haul: 5 } } });
  const addons = { a: ['install', 'haul'], b: ['haul'] } as const;
  const cart = [{ offer: 'a', quantity: 1 }];
  expect(offeredAddons({ a: [...addons.a], b: [...addons.b] }, cart, { meta })).toEqual({
    a: ['install'],
  });
});

test('the checkout form asks for a delivery day for each store with bulky goods', async () => {
  const daysFor = () => [{ value: 's|2026-03-12', label: '' }];
  const requestQuote = jest.fn();
  const { fields, save } = checkoutForm({
    companies: [],
    lacksGovernorate: false,
    undatedStores: ['1:', '2:home'].map((key) => ({ key, name: key, daysFor })),
    typedEntries: {},
    onLeave: () => undefined,
    requestQuote,
  });
  // The second store's day is left unanswered on purpose.
  const entries = {
    method: 'shipping',
    carrier: 'standard',
    address: 'شارع 9',
    'slot 1:': 's|2026-03-12',
  };
  expect(readForm(fields, entries).faults).toEqual({ 'slot 2:home': 'اختر موعد التوصيل.' });
  // An order for pickup needs neither an address nor a delivery day.
  const blank = { ...entries, address: '' };
  expect(Object.keys(readForm(fields, blank).faults)).toEqual(['address', 'slot 2:home']);
  expect(readForm(fields, { ...blank, method: 'pickup' }).faults).toEqual({});

  const { record } = readForm(fields, { ...entries, 'slot 2:home': 'late|2026-03-14' });
  await save(record as Parameters<typeof save>[0]);
  const slots = {
    '1:': { id: 's', date: '2026-03-12' },
    '2:home': { id: 'late', date: '2026-03-14' },
  };
  // The answers also carry the governorate, so only their slots are compared.
  expect(requestQuote).toHaveBeenCalledWith(expect.anything(), expect.objectContaining({ slots }));
});
