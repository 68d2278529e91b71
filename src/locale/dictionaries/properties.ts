import type { Phrases } from './phrases';

/** The workspace's property section and the profiles of property agents. */
export const PROPERTIES_PHRASES: Phrases = {
  // Searching and comparing
  'منطقة البحث المحفوظة': 'Saved search area',
  'حفظ منطقة ونطاق بحث': 'Save search area',
  'لا عقارات بهذه المواصفات': 'No matching properties',
  'الخريطة ورسم منطقة البحث': 'Map and search area',
  'ملفي العقاري ودليل المعلنين': 'My agent profile and agent directory',
  'أدوات العقارات: الحاسبة والتقدير والمؤشر والمطورون': 'Property tools',
  'مقارنة العقارات المختارة': 'Compare selected properties',
  'مقارنة العقارات المختارة ({0})': 'Compare selected properties ({0})',
  '{0} م²': '{0} m²',
  'الغرف: {0}': 'Rooms: {0}',
  'أضف للمقارنة (حتى 3)': 'Add to comparison (up to 3)',
  'سعر المتر من الإعلان: {0} · المساحة {1} م²': 'Asking price per m²: {0} · Area: {1} m²',
  'وسيط سعر المتر المطلوب لعقارات مماثلة: {0}':
    'Median asking price per m² for similar properties: {0}',
  'العينة {0} خلال 180 يومًا، في المدينة والفئة والتشطيب نفسيهما ومساحة ضمن 25٪. أسعار عرض وليست صفقات مكتملة.':
    'Based on {0} from the last 180 days in the same city, with the same type and finishing and an area within 25%. These are asking prices, not sold prices.',
  'أبلغ المالك أن الوحدة غير متاحة — هذا ليس توثيقًا رسميًا للوحدة.':
    'The owner says it’s no longer available. Tavrio hasn’t verified this.',
  'أكد المالك التوافر: {0} — هذا ليس توثيقًا رسميًا للوحدة.':
    'Availability last confirmed by the owner: {0}. Tavrio hasn’t verified this.',
  'التوافر غير مؤكد بعد — هذا ليس توثيقًا رسميًا للوحدة.':
    'The owner hasn’t confirmed availability yet, and Tavrio hasn’t verified it.',
  'عرض المخطط': 'View floor plan',
  'فتح الجولة المصورة': 'View photo tour',
  'الموقع والخريطة': 'Show on map',
  'طلب موعد معاينة': 'Request a viewing',
  'معاينتك {0} · {1}': 'Your viewing: {0} · {1}',

  // Costs
  'لم يعلن المالك تفاصيل التكلفة بعد.': 'The owner hasn’t added cost details yet.',
  'تفاصيل التكلفة المعلنة': 'Costs stated by the owner',
  'السعر الإجمالي': 'Total price',
  'السعر الإجمالي: {0}': 'Total price: {0}',
  'الرسوم: {0} · العمولة: {1}': 'Fees: {0} · Commission: {1}',
  'الإجمالي شامل الرسوم والعمولة: {0}': 'Total with fees and commission: {0}',
  'المقدم من السعر: {0} · الباقي: {1}': 'Down payment: {0} · Remaining: {1}',
  'التأمين المسترد: {0} · المطلوب أولًا: {1}': 'Refundable deposit: {0} · Due upfront: {1}',
  'قسط تقديري دون فوائد: {0} × {1}': 'Estimated instalment, before any interest: {0} × {1}',
  'رسوم شهرية منفصلة: {0}': 'Additional monthly fees: {0}',
  'المقدم جزء من السعر، والتأمين منفصل ومسترد وفق الاتفاق. جميع المبالغ بعملة الإعلان وتصريحات المعلن.':
    'The down payment is part of the price. The deposit is separate and refundable as agreed. All amounts are in the listing’s currency, as stated by the owner.',

  // Forms for the owner
  'بيانات الوحدة والتوافر': 'Edit property details',
  'متابعة العميل: {0}': 'Follow up: {0}',
  'تفاصيل العقار': 'Property details',
  'اسم المشروع': 'Project',
  المبنى: 'Building',
  'رقم الوحدة — خاص بك': 'Unit number (only you see it)',
  المقدم: 'Down payment',
  'رسوم إضافية معلنة': 'Additional fees',
  'عمولة الوسيط': 'Agent’s commission',
  'تأمين مسترد منفصل': 'Refundable deposit',
  'رسوم دورية شهرية': 'Monthly fees',
  'عدد أشهر سداد الباقي — صفر للدفع الكامل': 'Months to pay the balance (0 if paid in full)',
  'رابط المخطط HTTPS': 'Floor plan link (https)',
  'رابط جولة مصورة HTTPS': 'Photo tour link (https)',
  'الخدمات والمرافق': 'Services and amenities',
  التوافر: 'Available',
  'الاحتفاظ بالحالة الحالية': 'Keep current status',
  'متابعة عميل العقار': 'Client follow-up',
  المرحلة: 'Stage',
  'ملاحظة خاصة': 'Private note',
  مهتم: 'Interested',
  'تمت المعاينة': 'Viewing completed',
  'حجز تجريبي': 'Test reservation',
  مغلق: 'Closed',

  // Search areas
  'منطقة البحث': 'Search area',
  'اسم المنطقة': 'Area name',
  'خط العرض': 'Latitude',
  'خط الطول': 'Longitude',
  'نطاق بالكيلومتر': 'Radius (km)',

  // Agents
  'ملف المعلن العقاري': 'Property agent profile',
  'لم ينشر هذا المعلن ملفًا عقاريًا بعد.': 'This agent hasn’t published a profile yet.',
  'عقارات المعلن': 'Agent’s properties',
  'ملفات عقارية أخرى': 'Other agents',
  'تحرير ملفي العقاري': 'Edit my profile',
  'إخفاء معلومات الملف': 'Hide my profile',
  'مرجع الترخيص المعلن:': 'Licence (not checked by Tavrio):',
  'بيانات يقدمها صاحب النشاط؛ ليست توثيقًا رسميًا.':
    'Provided by the business. Not officially verified.',
  'زيارة موقع النشاط': 'Visit website',
  'مؤشرات العقار والمواعيد': 'Listings and appointments',
  'إعلانات نشطة: {0} · تأكيد توافر خلال 30 يومًا: {1}':
    'Active listings: {0} · Availability confirmed in the last 30 days: {1}',
  'آخر 90 يومًا: {0} · مكتمل {1} · ملغي {2}': 'Last 90 days: {0} · {1} completed · {2} cancelled',
  'تقييم المواعيد: {0}': 'Appointment rating: {0}',
  'الرد محسوب من طلب موعد إلى أول استجابة للمعلن، ويظهر بعد ثلاث عينات. إتمام الموعد إقرار داخل التطبيق، وليس إثبات بيع أو زيارة ميدانية.':
    'Response time is measured from a request to the agent’s first reply, and appears after three requests. Appointments are marked as completed in the app. This doesn’t prove a visit or a sale.',
  'قيّم موعدك المسجل': 'Rate your appointment',
  'الموعد المكتمل': 'Appointment',
  'تجربتك مع الموعد': 'Your experience',
  'نشر تقييم الموعد': 'Publish review',
  'رد المعلن': 'Agent’s reply',
  'ردك على التقييم': 'Your reply',
  'حفظ الرد': 'Save reply',
  'معلومات النشاط التي تنشرها تظهر للمستخدمين. مرجع الترخيص تصريح منك ولا يمنح شارة توثيق.':
    'Everyone can see what you publish here. We don’t check the licence number, and it doesn’t give you a verified badge.',
  'اسم المكتب أو المعلن العقاري': 'Agency or agent name',
  'نبذة النشاط العقاري': 'About the business',
  'مناطق العمل': 'Areas served',
  'لغات التواصل': 'Languages spoken',
  'مرجع الترخيص المعلن (اختياري)': 'Licence number (optional)',
  'موقع النشاط HTTPS (اختياري)': 'Website (https, optional)',
  'حفظ الملف العقاري': 'Save profile',

  // Sent by the server
  'هذا الإعلان من قسم آخر.': 'This listing is in a different category.',
  'اكتب السعر الإجمالي.': 'Enter the total price.',
  'لا يمكن أن يزيد المقدم على السعر الإجمالي.':
    'The down payment can’t be more than the total price.',
  'لم يطلب هذا العميل معاينة.': 'This client hasn’t requested a viewing.',
  'اكتب الرابط كاملًا، ويبدأ بـ https.': 'Enter the full link, starting with https.',
  'اكتب اسم المكتب أو المعلن.': 'Enter the agency or agent name.',
  'لا يمكن تقييم هذا الموعد.': 'You can’t review this appointment.',
  'تقييم جديد لموعد معاينة': 'New review of a viewing',
  'هذا التقييم غير موجود.': 'This review no longer exists.',
};
