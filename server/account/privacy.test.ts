/** @jest-environment node */
import { readOrders } from '@/core/wire/orders';
import { readPaymentsOverview } from '@/core/wire/paymentsOverview';
import { shopper, visitorsOf } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';

const amountsOf = (payments: { amount: number }[]) => payments.map(({ amount }) => amount);
const totalsOf = (orders: { total: number }[]) => orders.map(({ total }) => total);
const inPounds = (amounts: number[]) => amounts.map((amount) => amount / 100);

test('the data export contains every order and payment that the app shows, in pounds', async () => {
  const { buyer, seller } = visitorsOf(createMarketplace());
  const { orders, payments } = await buyer.call('privacy');
  const inCash = readOrders(await buyer.call('orders'));
  const { deals, intents } = readPaymentsOverview(await buyer.call('payments'));
  // Shop orders aren't part of the payments overview, so they come from the studio.
  const fromShops = (await shopper(buyer).studio()).orders;
  // The order matters: cash orders, then protected deals, then shop orders, as the export joins
  // them. Cash totals are in pounds already, while the other two are in hundredths. The overview
  // lists deals in the opposite order to the export, so they are reversed.
  expect(totalsOf(orders)).toEqual([
    ...totalsOf(inCash),
    ...inPounds(amountsOf(deals).toReversed()),
    ...inPounds(totalsOf(fromShops)),
  ]);
  expect(amountsOf(payments)).toEqual(inPounds(amountsOf(intents).toReversed()));

  const sales = readPaymentsOverview(await seller.call('payments')).deals;
  const exportedTotals = totalsOf((await seller.call('privacy')).orders);
  // This checks only that the deals are among the exported totals, because the export also covers
  // cash and shop sales.
  expect(exportedTotals).toEqual(expect.arrayContaining(inPounds(amountsOf(sales))));
});
