/*
 * Plays a shop and a buyer on two phones against one marketplace, so what one does must appear on
 * the other. The shop's imported price is the base of its deal, the deal's price goes into the
 * buyer's order, and that order is paid, shipped, received, disputed and partly refunded. The
 * steps build on each other in this order, and the phones are started again to move to another
 * page. At the end the marketplace's own records are compared with what the phones showed.
 */
import { createMarketplace } from '../../server/marketplace';
import { visitorsOf } from '../../src/testing/visitors';
import { Phone } from './phone';
import { expect, test } from './test';

/**
 * Amounts are in hundredths of a pound, so 25,000 EGP is 2_500_000.
 */
interface Order {
  id: string;
  total: number;
  refunded: number;
  status: string;
  lines: { title: string }[];
}

test('a shop imports prices and starts a deal; a buyer orders from two shops and returns one piece', async () => {
  // The marketplace's clock adds this on each reading, so a later assignment moves its time
  // without waiting.
  let passedMs = 0;
  // A marketplace of its own, because this test leaves orders and new prices behind.
  const marketplace = createMarketplace({ now: () => Date.now() + passedMs });
  const [shop, buyer] = [new Phone({ marketplace }), new Phone({ marketplace })];
  const people = visitorsOf(marketplace);
  const ordersOf = async (as: 'buyer' | 'seller'): Promise<Order[]> =>
    (await people[as].call('studio')).orders;

  await shop.open('/studio?section=inventory', { as: 'seller' });
  await shop.press('استيراد أسعار وكميات CSV');
  const csvField = 'الصق البيانات بالأعمدة offer,price,stock';
  await shop.type(csvField, 'offer,price,stock\nwh-1000xm5-1,١٤٠٠٠,٣٠\nno-such,1,1');
  await shop.press('حفظ ومتابعة');
  await shop.shows('سطر 3: العرض غير موجود أو الرمز غير فريد.');
  await shop.type(csvField, 'offer,price,stock\nwh-1000xm5-1,١٤٠٠٠,٣٠\niphone-13-1,24000,7');
  await shop.press('حفظ ومتابعة');
  await shop.press('تأكيد الأسطر المختارة');
  await shop.shows('WH-1000X-1 · 30 قطعة · 14,000 EGP');
  shop.start('/seller-tools?section=offers');
  await shop.press('المتجر');
  await shop.press('فؤاد للإلكترونيات');
  await shop.press('عرض برق');
  await shop.type('سعر العرض (ج.م)', '12500');
  await shop.press('حفظ');
  await shop.shows(/12,500 EGP/);
  passedMs = 2 * 60_000;

  await buyer.open('/studio?product=corner-6', { as: 'buyer' });
  await buyer.press('أضف للسلة');
  await buyer.shows('في السلة: 1');
  buyer.start('/studio?product=wh-1000xm5&seller=2');
  await buyer.shows('عرض برق: 12,500 EGP بدل 14,000 EGP');
  await buyer.press('أضف للسلة');
  await buyer.shows('في السلة: 1');
  await buyer.press('أضف للسلة');
  // The number in the cart's button counts products, not pieces: one sofa and two headphones give
  // 2.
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
  // Two headphones at the deal's price; then a sofa with delivery to Cairo, minus 100 points.
  await buyer.shows('الإجمالي 25,000 EGP');
  await buyer.shows('الإجمالي 38,940 EGP');
  await buyer.press('دفع تجريبي');
  await buyer.press('تأكيد الطلب التجريبي بالسعر المعروض');
  await buyer.press('محاكاة دفع ناجح');
  await buyer.shows('تم الدفع بنجاح');

  // The two newest orders come last, in the order in which their products went into the cart.
  const [sofa, headphones] = (await ordersOf('buyer')).slice(-2);
  expect([headphones?.total, sofa?.total]).toEqual([2_500_000, 3_894_000]);
  shop.start('/studio?section=orders');
  await shop.shows('الإجمالي 25,000 EGP');
  await shop.press('تأكيد الشحن التجريبي');
  await shop.shows('تم الشحن تجريبيًا');

  buyer.start('/studio?section=orders');
  await buyer.press('وصل الطلب التجريبي');
  await buyer.press('مشكلة أو طلب إرجاع');
  await buyer.type('اشرح المشكلة (10 أحرف على الأقل)', 'واحدة من السماعتين لا تشحن.');
  await buyer.press('حفظ ومتابعة');
  await buyer.shows('سبب النزاع: واحدة من السماعتين لا تشحن.');
  shop.start('/studio?section=orders');
  await shop.press('استرداد عناصر — معاينة');
  await shop.shows('يُرد للمشتري 12,500 EGP');
  await shop.press('حفظ ومتابعة');
  // Half of the price of the two headphones.
  await shop.shows('مسترد تجريبيًا 12,500 EGP');
  buyer.start('/studio?section=orders');
  await buyer.shows('مسترد تجريبيًا 12,500 EGP');

  const order = (await ordersOf('seller')).find(({ id }) => id === headphones?.id);
  // A partial refund leaves the total and the status as they were; just the refunded amount grows.
  expect(order).toMatchObject({ total: 2_500_000, refunded: 1_250_000, status: 'delivered' });
  expect([...shop.faults, ...buyer.faults]).toEqual([]);
});
