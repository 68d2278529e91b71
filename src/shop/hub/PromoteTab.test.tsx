import { screen } from '@testing-library/react-native';

import { Pay } from '@/core/payApi';
import { readPaymentReply } from '@/core/wire/payments';
import { readPaymentsOverview } from '@/core/wire/paymentsOverview';
import { DAY } from '@/lib/durations';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { PaymentsScreen } from './PaymentsScreen';

const overview = () => Pay.overview().then(readPaymentsOverview);
const visit = (as: 'buyer' | 'seller') =>
  showScreen(<PaymentsScreen />, { as, params: { tab: 'promote' } });

test('a plan is for a company, by those who manage it, and one at a time', async () => {
  const { signIn } = await visit('seller');
  const { companies } = await overview();
  const plan = { action: 'buy', target: companies[0]!.id, method: 'devtest' };
  await expect(Pay.command({ ...plan, product: 'plan-scale' })).rejects.toThrow('سارية');

  // A month more of the same, for nothing.
  write('كوبون تافريو (اختياري)', 'ahlan');
  await press('٢٩٩ ج.م');
  screen.getByText('تم تفعيل الخدمة.');
  const [subscription] = (await overview()).subscriptions;
  expect(Date.parse(subscription!.current_end) - Date.now()).toBeCloseTo(60 * DAY, -5);

  await Pay.command({ action: 'subscription.cancel', id: subscription!.id });
  await wait(61 * DAY);
  await signIn('seller');
  expect((await overview()).subscriptions).toMatchObject([{ status: 'expired' }]);
});

test('nobody buys for a company that isn’t theirs', async () => {
  await visit('buyer');
  expect((await overview()).companies).toEqual([]);
  expect(screen.getByLabelText('٢٩٩ ج.م')).toBeDisabled();
  const plan = { action: 'buy', product: 'plan-team', method: 'devtest' };
  await expect(Pay.command({ ...plan, target: '2' })).rejects.toThrow('شركة تديرها');
  await expect(Pay.command(plan)).rejects.toThrow('شركة تديرها');
});

test('a month is renewed from the balance once, while there is enough of it', async () => {
  const { signIn } = await visit('buyer');
  const nextMonth = async () => {
    await wait(30 * DAY);
    await signIn('buyer');
  };
  // 100 pounds pay for two more months at 49.
  await nextMonth();
  expect((await overview()).balances.wallet).toBe(5100);
  await nextMonth();
  expect((await overview()).balances.wallet).toBe(200);
  await nextMonth();
  expect(await overview()).toMatchObject({
    balances: { wallet: 200 },
    subscriptions: [{ status: 'expired' }],
  });
});

test('money for sponsored products leaves the balance, and what is left returns whole', async () => {
  await visit('seller');
  await press('تمويل من المحفظة');
  screen.getByText('رصيد محفظتك لا يكفي.');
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

test('what was paid has an invoice, and what wasn’t has none', async () => {
  const { marketplace } = await visit('buyer');
  const before = (await overview()).invoices;
  const order = { action: 'topup', amount: 5000, method: 'devtest' };
  const { payment } = readPaymentReply(await Pay.command(order));
  expect((await overview()).invoices).toEqual(before);
  await Pay.devtest(payment.id, 'paid');
  const [invoice] = (await overview()).invoices;
  expect(invoice).toMatchObject({ kind: 'receipt', total: 5000 });
  const page = await marketplace.fetch(new Request(`http://site/pay/invoice/${invoice!.id}`));
  expect(await page.text()).toContain(invoice!.number);
});
