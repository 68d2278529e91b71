import { createMarketplace } from '../../server/marketplace';
import { visitorsOf } from '../../src/testing/visitors';
import { Phone } from './phone';
import { expect, test } from './test';

interface Order {
  id: string;
  total: number;
  refunded: number;
  status: string;
  lines: { title: string }[];
}

test('a shop mends its prices and starts a deal; a buyer orders from two shops and returns a piece', async () => {
  let passed = 0;
  // Its own: orders and prices stay.
  const marketplace = createMarketplace({ now: () => Date.now() + passed });
  const [shop, buyer] = [new Phone({ marketplace }), new Phone({ marketplace })];
  const people = visitorsOf(marketplace);
  const ordersOf = async (as: 'buyer' | 'seller'): Promise<Order[]> =>
    (await people[as].call('studio')).orders;

  await shop.open('/studio?section=inventory', { as: 'seller' });
  await shop.press('استيراد أسعار وكميات CSV');
  const csv = 'الصق البيانات بالأعمدة offer,price,stock';
  await shop.type(csv, 'offer,price,stock\n4000d-airflow-1,٤٨٠٠,٣٠\nno-such,1,1');
  await shop.press('حفظ ومتابعة');
  await shop.shows('سطر 3: العرض غير موجود أو الرمز غير فريد.');
  await shop.type(csv, 'offer,price,stock\n4000d-airflow-1,٤٨٠٠,٣٠\niphone-13-1,24000,7');
  await shop.press('حفظ ومتابعة');
  await shop.press('تأكيد الأسطر المختارة');
  await shop.shows('4000DAIR-1 · 30 قطعة · 4,800 EGP');
  shop.start('/seller-tools?section=offers');
  await shop.press('عرض برق');
  await shop.type('سعر العرض (ج.م)', '4200');
  await shop.press('حفظ');
  await shop.shows(/4,200 EGP/);
  passed = 2 * 60_000;

  await buyer.open('/studio?product=corner-6', { as: 'buyer' });
  await buyer.press('أضف للسلة');
  await buyer.shows('في السلة: 1');
  buyer.start('/studio?product=4000d-airflow&seller=2');
  await buyer.shows('عرض برق: 4,200 EGP بدل 4,800 EGP');
  await buyer.press('أضف للسلة');
  await buyer.shows('في السلة: 1');
  await buyer.press('أضف للسلة');
  await buyer.press('السلة (2)');
  await buyer.press('محافظة التوصيل');
  await buyer.press('القاهرة');
  await buyer.press('التركيب والتجميع');
  await buyer.press('موعد توصيل القطع الكبيرة');
  await buyer.press(/متاح\)$/);
  await buyer.type('عدد النقاط المراد استخدامها', '100');
  await buyer.press('مراجعة وإتمام طلب المعاينة');
  await buyer.type('عنوان التسليم / مكان الاستلام', 'مدينة نصر، شارع مكرم عبيد 12');
  await buyer.press('حفظ ومتابعة');
  // Each with its way to Cairo: a sofa, less 100 points, and two computer cases in the deal.
  await buyer.shows('الإجمالي 8,445 EGP');
  await buyer.shows('الإجمالي 38,940 EGP');
  await buyer.press('دفع تجريبي');
  await buyer.press('تأكيد الطلب التجريبي بالسعر المعروض');
  await buyer.press('محاكاة دفع ناجح');
  await buyer.shows('تم الدفع بنجاح');

  const [sofa, cases] = (await ordersOf('buyer')).slice(-2);
  expect([cases?.total, sofa?.total]).toEqual([844_500, 3_894_000]);
  shop.start('/studio?section=orders');
  await shop.shows('الإجمالي 8,445 EGP');
  await shop.press('تأكيد الشحن التجريبي');
  await shop.shows('تم الشحن تجريبيًا');

  buyer.start('/studio?section=orders');
  await buyer.press('وصل الطلب التجريبي');
  await buyer.press('مشكلة أو طلب إرجاع');
  await buyer.type('اشرح المشكلة (10 أحرف على الأقل)', 'جانب أحد الصندوقين مكسور.');
  await buyer.press('حفظ ومتابعة');
  await buyer.shows('سبب النزاع: جانب أحد الصندوقين مكسور.');
  shop.start('/studio?section=orders');
  await shop.press('استرداد عناصر — معاينة');
  await shop.shows('يُرد للمشتري 4,200 EGP');
  await shop.press('حفظ ومتابعة');
  // Half of what was paid for the two.
  await shop.shows('مسترد تجريبيًا 4,200 EGP');
  buyer.start('/studio?section=orders');
  await buyer.shows('مسترد تجريبيًا 4,200 EGP');

  const own = (await ordersOf('seller')).find(({ id }) => id === cases?.id);
  expect(own).toMatchObject({ total: 844_500, refunded: 420_000, status: 'delivered' });
  expect([...shop.faults, ...buyer.faults]).toEqual([]);
});
