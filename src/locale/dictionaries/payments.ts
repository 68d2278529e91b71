import type { Phrases } from './phrases';

/** Ordering and paying. */
export const PAYMENT_PHRASES: Phrases = {
  'اطلب المنتج وادفع عند الاستلام': 'Order it and pay on delivery',
  'طلب المنتج': 'Order this item',
  الهاتف: 'Phone',
  'عنوان الاستلام بالتفصيل': 'Full delivery address',
  'تأكيد الطلب': 'Place order',
  'طريقة الدفع: نقدًا عند الاستلام': 'Payment: cash on delivery',
  'تم إرسال طلبك بنجاح': 'Your order was sent',
  'رقم الطلب: {0}': 'Order number: {0}',
  'عرض طلباتي': 'See my orders',
  'ليس لديك طلبات بعد': 'You have no orders yet',
  'طلب جديد': 'New order',
  'في انتظار التأكيد': 'Awaiting confirmation',
  'أكمل الاسم ورقم الهاتف مع رمز الدولة والعنوان بالتفصيل.':
    'Enter your name, your phone number with its country code, and your full address.',
  'لا يمكن الطلب من هذا المعلن.': 'You can’t order from this seller.',
  'لم يعد هذا المنتج متاحًا للطلب.': 'This item can no longer be ordered.',
  'تغيّر عنوان طلب على إعلانك': 'An order for your listing has a new address',
  'طلب جديد على إعلانك، والدفع عند الاستلام': 'New cash-on-delivery order for your listing',

  // The payment page
  'المشتريات الرقمية غير متاحة في هذه النسخة.':
    'Digital purchases are not available in this version.',
  'بانتظار إكمال الدفع': 'Waiting for your payment',
  'تم الدفع بنجاح': 'Paid',
  'تم تأكيد الطلب — الدفع عند الاستلام': 'Order confirmed — pay on delivery',
  'لم يكتمل الدفع': 'The payment did not go through',
  'انتهت مهلة الدفع': 'The time to pay has run out',
  'أُلغيت العملية': 'Payment cancelled',
  'رُد المبلغ': 'Refunded',
  'أكمل الدفع في صفحة الدفع الآمنة ثم ارجع للتطبيق؛ تتحدث الحالة تلقائيًا.':
    'Finish paying on the secure payment page, then come back: this page updates by itself.',
  'فتح صفحة الدفع': 'Open the payment page',
  'ادفع في أي منفذ فوري أو من تطبيق myFawry أو تطبيق البنك بهذا الرقم المرجعي:':
    'Pay at any Fawry outlet, in the myFawry app or in your bank’s app with this reference number:',
  'صالح حتى {0}': 'Valid until {0}',
  'حوّل المبلغ بالضبط عبر تطبيق إنستاباي إلى:': 'Transfer the exact amount in the InstaPay app to:',
  'باسم: {0} · المبلغ: {1}': 'Name: {0} · Amount: {1}',
  'استلمنا رقم التحويل ({0}). يؤكده فريق المالية خلال ساعات العمل.':
    'We have your transfer number ({0}). Our finance team confirms it during working hours.',
  'رقم عملية التحويل من إيصال إنستاباي': 'Transaction number on the InstaPay receipt',
  'أرسلت التحويل': 'I sent the transfer',
  'إلغاء العملية': 'Cancel payment',
  'بيئة التطوير: دفع تجريبي لا يخصم أموالًا.': 'Development: a test payment that takes no money.',
  'محاكاة دفع ناجح': 'Simulate a payment',
  'محاكاة رفض': 'Simulate a refusal',
  'مشاركة / نسخ': 'Share / copy',

  // Promotion
  'الترويج المدفوع غير متاح بعد': 'Paid promotion is not available yet',
  'يمكنك ترويج إعلاناتك فقط': 'You can only promote your own listings',
  'إعلانك مميز': 'Your listing is featured',
  'إعلانك مميز حتى {0}': 'Your listing is featured until {0}',
  'التحديث التلقائي: متبقٍ {0} مرات، التالي {1}': 'Automatic bumps: {0} left, next {1}',
  'وسيلة الدفع': 'Payment method',
  'كوبون تافريو (اختياري)': 'Tavrio coupon (optional)',
  'يرفع إعلانك لأعلى القائمة كل يوم لمدة {0} أيام.':
    'Lifts your listing to the top of the list every day for {0} days.',
  'يرفع إعلانك لأعلى القائمة الآن كأنه جديد.':
    'Lifts your listing to the top of the list now, as if it were new.',
  'يظهر في شريط المميز وأعلى النتائج لمدة {0} يومًا.':
    'Shows in the featured strip and above the results for {0} days.',
  'شراء — {0}': 'Buy — {0}',
  'تم تفعيل الترويج.': 'The promotion is on.',
  'الأسعار شاملة ضريبة القيمة المضافة وتصلك فاتورة في «المحفظة والمدفوعات».':
    'Prices include VAT; you get an invoice in “Wallet & payments”.',

  // What the service says
  'بطاقة بنكية': 'Bank card',
  'محفظة موبايل': 'Mobile wallet',
  'تحويل من محفظة موبايل': 'Transfer from a mobile wallet',
  'منافذ فوري': 'Fawry outlets',
  إنستاباي: 'InstaPay',
  'رصيد تافريو': 'Tavrio balance',
  'دفع تجريبي': 'Test payment',
  'تافريو للتجارة': 'Tavrio Trading',
  'انتهت هذه العملية من قبل.': 'This payment has already ended.',
  'اختر وسيلة الدفع.': 'Choose a payment method.',
  'رصيدك لا يكفي. اختر وسيلة دفع أخرى.': 'Your balance is too low. Choose another method.',
  'لا ننتظر تحويلًا لهذه العملية.': 'No transfer is due for this payment.',
  'اكتب رقم عملية التحويل كاملًا.': 'Enter the whole transaction number.',
  'رقم التحويل هذا مسجل لعملية أخرى.': 'This transaction number belongs to another payment.',
  'وصل تحويلك وتم الدفع': 'Your transfer has arrived',
  'عملية الدفع غير موجودة.': 'There is no such payment.',
  'أرسلت التحويل بالفعل، ولا يمكن إلغاء العملية.':
    'You have already sent the transfer, so the payment can’t be cancelled.',
  'الطلب غير مكتمل. حدّث التطبيق وحاول مجددًا.':
    'The request is incomplete. Update the app and try again.',
  'استُخدم رقم هذا الطلب من قبل.': 'This request number has been used before.',
  'هذه ليست عملية تجريبية.': 'This is not a test payment.',
  'رفع الإعلان الآن': 'Bump now',
  'رفع يومي لأسبوع': 'Daily bump for a week',
  'تمييز لأسبوع': 'Featured for a week',
  'تمييز لشهر': 'Featured for a month',
  'هذا الكوبون غير صالح.': 'This coupon is not valid.',
  'استخدمت هذا الكوبون من قبل.': 'You have used this coupon before.',
  'اختر باقة ترويج.': 'Choose a promotion.',
  'الترويج المدفوع غير متاح في هذا السوق بعد.':
    'Paid promotion is not available in this market yet.',
  'يمكن ترويج الإعلانات النشطة فقط.': 'Only active listings can be promoted.',

  // Protected purchase
  'شحن الصفقة': 'Ship the deal',
  'الشراء المحمي غير متاح بعد': 'Protected purchase is not available yet',
  'اتفق مع البائع وعاين المنتج قبل أي دفع.':
    'Agree with the seller and see the item before you pay anything.',
  'الشراء المحمي غير متاح لهذا الإعلان': 'Protected purchase is not available for this listing',
  'توصيل من البائع المعتمد للمنزل': 'Home delivery by the certified seller',
  'استلام يدًا بيد': 'Hand to hand',
  'شحن عبر شركة الشحن': 'By courier',
  'شحن عبر شركة الشحن (+{0})': 'By courier (+{0})',
  'رسوم الحماية: {0}': 'Protection fee: {0}',
  'السعر هو العرض المتفق عليه في المحادثة.': 'This is the price you agreed on in the chat.',
  'يُحجز المبلغ لدى تافريو ولا يصل للبائع حتى تؤكد الاستلام، أو بعد {0} أيام من التسليم دون اعتراض. يمكنك فتح نزاع قبل ذلك.':
    'Tavrio holds the money. The seller gets it once you confirm that the item arrived, or {0} days after delivery if you don’t object. Until then you can open a dispute.',
  'بائع معتمد: توصيل للمنزل وإمكانية الإرجاع خلال {0} أيام من الاستلام.':
    'Certified seller: home delivery, and returns within {0} days.',
  'عنوان التسليم بالتفصيل': 'Full delivery address',
  'هاتف الاستلام': 'Phone for the delivery',
  الإجمالي: 'Total',
  'ادفع وأحجز المبلغ لدى تافريو': 'Pay, and let Tavrio hold the money',
  'الشحن عبر شركة الشحن غير مفعّل بعد': 'Courier shipping is not available yet',
  'سلّم المنتج للمشتري يدويًا ثم اضغط «تم التسليم» من «صفقاتي المحمية».':
    'Hand the item over yourself, then press “Delivered” in “My protected deals”.',
  'اختار المشتري الشحن عبر شركة الشحن. بموافقتك تُنشأ بوليصة شحن ويأتي المندوب لاستلام المنتج منك، ويُتابع الطرفان التتبع.':
    'The buyer chose the courier. Once you agree, a shipment is created, the courier fetches the item from you, and both of you can follow it.',
  'عنوان الاستلام منك بالتفصيل': 'Full pickup address',
  'مدينة المشتري (للتوجيه)': 'The buyer’s city (for routing)',
  'أوافق — أنشئ الشحنة': 'I agree — create the shipment',
  'أُنشئت الشحنة — رقم التتبع: {0}': 'Shipment created — tracking number: {0}',
  'رجوع لصفقاتي': 'Back to my deals',
  تقسيط: 'Instalments',
  '3 أشهر': '3 months',
  '6 أشهر': '6 months',
  '12 شهرًا': '12 months',
  'اشترى أحدهم إعلانك بحماية تافريو، والمبلغ محجوز لك':
    'Your listing was bought with protection: the money is held for you',
  'مشترياتك في الطريق. رقم التتبع: {0}': 'Your purchase is on its way. Tracking number: {0}',
  'لا يمكن الشراء من هذا المعلن.': 'You can’t buy from this seller.',
  'اختر طريقة الاستلام.': 'Choose how you get the item.',
  'اختر خطة التقسيط.': 'Choose an instalment plan.',
  'الصفقة غير موجودة.': 'There is no such deal.',
  'لم يختر المشتري شركة الشحن.': 'The buyer did not choose the courier.',
  'اكتب عنوان الاستلام منك بالتفصيل.': 'Enter your full pickup address.',
  'اكتب عنوان التسليم بالتفصيل.': 'Enter the full delivery address.',

  // The money that is kept, and protected deals
  'المحفظة والمدفوعات': 'Wallet & payments',
  'المدفوعات داخل تافريو غير متاحة بعد': 'Payments inside Tavrio are not available yet',
  'اتفق مع المعلن مباشرة وعاين المنتج قبل أي دفع.':
    'Agree with the advertiser directly and see the item before you pay anything.',
  'المدفوعات غير مفعّلة بعد': 'Payments are not switched on yet',
  'رصيد المحفظة': 'Wallet balance',
  'أرباح متاحة {0} · محجوزة {1}': 'Earnings: {0} available · {1} held',
  'صفقاتي المحمية': 'My protected deals',
  'يبقى المبلغ لدى تافريو حتى تؤكد الاستلام. إن وجدت مشكلة افتح نزاعًا قبل التأكيد.':
    'Tavrio keeps the money until you confirm that the item arrived. If something is wrong, open a dispute before you confirm.',
  'لا صفقات محمية بعد': 'No protected deals yet',
  'ابدأ من صفحة أي إعلان: «اشترِ بحماية تافريو».':
    'Start on the page of any listing: “Buy with Tavrio protection”.',
  'البائع: {0}': 'Seller: {0}',
  'المشتري: {0}': 'Buyer: {0}',
  'ضمان إرجاع 7 أيام': '7-day returns',
  'تم التسليم / الشحن': 'Handed over / shipped',
  'اعتذار عن البيع ورد المبلغ': 'Call off the sale and refund',
  'استلمت المنتج وهو مطابق': 'I have the item, as described',
  'سبب الإرجاع': 'Reason for the return',
  'اشرح المشكلة': 'Describe the problem',
  'فتح نزاع': 'Open a dispute',
  'طلب إرجاع ضمن الضمان': 'Ask for a return under the guarantee',
  'أُبلغ المشتري.': 'The buyer has been told.',
  'أُلغيت الصفقة ورُد المبلغ للمشتري.': 'The deal is off and the buyer has the money back.',
  'شكرًا! تم تأكيد الاستلام.': 'Thank you! Receipt confirmed.',
  'وصل طلبك لفريق تافريو وجُمّد المبلغ.': 'Tavrio’s team has your request and the money is frozen.',
  'سُلّم/شُحن': 'Handed over/shipped',
  وصل: 'Arrived',
  متاح: 'Available',
  نزاع: 'Disputed',
  'طلب إرجاع': 'Return requested',
  'جارٍ الاسترداد': 'Being refunded',
  مسترد: 'Refunded',
  'لا يمكن رد مبلغ هذه العملية.': 'This payment can’t be refunded.',
  'تغيّرت حالة الصفقة، ولم تعد هذه الخطوة ممكنة.':
    'The deal has moved on, and this step is no longer possible.',
  'هذه الخطوة للطرف الآخر في الصفقة.': 'This step belongs to the other side of the deal.',
  'لا يشمل ضمان الإرجاع هذه الصفقة.': 'This deal carries no return guarantee.',
  'اشرح المشكلة في 10 أحرف على الأقل.': 'Describe the problem in at least 10 characters.',
  'أصبح ثمن إعلانك متاحًا في أرباحك': 'The price of your listing is now in your earnings',
  'فتح المشتري نزاعًا، وجُمّد المبلغ': 'The buyer opened a dispute, and the money is frozen',
  'طلب المشتري إرجاع ما اشتراه': 'The buyer asks to return the item',
  'رُد إليك مبلغ الصفقة': 'The money of your deal was returned to you',
  'رُد مبلغ الصفقة إلى المشتري': 'The money of the deal was returned to the buyer',
  'سلّم البائع مشترياتك أو شحنها. أكّد الاستلام بعد المعاينة':
    'The seller handed over or shipped your purchase. Check it, then confirm that you have it',
  'اعتذر البائع عن البيع ورُد إليك المبلغ':
    'The seller called off the sale, and you have your money back',
  'أكّد المشتري الاستلام، والمبلغ محجوز حتى تنتهي مدة الإرجاع':
    'The buyer has the item; the money is held until the time for returns is over',
};
