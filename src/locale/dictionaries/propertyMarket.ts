import type { Phrases } from './phrases';

/** The property tools, and the search for homes by travel time. */
export const PROPERTY_MARKET_PHRASES: Phrases = {
  'حاسبة التمويل': 'Loans',
  'تقدير القيمة': 'Value',
  'مؤشر الأسعار': 'Price index',
  'أسعار الصفقات': 'Sold prices',
  'المطورون والمشروعات': 'Developers',
  'المدينة / المنطقة': 'City or district',
  'كل المحافظة': 'Whole governorate',
  'كل الأنواع': 'All types',
  // Value estimate
  'تقدير إحصائي من إعلانات مماثلة (نفس النوع والموقع والمساحة ±30٪). لا يُعرض تقدير إذا قلت العينة عن الحد الأدنى.':
    'A statistical estimate from similar listings: same type and location, size within 30%. If there are too few, we don’t show an estimate.',
  'المساحة (م²)': 'Size (m²)',
  'الغرف (اختياري)': 'Rooms (optional)',
  'أي عدد': 'Any',
  'قدّر القيمة': 'Estimate value',
  'لا يمكن التقدير': 'No estimate available',
  'المتاح: {0} من {1}': 'Similar listings: {0} of {1} needed',
  'القيمة التقديرية': 'Estimated value',
  'النطاق المرجح: {0} – {1} ج.م': 'Likely range: {0} – {1} EGP',
  'وسيط المتر: {0} · العينة: {1} ({2})': 'Median per m²: {0} · Based on {1} ({2})',
  'تقدير من أسعار الطلب المعلنة، وليس تثمينًا معتمدًا.':
    'Based on asking prices. Not a certified valuation.',
  'اكتب مساحة صحيحة بالمتر المربع.': 'Enter a valid size in square metres.',
  'اختر المحافظة.': 'Choose a governorate.',
  // Price index
  'عرض المؤشر': 'Show index',
  'وسيط سعر المتر ({0})': 'Median price per m² ({0})',
  'ج.م في الشهر': 'EGP per month',
  '{0} {1}٪ من {2} إلى {3}': '{0} {1}% from {2} to {3}',
  'عينة غير كافية ({0})': 'Not enough data ({0})',
  'من أسعار الطلب المعلنة حسب شهر النشر.': 'Based on asking prices, by month of publication.',
  'الحد الأدنى: {0} للشهر.': 'Minimum: {0} per month.',
  // Deal prices
  'من أسعار البيع النهائية التي يبلّغها البائعون اختياريًا بعد «تم البيع». تُعرض مجمّعة فقط وبحد أدنى للعينة.':
    'Based on final sale prices that sellers chose to report. We only show combined figures, and only when there are enough.',
  'عرض الأسعار المرجعية': 'Show sold prices',
  'لا توجد صفقات مبلّغة كافية بعد ({0} من {1}).': 'Not enough sales reported yet ({0} of {1}).',
  'وسيط الصفقات المكتملة ({0})': 'Median sold price ({0})',
  'النطاق: {0} – {1} · من {2}': 'Range: {0} – {1} · Based on {2}',
  'ج.م للمتر': 'EGP per m²',
  // Developers
  'دليل يديره فريق تافريو: صفحات المطورين ومشروعاتهم والوحدات المعروضة فيها.':
    'Developers, their projects and the units listed in them. Maintained by Tavrio.',
  'لا مطورين في الدليل بعد.': 'No developers in the directory yet.',
  'مثال تطوير': 'Test data',
  'المشروعات: {0}': 'Projects: {0}',
  'رجوع إلى الدليل': 'Back to directory',
  'كل المطورين': 'All developers',
  'تفاصيل المشروع': 'Project details',
  'تفاصيل المشروع: {0}': 'Project details: {0}',
  'الوحدات: {0}': 'Units: {0}',
  'الأسعار المعلنة: من {0} إلى {1}': 'Prices from {0} to {1}',
  'الأسعار المعلنة: من {0}': 'Prices from {0}',
  'التسليم: {0}': 'Handover: {0}',
  'مثال تطوير — لا يظهر في الإنتاج.': 'Test data. Not shown in the live app.',
  'وحدات معروضة في المشروع ({0})': 'Units listed in this project ({0})',
  'لا إعلانات مرتبطة بعد. أصحاب الإعلانات يربطون وحداتهم من صفحة الإعلان.':
    'No linked listings yet. Sellers can link their units from the listing page.',
  'المطور غير موجود.': 'This developer isn’t in the directory.',
  'المشروع غير موجود.': 'This project isn’t in the directory.',
  // Search by travel time
  'عقار حسب زمن الوصول': 'Property by travel time',
  'إلى أين تتنقل يوميًا؟': 'Where do you travel every day?',
  'حدد مكان عملك أو دراستك.': 'Choose where you work or study.',
  'أقصى زمن للوصول': 'Maximum travel time',
  'موقعي الحالي (مكان العمل/الدراسة)': 'My current location (work or school)',
  'اسمح بالموقع أو افتح البحث من إعلان/مدينة.':
    'Allow location access, or open this search from a listing or city.',
  ابحث: 'Search',
  بالسيارة: 'By car',
  مشيًا: 'On foot',
  بالدراجة: 'By bike',
  'غرف للإيجار': 'Rooms for rent',
  مكاتب: 'Offices',
  'النتائج داخل منطقة الوصول الفعلية على شبكة الطرق (OpenRouteService). الدقائق المعروضة تقديرية.':
    'Properties you can reach by road in this time (OpenRouteService). Travel times are estimates.',
  'تقدير بخط مستقيم حتى {0} كم تقريبًا؛ زمن الطريق الفعلي قد يختلف حسب الزحام.':
    'Estimated from a straight-line distance of up to about {0} km. The actual journey may take longer in traffic.',
  'لا عقارات ضمن هذا الزمن. جرّب زمنًا أطول أو وسيلة أخرى.':
    'No properties within this time. Try a longer time or another way to travel.',
  'نحو {0} · {1} كم': 'About {0} · {1} km',
  '(موقع تقريبي بالمدينة)': '(approximate, city only)',
};
