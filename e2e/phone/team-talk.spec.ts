/*
 * Lets a buyer and a store on two phones of one marketplace agree on a price in their
 * conversation, and follows that price into the buyer's checkout. The store's proposal waits for
 * the buyer to accept it, so the steps alternate between the phones.
 */
import { createMarketplace } from '../../server/marketplace';
import { Phone } from './phone';
import { expect, test } from './test';

test('a buyer asks a store about an offer, agrees on its price, and the cart charges that', async () => {
  // A marketplace of its own, because this test leaves messages behind.
  const marketplace = createMarketplace();
  const [buyer, store] = [new Phone({ marketplace }), new Phone({ marketplace })];

  await buyer.open('/studio?product=cfi-2000', { as: 'buyer' });
  await buyer.press('أضف للسلة');
  await buyer.press('تواصل مع فريق المتجر');
  await buyer.type('رسالة للفريق / المشتري', 'هل يوجد سعر أفضل للاستلام اليوم؟');
  await buyer.press('إرسال');

  await store.open('/operations', { as: 'seller' });
  await store.shows('هل يوجد سعر أفضل للاستلام اليوم؟');
  await store.press('تثبيت تفاصيل الصفقة');
  // Arabic digits with the Arabic decimal sign, to be read as 29,999.5.
  await store.type('سعر الوحدة', '٢٩٩٩٩٫٥');
  await store.type('التسليم والشروط', 'شحن اليوم بعد الفحص');
  await store.press('حفظ');
  await store.shows(/29,999\.5 EGP × 1/);
  await store.shows(/بانتظار المشتري/);

  buyer.start('/operations');
  await buyer.press('أوافق على التفاصيل');
  await buyer.shows(/وافق المشتري/);
  buyer.start('/studio?section=cart');
  await buyer.press('مراجعة وإتمام طلب المعاينة');
  await buyer.type('عنوان التسليم / مكان الاستلام', 'مدينة نصر، شارع مكرم عبيد 12');
  await buyer.press('حفظ ومتابعة');
  // The product went into the cart before the deal, so the agreed price must replace the one it
  // had.
  await buyer.shows(/29,999\.5 EGP/);
  expect([...buyer.faults, ...store.faults]).toEqual([]);
});
