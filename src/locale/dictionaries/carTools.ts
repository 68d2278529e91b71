import type { Phrases } from './phrases';

/** Car prices, the user's garage, and parts that fit their cars. */
export const CAR_TOOL_PHRASES: Phrases = {
  'أسعار الجديد': 'New cars',
  'دليل المستعمل': 'Used cars',
  'حاسبة القرض': 'Loan',
  'جراجي وقطع الغيار': 'My garage and parts',
  'كل الماركات': 'All brands',
  'كل الموديلات': 'All models',
  // New cars
  'لا أسعار منشورة لهذا الاختيار بعد.': 'No prices for this selection yet.',
  'آخر تحديث {0}': 'Updated {0}',
  'احسب القسط': 'Calculate instalments',
  'أسعار استرشادية معلنة من الوكلاء، وقد تتغير أو تُضاف إليها مصاريف الترخيص.':
    'Guide prices announced by dealers. They may change, and registration fees may be added.',
  // Used cars
  'الكيلومترات (اختياري)': 'Mileage (km, optional)',
  'السعر المطلوب لتقييم الصفقة (اختياري)': 'Asking price, to rate the deal (optional)',
  'عرض دليل السعر': 'Show price guide',
  'سعر الطلب المعلن ({0})': 'Asking price ({0})',
  'النطاق الشائع: {0} – {1} ج.م': 'Typical range: {0} – {1} EGP',
  'العينة: {0}': 'Based on {0}',
  'سعر البيع بتصريح البائعين: {0} – {1} ج.م · {2}':
    'Sale prices reported by sellers: {0} – {1} EGP · {2}',
  'العينة غير كافية لعرض نطاق أسعار البيع.': 'Too few reported sales to show a price range.',
  'تقييم الصفقة: {0} — {1}': 'Deal rating: {0} — {1}',
  'سنة قريبة واستعمال مشابه': 'similar year and mileage',
  'من أسعار الطلب المعلنة؛ حالة السيارة وفحصها يغيّران السعر.':
    'Based on asking prices. The car’s condition affects its value.',
  // Garage
  'احفظ سياراتك لتجد قطع الغيار المتوافقة معها. «توافق مؤكد» حدده البائع من القائمة المنظّمة.':
    'Save your cars here to find parts that fit. “Confirmed fit” means the seller selected your car from the list.',
  مختارة: 'Selected',
  اختر: 'Choose',
  'أضف سيارة إلى جراجي': 'Add a car to my garage',
  'الفئة (اختياري)': 'Trim (optional)',
  'حفظ في جراجي': 'Save to my garage',
  'السيارة ليست في جراجك.': 'This car isn’t in your garage.',
  'في جراجك 10 سيارات، وهو الحد الأقصى. احذف سيارة لتضيف أخرى.':
    'Your garage is full (10 cars). Remove one to add another.',
  // Parts
  'اسم القطعة (اختياري: تيل فرامل، فلتر زيت…)': 'Part (optional: brake pads, oil filter…)',
  'ابحث عن قطع تناسب سيارتي': 'Find parts for my car',
  'اكتب رقم القطعة الأصلي (OEM) كما هو؛ نتجاهل المسافات والشرطات، ونضيف الأرقام المقابلة المعتمدة.':
    'Enter the original (OEM) number exactly as written. We ignore spaces and dashes, and include equivalent numbers.',
  'أرقام مقابلة مشمولة: {0}': 'Also searched: {0}',
  'لا قطع مطابقة حاليًا.': 'No matching parts right now.',
  'رقم القطعة: {0}': 'Part number: {0}',
  '✓ توافق مؤكد': '✓ Confirmed fit',
  'توافق نصي — تحقق من البائع': 'May fit — ask the seller',
  'نفس الرقم': 'Same number',
  'رقم مقابل': 'Equivalent number',
  'مذكور في الوصف': 'In the description',
  'اكتب رقم القطعة كاملًا.': 'Enter the full part number.',
  'راجع رقم القطعة وصورها مع البائع قبل الشراء.':
    'Check the part number and photos with the seller before you buy.',
};
