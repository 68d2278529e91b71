import type { Phrases } from './phrases';

/** Property of the specialists' workspace, and who advertises it. */
export const PROPERTIES_PHRASES: Phrases = {
  // Looking for a home
  'منطقة البحث المحفوظة': 'Saved search area',
  'حفظ منطقة ونطاق بحث': 'Save a search area',
  'لا عقارات بهذه المواصفات': 'No matching property',
  'الخريطة ورسم منطقة البحث': 'Map, and drawing a search area',
  'ملفي العقاري ودليل المعلنين': 'My advertiser profile, and others',
  'أدوات العقارات: الحاسبة والتقدير والمؤشر والمطورون':
    'Property tools: calculator, estimate, index, developers',
  'مقارنة العقارات المختارة': 'Compare chosen property',
  'مقارنة العقارات المختارة ({0})': 'Compare chosen property ({0})',
  '{0} م²': '{0} m²',
  'الغرف: {0}': 'Rooms: {0}',
  'أضف للمقارنة (حتى 3)': 'Add to comparison (up to 3)',
  'سعر المتر من الإعلان: {0} · المساحة {1} م²': 'Asked per m²: {0} · Area {1} m²',
  'وسيط سعر المتر المطلوب لعقارات مماثلة: {0}': 'Median asked per m² for similar property: {0}',
  'العينة {0} خلال 180 يومًا، في المدينة والفئة والتشطيب نفسيهما ومساحة ضمن 25٪. أسعار عرض وليست صفقات مكتملة.':
    'From {0} of the last 180 days in the same city, of the same type and finishing, with an area within 25%. Asking prices, not completed deals.',
  'أبلغ المالك أن الوحدة غير متاحة — هذا ليس توثيقًا رسميًا للوحدة.':
    'The owner says it is no longer available — this is no official proof of the unit.',
  'أكد المالك التوافر: {0} — هذا ليس توثيقًا رسميًا للوحدة.':
    'The owner confirmed that it is available: {0} — this is no official proof of the unit.',
  'التوافر غير مؤكد بعد — هذا ليس توثيقًا رسميًا للوحدة.':
    'Not yet confirmed as available — this is no official proof of the unit.',
  'عرض المخطط': 'Floor plan',
  'فتح الجولة المصورة': 'Photo tour',
  'الموقع والخريطة': 'Location on the map',
  'طلب موعد معاينة': 'Ask for a viewing',
  'معاينتك {0} · {1}': 'Your viewing {0} · {1}',

  // What it costs
  'لم يعلن المالك تفاصيل التكلفة بعد.': 'The owner hasn’t given the costs yet.',
  'تفاصيل التكلفة المعلنة': 'Costs as the owner gives them',
  'السعر الإجمالي': 'Total price',
  'السعر الإجمالي: {0}': 'Total price: {0}',
  'الرسوم: {0} · العمولة: {1}': 'Fees: {0} · Commission: {1}',
  'الإجمالي شامل الرسوم والعمولة: {0}': 'Total with fees and commission: {0}',
  'المقدم من السعر: {0} · الباقي: {1}': 'Down payment: {0} · Remaining: {1}',
  'التأمين المسترد: {0} · المطلوب أولًا: {1}': 'Refundable deposit: {0} · Due first: {1}',
  'قسط تقديري دون فوائد: {0} × {1}': 'Estimated instalment without interest: {0} × {1}',
  'رسوم شهرية منفصلة: {0}': 'Separate monthly fees: {0}',
  'المقدم جزء من السعر، والتأمين منفصل ومسترد وفق الاتفاق. جميع المبالغ بعملة الإعلان وتصريحات المعلن.':
    'The down payment is part of the price; the deposit is separate and is refunded as agreed. All amounts are in the listing’s currency, as stated by the advertiser.',

  // The owner's side
  'بيانات الوحدة والتوافر': 'Unit details and availability',
  'متابعة العميل: {0}': 'Follow up: {0}',
  'تفاصيل العقار': 'Unit details',
  'اسم المشروع': 'Project',
  المبنى: 'Building',
  'رقم الوحدة — خاص بك': 'Unit number — only you see it',
  المقدم: 'Down payment',
  'رسوم إضافية معلنة': 'Additional fees',
  'عمولة الوسيط': 'Broker’s commission',
  'تأمين مسترد منفصل': 'Separate refundable deposit',
  'رسوم دورية شهرية': 'Monthly fees',
  'عدد أشهر سداد الباقي — صفر للدفع الكامل': 'Months to pay the rest — zero for all at once',
  'رابط المخطط HTTPS': 'HTTPS link to the floor plan',
  'رابط جولة مصورة HTTPS': 'HTTPS link to a photo tour',
  'الخدمات والمرافق': 'Services and amenities',
  التوافر: 'Available',
  'الاحتفاظ بالحالة الحالية': 'Leave as it is',
  'متابعة عميل العقار': 'Follow up a visitor',
  المرحلة: 'Stage',
  'ملاحظة خاصة': 'Private note',
  مهتم: 'Interested',
  'تمت المعاينة': 'Viewed',
  'حجز تجريبي': 'Trial reservation',
  مغلق: 'Closed',

  // Search areas
  'منطقة البحث': 'Search area',
  'اسم المنطقة': 'Name of the area',
  'خط العرض': 'Latitude',
  'خط الطول': 'Longitude',
  'نطاق بالكيلومتر': 'Radius in kilometres',

  // Advertisers
  'ملف المعلن العقاري': 'Property advertiser',
  'لم ينشر هذا المعلن ملفًا عقاريًا بعد.': 'This advertiser has no published profile yet.',
  'عقارات المعلن': 'Their properties',
  'ملفات عقارية أخرى': 'Other advertisers',
  'تحرير ملفي العقاري': 'Edit my profile',
  'إخفاء معلومات الملف': 'Hide my profile',
  'مرجع الترخيص المعلن:': 'Licence, as stated:',
  'بيانات يقدمها صاحب النشاط؛ ليست توثيقًا رسميًا.': 'Provided by the business; no official proof.',
  'زيارة موقع النشاط': 'Visit website',
  'مؤشرات العقار والمواعيد': 'Property and appointments in figures',
  'إعلانات نشطة: {0} · تأكيد توافر خلال 30 يومًا: {1}':
    'Active listings: {0} · Availability confirmed in 30 days: {1}',
  'آخر 90 يومًا: {0} · مكتمل {1} · ملغي {2}': 'Last 90 days: {0} · {1} took place · {2} cancelled',
  'تقييم المواعيد: {0}': 'Appointments rated: {0}',
  'الرد محسوب من طلب موعد إلى أول استجابة للمعلن، ويظهر بعد ثلاث عينات. إتمام الموعد إقرار داخل التطبيق، وليس إثبات بيع أو زيارة ميدانية.':
    'Counted from a request to the advertiser’s first answer, and shown from three on. That an appointment took place is stated in the app; it proves neither a sale nor a visit.',
  'قيّم موعدك المسجل': 'Rate your appointment',
  'الموعد المكتمل': 'Appointment',
  'تجربتك مع الموعد': 'How it went',
  'نشر تقييم الموعد': 'Publish review',
  'رد المعلن': 'The advertiser’s answer',
  'ردك على التقييم': 'Your answer',
  'حفظ الرد': 'Save answer',
  'معلومات النشاط التي تنشرها تظهر للمستخدمين. مرجع الترخيص تصريح منك ولا يمنح شارة توثيق.':
    'Everybody can see what you publish here. The licence is your own statement and earns no badge.',
  'اسم المكتب أو المعلن العقاري': 'Name of the office or advertiser',
  'نبذة النشاط العقاري': 'About the business',
  'مناطق العمل': 'Areas served',
  'لغات التواصل': 'Languages spoken',
  'مرجع الترخيص المعلن (اختياري)': 'Licence reference (optional)',
  'موقع النشاط HTTPS (اختياري)': 'HTTPS website (optional)',
  'حفظ الملف العقاري': 'Save profile',

  // What the service says
  'هذا الإعلان من قسم آخر.': 'This listing belongs to another section.',
  'اكتب السعر الإجمالي.': 'Enter the total price.',
  'لا يمكن أن يزيد المقدم على السعر الإجمالي.': 'The deposit can’t be more than the total price.',
  'لم يطلب هذا العميل معاينة.': 'This visitor hasn’t asked for a viewing.',
  'اكتب الرابط كاملًا، ويبدأ بـ https.': 'Enter the full link, starting with https.',
  'اكتب اسم المكتب أو المعلن.': 'Enter the name of the office or advertiser.',
  'لا يمكن تقييم هذا الموعد.': 'This appointment can’t be reviewed.',
  'تقييم جديد لموعد معاينة': 'New review of a viewing',
  'هذا التقييم غير موجود.': 'This review doesn’t exist.',
};
