/*
 * Places an order from the wallet while the reply to it is lost, sends it again, and checks that
 * one order and one charge result. The phone and the direct calls share one marketplace, so the
 * calls can fill the wallet beforehand and count orders and money afterwards without the app.
 */
import { createMarketplace } from '../../server/marketplace';
import { visitorsOf } from '../../src/testing/visitors';
import { Phone } from './phone';
import { expect, test } from './test';

test('an order whose reply was lost is placed and paid only once when it is sent again', async () => {
  // A marketplace of its own, because this test leaves an order behind.
  const marketplace = createMarketplace();
  const phone = new Phone({ marketplace });
  const { call } = visitorsOf(marketplace).buyer;
  const countOrders = async () => (await call('studio')).orders.length;
  const readBalance = async () => (await call('payments')).balances.wallet;
  const topUp = { requestId: 'top-up', action: 'topup', amount: 200_000, method: 'devtest' };
  const { payment } = await call('payments', topUp);
  await call('/api/payments/devtest', { id: payment.id, outcome: 'paid' });
  // Read after the top-up is paid, so that the difference at the end is the order's price alone.
  const [ordersBefore, balanceBefore] = [await countOrders(), await readBalance()];

  await phone.open('/studio?product=dress-layla', { as: 'buyer' });
  await phone.press('أضف للسلة');
  await phone.press('السلة (1)');
  await phone.press('مراجعة وإتمام طلب المعاينة');
  await phone.type('عنوان التسليم / مكان الاستلام', 'مدينة نصر، شارع مكرم عبيد 12');
  await phone.press('حفظ ومتابعة');
  await phone.press('رصيد تافريو');

  const heal = marketplace.misbehave({ path: '/api/m/studio', method: 'POST', how: 'lost' });
  await phone.press('تأكيد الطلب بالسعر المعروض');
  await phone.wait(20_000);
  heal();
  await phone.press('تأكيد الطلب بالسعر المعروض');
  await phone.shows('الدفع: رصيد المحفظة — مدفوع');

  expect(await countOrders()).toBe(ordersBefore + 1);
  // Amounts are in hundredths of a pound: 120_500 is 1,205 EGP, and a second charge would take
  // away 241_000.
  expect(await readBalance()).toBe(balanceBefore - 120_500);
  expect(phone.faults).toEqual([]);
});
