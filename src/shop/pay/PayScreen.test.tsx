/*
 * Follows purchases of a listing's promotion from the form to the end of the payment, against a
 * simulated marketplace. Some tests start at the form through `showPromotion`. Others use
 * `showPayment`, which buys through the API and opens the payment's page directly, then let the
 * provider, the payer or the marketplace end it. Waits stand for the page's polling and for slow
 * or lost replies, so their lengths depend on those intervals.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { act } from 'react';

import { Pay } from '@/core/payApi';
import { readPurchase } from '@/core/wire/payments';
import { endPayment } from '@/testing/endPayment';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { createMarketplace } from '../../../server/marketplace';
import { PromoteScreen } from '../promote/PromoteScreen';
import { PayScreen } from './PayScreen';

/**
 * The fourth column names the owner, `seller`, who is therefore the one allowed to promote the
 * lamp.
 */
const LAMP = 'أباجورة للتجربة\nliving | 950 | سموحة | seller | 2h | chair blue |';
// Each test's marketplace gives the listing the same id.
const [listing = 0] = createMarketplace().publish(LAMP);

const showPromotion = (as: 'buyer' | 'seller' = 'seller') =>
  showScreen(<PromoteScreen />, {
    as,
    params: { listing: String(listing) },
    prepare: (marketplace) => marketplace.publish(LAMP),
  });

/** Shows the page of an unpaid promotion. The returned `end` ends the payment at its provider. */
async function showPayment(method: string) {
  // Rendering the promotion page first provides the marketplace, the session and the listing that
  // the purchase below needs.
  const app = await showPromotion();
  const order = { action: 'buy', product: 'bump-7', target: listing, method };
  const payment = readPurchase(await Pay.command(order)).payment!;
  // The payment page reads its id from the route, so this has to happen before it is rendered.
  act(() => router.setParams({ id: payment.id }));
  await app.update(<PayScreen />);
  const end = (ending: string) => endPayment(app.marketplace, payment, ending);
  return { ...app, end };
}

test.each([
  ['card', 'paid', 'تم الدفع بنجاح', '/payments?tab=purchases'],
  ['mobile_wallet', 'failed', 'لم يكتمل الدفع', 'back'],
  ['card', 'expired', 'انتهت مهلة الدفع', 'back'],
  ['fawry', 'paid', 'تم الدفع بنجاح', '/payments?tab=purchases'],
])('a payment with %s that ends as "%s" updates its page automatically', async (...row) => {
  const [method, ending, headline, next] = row;
  const { end, address } = await showPayment(method);
  screen.getByText('بانتظار إكمال الدفع');
  screen.getByText('٧٥٫٥ ج.م');
  await end(ending);
  // The page polls every 5000 ms while a payment is open, so this wait covers one poll.
  await wait(5000);
  screen.getByText(headline);
  expect(screen.queryByText('إلغاء العملية')).toBeNull();
  // A paid product leads to the list of purchases, whereas a failed or expired one leads back to
  // where the purchase began.
  await press('متابعة');
  // The test opened no page before this one, so going back leads home.
  expect(address()).toBe(next === 'back' ? '/' : next);
});

test('an InstaPay transfer is reported, reviewed and then marked as paid', async () => {
  await showPayment('instapay');
  const number = screen.getByLabelText('رقم عملية التحويل من إيصال إنستاباي');
  // Four spaces are not a transfer number, so the button must stay disabled.
  fireEvent.changeText(number, '    ');
  expect(screen.getByLabelText('أرسلت التحويل')).toBeDisabled();
  fireEvent.changeText(number, 'IP-77120');
  await press('أرسلت التحويل');
  screen.getByText('استلمنا رقم التحويل (IP-77120). يؤكده فريق المالية خلال ساعات العمل.');
  // Once the transfer is reported, the payer can no longer cancel it here.
  expect(screen.queryByText('إلغاء العملية')).toBeNull();
  // Nothing in the test confirms the transfer. The marketplace does so within this time, and
  // polling brings the result to the page.
  await wait(15_000);
  screen.getByText('تم الدفع بنجاح');
});

test('a cancelled payment stays cancelled even if it is paid at the provider', async () => {
  const { end } = await showPayment('card');
  await press('إلغاء العملية');
  screen.getByText('أُلغيت العملية');
  // The provider's ending arrives after the cancellation, as when someone pays on a page that was
  // still open.
  await end('paid');
  await wait(20_000);
  screen.getByText('أُلغيت العملية');
});

test('a reply without the payment makes the page load its status', async () => {
  await showPayment('devtest');
  // The original function is kept for the wrapper to call and for restoring it afterwards.
  const { fetch } = globalThis;
  // The marketplace still handles each POST, but the page receives a reply without a payment. GET
  // requests pass through unchanged, so the page can load the refused payment by its id.
  globalThis.fetch = async (to, init) => {
    const reply = await fetch(to, init);
    return init?.method === 'POST' ? Response.json({ ok: true }) : reply;
  };
  await press('محاكاة رفض');
  // Restored only after the press, because the load that follows the reply belongs to the same
  // action.
  globalThis.fetch = fetch;
  screen.getByText('لم يكتمل الدفع');
});

test('buying a promotion again after a lost reply charges the wallet once', async () => {
  const { marketplace, sent } = await showPromotion();
  await press('رصيد تافريو');
  marketplace.misbehave({ path: '/api/m/payments', method: 'POST', how: 'lost' });
  await press('شراء — ٧٥٫٥ ج.م');
  await wait(20_000);
  marketplace.behave();
  await press('شراء — ٧٥٫٥ ج.م');
  screen.getByText('تم تفعيل الترويج.');
  screen.getByText(/متبقٍ 6 مرات/);
  // The retry repeats the first request exactly, and the marketplace charges for one purchase
  // only.
  const [first, second] = sent('POST /api/m/payments');
  expect(second).toEqual(first);

  // The wallet's 100 pounds are enough for one promotion.
  await wait(2000);
  // After a completed purchase the same press counts as a new one. The first took 75.5 of the 100
  // pounds, and the remaining 24.5 are too few.
  await press('شراء — ٧٥٫٥ ج.م');
  screen.getByText('رصيدك لا يكفي. اختر وسيلة دفع أخرى.');
});

test.each([
  ['stays', '/pay?id='],
  ['goes on elsewhere', '/elsewhere'],
])('a payer who %s while the payment opens ends up at %s', async (move, page) => {
  const { marketplace, address } = await showPromotion();
  // The reply takes 3 seconds, which leaves time to move to another page before the payment would
  // open.
  marketplace.misbehave({ path: '/api/m/payments', method: 'POST', how: { delay: 3000 } });
  await press('منافذ فوري');
  await press('شراء — ١٥ ج.م');
  if (move !== 'stays') act(() => router.push('/elsewhere'));
  await wait(4000);
  // Only part of the address is compared, since the marketplace makes up the payment's id. A payer
  // who has left must not be pulled back to the payment.
  expect(address()).toContain(page);
});

test('the coupon makes only the first promotion free', async () => {
  await showPromotion();
  // Typed in small letters, since the field converts the code to capitals. The second purchase
  // needs the code entered again.
  const writeCoupon = () => write('كوبون تافريو (اختياري)', 'ahlan');
  writeCoupon();
  // The button still names the full price of 99 pounds. That the coupon covered it shows in the
  // promotion starting at once, without a payment page.
  await press('شراء — ٩٩ ج.م');
  screen.getByText('تم تفعيل الترويج.');
  screen.getByText(/^إعلانك مميز حتى/);
  await wait(2000);
  writeCoupon();
  await press('شراء — ٩٩ ج.م');
  screen.getByText('استخدمت هذا الكوبون من قبل.');
});

test('only the seller can promote a listing', async () => {
  await showPromotion('buyer');
  screen.getByText('يمكنك ترويج إعلاناتك فقط');
  // The command is also sent without the page, to show that the marketplace itself refuses it.
  const order = { action: 'buy', product: 'bump-1', target: listing, method: 'card' };
  await expect(Pay.command(order)).rejects.toThrow('يمكنك ترويج إعلاناتك فقط');
});

test('account numbers to copy have no hidden marks and run from left to right', async () => {
  await showPayment('instapay');
  // The lookup needs the exact text, so an invisible direction mark inside a number would make it
  // fail. The direction has to come from the style instead.
  for (const value of ['tavrio@instapay', '01000200300']) {
    expect(screen.getByText(value)).toHaveStyle({ direction: 'ltr' });
  }
});
