import type { Phrases } from './phrases';

/** What property costs, where it is near enough, and who builds it. */
export const PROPERTY_MARKET_PHRASES: Phrases = {
  'حاسبة التمويل': 'Loans',
  'تقدير القيمة': 'Value',
  'مؤشر الأسعار': 'Price index',
  'أسعار الصفقات': 'Deal prices',
  'المطورون والمشروعات': 'Developers',
  'المدينة / المنطقة': 'City or district',
  'كل المحافظة': 'The whole governorate',
  'كل الأنواع': 'All kinds',
  // Value
  'تقدير إحصائي من إعلانات مماثلة (نفس النوع والموقع والمساحة ±30٪). لا يُعرض تقدير إذا قلت العينة عن الحد الأدنى.':
    'Worked out from listings like it: same kind, same place, size within 30%. Where there are too few, there is no estimate.',
  'المساحة (م²)': 'Size (m²)',
  'الغرف (اختياري)': 'Rooms (optional)',
  'أي عدد': 'Any',
  'قدّر القيمة': 'Estimate the value',
  'لا يمكن التقدير': 'No estimate',
  'المتاح: {0} من {1}': 'Found: {0} of {1}',
  'القيمة التقديرية': 'Estimated value',
  'النطاق المرجح: {0} – {1} ج.م': 'Probably {0} – {1} EGP',
  'وسيط المتر: {0} · العينة: {1} ({2})': 'Median per m²: {0} · from {1} ({2})',
  'تقدير من أسعار الطلب المعلنة، وليس تثمينًا معتمدًا.':
    'From asking prices; this is no certified valuation.',
  'اكتب مساحة صحيحة بالمتر المربع.': 'Enter a valid size in square metres.',
  'اختر المحافظة.': 'Choose the governorate.',
  // Index
  'عرض المؤشر': 'Show the index',
  'وسيط سعر المتر ({0})': 'Median price of a square metre ({0})',
  'ج.م في الشهر': 'EGP a month',
  '{0} {1}٪ من {2} إلى {3}': '{0} {1}% from {2} to {3}',
  'عينة غير كافية ({0})': 'Too few ({0})',
  'من أسعار الطلب المعلنة حسب شهر النشر.': 'From asking prices, by the month of the listing.',
  'الحد الأدنى: {0} للشهر.': 'Minimum: {0} a month.',
  // Deals
  'من أسعار البيع النهائية التي يبلّغها البائعون اختياريًا بعد «تم البيع». تُعرض مجمّعة فقط وبحد أدنى للعينة.':
    'From final prices that sellers chose to report. Only shown combined, and never from too few.',
  'عرض الأسعار المرجعية': 'Show deal prices',
  'لا توجد صفقات مبلّغة كافية بعد ({0} من {1}).': 'Too few deals were reported so far ({0} of {1}).',
  'وسيط الصفقات المكتملة ({0})': 'Median of completed deals ({0})',
  'النطاق: {0} – {1} · من {2}': 'Range: {0} – {1} · from {2}',
  'ج.م للمتر': 'EGP per m²',
  // Developers
  'دليل يديره فريق تافريو: صفحات المطورين ومشروعاتهم والوحدات المعروضة فيها.':
    'Kept by the Tavrio team: developers, their projects, and the units listed in them.',
  'لا مطورين في الدليل بعد.': 'No developers here yet.',
  'مثال تطوير': 'Sample data',
  'المشروعات: {0}': 'Projects: {0}',
  'رجوع إلى الدليل': 'Back to the directory',
  'كل المطورين': 'All developers',
  'تفاصيل المشروع': 'About the project',
  'تفاصيل المشروع: {0}': 'About the project: {0}',
  'الوحدات: {0}': 'Units: {0}',
  'الأسعار المعلنة: من {0} إلى {1}': 'Prices: from {0} to {1}',
  'الأسعار المعلنة: من {0}': 'Prices: from {0}',
  'التسليم: {0}': 'Handover: {0}',
  'مثال تطوير — لا يظهر في الإنتاج.': 'Sample data, never shown in the real app.',
  'وحدات معروضة في المشروع ({0})': 'Units listed in it ({0})',
  'لا إعلانات مرتبطة بعد. أصحاب الإعلانات يربطون وحداتهم من صفحة الإعلان.':
    'None yet. Owners link their units on the listing’s page.',
  'المطور غير موجود.': 'This developer isn’t in the directory.',
  'المشروع غير موجود.': 'This project isn’t in the directory.',
  // Commute
  'عقار حسب زمن الوصول': 'Homes by travel time',
  'إلى أين تتنقل يوميًا؟': 'Where do you go every day?',
  'حدد مكان عملك أو دراستك.': 'Choose where you work or study.',
  'أقصى زمن للوصول': 'Longest travel time',
  'موقعي الحالي (مكان العمل/الدراسة)': 'Where I am now (work or school)',
  'اسمح بالموقع أو افتح البحث من إعلان/مدينة.':
    'Allow your location, or open this search from a listing or a city.',
  ابحث: 'Search',
  بالسيارة: 'By car',
  مشيًا: 'On foot',
  بالدراجة: 'By bike',
  'غرف للإيجار': 'Rooms for rent',
  مكاتب: 'Offices',
  'النتائج داخل منطقة الوصول الفعلية على شبكة الطرق (OpenRouteService). الدقائق المعروضة تقديرية.':
    'Within real reach by road (OpenRouteService). The minutes are estimates.',
  'تقدير بخط مستقيم حتى {0} كم تقريبًا؛ زمن الطريق الفعلي قد يختلف حسب الزحام.':
    'Measured in a straight line, up to about {0} km; the road may take longer in traffic.',
  'لا عقارات ضمن هذا الزمن. جرّب زمنًا أطول أو وسيلة أخرى.':
    'Nothing within this time. Allow more, or go another way.',
  'نحو {0} · {1} كم': 'About {0} · {1} km',
  '(موقع تقريبي بالمدينة)': '(only the city is known)',
};
