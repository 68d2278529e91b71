import type { Phrases } from './phrases';

/** Filters, places to look in, saved searches and price watches. */
export const BROWSE_FILTER_PHRASES: Phrases = {
  // The filter sheet and the chips
  الفلاتر: 'Filters',
  'مسح الكل': 'Clear all',
  إزالة: 'Remove',
  تطبيق: 'Apply',
  'أي سعر': 'Any price',
  'التوصيل والمزايا': 'Delivery and extras',
  'مواصفات القسم · {0} محددة': 'Category specs · {0} set',
  'مسح مواصفات القسم': 'Clear category specs',
  'أضف حتى 8 مواصفات. الإعلان الذي لا يذكر المعلومة لن يدخل نتائج هذا الفلتر.':
    'Add up to 8 specs. Listings that don’t mention a detail are left out.',
  'الحد الأدنى للسعر أكبر من الحد الأعلى.': 'The lowest price is above the highest.',
  // Where to look
  'أين تريد البحث؟': 'Where do you want to look?',
  'اختر مكانك الافتراضي للرئيسية ونتائج البحث. لتغيير موقع بحث واحد فقط، استخدم الفلاتر داخل البحث.':
    'Choose your default place for the home page and search results. To change the place of a single search, use its filters.',
  'كل المناطق': 'All areas',
  'تم حفظ موقعك: {0}': 'Your place is saved: {0}',
  'سوق التصفح': 'Market',
  'جارٍ تحديد موقعك…': 'Finding your location…',
  'الإعلانات حول موقعك': 'Listings around your location',
  'الإعلانات حتى {0} كم من موقعك': 'Listings up to {0} km from your location',
  'الإعلانات حتى {0} كم من هذا المكان': 'Listings up to {0} km from this place',
  تغيير: 'Change',
  'أماكني المحفوظة': 'My saved places',
  'أضف مكانًا': 'Add a place',
  'اضغط مطولًا للحذف': 'Press and hold to delete',
  'اختر مكانك ثم «أضف مكانًا» لحفظه باسم البيت أو العمل. يُحفظ على هذا الجهاز فقط.':
    'Choose your place, then “Add a place” to keep it as home or work. It stays on this device.',
  'اختر مدينة أو استخدم موقعك الحالي أولًا، ثم احفظه.':
    'Choose a city or use your current location first, then save it.',
  'حفظ هذا المكان': 'Save this place',
  'احفظ «{0}» باسم:': 'Save “{0}” as:',
  'حذف المكان المحفوظ': 'Delete saved place',
  'حذف «{0} · {1}» من أماكنك؟': 'Delete “{0} · {1}” from your places?',
  'ابحث عن حي أو مدينة أو كمبوند…': 'Search for an area, city or compound…',
  مضاف: 'Added',
  'لا توجد منطقة بهذا الاسم في {0}. جرّب اسمًا أقصر أو اختر من القائمة.':
    'No area of that name in {0}. Try a shorter name, or choose from the list.',
  'يمكنك اختيار حتى {0} مناطق معًا.': 'You can choose up to {0} areas together.',
  'يمكن اختيار {0} مناطق بحد أقصى.': 'You can choose {0} areas at most.',
  المحافظة: 'Governorate',
  'كل المحافظات': 'All governorates',
  'كل المدن': 'All cities',
  'أو اكتب اسم المدينة أو المنطقة': 'Or type the name of a city or area',
  'نطاق البحث': 'Search radius',
  'داخل المنطقة فقط': 'Inside the area only',
  مخصص: 'Custom',
  'تقليل النطاق': 'Smaller radius',
  'زيادة النطاق': 'Larger radius',
  'النطاق بالكيلومتر': 'Radius in kilometres',
  'اكتب أي نطاق من 1 إلى 500 كم.': 'Type any radius from 1 to 500 km.',
  'مكان السلعة': 'Where the item is',
  'بعض الإعلانات تظهر في أكثر من دولة، والبطاقة تذكر أين السلعة فعلًا.':
    'Some listings appear in several countries; the card tells where the item really is.',
  'اجعله موقعي الافتراضي (يطبَّق الآن على هذا البحث فقط)':
    'Make this my default place (for now it applies to this search only)',
  'صار موقعك الافتراضي': 'This is your default place now',
  'الحي أو المنطقة': 'District or area',
  'مثال: المعادي': 'Example: Maadi',
  الشارع: 'Street',
  'مثال: شارع النصر': 'Example: El Nasr Street',
  'نطلب موقعك التقريبي أثناء الاستخدام فقط، ولا نحفظ موقعك الدقيق. المسافات تقريبية من مركز مدينة المعلن، وليست مسافة الطريق.':
    'We ask for your approximate location only while you use the app, and don’t keep your exact one. Distances are approximate, from the centre of the seller’s city, not by road.',
  'خارج المناطق المعروفة': 'Outside the known areas',
  'أقرب مدينة لدينا: {0} (≈ {1} كم). سنعرض الإعلانات حول موقعك.':
    'The nearest city we know: {0} (≈ {1} km). We will show listings around your location.',
  'تغيير سوق التصفح؟': 'Change the market?',
  'يبدو أنك في {0}. هل تريد التصفح في سوق {1}؟':
    'You seem to be in {0}. Do you want to browse the market of {1}?',
  // Saved searches
  'عمليات البحث المحفوظة': 'Saved searches',
  'احفظ أي بحث بفلاتره من صفحة النتائج عبر «احفظ البحث ونبّهني»، ونرسل لك كل جديد يطابقه حسب التكرار الذي تختاره.':
    'Keep any search with its filters from the results page with “Save search and alert me”, and we send you what is new, as often as you choose.',
  'احفظ بحثك المفضل': 'Save your favourite search',
  'ابحث عمّا تريد، ثم اضغط «احفظ البحث ونبّهني» لتصلك الإعلانات الجديدة المطابقة فور نشرها.':
    'Search for what you want, then press “Save search and alert me” to hear of new matches as soon as they are listed.',
  'ابدأ البحث': 'Start searching',
  'احفظ البحث ونبّهني': 'Save search and alert me',
  'حفظنا بحثك وفعّلنا التنبيه': 'Search saved, alert on',
  إدارة: 'Manage',
  'نبّهني عند التوفر': 'Alert me when available',
  'النتائج قليلة الآن': 'There are few results right now',
  'لا يوجد ما يطابق بحثك الآن': 'Nothing matches your search right now',
  'فعّل التنبيه وسنخبرك فور نشر إعلان يطابق بحثك.':
    'Turn on the alert and we tell you as soon as a match is listed.',
  'أو وسّع البحث بمسح الفلاتر': 'Or widen the search by clearing the filters',
  'سنرسل لك إشعارًا فور نشر إعلان يطابق هذا البحث.':
    'We notify you as soon as a listing matches this search.',
  'ارجع لنفس الكلمات والفلاتر بلمسة، ووصلك كل جديد يطابقها.':
    'Come back to the same words and filters with a tap, and hear of everything new that matches.',
  'اسم البحث': 'Name of the search',
  'اكتب اسمًا للبحث.': 'Give the search a name.',
  'تكرار التنبيه': 'How often',
  'التكرار:': 'How often:',
  فوري: 'At once',
  'فور نشر إعلان مطابق (إشعار واحد كل بضع دقائق على الأكثر)':
    'As soon as a match is listed (one notification every few minutes at most)',
  'ملخص واحد كل صباح بما نُشر': 'One summary every morning of what was listed',
  'ملخص واحد كل أسبوع': 'One summary a week',
  'إشعار على الهاتف': 'Phone notification',
  'إشعار على الهاتف وداخل التطبيق': 'On the phone and in the app',
  'داخل التطبيق فقط': 'In the app only',
  'يصلك إشعار فوري على الهاتف وداخل التطبيق.':
    'You are notified at once, on the phone and in the app.',
  'داخل التطبيق فقط (في صفحة الإشعارات).': 'In the app only (on the notifications page).',
  'فعّل التنبيه': 'Turn on the alert',
  'احفظ وفعّل التنبيه': 'Save and turn on the alert',
  'إعادة تسمية البحث': 'Rename the search',
  'تنبيه تلقائي من بحثك الأخير (يستمر 30 يومًا). عدّل إعداداته ليصبح بحثًا محفوظًا دائمًا.':
    'An automatic alert from your latest search (lasts 30 days). Change its settings to keep it.',
  'التنبيه موقوف مؤقتًا — تظل النتائج الجديدة محسوبة هنا.':
    'The alert is paused — new results are still counted here.',
  'ننبهك فور توفر ما يطابق هذا البحث.': 'We alert you as soon as something matches this search.',
  '{0} جديد منذ آخر زيارة': '{0} new since your last visit',
  'لا جديد منذ آخر زيارة': 'Nothing new since your last visit',
  '{0} طابقت منذ الحفظ': '{0} matched since you saved it',
  'نتيجتان طابقتا منذ الحفظ': '2 results matched since you saved it',
  'تشغيل التنبيه': 'Alert on',
  'التنبيه يعمل': 'The alert is on',
  'التنبيه موقوف': 'The alert is off',
  'عرض النتائج': 'Show results',
  'عرض النتائج ({0} جديد)': 'Show results ({0} new)',
  'حذف البحث وإيقاف التنبيه': 'Delete the search and its alert',
  // Price watches
  'نبّهني إذا قام المعلن بتخفيض السعر': 'Alert me if the seller lowers the price',
  'السعر الحالي {0} {1}. سنرسل لك إشعارًا عند أي انخفاض، أو حدّد سعرًا تريده.':
    'The price is {0} {1} now. We notify you of any drop, or name the price you want.',
  'نبّهني إذا وصل السعر إلى (اختياري، {0})': 'Alert me when the price reaches (optional, {0})',
  'السعر المستهدف يجب أن يكون أقل من السعر الحالي.':
    'The price you wait for must be below the current one.',
  'مفعّل — سننبهك عند {0} {1} أو أقل': 'On — we alert you at {0} {1} or less',
  'مفعّل — يصلك إشعار فور أي تخفيض': 'On — you are notified of any drop',
  'الإعلان في محفوظاتك: يصلك تنبيه تلقائي عند أي تخفيض':
    'You saved this listing, so any drop is notified anyway',
  'إشعار فوري، ويمكنك تحديد السعر الذي تنتظره':
    'A notification at once; you can name the price you wait for',
  'تنبيهات انخفاض السعر': 'Price drop alerts',
  'السعر الآن {0}': 'Now {0}',
  'انخفض {0} منذ التفعيل': 'down {0} since you turned it on',
  'ننبهك عند {0}': 'we alert you at {0}',
  'الإعلان غير متاح الآن': 'no longer available',
  'إيقاف التنبيه': 'Turn off the alert',
};
