import type { Phrases } from './phrases';

/** Campaigns and bundles, ties to other systems, and companies that prove who they are. */
export const BUSINESS_PHRASES: Phrases = {
  'الترويج محاكاة بلا دفع. تُحتسب زيارة تفاصيل المنتج مرة لكل حساب يوميًا، بقيمة تجريبية 0.10 من عملة العرض، ضمن الميزانية اليومية والكلية.':
    'Promotion is a simulation without payment. A visit to the product’s details counts once a day for each account, at a test price of 0.10 in the offer’s currency, within the daily and total budgets.',
  'أضف عروضًا إلى مخزونك أولًا، أو اطلب صلاحية مدير النشاط.':
    'Add offers to your inventory first, or ask to become a manager of the business.',
  'مسار البحث والشراء': 'From search to order',
  'فتح من نتائج البحث': 'Opened from search',
  'فتح التفاصيل': 'Details opened',
  'محاولات تواصل': 'Contact attempts',
  'مسارات انتهت بطلب': 'Journeys that ended in an order',
  'آخر 90 يومًا أو فترة الباقة الأقصر. أعداد مسارات مستقلة، وليست نسبة تحويل أو أشخاصًا فريدين. تشمل الإعلانات والكتالوج؛ لا تعرض هوية الباحثين. بيانات التواصل تعني ضغط الزر ولا تؤكد حدوث مكالمة.':
    'The last 90 days, or your plan’s shorter period. Separate journeys, not a conversion rate or single people. Listings and catalogue count; nobody’s identity is shown. A contact means that the button was pressed, not that a call took place.',
  'حملة جديدة': 'New campaign',
  'حزمة جديدة': 'New bundle',
  'مدة العرض بالأيام (1–180)': 'Length in days (1–180)',
  'اختر مدة من 1 إلى 180 يومًا.': 'Choose from 1 to 180 days.',
  'المنتج المراد ترويجه': 'Product to promote',
  'الميزانية الكلية التجريبية': 'Total test budget',
  'الحد اليومي التجريبي': 'Daily test limit',
  'أوافق وأنشئ حملة تجريبية': 'Agree and start the trial',
  'اختر من 2 إلى 8 منتجات من المتجر والسوق نفسيهما.':
    'Choose 2 to 8 products of the same store and market.',
  'الكمية في الحزمة': 'Quantity in the bundle',
  'خصم الحزمة % (1–30)': 'Bundle discount % (1–30)',
  'يُطبق أفضل خصم حزمة على الكميات المطابقة. الكوبون الصالح له الأولوية؛ لا يجتمع الخصمان.':
    'The best bundle discount applies to matching quantities. A valid coupon goes first; the two never add up.',
  'حفظ الحزمة': 'Save bundle',
  متوقفة: 'Paused',
  'المستهلك التجريبي {0} / {1}': 'Test budget spent {0} / {1}',
  'الحد اليومي {0}': 'Daily limit {0}',
  'زيارات {0} · تواصل {1} · طلبات {2}': 'Visits {0} · contacts {1} · orders {2}',
  'مبيعات مكتملة منسوبة للحملة بعد المرتجعات: {0}':
    'Completed sales from this campaign, after returns: {0}',
  'الإسناد لآخر زيارة مروّجة خلال 7 أيام قبل الطلب. الطلبات تشمل الملغى؛ المبيعات تشمل المكتمل فقط.':
    'An order belongs to the last promoted visit of the 7 days before it. Orders include cancelled ones; sales only completed ones.',
  'إيقاف الحملة': 'Pause campaign',
  'استئناف الحملة': 'Resume campaign',
  'إيقاف الحزمة': 'Pause bundle',
  'استئناف الحزمة': 'Resume bundle',
  'أدخل رقمًا صحيحًا ضمن الحدود.': 'Enter a whole number within the limits.',
  'راجع بداية العرض ونهايته؛ الحد الأقصى 180 يومًا.':
    'Check the start and the end; 180 days is the longest.',
  'وافق على ميزانية الترويج التجريبية أولًا.': 'Agree to the test budget first.',
  'الحملة غير متاحة.': 'This campaign isn’t available.',
  'العرض غير متاح.': 'This offer isn’t available.',
  'اختر من 2 إلى 8 منتجات للحزمة.': 'Choose 2 to 8 products for the bundle.',
  'منتج غير صالح.': 'That product isn’t valid.',
  'لا تكرر المنتج داخل الحزمة.': 'Each product can stand in a bundle once.',
  'منتجات الحزمة يجب أن تتبع البائع والمتجر والسوق والعملة نفسها.':
    'A bundle’s products share seller, store, market and currency.',
  'الحزمة غير متاحة.': 'This bundle isn’t available.',

  // Ties to other systems
  'ربط اختياري لمالك المنتجات. المفاتيح تخص مخزون حسابك فقط، وتنتهي بعد 90 يومًا. الأسعار بوحدة العملة الصغرى؛ 100 تعني وحدة نقدية واحدة.':
    'Optional, for whoever owns the products. Keys open your account’s inventory only, and end after 90 days. Prices are in minor units: 100 is one unit of the currency.',
  'مفاتيح API': 'API keys',
  'اسم الربط': 'Name',
  'ما يسمح به المفتاح': 'What the key allows',
  'قراءة فقط': 'Read only',
  'قراءة وتعديل': 'Read and change',
  'إنشاء مفتاح لمدة 90 يومًا': 'Create a key for 90 days',
  'احفظ السر الآن؛ يظهر مرة واحدة ولا يُسترجع. لا تشاركه في محادثة.':
    'Save the secret now: it is shown once and can’t be had again. Never share it in a chat.',
  'تم الحفظ — إخفاء السر': 'Saved — hide the secret',
  ملغى: 'Revoked',
  نشط: 'Active',
  'إلغاء المفتاح': 'Revoke key',
  'إشعارات تغييرات المخزون': 'Notices of stock changes',
  'تُرسل الأسعار والكميات ورمز المنتج إلى عنوانك عبر HTTPS، مع توقيع HMAC. لا تُرسل تكاليفك أو بيانات العملاء. قد يتكرر التسليم؛ تجاهل معرف الحدث المعالج سابقًا.':
    'Prices, quantities and product codes go to your address over HTTPS, signed with HMAC. Your costs and your customers’ data don’t. A delivery may come twice: ignore an event id that you have handled.',
  'عنوان Webhook عام HTTPS': 'Public HTTPS webhook address',
  'أوافق على إرسال تغييرات مخزوني إلى هذا العنوان':
    'Agree to send my stock changes to this address',
  'حذف الربط وإيقاف التسليم': 'Delete and stop deliveries',
  'آخر 30 محاولة تسليم': 'Last 30 deliveries',
  'لم يتغير مخزونك منذ الربط.': 'Your stock hasn’t changed since.',
  'تم التسليم': 'Delivered',
  'فشل التسليم': 'Failed',
  'في الانتظار': 'Waiting',
  'إعادة محاولة التسليم': 'Deliver again',
  'تحديث الحالة': 'Refresh',
  'التسليم يعمل مع الخادم المستمر. ست محاولات تلقائية حتى الفشل، وسجل لمدة 30 يومًا. تغيير المفتاح يتم بإنشاء بديل ثم إلغاء القديم.':
    'Deliveries need the permanent server. Six tries before one counts as failed, and a record of 30 days. To change a key, create a new one, then revoke the old one.',
  'راجع اسم المفتاح وصلاحيته.': 'Check the key’s name and rights.',
  'لديك 5 مفاتيح نشطة، وهو الحد الأقصى. ألغِ مفتاحًا أولًا.':
    'You’ve reached the limit of 5 active keys. Revoke one first.',
  'وافق على إرسال تغييرات مخزونك إلى هذا العنوان.':
    'Agree to send your stock changes to this address.',
  'لديك 3 وجهات للربط، وهو الحد الأقصى. احذف وجهة أولًا.':
    'You’ve reached the limit of 3 addresses. Delete one first.',
  'عملية ربط غير مدعومة.': 'That isn’t supported.',
  'لم يعد هذا العنصر موجودًا. حدّث الصفحة.': 'This item no longer exists. Refresh the page.',
  'استخدم عنوان HTTPS عامًا دون بيانات دخول أو منفذ خاص.':
    'Use a public HTTPS address without a user name, a password or a port of its own.',
  'عنوان التسليم ليس عامًا.': 'That address isn’t public.',

  // Verified companies
  'هوية موثوقة لمتجرك': 'A store that people can trust',
  'تُراجع هوية الشركة وتفويض ممثلها وملكية نطاقها قبل ظهور شارة التوثيق. تطابق البريد مع الموقع وحده لا يمنح الشارة.':
    'We check who the company is, that you may speak for it and that it owns its domain before the badge shows. An e-mail address that matches the website isn’t enough.',
  'إنشاء شركتي أولًا': 'Create my company first',
  'حالة الطلب: {0}': 'Request: {0}',
  'يحتاج تصحيحًا': 'Needs correcting',
  'الاسم القانوني للشركة': 'Legal name of the company',
  'الموقع الرسمي HTTPS': 'Official HTTPS website',
  'بريد ممثل الشركة على نطاقها': 'Representative’s e-mail on the company’s domain',
  'مرجع السجل وتفويض التمثيل — دون كلمات مرور أو أسرار':
    'Registry reference and authority to represent it — no passwords or secrets',
  'أنا مخوّل بتمثيل الشركة وأوافق على مراجعة البيانات':
    'I may represent the company and agree to the review',
  'إرسال طلب التوثيق': 'Send request',
  'تحديث طلب التوثيق': 'Update request',
  'وصلنا طلبك، وستظهر نتيجته هنا.': 'We have your request. The result will show here.',
  'طلبات المراجعة': 'Requests to review',
  'لا توجد طلبات معلقة.': 'No requests are waiting.',
  'تحققت من ملكية نطاق الشركة': 'I checked that the company owns the domain',
  'راجعت الهوية القانونية وتفويض الممثل':
    'I checked the legal identity and the representative’s authority',
  'نتيجة المراجعة ومراجع التحقق': 'Result and references',
  'اعتماد التوثيق': 'Approve',
  'إعادة الطلب للتصحيح': 'Return for correction',
  'طلب التوثيق متاح لمالك الشركة فقط.': 'Only the company’s owner can request verification.',
  'شركتك موثقة بالفعل.': 'Your company is verified already.',
  'أكّد أنك مخوّل بتمثيل الشركة أولًا.': 'Confirm first that you may represent the company.',
  'اكتب رابط موقع الشركة الرسمي كاملًا، ويبدأ بـ https.':
    'Enter the full link to the company’s official website, starting with https.',
  'استخدم بريدًا على نطاق موقع الشركة نفسه.':
    'Use an e-mail address on the domain of the company’s website.',
  'اكتب مرجع السجل التجاري وتفويضك بتمثيل الشركة.':
    'Enter the registry reference and your authority to represent the company.',
  'مراجعة الطلبات متاحة لفريق تافريو فقط.': 'Only Tavrio’s team can review requests.',
  'تغيّر هذا الطلب منذ فتحته. حدّث الصفحة وراجعه من جديد.':
    'This request has changed since you opened it. Refresh and look at it again.',
  'تحقق من النطاق ومن التفويض قبل الاعتماد.':
    'Check the domain and the authority before you approve.',
  'اكتب نتيجة المراجعة.': 'Enter the result of the review.',
  'تم توثيق شركتك': 'Your company is verified',
  'طلب توثيق شركتك يحتاج تصحيحًا': 'Your company’s verification request needs correcting',
};
