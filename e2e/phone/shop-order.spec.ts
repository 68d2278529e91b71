import { createMarketplace } from '../../server/marketplace';
import { secretsOf } from '../visit';
import { Phone } from './phone';
import { expect, test } from './test';

test('an order whose answer was lost is placed and paid once, however often it is sent', async () => {
  // Its own: the order stays.
  const marketplace = createMarketplace();
  const phone = new Phone({ marketplace });
  const secrets = new Map(await secretsOf({ as: 'buyer' }, marketplace));
  const ask = async (path: string, body?: object) => {
    const headers = { authorization: `Bearer ${secrets.get('zelqa.market.token')}` };
    const sent = body && { method: 'POST', body: JSON.stringify(body) };
    const request = new Request(`http://market/api/${path}`, { headers, ...sent });
    return (await marketplace.fetch(request)).json();
  };
  const orders = async () => (await ask('m/studio')).orders.length;
  const balance = async () => (await ask('m/payments')).balances.wallet;
  const topUp = { requestId: 'top-up', action: 'topup', amount: 200_000, method: 'devtest' };
  const { payment } = await ask('m/payments', topUp);
  await ask('payments/devtest', { id: payment.id, outcome: 'paid' });
  const [ordersBefore, balanceBefore] = [await orders(), await balance()];

  await phone.open('/studio?product=dress-layla', { as: 'buyer' });
  await phone.press('أضف للسلة');
  await phone.press('السلة (1)');
  await phone.press('مراجعة وإتمام طلب المعاينة');
  await phone.type('عنوان التسليم / مكان الاستلام', 'مدينة نصر، شارع مكرم عبيد 12');
  await phone.press('حفظ ومتابعة');
  await phone.press('رصيد تافريو');

  const heal = marketplace.misbehave({ path: '/api/m/studio', method: 'POST', how: 'lost' });
  await phone.press('تأكيد الطلب التجريبي بالسعر المعروض');
  await phone.wait(20_000);
  heal();
  await phone.press('تأكيد الطلب التجريبي بالسعر المعروض');
  await phone.shows('الدفع: رصيد المحفظة — مدفوع');

  expect(await orders()).toBe(ordersBefore + 1);
  expect(await balance()).toBe(balanceBefore - 120_500);
  expect(phone.faults).toEqual([]);
});
