/*
 * Tests the promote tab through the rendered payments screen and a test marketplace. A test
 * presses buttons or sends commands directly with `Pay`, then fetches the overview again to check
 * what the server holds. Tests about renewal and expiry move time forward with `wait` and sign in
 * again before they look at the result. Amounts in the overview are in piastres, while the screen
 * shows pounds.
 */
import { screen } from '@testing-library/react-native';

import { Pay } from '@/core/payApi';
import { readPaymentReply } from '@/core/wire/payments';
import { readPaymentsOverview } from '@/core/wire/paymentsOverview';
import { DAY } from '@/lib/durations';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { PaymentsScreen } from './PaymentsScreen';

/**
 * Fetches anew on each call, so assertions see the server's present state and not what the screen
 * last rendered.
 */
const overview = () => Pay.overview().then(readPaymentsOverview);
const showPromoteTab = (as: 'buyer' | 'seller') =>
  showScreen(<PaymentsScreen />, { as, params: { tab: 'promote' } });

test('a company’s free plan change applies here and in the studio, and ends after its month', async () => {
  const { signIn } = await showPromoteTab('seller');
  const plans = async () => (await overview()).companies.map(({ plan }) => plan);
  const [company] = (await overview()).companies;
  // A buy button's title is its price, so the free plan is found by its zero pounds.
  await press('٠ ج.م');
  screen.getByText('تم تفعيل الخدمة.');
  expect(await plans()).toEqual(['team']);
  screen.getByText(/\(الفريق\)$/);
  // The larger plan is bought without the screen, for the same company and with the 'devtest'
  // method.
  const larger = { product: 'plan-scale', target: company!.id, method: 'devtest' };
  await Pay.command({ ...larger, action: 'buy' });
  expect(await plans()).toEqual(['scale']);

  // One day more than the 30 that the other tests count as a month, so both purchases have run
  // out. The company is then back on 'team' and no longer on 'scale'.
  await wait(31 * DAY);
  await signIn('seller');
  expect(await plans()).toEqual(['team']);
  expect((await overview()).subscriptions.map(({ status }) => status)).toEqual([
    'expired',
    'expired',
  ]);
});

test('a second month with a coupon extends the membership, which ends once its renewal is cancelled', async () => {
  const { signIn } = await showPromoteTab('buyer');
  write('كوبون تافريو (اختياري)', 'ahlan');
  await press('٤٩ ج.م');
  screen.getByText('تم تفعيل الخدمة.');
  const [subscription] = (await overview()).subscriptions;
  // The 60 days show that the new month was added to the one already running. A precision of -5
  // allows a difference of less than 50,000 milliseconds, which covers the time that the test
  // itself takes.
  expect(Date.parse(subscription!.current_end) - Date.now()).toBeCloseTo(60 * DAY, -5);

  // The cancellation must come before the wait, or the membership could be renewed from the
  // wallet, as the renewal test shows.
  await Pay.command({ action: 'subscription.cancel', id: subscription!.id });
  await wait(61 * DAY);
  await signIn('buyer');
  expect((await overview()).subscriptions).toMatchObject([{ status: 'expired' }]);
});

test('only managers of a company can buy a plan for it', async () => {
  await showPromoteTab('buyer');
  expect((await overview()).companies).toEqual([]);
  for (const button of screen.getAllByLabelText('٠ ج.م')) expect(button).toBeDisabled();
  const plan = { action: 'buy', product: 'plan-team', method: 'devtest' };
  // The server must refuse by itself, whatever the buttons allow: first for a company that this
  // user doesn't manage, then for a missing company. `toThrow` looks for the text anywhere in the
  // message.
  await expect(Pay.command({ ...plan, target: '2' })).rejects.toThrow('شركة تديرها');
  await expect(Pay.command(plan)).rejects.toThrow('شركة تديرها');
});

test('the membership renews each month from the wallet until the money runs out', async () => {
  const { signIn } = await showPromoteTab('buyer');
  const nextMonth = async () => {
    await wait(30 * DAY);
    await signIn('buyer');
  };
  // The wallet's 100 pounds pay for two more months at 49 pounds.
  await nextMonth();
  // The wallet starts with 10000 piastres, and the first renewal takes 4900.
  expect((await overview()).balances.wallet).toBe(5100);
  await nextMonth();
  // 5100 less another 4900 leaves 200, too little for a third renewal. The membership then expires
  // and the 200 stay untouched.
  expect((await overview()).balances.wallet).toBe(200);
  await nextMonth();
  expect(await overview()).toMatchObject({
    balances: { wallet: 200 },
    subscriptions: [{ status: 'expired' }],
  });
});

test('the ad budget is paid from the wallet, and the unused part can be withdrawn', async () => {
  await showPromoteTab('seller');
  // The field starts with 500 pounds, more than the 100 in the wallet.
  await press('تمويل من المحفظة');
  screen.getByText('رصيد محفظتك لا يكفي.');
  // The field takes whole pounds only, so even a zero fraction is refused. The same amount in
  // Arabic digits passes below: 6000 of the 10,000 piastres move to the ads balance and leave
  // 4000.
  write('مبلغ التمويل من المحفظة بالجنيه', '60.00');
  await press('تمويل من المحفظة');
  screen.getByText('اكتب مبلغ التمويل.');
  write('مبلغ التمويل من المحفظة بالجنيه', '٦٠');
  await press('تمويل من المحفظة');
  expect((await overview()).balances).toMatchObject({ wallet: 4000, ads: 6000 });
  await press('استرجاع الرصيد غير المستخدم');
  expect((await overview()).balances).toMatchObject({ wallet: 10_000, ads: 0 });
  expect(screen.getByLabelText('استرجاع الرصيد غير المستخدم')).toBeDisabled();
});

test('only a paid top-up gets an invoice', async () => {
  const { marketplace } = await showPromoteTab('buyer');
  const before = (await overview()).invoices;
  const order = { action: 'topup', amount: 5000, method: 'devtest' };
  const { payment } = readPaymentReply(await Pay.command(order));
  // Ordering a top-up creates a payment, but the invoices must stay the same until it is paid.
  expect((await overview()).invoices).toEqual(before);
  await Pay.devtest(payment.id, 'paid');
  const [invoice] = (await overview()).invoices;
  expect(invoice).toMatchObject({ kind: 'receipt', total: 5000 });
  // The invoice page is requested straight from the marketplace, to check that it shows the number
  // given in the overview.
  const page = await marketplace.fetch(new Request(`http://site/pay/invoice/${invoice!.id}`));
  expect(await page.text()).toContain(invoice!.number);
});
