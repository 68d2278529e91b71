import type { Phrases } from './phrases';

/** Filters, the search location, saved searches and price drop alerts. */
export const BROWSE_FILTER_PHRASES: Phrases = {
  // The filter panel and the chips
  الفلاتر: 'Filters',
  'مسح الكل': 'Clear all',
  إزالة: 'Remove',
  تطبيق: 'Apply',
  'أي سعر': 'Any price',
  'التوصيل والمزايا': 'Delivery and extras',
  'مواصفات القسم · {0} محددة': 'Category specs · {0} selected',
  'مسح مواصفات القسم': 'Clear category specs',
  'أضف حتى 8 مواصفات. الإعلان الذي لا يذكر المعلومة لن يدخل نتائج هذا الفلتر.':
    'Add up to 8 specs. Listings that don’t mention them are left out.',
  'الحد الأدنى للسعر أكبر من الحد الأعلى.': 'The minimum price is higher than the maximum.',
  // The search location
  'أين تريد البحث؟': 'Where do you want to search?',
  'اختر مكانك الافتراضي للرئيسية ونتائج البحث. لتغيير موقع بحث واحد فقط، استخدم الفلاتر داخل البحث.':
    'Choose your default location for Home and search results. To change the location of a single search, use its filters.',
  'كل المناطق': 'All areas',
  'تم حفظ موقعك: {0}': 'Location saved: {0}',
  'سوق التصفح': 'Country',
  'جارٍ تحديد موقعك…': 'Finding your location…',
  'الإعلانات حول موقعك': 'Listings around you',
  'الإعلانات حتى {0} كم من موقعك': 'Listings within {0} km of you',
  'الإعلانات حتى {0} كم من هذا المكان': 'Listings within {0} km of this place',
  تغيير: 'Change',
  'أماكني المحفوظة': 'My saved places',
  'أضف مكانًا': 'Add place',
  'اضغط مطولًا للحذف': 'Press and hold to delete',
  'اختر مكانك ثم «أضف مكانًا» لحفظه باسم البيت أو العمل. يُحفظ على هذا الجهاز فقط.':
    'Choose a location, then tap “Add place” to save it as Home or Work. It’s saved on this device only.',
  'اختر مدينة أو استخدم موقعك الحالي أولًا، ثم احفظه.':
    'Choose a city or use your current location first, then save it.',
  'حفظ هذا المكان': 'Save this place',
  'احفظ «{0}» باسم:': 'Save “{0}” as:',
  'حذف المكان المحفوظ': 'Delete saved place',
  'حذف «{0} · {1}» من أماكنك؟': 'Delete “{0} · {1}” from your places?',
  'ابحث عن حي أو مدينة أو كمبوند…': 'Search for an area, city or compound…',
  مضاف: 'Added',
  'لا توجد منطقة بهذا الاسم في {0}. جرّب اسمًا أقصر أو اختر من القائمة.':
    'No matching areas in {0}. Try a shorter name or choose from the list.',
  'يمكنك اختيار حتى {0} مناطق معًا.': 'You can choose up to {0} areas.',
  'يمكن اختيار {0} مناطق بحد أقصى.': 'You can choose up to {0} areas.',
  المحافظة: 'Governorate',
  'كل المحافظات': 'All governorates',
  'كل المدن': 'All cities',
  'أو اكتب اسم المدينة أو المنطقة': 'Or enter a city or area',
  'نطاق البحث': 'Search radius',
  'داخل المنطقة فقط': 'This area only',
  مخصص: 'Custom',
  'تقليل النطاق': 'Decrease radius',
  'زيادة النطاق': 'Increase radius',
  'النطاق بالكيلومتر': 'Radius in kilometres',
  'اكتب أي نطاق من 1 إلى 500 كم.': 'Enter a radius from 1 to 500 km.',
  'مكان السلعة': 'Item location',
  'بعض الإعلانات تظهر في أكثر من دولة، والبطاقة تذكر أين السلعة فعلًا.':
    'Some listings appear in several countries. The card shows where the item is.',
  'اجعله موقعي الافتراضي (يطبَّق الآن على هذا البحث فقط)':
    'Make this my default location (currently used for this search only)',
  'صار موقعك الافتراضي': 'This is now your default location',
  'الحي أو المنطقة': 'District or area',
  'مثال: المعادي': 'Example: Maadi',
  الشارع: 'Street',
  'مثال: شارع النصر': 'Example: El Nasr Street',
  'نطلب موقعك التقريبي أثناء الاستخدام فقط، ولا نحفظ موقعك الدقيق. المسافات تقريبية من مركز مدينة المعلن، وليست مسافة الطريق.':
    'We only ask for your approximate location while you’re using the app, and we don’t store your exact location. Distances are approximate. They’re measured from the centre of the seller’s city, not by road.',
  'خارج المناطق المعروفة': 'Outside the areas we cover',
  'أقرب مدينة لدينا: {0} (≈ {1} كم). سنعرض الإعلانات حول موقعك.':
    'Nearest city: {0} (about {1} km). We’ll show listings around you.',
  'تغيير سوق التصفح؟': 'Change country?',
  'يبدو أنك في {0}. هل تريد التصفح في سوق {1}؟':
    'You seem to be in {0}. Do you want to browse listings in {1}?',
  // Saved searches
  'عمليات البحث المحفوظة': 'Saved searches',
  'احفظ أي بحث بفلاتره من صفحة النتائج عبر «احفظ البحث ونبّهني»، ونرسل لك كل جديد يطابقه حسب التكرار الذي تختاره.':
    'To save a search with its filters, tap “Save search and alert me” on the results page. We’ll send you new matches as often as you choose.',
  'احفظ بحثك المفضل': 'Save your first search',
  'ابحث عمّا تريد، ثم اضغط «احفظ البحث ونبّهني» لتصلك الإعلانات الجديدة المطابقة فور نشرها.':
    'Search for what you want, then tap “Save search and alert me” to be notified of new matches as soon as they’re published.',
  'ابدأ البحث': 'Start searching',
  'احفظ البحث ونبّهني': 'Save search and alert me',
  'حفظنا بحثك وفعّلنا التنبيه': 'Search saved, alert on',
  إدارة: 'Manage',
  'نبّهني عند التوفر': 'Alert me when available',
  'النتائج قليلة الآن': 'Not many results right now',
  'لا يوجد ما يطابق بحثك الآن': 'Nothing matches your search right now',
  'فعّل التنبيه وسنخبرك فور نشر إعلان يطابق بحثك.':
    'Turn on the alert and we’ll notify you as soon as a match is published.',
  'أو وسّع البحث بمسح الفلاتر': 'Or clear the filters to widen your search',
  'سنرسل لك إشعارًا فور نشر إعلان يطابق هذا البحث.':
    'We’ll notify you as soon as a listing matches this search.',
  'ارجع لنفس الكلمات والفلاتر بلمسة، ووصلك كل جديد يطابقها.':
    'Repeat this search with one tap, and be notified of every new match.',
  'اسم البحث': 'Search name',
  'اكتب اسمًا للبحث.': 'Enter a name for the search.',
  'تكرار التنبيه': 'Alert frequency',
  'التكرار:': 'Frequency:',
  فوري: 'Instant',
  'فور نشر إعلان مطابق (إشعار واحد كل بضع دقائق على الأكثر)':
    'As soon as a match is published (at most one notification every few minutes)',
  'ملخص واحد كل صباح بما نُشر': 'A summary of new listings every morning',
  'ملخص واحد كل أسبوع': 'A summary of new listings every week',
  'إشعار على الهاتف': 'Phone notification',
  'إشعار على الهاتف وداخل التطبيق': 'On your phone and in the app',
  'داخل التطبيق فقط': 'In the app only',
  'يصلك إشعار فوري على الهاتف وداخل التطبيق.':
    'You’ll be notified straight away, on your phone and in the app.',
  'داخل التطبيق فقط (في صفحة الإشعارات).': 'In the app only (on the notifications page).',
  'فعّل التنبيه': 'Turn on alert',
  'احفظ وفعّل التنبيه': 'Save and turn on alert',
  'إعادة تسمية البحث': 'Rename search',
  'تنبيه تلقائي من بحثك الأخير (يستمر 30 يومًا). عدّل إعداداته ليصبح بحثًا محفوظًا دائمًا.':
    'This alert was created automatically from your latest search and lasts 30 days. Change its settings to keep it.',
  'التنبيه موقوف مؤقتًا — تظل النتائج الجديدة محسوبة هنا.':
    'Alert paused. New results are still counted here.',
  'ننبهك فور توفر ما يطابق هذا البحث.':
    'We’ll notify you as soon as something matches this search.',
  '{0} جديد منذ آخر زيارة': '{0} new since your last visit',
  'لا جديد منذ آخر زيارة': 'Nothing new since your last visit',
  '{0} طابقت منذ الحفظ': '{0} since you saved this search',
  'نتيجتان طابقتا منذ الحفظ': '2 results since you saved this search',
  'تشغيل التنبيه': 'Search alert',
  'التنبيه يعمل': 'Alert is on',
  'التنبيه موقوف': 'Alert is off',
  'عرض النتائج': 'Show results',
  'عرض النتائج ({0} جديد)': 'Show results ({0} new)',
  'حذف البحث وإيقاف التنبيه': 'Delete search and alert',
  // Price drop alerts
  'نبّهني إذا قام المعلن بتخفيض السعر': 'Notify me if the seller lowers the price',
  'السعر الحالي {0} {1}. سنرسل لك إشعارًا عند أي انخفاض، أو حدّد سعرًا تريده.':
    'The current price is {0} {1}. We’ll notify you of any drop, or you can set a target price.',
  'نبّهني إذا وصل السعر إلى (اختياري، {0})': 'Target price (optional, {0})',
  'السعر المستهدف يجب أن يكون أقل من السعر الحالي.':
    'Your target price must be below the current price.',
  'مفعّل — سننبهك عند {0} {1} أو أقل': 'On — we’ll notify you at {0} {1} or less',
  'مفعّل — يصلك إشعار فور أي تخفيض': 'On — we’ll notify you of any drop',
  'الإعلان في محفوظاتك: يصلك تنبيه تلقائي عند أي تخفيض':
    'You saved this listing, so we’ll notify you of any price drop',
  'إشعار فوري، ويمكنك تحديد السعر الذي تنتظره': 'Be notified straight away, or set a target price',
  'تنبيهات انخفاض السعر': 'Price drop alerts',
  'السعر الآن {0}': 'Now {0}',
  'انخفض {0} منذ التفعيل': 'down {0} since you turned on the alert',
  'ننبهك عند {0}': 'alert at {0}',
  'الإعلان غير متاح الآن': 'no longer available',
  'إيقاف التنبيه': 'Turn off alert',
};
