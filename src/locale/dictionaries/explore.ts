import type { Phrases } from './phrases';

/** Categories, services, the map, the area guide, interests and the viewing history. */
export const EXPLORE_PHRASES: Phrases = {
  // Categories
  'العودة للفئات': 'Back to categories',
  'طلبات وخدمات متخصصة': 'Requests and services',
  'المساحات المتخصصة والمقارنة': 'Specialist spaces and comparison',
  اهتماماتي: 'My interests',
  'الأنشطة التجارية': 'Businesses',
  'خدمات تافريو': 'Tavrio services',
  'كل أدواتك وخدماتك في مكان واحد': 'All your tools and services in one place',
  'حاجتك لها مشتري': 'Somebody wants what you have',
  'كل اللي بتدور عليه': 'Everything you’re looking for',
  'ابدأ بالقسم المناسب، وخلّي إعلانك يوصل للمهتمين.':
    'Start with the right category and reach the people who want it.',
  'اكتشف الأقسام، واختار اللي يناسب يومك.': 'Look around and pick what suits your day.',
  'ابحث عن قسم أو منتج': 'Find a category or a product',
  'لم نجد قسمًا بهذا الاسم. جرّب كلمة أخرى.': 'No category has this name. Try another word.',
  'اكتشف ما يناسبك': 'Find what suits you',
  // Services
  'كل الخدمات ←': 'All services →',
  'ابحث عن خدمة': 'Search for a service',
  'الخدمات والتوريد': 'Services and supply',
  'تجارب متخصصة': 'Specialist experiences',
  'تأجير وتخصيص وصيانة ودروس وتوريد من الطلب إلى التسليم':
    'Rentals, custom work, repairs, lessons and supply, from request to delivery',
  'تخصصات السوق، متطلبات وفحص ومراحل وقرارات محفوظة':
    'Specialist fields: requirements, checks, stages and saved decisions',
  'معارض العلامات العالمية': 'Global brand showrooms',
  'ثمانية معارض نموذجية بمنتجات وعروض ومتغيرات':
    'Eight sample showrooms with products, offers and variants',
  'توثيق الشركات': 'Company verification',
  'طلب مراجعة هوية الشركة وتفويض ممثلها':
    'Have your company’s identity and its representative reviewed',
  'التسوق والطلبات': 'Shopping and orders',
  'التسوق والمقارنة': 'Shop and compare',
  'منتجات جديدة ومستعملة ومجددة وعروض المتاجر':
    'New, used and refurbished products, and store offers',
  'سلة المشتريات': 'Shopping cart',
  'مراجعة المنتجات والتكلفة قبل تأكيد الطلب': 'Review products and cost before you order',
  'طلبات المتاجر والإرجاع': 'Store orders and returns',
  'الشحن والاستلام والإرجاع والتقييم': 'Shipping, pickup, returns and reviews',
  'طلبات الإعلانات': 'Listing orders',
  'طلباتك المرتبطة بإعلانات السوق': 'Your orders from marketplace listings',
  'العمل والشركات': 'Work and companies',
  'شركتي وفريقي': 'My company and team',
  'إنشاء الشركة ودعوة الموظفين والفروع والصلاحيات':
    'Create your company; invite staff; set branches and permissions',
  'مفاتيح API وإشعارات تغييرات الأسعار والكميات':
    'API keys, and notices of price and stock changes',
  'المخزون والأسعار': 'Stock and prices',
  'إدارة المنتجات والكميات والتخفيضات': 'Manage products, quantities and discounts',
  'مهام العمل': 'Work tasks',
  'توزيع مهام الفريق ومتابعة إنجازها': 'Assign your team’s tasks and follow them up',
  'طلبات التوريد والخدمات': 'Supply and service requests',
  'اطلب عروض أسعار وقارنها واختر الأنسب': 'Ask for quotes, compare them and pick the best',
  'المشروعات والتسليم': 'Projects and delivery',
  'مراحل العمل وتسليمها ومراجعتها': 'Stages of work, their delivery and review',
  'الحملات والحزم': 'Campaigns and bundles',
  'ترويج تجريبي وحزم مخفضة ومسار البحث والشراء':
    'Trial promotion, discounted bundles, and the path from search to purchase',
  'تقارير النشاط': 'Business reports',
  'المبيعات والتكاليف والربح وتصدير التقارير': 'Sales, costs and profit, with reports to export',
  'الوظائف والتوظيف': 'Jobs and hiring',
  'فرص العمل': 'Job openings',
  'ابحث بالخبرة والمهارات والراتب ونظام العمل':
    'Search by experience, skills, salary and working pattern',
  'سيرتي وملفاتي': 'My CV and files',
  'إنشاء السيرة وإرفاق ملفات PDF والتحكم في مشاركتها':
    'Write your CV, attach PDF files and decide who sees them',
  'طلبات التوظيف': 'Job applications',
  'متابعة الطلبات والمراحل والمقابلات': 'Follow applications, stages and interviews',
  'ملف صاحب العمل': 'Employer profile',
  'نبذة الشركة ومزايا العمل ووظائفها المتاحة': 'About the company, its benefits and its open jobs',
  'العقار والسيارات': 'Property and cars',
  العقارات: 'Property',
  'قارن العقارات والتكاليف واحجز معاينة': 'Compare properties and costs, and book a viewing',
  'خريطة العقارات': 'Property map',
  'ارسم منطقة البحث واحفظها للعودة إليها': 'Draw your search area and save it for later',
  السيارات: 'Cars',
  'تقارير حالة البائع ومواعيد المعاينة': 'Sellers’ condition reports and viewing times',
  مواعيدي: 'My appointments',
  'مقابلات العمل ومعاينات العقارات والسيارات': 'Job interviews, property and car viewings',
  'الأجهزة والتواصل': 'Devices and messages',
  'مركز ما بعد البيع': 'After-sales centre',
  'فواتير الشراء والضمان ومستندات الصيانة الخاصة':
    'Your receipts, warranties and repair documents, kept private',
  'الأجهزة والفحص': 'Devices and inspection',
  'الحالة والبطارية والضمان وطلب الفحص التجريبي':
    'Condition, battery and warranty, and a trial inspection',
  'الصيانة والاستبدال': 'Repair and trade-in',
  'طلب الخدمة وعرض السعر والحجز وتتبع الإصلاح':
    'Request a service, get a quote, book, and follow the repair',
  'مراسلات الإعلانات والمتاجر وفريق العمل': 'Messages about listings, stores and your team',
  // Map
  'المواضع تقريبية لحماية الخصوصية. اضغط علامة لفتح الإعلان.':
    'Positions are approximate, for privacy. Tap a pin to open its listing.',
  'اضغط لإضافة نقطة إلى حدود البحث': 'Tap to add a point to the search boundary',
  'خريطة مواقع تقريبية': 'Map of approximate positions',
  'تعذر تحميل خلفية الخريطة. يمكنك العودة للقائمة أو المحاولة لاحقًا.':
    'Couldn’t load the map background. Use the list, or try again later.',
  'إنهاء الرسم': 'Finish drawing',
  'ارسم حدود البحث': 'Draw the search boundary',
  'تراجع عن نقطة': 'Undo a point',
  'مسح الحدود': 'Clear boundary',
  'أضف نقاطًا حول المنطقة بالترتيب، ثم احفظها. يمكن أيضًا استخدام النطاق الدائري من شاشة العقارات.':
    'Add points around the area in order, then save it. The property screen also offers a circular range.',
  'تكبير الخريطة': 'Zoom in',
  'تصغير الخريطة': 'Zoom out',
  'تحريك الخريطة غربًا': 'Move the map west',
  'تحريك الخريطة شرقًا': 'Move the map east',
  'تحريك الخريطة شمالًا': 'Move the map north',
  'تحريك الخريطة جنوبًا': 'Move the map south',
  'أقل سعر': 'Lowest price',
  'أعلى سعر': 'Highest price',
  'العروض داخل الحدود: {0}': 'Listings inside the boundary: {0}',
  'لا توجد عروض ذات موقع في هذه الفئة. يمكنك حفظ منطقة والعودة لاحقًا.':
    'No listing in this category has a position. You can save an area and come back later.',
  'اسم منطقة البحث': 'Name of the search area',
  'حفظ المنطقة المرسومة': 'Save the drawn area',
  'حُفظت المنطقة؛ اخترها من فلاتر العقارات.': 'Area saved. Choose it in the property filters.',
  'الخريطة غير متاحة الآن.': 'The map is not available now.',
  // Area guide
  'الموقع المختار': 'Chosen location',
  'مدارس وصحة وتسوق ومواصلات ضمن نحو 2 كم من الموقع التقريبي للإعلان. المسافات بخط مستقيم، وليست زمن قيادة أو حدود قبول مدرسية.':
    'Schools, health, shops and transport within about 2 km of the listing’s approximate position. Distances are straight lines, not driving times or school catchments.',
  'المصدر بيانات مجتمعية من OpenStreetMap؛ قد تكون ناقصة أو قديمة. تحقق من الجهة قبل اتخاذ قرار. هذا ليس تقييمًا لجودة المنطقة أو أمانها.':
    'Community data from OpenStreetMap, which may be incomplete or old. Check with the place before you decide. This does not rate the quality or safety of the area.',
  'تحميل المرافق من OpenStreetMap': 'Load places from OpenStreetMap',
  'عقارات قريبة من عملك حسب زمن الوصول': 'Properties near your work by travel time',
  'المصدر والترخيص © OpenStreetMap contributors': 'Source and licence © OpenStreetMap contributors',
  'لا توجد مرافق مسجلة في هذه الفئة ضمن العينة؛ لا يعني ذلك عدم وجودها.':
    'No place of this kind is recorded here, which doesn’t mean that there is none.',
  'نسخة محفوظة أقدم من أسبوع؛ نحدّثها في الخلفية.':
    'A saved copy older than a week; we are renewing it.',
  'وقت الجلب: {0}': 'Fetched: {0}',
  'تاريخ قاعدة المصدر: {0}': 'Source data as of: {0}',
  'نسخة محفوظة تُحدَّث تلقائيًا كل أسبوع.': 'A saved copy, renewed every week.',
  'تم جلب البيانات من المصدر.': 'Fetched from the source.',
  '{0} · {1} م تقريبًا': '{0} · about {1} m',
  'آخر تعديل للمكان في المصدر: {0}': 'Last edited at the source: {0}',
  'عرض المكان ومصدره على الخريطة': 'Show the place and its source on the map',
  مدارس: 'Schools',
  حضانة: 'Kindergarten',
  جامعة: 'University',
  مستشفى: 'Hospital',
  عيادة: 'Clinic',
  صيدلية: 'Pharmacy',
  سوبرماركت: 'Supermarket',
  مواصلات: 'Transport',
  'تعذر قراءة بيانات المنطقة.': 'Couldn’t read the area’s data.',
  'خدمة دليل المنطقة مشغولة؛ حاول لاحقًا.': 'The area guide is busy. Try again later.',
  // Interests
  'ما الفئات التي تهمك؟': 'Which categories interest you?',
  'اختر ما تحب لنعرض لك إعلانات تناسبك في الرئيسية. يمكنك تغيير اختيارك في أي وقت، أو المتابعة بكل الفئات.':
    'Choose what you like, and home will show listings that suit you. Change it at any time, or go on with all categories.',
  'نحفظ عمليات البحث عن المنتجات لننبهك إلى النتائج الجديدة، ويمكنك حذف أي بحث من عمليات البحث المحفوظة. ترى الأنشطة التجارية أعداد عمليات البحث مجمّعة، دون أسماء الباحثين.':
    'We keep product searches to alert you to new results; delete any of them in your saved searches. Businesses see total search counts, never names.',
  'جارٍ الحفظ…': 'Saving…',
  'حفظ ومتابعة': 'Save and continue',
  'تخصيص الرئيسية': 'Personalise home',
  'تنبيهات المنتجات المطابقة لبحثي': 'Alerts for products that match my searches',
  'تنبيهات الطلب على منتجات نشاطي': 'Alerts for demand for my business’s products',
  // Viewing history
  'شاهدته مؤخرًا': 'Recently viewed',
  'إزالة من السجل': 'Remove from history',
  'مسح السجل كله': 'Clear history',
  'لا يوجد سجل مشاهدة': 'Nothing viewed yet',
  'الإعلانات التي تفتحها تظهر هنا لتعود إليها بسهولة.':
    'Listings you open appear here, so you can find them again.',
};
