/*
 * Checks how the studio's screens treat documents whose content they didn't create: sparse ones,
 * ones with unfamiliar fields, and ones seen from different sides of an order. A test describes a
 * document, opens a page on it, and then looks at the texts or at the last request sent.
 * `showPageWith` does the shared work, and the fixtures supply a product, an offer and an order
 * that tests vary by spreading. The ids 900 and 901 stand for the seller and the buyer, and a test
 * puts the signed-in user into a role by using the id that `documentFor` receives.
 */
import { screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { fakeServer, json } from '@/testing/server';
import { press, showScreen, write } from '@/testing/showScreen';

import { MarketScreen } from './sandbox/MarketScreen';
import { StudioScreen } from './StudioScreen';
import { TeamScreen } from './team/TeamScreen';
import { VerificationScreen } from './verification/VerificationScreen';

/** Shows a page with a document that another server could send. Returns a reader of the last request. */
async function showPageWith(
  page: ReactElement,
  params: Record<string, string>,
  documentFor: (me: number) => object,
) {
  // An empty page comes first because the document depends on the user's id, which is known once
  // the session exists. The real page follows after the fake server is in place, so that its first
  // request already gets this document.
  const { session, update } = await showScreen(<></>, { as: 'buyer', params });
  // The fixed `now` keeps results independent of the day of the run. It comes before the spread,
  // so a test can override it.
  const document = { now: '2026-01-05T10:00:00.000Z', ...documentFor(session.getState().user!.id) };
  // Every request gets this same document, including a POST, so a saved change doesn't show up in
  // a later reply.
  const { seen } = fakeServer(() => json(document));
  await update(page);
  // Without any POST, this parses the text "undefined" and throws, so a test whose button sent
  // nothing fails here.
  return () => JSON.parse(String(seen.findLast(({ method }) => method === 'POST')?.body));
}

const PRODUCT = { id: 'p', owner: 900, title: 'سماعة', category: 'other' };
/**
 * There is no currency here, and the first test expects such an offer to be shown in EGP. Prices
 * are in hundredths: 1000 is 10 EGP.
 */
const OFFER = { id: 'o', product: 'p', seller: 900, title: 'سماعة', price: 1000, stock: 5 };
const ORDER = {
  id: 'order',
  buyer: 901,
  seller: 900,
  company: 'house',
  status: 'held',
  method: 'pickup',
  pickup: 'A7K29F41',
  total: 1000,
};
/**
 * The owner is 900, so the user's rights in these tests come from the given role and not from
 * ownership.
 */
const companyWith = (user: number, role: string) => ({
  id: 'house',
  owner: 900,
  members: [{ user, role, active: true }],
});

// The offer's own shipping has to win over the store's flat rule: 1000 + 500 = 1500, shown as 15
// EGP, whereas the rule's 70 would give 10.70. The four product ratings of 4 average 4.0; the
// seller ratings of 5 would reveal a mix-up.
test('the catalogue shows the offer’s own shipping, all specs and all reviews, even to the store’s staff', async () => {
  await showPageWith(<StudioScreen />, {}, (me) => ({
    products: [{ ...PRODUCT, specs: { biosVersion: '7D75' } }],
    offers: [{ ...OFFER, company: 'house', shipping: 500, deliveryDays: 9 }],
    companies: [companyWith(me, 'finance')],
    commerce: { rules: [{ key: '900:house', seller: 900, shipping: { mode: 'flat', flat: 70 } }] },
    reviews: ['a', 'b', 'c', 'd'].map((id) => ({
      id,
      order: id,
      product: 'p',
      productRating: 4,
      sellerRating: 5,
    })),
  }));
  screen.getByText('مع الشحن التجريبي: 15 EGP · متاح 5');
  screen.getByText('موعد تجريبي خلال 9 أيام');
  screen.getByText(/7D75/);
  screen.getByText('تقييم المنتج 4.0 / 5 • 4 مراجعات لشراء مؤكد');
  expect(screen.getAllByText(/شراء مكتمل$/)).toHaveLength(4);
  screen.getByText('أضف للسلة');
});

test('a cart in two currencies shows a total for each store, but none for both', async () => {
  await showPageWith(<StudioScreen />, { section: 'cart' }, () => ({
    offers: [OFFER, { ...OFFER, id: 'far', seller: 902, currency: 'SAR' }],
    cart: ['o', 'far'].map((offer) => ({ offer, quantity: 1 })),
  }));
  // A joint total with the same opening words would make three matches, so the exact count also
  // proves that there is none.
  expect(screen.getAllByText(/^الإجمالي قبل الكوبون/)).toHaveLength(2);
});

test.each([
  ['pickup', 'a handover code', 1],
  ['shipping', 'no handover code', 0],
])('the buyer of a %s order sees %s', async (method, _, codeCount) => {
  // The order carries the code in both cases, so the delivery method alone decides whether it is
  // shown. `queryAllByText` returns an empty list when nothing matches, which lets one assertion
  // cover both counts.
  await showPageWith(<StudioScreen />, { section: 'orders' }, (buyer) => ({
    orders: [{ ...ORDER, buyer, method }],
  }));
  screen.getByText('مشترياتي');
  expect(screen.queryAllByText(/A7K29F41/)).toHaveLength(codeCount);
});

test('the store doesn’t see the handover code, and sends it as typed, with letters', async () => {
  const lastRequest = await showPageWith(<StudioScreen />, { section: 'orders' }, (me) => ({
    orders: [ORDER],
    companies: [companyWith(me, 'sales')],
  }));
  expect(screen.queryByText(/A7K29F41/)).toBeNull();
  await press('تأكيد رمز التسليم');
  write('الرمز من المشتري', 'A7K29F41');
  await press('حفظ ومتابعة');
  // The code mixes letters and digits, so a field that kept just the digits would fail here.
  expect(lastRequest()).toMatchObject({ action: 'order.complete', code: 'A7K29F41' });
});

// `buyerCompany` names a company that the user doesn't belong to, so the order must count as a
// sale through membership of the selling company.
test('an order is a sale for the seller’s finance staff', async () => {
  await showPageWith(<StudioScreen />, { section: 'orders' }, (me) => ({
    orders: [{ ...ORDER, buyerCompany: 'other' }],
    companies: [companyWith(me, 'finance')],
  }));
  screen.getByText('مبيعات المتجر');
});

test('a new model sends its components as specs and as fields', async () => {
  const lastRequest = await showPageWith(<StudioScreen />, { section: 'inventory' }, () => ({}));
  await press('إضافة موديل للكتالوج');
  for (const label of ['اسم المنتج', 'الماركة', 'رقم الموديل الدقيق']) write(label, 'abc');
  write('مقبس المعالج', 'AM5');
  write('قدرة مزود الطاقة بالواط', '0');
  await press('حفظ ومتابعة');
  const parts = { socket: 'AM5', watts: '0' };
  expect(lastRequest()).toMatchObject({ specs: parts, ...parts });
  // The component left blank must be absent from the request, while the typed "0" above must
  // survive as a value.
  expect(lastRequest()).not.toHaveProperty('connector');
});

// The first thread shares just the title with the offer and the second just the seller. The right
// one matches in both and comes last, so neither a single criterion nor taking the first thread
// would pass.
test('the message of a buyer who comes from an offer goes to the thread about that offer', async () => {
  const lastRequest = await showPageWith(<TeamScreen />, { offer: 'o' }, (buyer) => ({
    offers: [OFFER],
    operations: {
      threads: [
        { id: 'other store', title: 'سماعة', seller: 902, buyer },
        { id: 'other goods', title: 'كاميرا', seller: 900, buyer },
        { id: 'asked', title: 'سماعة', seller: 900, buyer },
      ],
    },
  }));
  write('رسالة للفريق / المشتري', 'متاحة؟');
  await press('إرسال');
  expect(lastRequest()).toMatchObject({ action: 'ops.message', id: 'asked' });
});

// `logo` stands for a field that the screen doesn't edit. Dropping it from the request could erase
// it on the server.
test('saving a store sends back the fields that the app doesn’t know', async () => {
  const lastRequest = await showPageWith(<MarketScreen />, { section: 'store' }, () => ({
    store: { name: 'متجري', autoReply: true, logo: '/media/a.jpg' },
    cv: {},
  }));
  await press('إيقاف رد التوفر التلقائي');
  expect(lastRequest()).toMatchObject({ autoReply: false, logo: '/media/a.jpg' });
});

test('a verification request sends back the fields that the app doesn’t know', async () => {
  const lastRequest = await showPageWith(<VerificationScreen />, {}, (owner) => ({
    companies: [{ id: 'house', owner, verification: { status: 'rejected', reviewer: 7 } }],
  }));
  await press('تحديث طلب التوثيق');
  // `reviewer` is nested under `verification` in the document, but is expected at the top level of
  // the request, beside the company's id.
  expect(lastRequest()).toMatchObject({ id: 'house', reviewer: 7 });
});
