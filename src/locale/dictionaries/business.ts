import type { Phrases } from './phrases';

/** Campaigns, bundles, integrations with other systems, and company verification. */
export const BUSINESS_PHRASES: Phrases = {
  'الترويج محاكاة بلا دفع. تُحتسب زيارة تفاصيل المنتج مرة لكل حساب يوميًا، بقيمة تجريبية 0.10 من عملة العرض، ضمن الميزانية اليومية والكلية.':
    'This is a test, so you won’t be charged. Each visit to the product uses 0.10 of your test budget, in the product’s currency. A person’s visits count once a day, and your daily and total limits apply.',
  'أضف عروضًا إلى مخزونك أولًا، أو اطلب صلاحية مدير النشاط.':
    'Add products to your stock first, or ask to become a manager.',
  'مسار البحث والشراء': 'From search to order',
  'فتح من نتائج البحث': 'Opened from search',
  'فتح التفاصيل': 'Details opened',
  'محاولات تواصل': 'Contact attempts',
  'مسارات انتهت بطلب': 'Visits that led to an order',
  'آخر 90 يومًا أو فترة الباقة الأقصر. أعداد مسارات مستقلة، وليست نسبة تحويل أو أشخاصًا فريدين. تشمل الإعلانات والكتالوج؛ لا تعرض هوية الباحثين. بيانات التواصل تعني ضغط الزر ولا تؤكد حدوث مكالمة.':
    'Visits in the last 90 days, or less if your plan covers a shorter period. One person can be counted several times, and you can’t see who visited. Listings and catalogue products are included. A contact means that someone tapped the button, not that a call took place.',
  'حملة جديدة': 'New campaign',
  'حزمة جديدة': 'New bundle',
  'مدة العرض بالأيام (1–180)': 'Duration in days (1–180)',
  'اختر مدة من 1 إلى 180 يومًا.': 'Choose from 1 to 180 days.',
  'المنتج المراد ترويجه': 'Product to promote',
  'الميزانية الكلية التجريبية': 'Total budget (test)',
  'الحد اليومي التجريبي': 'Daily limit (test)',
  'أوافق وأنشئ حملة تجريبية': 'Agree and start test campaign',
  'اختر من 2 إلى 8 منتجات من المتجر والسوق نفسيهما.':
    'Choose 2 to 8 products from the same store and country.',
  'الكمية في الحزمة': 'Quantity in the bundle',
  'خصم الحزمة % (1–30)': 'Bundle discount % (1–30)',
  'يُطبق أفضل خصم حزمة على الكميات المطابقة. الكوبون الصالح له الأولوية؛ لا يجتمع الخصمان.':
    'If several bundles match, the best discount applies. It can’t be combined with a coupon: a valid coupon is used instead.',
  'حفظ الحزمة': 'Save bundle',
  متوقفة: 'Paused',
  'المستهلك التجريبي {0} / {1}': 'Test budget spent: {0} / {1}',
  'الحد اليومي {0}': 'Daily limit: {0}',
  'زيارات {0} · تواصل {1} · طلبات {2}': 'Visits: {0} · Contacts: {1} · Orders: {2}',
  'مبيعات مكتملة منسوبة للحملة بعد المرتجعات: {0}':
    'Completed sales from this campaign, after returns: {0}',
  'الإسناد لآخر زيارة مروّجة خلال 7 أيام قبل الطلب. الطلبات تشمل الملغى؛ المبيعات تشمل المكتمل فقط.':
    'An order is credited to the last promoted visit in the 7 days before it. Orders include cancelled ones; sales only include completed ones.',
  'إيقاف الحملة': 'Pause campaign',
  'استئناف الحملة': 'Resume campaign',
  'إيقاف الحزمة': 'Pause bundle',
  'استئناف الحزمة': 'Resume bundle',
  'أدخل رقمًا صحيحًا ضمن الحدود.': 'Enter a whole number within the limits.',
  'راجع بداية العرض ونهايته؛ الحد الأقصى 180 يومًا.':
    'Check the start and end dates. The maximum is 180 days.',
  'وافق على ميزانية الترويج التجريبية أولًا.': 'Agree to the test budget first.',
  'الحملة غير متاحة.': 'This campaign isn’t available.',
  'العرض غير متاح.': 'This product isn’t available.',
  'اختر من 2 إلى 8 منتجات للحزمة.': 'Choose 2 to 8 products for the bundle.',
  'منتج غير صالح.': 'This product isn’t available.',
  'لا تكرر المنتج داخل الحزمة.': 'You can add each product to a bundle only once.',
  'منتجات الحزمة يجب أن تتبع البائع والمتجر والسوق والعملة نفسها.':
    'All products in a bundle must have the same seller, store, country and currency.',
  'الحزمة غير متاحة.': 'This bundle isn’t available.',

  // Integrations
  'ربط اختياري لمالك المنتجات. المفاتيح تخص مخزون حسابك فقط، وتنتهي بعد 90 يومًا. الأسعار بوحدة العملة الصغرى؛ 100 تعني وحدة نقدية واحدة.':
    'Optional, for sellers. Keys only give access to your account’s stock and expire after 90 days. Prices are in minor units: 100 is one unit of the currency.',
  'مفاتيح API': 'API keys',
  'اسم الربط': 'Name',
  'ما يسمح به المفتاح': 'Permissions',
  'قراءة فقط': 'Read only',
  'قراءة وتعديل': 'Read and edit',
  'إنشاء مفتاح لمدة 90 يومًا': 'Create key for 90 days',
  'احفظ السر الآن؛ يظهر مرة واحدة ولا يُسترجع. لا تشاركه في محادثة.':
    'Save this secret key now. It’s shown only once and can’t be recovered. Never share it in a chat.',
  'تم الحفظ — إخفاء السر': 'Hide secret',
  ملغى: 'Revoked',
  نشط: 'Active',
  'إلغاء المفتاح': 'Revoke key',
  'إشعارات تغييرات المخزون': 'Stock change notifications',
  'تُرسل الأسعار والكميات ورمز المنتج إلى عنوانك عبر HTTPS، مع توقيع HMAC. لا تُرسل تكاليفك أو بيانات العملاء. قد يتكرر التسليم؛ تجاهل معرف الحدث المعالج سابقًا.':
    'We send prices, quantities and product codes to your address over HTTPS, signed with HMAC. Your costs and customer data aren’t sent. A delivery may be repeated; ignore event IDs you’ve already handled.',
  'عنوان Webhook عام HTTPS': 'Webhook address (public, https)',
  'أوافق على إرسال تغييرات مخزوني إلى هذا العنوان': 'Agree and send stock changes',
  'حذف الربط وإيقاف التسليم': 'Delete and stop deliveries',
  'آخر 30 محاولة تسليم': 'Last 30 deliveries',
  'لم يتغير مخزونك منذ الربط.': 'Your stock hasn’t changed since you connected.',
  'تم التسليم': 'Delivered',
  'فشل التسليم': 'Failed',
  'في الانتظار': 'Waiting',
  'إعادة محاولة التسليم': 'Retry delivery',
  'تحديث الحالة': 'Refresh',
  'التسليم يعمل مع الخادم المستمر. ست محاولات تلقائية حتى الفشل، وسجل لمدة 30 يومًا. تغيير المفتاح يتم بإنشاء بديل ثم إلغاء القديم.':
    'We try each delivery six times before marking it as failed, and keep a 30-day log. To replace a key, create a new one, then revoke the old one.',
  'راجع اسم المفتاح وصلاحيته.': 'Check the key’s name and permissions.',
  'لديك 5 مفاتيح نشطة، وهو الحد الأقصى. ألغِ مفتاحًا أولًا.':
    'You’ve reached the limit of 5 active keys. Revoke one first.',
  'وافق على إرسال تغييرات مخزونك إلى هذا العنوان.':
    'Agree to send your stock changes to this address.',
  'لديك 3 وجهات للربط، وهو الحد الأقصى. احذف وجهة أولًا.':
    'You’ve reached the limit of 3 addresses. Delete one first.',
  'عملية ربط غير مدعومة.': 'This action isn’t supported.',
  'لم يعد هذا العنصر موجودًا. حدّث الصفحة.': 'This item no longer exists. Refresh the page.',
  'استخدم عنوان HTTPS عامًا دون بيانات دخول أو منفذ خاص.':
    'Use a public https address without a username, password or custom port.',
  'عنوان التسليم ليس عامًا.': 'This address isn’t public.',

  // Company verification
  'هوية موثوقة لمتجرك': 'A store people can trust',
  'تُراجع هوية الشركة وتفويض ممثلها وملكية نطاقها قبل ظهور شارة التوثيق. تطابق البريد مع الموقع وحده لا يمنح الشارة.':
    'Before showing the badge, we check the company’s identity, its ownership of the domain and your authority to represent it. An email address that matches the website isn’t enough.',
  'إنشاء شركتي أولًا': 'Set up my company first',
  'حالة الطلب: {0}': 'Status: {0}',
  'يحتاج تصحيحًا': 'Needs changes',
  'الاسم القانوني للشركة': 'Company’s legal name',
  'الموقع الرسمي HTTPS': 'Official website (https)',
  'بريد ممثل الشركة على نطاقها': 'Representative’s email on the company’s domain',
  'مرجع السجل وتفويض التمثيل — دون كلمات مرور أو أسرار':
    'Registration number and proof that you represent the company (no passwords)',
  'أنا مخوّل بتمثيل الشركة وأوافق على مراجعة البيانات':
    'I’m authorised to represent the company and agree to these checks',
  'إرسال طلب التوثيق': 'Send request',
  'تحديث طلب التوثيق': 'Update request',
  'وصلنا طلبك، وستظهر نتيجته هنا.': 'We’ve received your request. The result will appear here.',
  'طلبات المراجعة': 'Requests to review',
  'لا توجد طلبات معلقة.': 'No pending requests.',
  'تحققت من ملكية نطاق الشركة': 'I checked that the company owns the domain',
  'راجعت الهوية القانونية وتفويض الممثل':
    'I checked the legal identity and the representative’s authorisation',
  'نتيجة المراجعة ومراجع التحقق': 'Reason and sources checked',
  'اعتماد التوثيق': 'Approve',
  'إعادة الطلب للتصحيح': 'Return for correction',
  'طلب التوثيق متاح لمالك الشركة فقط.': 'Only the company’s owner can request verification.',
  'شركتك موثقة بالفعل.': 'Your company is already verified.',
  'أكّد أنك مخوّل بتمثيل الشركة أولًا.':
    'First confirm that you’re authorised to represent the company.',
  'اكتب رابط موقع الشركة الرسمي كاملًا، ويبدأ بـ https.':
    'Enter the full link to the company’s official website, starting with https.',
  'استخدم بريدًا على نطاق موقع الشركة نفسه.':
    'Use an email address on the same domain as the company’s website.',
  'اكتب مرجع السجل التجاري وتفويضك بتمثيل الشركة.':
    'Enter the registration number and proof that you represent the company.',
  'مراجعة الطلبات متاحة لفريق تافريو فقط.': 'Only the Tavrio team can review requests.',
  'تغيّر هذا الطلب منذ فتحته. حدّث الصفحة وراجعه من جديد.':
    'This request has changed since you opened it. Refresh the page and review it again.',
  'تحقق من النطاق ومن التفويض قبل الاعتماد.':
    'Check the domain and the representative’s authorisation before you approve.',
  'اكتب نتيجة المراجعة.': 'Enter the reason for your decision.',
  'تم توثيق شركتك': 'Your company is verified',
  'طلب توثيق شركتك يحتاج تصحيحًا': 'Your company’s verification request needs changes',
};
