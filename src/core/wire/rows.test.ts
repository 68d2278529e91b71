/*
 * Feeds hand-written server replies to the readers and checks which values pass unchanged, which
 * are converted and which are filled in. The tests share no data and can run in any order. Where
 * `toMatchObject` is used, a reader may add fields with default values, but each listed value must
 * match in type too, so 42 and '42' differ. The tests of staff pages use `toEqual`, which also
 * rejects extra fields unless they are undefined.
 */
import { readPaymentReply, readShipmentReply } from './payments';
import { readPaymentsOverview } from './paymentsOverview';
import { readAssetDocuments } from './privateFiles';
import { readSpecialists } from './specialists/document';
import { readAdminDocument } from './staffPage';
import { readStudio } from './studio/document';
import { readHub } from './studio/hub';
import { readOrder } from './studio/orders';
import { readSuggestionList } from './suggestion';
import { readSupport } from './support';

test('support tickets, suggestions and documents are read with text ids and unknown kinds', () => {
  const ticket = { id: 'T-7', subject: 'سؤال' };
  const decision = { id: 'D-1', title: 'إخفاء إعلان', appeal: { id: 'A-2', status: 'جديد' } };
  expect(readSupport({ items: [ticket], decisions: [decision] })).toMatchObject({
    items: [ticket],
    decisions: [decision],
  });
  expect(readSuggestionList({ items: [{ id: 'S-3', title: 'فكرة' }] })).toHaveLength(1);
  // `kind` is read as plain text, so a value outside the documented three, here "licence", is kept
  // instead of becoming ''. The numeric id must stay a number.
  const paper = { id: 4, asset: 'سيارة', kind: 'licence', name: 'a.pdf', uri: '/a' };
  expect(readAssetDocuments({ items: [paper] })).toMatchObject([paper]);
});

test('staff pages accept numbers in place of texts', () => {
  const nodes = [
    { t: 'p', c: [{ x: 42 }] },
    { t: 'tabs', items: [{ x: 2, href: '?page=2' }] },
    { t: 'bars', items: [{ label: 2025, value: 0, pct: null }] },
  ];
  // Only displayed texts are converted: `x` 42 becomes '42' and `label` 2025 becomes '2025', but a
  // bar's `value` stays a number and its null `pct` becomes 0.
  expect(readAdminDocument({ nodes }).nodes).toEqual([
    { t: 'p', c: [{ x: '42' }] },
    { t: 'tabs', items: [{ x: '2', href: '?page=2' }] },
    { t: 'bars', items: [{ label: '2025', value: 0, pct: 0 }] },
  ]);
});

test('a specialist listing may have a number as its subcategory, and the numbers of a tender may come as text', () => {
  const home = { id: 7, title: 'شقة', category: 'real-estate', subcategory: 203 };
  // The subcategory must come back as the number 203; the text '203' would fail here.
  expect(readSpecialists({ listings: [home] }).listings).toMatchObject([home]);
  const request = { id: 1, owner: 2, status: 'open', quantity: '500' };
  const quote = { id: 3, request: 1, total: 100, status: 'pending', days: '14' };
  expect(readHub({ requests: [request], quotes: [quote] })).toMatchObject({
    requests: [{ quantity: 500 }],
    quotes: [{ days: 14 }],
  });
});

test('a hidden field of a staff form may be a list', () => {
  const form = { t: 'form', id: 'a', c: [], hidden: { act: 'close', ids: ['1', '2'], page: 3 } };
  // The list keeps its shape, while the single number 3 becomes '3'.
  expect(readAdminDocument({ nodes: [form] }).nodes).toEqual([
    { ...form, hidden: { act: 'close', ids: ['1', '2'], page: '3' } },
  ]);
});

test('a studio document without a time gets the phone’s time', () => {
  const now = '2026-05-31T10:00:00.000Z';
  expect(readStudio({ now }).now).toBe(now);
  // The phone's clock differs on every run, so this checks only that the filled-in time can be
  // parsed.
  expect(Date.parse(readStudio({}).now)).not.toBeNaN();
});

test('payments, shipments and invoices accept numbers as references', () => {
  const title = 'شحن المحفظة';
  const next = { kind: 'reference', reference: 98765432 };
  const payment = { id: 1, title, status: 'pending', amount: 5, purpose: 'topup', next };
  expect(readPaymentReply({ payment: { ...payment, instapayRef: 4321 } }).payment).toMatchObject({
    next: { reference: '98765432' },
    instapayRef: '4321',
  });

  const shipment = { tracking: 70012 };
  expect(readShipmentReply({ shipment }).shipment).toMatchObject({ tracking: '70012' });
  // Spreading `shipment` gives the order the same numeric tracking code, so both readers must turn
  // 70012 into '70012'.
  const order = { id: 'o-1', buyer: 1, seller: 2, status: 'shipped', total: 9, ...shipment };
  expect(readOrder(order)).toMatchObject({ tracking: '70012' });

  const balances = { wallet: 0, available: 0, held: 0, payout: 0 };
  const invoices = [{ id: 1, number: 2026001, kind: 'receipt', total: 9 }];
  const overview = { balances, capabilities: {}, methods: {}, earnings: { balances }, invoices };
  expect(readPaymentsOverview(overview).invoices).toMatchObject([{ number: '2026001' }]);
});
