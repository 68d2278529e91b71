/*
 * Tests top-ups and gift cards through the payments screen, with the wallet's balance as the main
 * proof of what happened. The first tests follow a normal purchase and the limits on repeating it.
 * The later ones lose or spoil the server's reply, to show that pressing again can't charge twice.
 * The buyer starts with 100 pounds, which is 10,000 piastres in the overview.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { act } from 'react';

import { Pay } from '@/core/payApi';
import { readPaymentReply } from '@/core/wire/payments';
import { readPaymentsOverview } from '@/core/wire/paymentsOverview';
import { links } from '@/platform/links';
import { endPayment } from '@/testing/endPayment';
import { fakeServer, json } from '@/testing/server';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { DEMO_ACCOUNTS } from '../../../server/marketplace';
import { PaymentsScreen } from './PaymentsScreen';

const overview = () => Pay.overview().then(readPaymentsOverview);

/** Chooses the wallet as the payment method for a gift card. */
const payFromWallet = () =>
  act(async () => fireEvent.press(screen.getAllByLabelText('رصيد تافريو').at(-1)!));

test('a top-up is added to the wallet once, after the payment', async () => {
  // Replaces opening a link, so that continuing to the payment doesn't leave the test.
  jest.spyOn(links, 'open').mockResolvedValue();
  const { marketplace, address } = await showScreen(<PaymentsScreen />, { as: 'buyer' });
  write('المبلغ بالجنيه', '');
  expect(screen.getByLabelText('متابعة الدفع')).toBeDisabled();
  write('المبلغ بالجنيه', '٢٥٠');
  await press('متابعة الدفع');
  // The press moved the app to another address, and the new payment's id is read from its query.
  const id = new URLSearchParams(address().split('?')[1]).get('id')!;
  const { payment } = readPaymentReply(await Pay.intent(id));
  expect(payment).toMatchObject({ amount: 25_000, purpose: 'topup' });
  // The payment exists, but nothing has been paid yet, so the wallet is unchanged.
  expect((await overview()).balances.wallet).toBe(10_000);

  await endPayment(marketplace, payment, 'paid');
  // The same result is reported a second time on purpose. Only one may count: 10,000 and 25,000
  // piastres make the 350 pounds expected below, while counting both would give 600.
  await endPayment(marketplace, payment, 'paid');
  act(() => router.back());
  await wait();
  screen.getByText('٣٥٠ ج.م');
  const walletTopup = { action: 'topup', amount: 10_000, method: 'wallet' };
  // The wallet can't be the source of its own top-up, and below, a negative amount is refused even
  // with a valid method.
  await expect(Pay.command(walletTopup)).rejects.toThrow('اختر وسيلة الدفع');
  await expect(Pay.command({ ...walletTopup, amount: -5000, method: 'card' })).rejects.toThrow(
    'مبلغًا',
  );
});

test('a gift card is paid from the buyer’s wallet and can be redeemed once', async () => {
  const { signIn } = await showScreen(<PaymentsScreen />, { as: 'buyer' });
  write('قيمة بطاقة جديدة بالجنيه', '30');
  // Naming the seller's phone is what makes the cards appear in the seller's own list later.
  write('هاتف المُهدى إليه (اختياري)', DEMO_ACCOUNTS.seller.phone);
  await payFromWallet();
  // Two quick presses buy one card, even if the first reply came in between. A later press buys another.
  await press('شراء بطاقة هدية');
  // Follows without a wait, so it counts as the same purchase: the wallet falls from 100 to 70
  // pounds, not to 40.
  await press('شراء بطاقة هدية');
  screen.getByText('اشتريت البطاقة؛ رمزها في القائمة.');
  screen.getByText('٧٠ ج.م');
  // After a second, a press is a purchase of its own, and the balance goes down to 40 pounds.
  await wait(1000);
  await press('شراء بطاقة هدية');
  screen.getByText('٤٠ ج.م');
  const [card, ...otherCards] = (await overview()).giftcards;
  expect(otherCards).toHaveLength(1);

  await signIn('seller');
  expect((await overview()).giftcards).toHaveLength(2);
  // Lower case and surrounding spaces must not matter, as people type or paste codes in such
  // forms.
  write('رمز بطاقة لديك', ` ${card!.code.toLowerCase()} `);
  await press('أضف قيمة البطاقة لمحفظتي');
  screen.getByText('١٣٠ ج.م');
  const command = { action: 'giftcard.redeem', code: card!.code };
  // Using the code again is refused, and the balance stays at the 130 pounds reached by the first
  // use.
  await expect(Pay.command(command)).rejects.toThrow('استُخدمت');
  expect((await overview()).balances.wallet).toBe(13_000);
});

test('the error of a purchase without a reply goes once reloaded data shows the purchase', async () => {
  const { marketplace, session } = await showScreen(<PaymentsScreen />, { as: 'buyer' });
  write('قيمة بطاقة جديدة بالجنيه', '30');
  await payFromWallet();
  // The purchase gets through but its reply doesn't, as the balance of 70 pounds shows further
  // down.
  marketplace.misbehave({ path: '/api/m/payments', method: 'POST', how: 'lost' });
  await press('شراء بطاقة هدية');
  // Long enough for the request to be given up and the error to appear.
  await wait(20_000);
  screen.getByText(/حاول مجددًا/);
  marketplace.behave();
  // Reloading is the only thing that happens here. The error has to go because the new data
  // contains the purchase, without another press.
  await act(() => session.getState().reload());
  await wait();
  screen.getByText('٧٠ ج.م');
  expect(screen.queryByText(/حاول مجددًا/)).toBeNull();
});

test('after a lost reply and a proxy error, another press still buys only one gift card', async () => {
  const { marketplace } = await showScreen(<PaymentsScreen />, { as: 'buyer' });
  write('قيمة بطاقة جديدة بالجنيه', '30');
  await payFromWallet();
  marketplace.misbehave({ path: '/api/m/payments', method: 'POST', how: 'lost' });
  await press('شراء بطاقة هدية');
  await wait(20_000);
  marketplace.behave();
  const page = { status: 403, headers: { 'content-type': 'text/html' } };
  // Replaces only the next reply, with an HTML page of the kind a proxy would send. Later requests
  // reach the marketplace again.
  jest.spyOn(marketplace, 'fetch').mockResolvedValueOnce(new Response('<h1>Forbidden</h1>', page));
  await press('شراء بطاقة هدية');
  screen.getByText('الخدمة غير متاحة الآن. حاول مجددًا بعد قليل.');
  await press('شراء بطاقة هدية');
  screen.getByText('اشتريت البطاقة؛ رمزها في القائمة.');
  // Three presses made one card, so neither the lost reply nor the foreign page made the app treat
  // the next press as a new purchase.
  expect((await overview()).giftcards).toHaveLength(1);
});

test('a reply with an unreadable payment is an error, and another press repeats the same request', async () => {
  await showScreen(<PaymentsScreen />, { as: 'buyer' });
  // The payment lacks fields such as its amount, so it can't be read although the reply is valid
  // JSON.
  const { seen } = fakeServer(() => json({ payment: { id: 'p1', status: 'pending' } }));
  await press('شراء بطاقة هدية');
  screen.getByText('حدث خطأ من جهتنا. حاول مجددًا بعد قليل.');
  expect(screen.queryByText('اشتريت البطاقة؛ رمزها في القائمة.')).toBeNull();
  // Longer than the second after which a press counts as a new purchase in the gift card test.
  // Here the request must stay the same, because the first one never succeeded.
  await wait(2000);
  await press('شراء بطاقة هدية');
  // Checks two things at once: exactly two requests were sent, and the second body equals the
  // first.
  expect(seen.map(({ body }) => body)).toEqual([seen[0]?.body, seen[0]?.body]);
});
