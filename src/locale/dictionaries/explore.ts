import type { Phrases } from './phrases';

/** Categories, services, the map, the area guide, interests and the viewing history. */
export const EXPLORE_PHRASES: Phrases = {
  // Categories
  'العودة للفئات': 'Back to categories',
  'طلبات وخدمات متخصصة': 'Requests and services',
  'المساحات المتخصصة والمقارنة': 'Compare and decide',
  اهتماماتي: 'My interests',
  'الأنشطة التجارية': 'Businesses',
  'خدمات تافريو': 'Tavrio services',
  'كل أدواتك وخدماتك في مكان واحد': 'All your tools and services in one place',
  'حاجتك لها مشتري': 'Someone wants what you have',
  'كل اللي بتدور عليه': 'Everything you’re looking for',
  'ابدأ بالقسم المناسب، وخلّي إعلانك يوصل للمهتمين.':
    'Choose the right category to reach interested buyers.',
  'اكتشف الأقسام، واختار اللي يناسب يومك.': 'Explore the categories and find what suits you.',
  'ابحث عن قسم أو منتج': 'Find a category or product',
  'لم نجد قسمًا بهذا الاسم. جرّب كلمة أخرى.': 'No matching categories. Try another word.',
  'اكتشف ما يناسبك': 'Find what suits you',
  // Services
  'كل الخدمات ←': 'All services →',
  'ابحث عن خدمة': 'Search for a service',
  'الخدمات والتوريد': 'Services and supply',
  'تجارب متخصصة': 'Specialist tools',
  'تأجير وتخصيص وصيانة ودروس وتوريد من الطلب إلى التسليم':
    'Rentals, custom work, repairs, lessons and supply, from request to delivery',
  'تخصصات السوق، متطلبات وفحص ومراحل وقرارات محفوظة':
    'Checklists and side-by-side comparisons for each topic',
  'معارض العلامات العالمية': 'Global brand showrooms',
  'ثمانية معارض نموذجية بمنتجات وعروض ومتغيرات': 'Eight sample showrooms with products and offers',
  'توثيق الشركات': 'Company verification',
  'طلب مراجعة هوية الشركة وتفويض ممثلها': 'Verify your company and its representative',
  'التسوق والطلبات': 'Shopping and orders',
  'التسوق والمقارنة': 'Shop and compare',
  'منتجات جديدة ومستعملة ومجددة وعروض المتاجر':
    'New, used and refurbished products, and store offers',
  'سلة المشتريات': 'Cart',
  'مراجعة المنتجات والتكلفة قبل تأكيد الطلب': 'Review your items and total before you order',
  'طلبات المتاجر والإرجاع': 'Store orders and returns',
  'الشحن والاستلام والإرجاع والتقييم': 'Shipping, pickup, returns and reviews',
  'طلبات الإعلانات': 'Listing orders',
  'طلباتك المرتبطة بإعلانات السوق': 'Your orders from marketplace listings',
  'العمل والشركات': 'Work and companies',
  'شركتي وفريقي': 'My company',
  'إنشاء الشركة ودعوة الموظفين والفروع والصلاحيات':
    'Set up your company, invite your team, and manage branches and permissions',
  'مفاتيح API وإشعارات تغييرات الأسعار والكميات':
    'API keys and notifications of price and stock changes',
  'المخزون والأسعار': 'My stock',
  'إدارة المنتجات والكميات والتخفيضات': 'Manage products, quantities and discounts',
  'مهام العمل': 'Work tasks',
  'توزيع مهام الفريق ومتابعة إنجازها': 'Assign tasks to your team and track their progress',
  'طلبات التوريد والخدمات': 'Supply and service requests',
  'اطلب عروض أسعار وقارنها واختر الأنسب': 'Ask for quotes, compare them and pick the best',
  'المشروعات والتسليم': 'Projects and milestones',
  'مراحل العمل وتسليمها ومراجعتها': 'Submit, review and approve work in stages',
  'الحملات والحزم': 'Campaigns and bundles',
  'ترويج تجريبي وحزم مخفضة ومسار البحث والشراء':
    'Test promotions, discounted bundles and your sales funnel',
  'تقارير النشاط': 'Business reports',
  'المبيعات والتكاليف والربح وتصدير التقارير': 'Sales, costs, profit and exportable reports',
  'الوظائف والتوظيف': 'Jobs and hiring',
  'فرص العمل': 'Jobs',
  'ابحث بالخبرة والمهارات والراتب ونظام العمل':
    'Search by experience, skills, salary and work arrangement',
  'سيرتي وملفاتي': 'My CV',
  'إنشاء السيرة وإرفاق ملفات PDF والتحكم في مشاركتها':
    'Create your CV, attach PDF files and choose who sees them',
  'طلبات التوظيف': 'Job applications',
  'متابعة الطلبات والمراحل والمقابلات': 'Track applications, stages and interviews',
  'ملف صاحب العمل': 'Employer profile',
  'نبذة الشركة ومزايا العمل ووظائفها المتاحة': 'About the company, its benefits and open jobs',
  'العقار والسيارات': 'Property and cars',
  العقارات: 'Property',
  'قارن العقارات والتكاليف واحجز معاينة': 'Compare properties and costs, and book a viewing',
  'خريطة العقارات': 'Property map',
  'ارسم منطقة البحث واحفظها للعودة إليها': 'Draw your search area and save it for later',
  السيارات: 'Cars',
  'تقارير حالة البائع ومواعيد المعاينة': 'Sellers’ condition reports and viewing times',
  مواعيدي: 'My appointments',
  'مقابلات العمل ومعاينات العقارات والسيارات': 'Job interviews and viewings of property and cars',
  'الأجهزة والتواصل': 'Devices and messages',
  'مركز ما بعد البيع': 'After-sales centre',
  'فواتير الشراء والضمان ومستندات الصيانة الخاصة':
    'Your receipts, warranties and repair documents, kept private',
  'الأجهزة والفحص': 'Devices',
  'الحالة والبطارية والضمان وطلب الفحص التجريبي':
    'Condition, battery, warranty and a test inspection',
  'الصيانة والاستبدال': 'Repair and trade-in',
  'طلب الخدمة وعرض السعر والحجز وتتبع الإصلاح':
    'Request a service, get a quote, book and track the repair',
  'مراسلات الإعلانات والمتاجر وفريق العمل': 'Messages about listings, stores and your team',
  // Map
  'المواضع تقريبية لحماية الخصوصية. اضغط علامة لفتح الإعلان.':
    'Locations are approximate, for privacy. Tap a pin to open its listing.',
  'اضغط لإضافة نقطة إلى حدود البحث': 'Tap to add a point to the search area',
  'خريطة مواقع تقريبية': 'Map of approximate locations',
  'تعذر تحميل خلفية الخريطة. يمكنك العودة للقائمة أو المحاولة لاحقًا.':
    'Couldn’t load the map. Use the list or try again later.',
  'إنهاء الرسم': 'Finish drawing',
  'ارسم حدود البحث': 'Draw search area',
  'تراجع عن نقطة': 'Undo last point',
  'مسح الحدود': 'Clear area',
  'أضف نقاطًا حول المنطقة بالترتيب، ثم احفظها. يمكن أيضًا استخدام النطاق الدائري من شاشة العقارات.':
    'Add points around the area in order, then save it. You can also search by radius under “Property”.',
  'تكبير الخريطة': 'Zoom in',
  'تصغير الخريطة': 'Zoom out',
  'تحريك الخريطة غربًا': 'Move map west',
  'تحريك الخريطة شرقًا': 'Move map east',
  'تحريك الخريطة شمالًا': 'Move map north',
  'تحريك الخريطة جنوبًا': 'Move map south',
  'أقل سعر': 'Minimum price',
  'أعلى سعر': 'Maximum price',
  'العروض داخل الحدود: {0}': 'Listings in this area: {0}',
  'لا توجد عروض ذات موقع في هذه الفئة. يمكنك حفظ منطقة والعودة لاحقًا.':
    'No listings in this category have a location. You can save an area and come back later.',
  'اسم منطقة البحث': 'Area name',
  'حفظ المنطقة المرسومة': 'Save area',
  'حُفظت المنطقة؛ اخترها من فلاتر العقارات.': 'Area saved. Choose it in the property filters.',
  'الخريطة غير متاحة الآن.': 'The map isn’t available right now.',
  // Area guide
  'الموقع المختار': 'Selected location',
  'مدارس وصحة وتسوق ومواصلات ضمن نحو 2 كم من الموقع التقريبي للإعلان. المسافات بخط مستقيم، وليست زمن قيادة أو حدود قبول مدرسية.':
    'Schools, healthcare, shops and transport within about 2 km of the listing’s approximate location. Distances are in a straight line, not driving times or school catchment areas.',
  'المصدر بيانات مجتمعية من OpenStreetMap؛ قد تكون ناقصة أو قديمة. تحقق من الجهة قبل اتخاذ قرار. هذا ليس تقييمًا لجودة المنطقة أو أمانها.':
    'Community data from OpenStreetMap, which may be incomplete or out of date. Check with the place before you decide. This isn’t a rating of the area’s quality or safety.',
  'تحميل المرافق من OpenStreetMap': 'Load places from OpenStreetMap',
  'عقارات قريبة من عملك حسب زمن الوصول': 'Property by travel time',
  'المصدر والترخيص © OpenStreetMap contributors': 'Source and licence © OpenStreetMap contributors',
  'لا توجد مرافق مسجلة في هذه الفئة ضمن العينة؛ لا يعني ذلك عدم وجودها.':
    'No places of this type were found, but OpenStreetMap data may be incomplete.',
  'نسخة محفوظة أقدم من أسبوع؛ نحدّثها في الخلفية.':
    'This saved copy is over a week old. We’re updating it in the background.',
  'وقت الجلب: {0}': 'Updated: {0}',
  'تاريخ قاعدة المصدر: {0}': 'OpenStreetMap data as of: {0}',
  'نسخة محفوظة تُحدَّث تلقائيًا كل أسبوع.': 'Saved copy, updated automatically every week.',
  'تم جلب البيانات من المصدر.': 'Loaded from OpenStreetMap.',
  '{0} · {1} م تقريبًا': '{0} · about {1} m',
  'آخر تعديل للمكان في المصدر: {0}': 'Last edited on OpenStreetMap: {0}',
  'عرض المكان ومصدره على الخريطة': 'View on OpenStreetMap',
  مدارس: 'School',
  حضانة: 'Nursery',
  جامعة: 'University',
  مستشفى: 'Hospital',
  عيادة: 'Clinic',
  صيدلية: 'Pharmacy',
  سوبرماركت: 'Supermarket',
  مواصلات: 'Transport',
  'تعذر قراءة بيانات المنطقة.': 'Couldn’t read the area data.',
  'خدمة دليل المنطقة مشغولة؛ حاول لاحقًا.': 'The area guide is busy. Try again later.',
  // Interests
  'ما الفئات التي تهمك؟': 'Which categories interest you?',
  'اختر ما تحب لنعرض لك إعلانات تناسبك في الرئيسية. يمكنك تغيير اختيارك في أي وقت، أو المتابعة بكل الفئات.':
    'Choose what you like, and Home will show listings that suit you. You can change this at any time, or continue with all categories.',
  'نحفظ عمليات البحث عن المنتجات لننبهك إلى النتائج الجديدة، ويمكنك حذف أي بحث من عمليات البحث المحفوظة. ترى الأنشطة التجارية أعداد عمليات البحث مجمّعة، دون أسماء الباحثين.':
    'We save your product searches so we can notify you of new results. You can delete any of them in “Saved searches”. Businesses see total search counts, never names.',
  'جارٍ الحفظ…': 'Saving…',
  'حفظ ومتابعة': 'Save and continue',
  'تخصيص الرئيسية': 'Personalise Home',
  'تنبيهات المنتجات المطابقة لبحثي': 'Alerts for products matching my searches',
  'تنبيهات الطلب على منتجات نشاطي': 'Alerts about demand for my products',
  // Viewing history
  'شاهدته مؤخرًا': 'Recently viewed',
  'إزالة من السجل': 'Remove from history',
  'مسح السجل كله': 'Clear history',
  'لا يوجد سجل مشاهدة': 'No recently viewed listings',
  'الإعلانات التي تفتحها تظهر هنا لتعود إليها بسهولة.':
    'Listings you open appear here, so you can find them again.',
};
