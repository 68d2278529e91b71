/*
 * Checks a seller's earnings from the confirmed sale to the payout and the exported statement.
 * `showSale` prepares most tests: the buyer orders, pays and confirms, then the seller signs in on
 * the same page. After that, the tests press the buttons of the screen or send commands through
 * `Pay`, and compare the results with a fresh overview from the server. Amounts in the overview
 * are piastres, while the statement has pounds.
 */
import { screen } from '@testing-library/react-native';

import { Pay } from '@/core/payApi';
import { readPaymentReply } from '@/core/wire/payments';
import { readPaymentsOverview, readStatement } from '@/core/wire/paymentsOverview';
import { alerts } from '@/testing/device';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { createMarketplace } from '../../../server/marketplace';
import { egp } from '../amounts';
import { PaymentsScreen } from './PaymentsScreen';

/**
 * The title begins with "=" and contains quotation marks, so it tests both the formula guard and
 * the escaping in the statement.
 */
const ITEM = '=أباجورة "للتجربة"\nliving | 950 | سموحة | seller | 2h | chair blue |';
// Each new marketplace gives this listing the same id.
const [lamp] = createMarketplace().publish(ITEM);

/**
 * Asks the server directly, so the checks do not depend on what the screen has loaded.
 */
const overview = () => Pay.overview().then(readPaymentsOverview);

/** Shows the earnings of a seller after the buyer has confirmed that the lamp arrived. */
async function showSale() {
  const app = await showScreen(<PaymentsScreen />, {
    as: 'buyer',
    params: { tab: 'earnings' },
    // The screen runs on its own marketplace, so the lamp has to be published there as well. The
    // one created above only reveals the id.
    prepare: (marketplace) => marketplace.publish(ITEM),
  });
  // The order matters: the payment must be marked as paid and the buyer must confirm the receipt
  // before the seller signs in to see the earnings.
  const order = { action: 'escrow.create', listing: lamp, delivery: 'meetup', method: 'devtest' };
  const { payment } = readPaymentReply(await Pay.command(order));
  await Pay.devtest(payment.id, 'paid');
  const { deals } = await overview();
  const received = { action: 'escrow.action', id: deals[0]!.id, step: 'received', reason: '' };
  await Pay.command(received);
  await app.signIn('seller');
  return app;
}

test('a payout takes all available earnings once, after a warning about an unsaved account number', async () => {
  await showSale();
  // The Canadian format gives year, month and day with hyphens, as in the statement. The Cairo
  // time zone keeps the date right when the test machine is in another zone.
  const today = new Date().toLocaleDateString('en-CA', { timeZone: 'Africa/Cairo' });
  const { available, held } = (await overview()).earnings.balances;
  const payoutButton = `اطلب صرف ${egp(available)}`;
  // No payout account is saved yet, so the button is disabled. The next line sends the command
  // without the button, to show that the server refuses it, too.
  expect(screen.getByLabelText(payoutButton)).toBeDisabled();
  await expect(Pay.command({ action: 'payout.request', amount: 'all' })).rejects.toThrow('احفظ');
  write('اسم صاحب الحساب', 'أحمد فؤاد');
  write('رقم المحفظة', '01012345678');
  await press('حفظ حساب الصرف');
  screen.getByText('حُفظ حساب الصرف.');

  // An unsaved correction: the payout would still go to the saved account.
  write('رقم المحفظة', '01012345679');
  await press(payoutButton);
  // The question names the saved number, not the one in the field. Its first button declines, so
  // the list of payouts stays empty.
  expect(alerts.at(-1)?.text).toContain('01012345678');
  alerts.at(-1)?.buttons[0]?.onPress?.();
  await wait();
  expect((await overview()).earnings.payouts).toEqual([]);
  // The same number in another format needs no question.
  write('رقم المحفظة', '+20 101 234 5678');
  await press(payoutButton);
  // Still the one alert from before, so the second press went through without a question.
  expect(alerts).toHaveLength(1);
  screen.getByText('أُرسل طلب الصرف لفريق المالية.');
  await wait(2000);
  await expect(Pay.command({ action: 'payout.request', amount: 'all' })).rejects.toThrow('أقل');
  const { balances, settlements } = (await overview()).earnings;
  // The whole available sum has moved to the pending payout. The held sum is untouched, because
  // those sales are not released yet.
  expect(balances).toEqual({ held, available: 0, payout: available });
  expect(settlements.filter(({ status }) => status === 'released')).toEqual([]);
  // A day in milliseconds, after which the payout counts as paid and leaves the pending balance.
  await wait(86_400_000);
  expect((await overview()).earnings).toMatchObject({
    balances: { held, available: 0, payout: 0 },
    payouts: [{ amount: available, status: 'paid' }],
  });

  // A title that begins with "=" must not become a formula in a spreadsheet.
  const { csv } = readStatement(await Pay.statement());
  const lines = csv.split('\r\n');
  // The apostrophe before "=" makes a spreadsheet read the title as text, and each quotation mark
  // inside the title is doubled.
  expect(lines[1]).toBe(`"${today}","'=أباجورة ""للتجربة""","950.00","0.00","مدفوع"`);
  // A payout is a negative line, so 95,000 piastres would read "-950.00".
  expect(lines.at(-2)).toBe(`"${today}","صرف","-${(available / 100).toFixed(2)}","0.00","مدفوع"`);
});

test('a payout to an account that was just saved needs no confirmation, even if the server masks its number', async () => {
  const { marketplace } = await showSale();
  // The server's replies now show a number that differs from the typed one, so a plain comparison
  // of the two would ask a needless question.
  replaceInReplies(marketplace, /payments$/, { destination: '•••••••5678' });
  write('اسم صاحب الحساب', 'أحمد فؤاد');
  write('رقم المحفظة', '01012345678');
  await press('حفظ حساب الصرف');
  await press(`اطلب صرف ${egp((await overview()).earnings.balances.available)}`);
  expect(alerts).toEqual([]);
  screen.getByText('أُرسل طلب الصرف لفريق المالية.');
});

test('the sums of the statement match the balances, even after a cancelled sale', async () => {
  await showSale();
  const deal = (await overview()).deals.find(({ status }) => status === 'held')!;
  await Pay.command({ action: 'escrow.action', id: deal.id, step: 'cancel', reason: '' });
  const { csv } = readStatement(await Pay.statement());
  // The third column of each line is the amount.
  const amounts = [...csv.matchAll(/,"(-?[\d.]+)","0\.00",/g)].map(([, net]) => Number(net) * 100);
  const { balances } = (await overview()).earnings;
  // The statement's pounds were multiplied by 100 to match the piastres of the balances. The
  // cancelled sale must add nothing to the total.
  expect(amounts.reduce((total, net) => total + net)).toBe(balances.held + balances.available);
});

// The bank row differs from the valid IBAN below only in its check digits, 39 instead of 38. The
// last row tests an unknown method, not a number.
test.each([
  ['mobile_wallet', '', 'رقم المحفظة'],
  ['instapay', 'ليس عنوانًا', 'إنستاباي'],
  ['bank', 'EG390019000500000000263180002', 'IBAN'],
  ['cheque', '1', 'طريقة الصرف'],
])(
  'a payout account of kind %s with the number "%s" is refused',
  async (method, destination, message) => {
    await showScreen(<PaymentsScreen />, { as: 'seller' });
    const profile = { action: 'payout.profile', method, holder: 'أحمد فؤاد', bank: 'بنك مصر' };
    // A valid account is saved first, so that the last check can prove that a refused one does not
    // overwrite it.
    await Pay.command({ ...profile, method: 'bank', destination: 'EG380019000500000000263180002' });
    await expect(Pay.command({ ...profile, destination })).rejects.toThrow(message);
    expect((await overview()).earnings.profile?.destination).toBe('EG380019000500000000263180002');
  },
);
