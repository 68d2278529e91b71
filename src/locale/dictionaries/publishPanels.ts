import type { Phrases } from './phrases';

/** Panels in the listing form: markets, prices in other countries, listing quality, barcodes. */
export const PUBLISH_PANEL_PHRASES: Phrases = {
  // Countries and cities where the listing appears
  'أين يظهر إعلانك؟': 'Where should your listing appear?',
  'في {0} فقط': 'Only in {0}',
  'الإعلان يظهر لمستخدمي {0}.': 'People in {0} will see it.',
  'في {0} ودول أخرى': 'In {0} and other countries',
  'يظهر لمستخدمي {0} وللدول التي تختارها. إعلان واحد، ولكل دولة سعرها.':
    'People in {0} and the countries you choose will see it. One listing, with a price for each country.',
  'في دولة أخرى فقط': 'Only in another country',
  'مثل عقار أو سيارة هناك، أو سلعة تبيعها لمشترين في دولة أخرى وأنت في {0}.':
    'For example, a home or car there, or something you sell to buyers abroad while you’re in {0}.',
  'اختر الدول (حتى {0})': 'Choose countries (up to {0})',
  'كل الدول العربية': 'All Arab countries',
  'المدن التي يظهر فيها الإعلان في {0}': 'Cities in {0} where the listing appears',
  'أضف مدينة (حتى {0})': 'Add a city (up to {0})',
  'كل {0}': 'All of {0}',
  '{0} · كل {1}': '{0} · all of {1}',
  'أين السلعة فعلًا؟': 'Where is the item?',
  'في {0}': 'In {0}',
  'تختار المدينة الفعلية للسلعة في الحقول التالية. البطاقة تقول للمشتري أين السلعة.':
    'Choose the item’s city below. Buyers see its location on the listing card.',
  'طريقة الاستلام': 'How buyers get it',
  'نوع مكان العمل': 'Workplace',
  'يُشترط الإقامة في (اختياري)': 'Applicants must live in (optional)',
  'السلعة في {0}، وأستطيع البيع لمشترٍ في دولة أخرى.':
    'The item is in {0}, and I can sell it to a buyer in another country.',
  'ننصح بالتواصل عبر رسائل تافريو مع المشترين من الخارج. إظهار رقمك الدولي اختياري من خطوة «نشر الإعلان». تافريو لا يتولى الشحن الدولي ولا التحويلات.':
    'With buyers abroad, we recommend messaging on Tavrio. You can choose to show your number in the “Publish listing” step. Tavrio doesn’t handle international shipping or transfers.',
  'تأكد من قوانين التملّك أو الاستيراد في الدولة. تافريو لا يتولى التحويلات ولا التسجيل.':
    'Check the country’s ownership or import laws. Tavrio doesn’t handle transfers or registration.',
  'ظهور هذا القسم في الدول الأخرى يُراجع أولًا، ثم يُنشر هناك. يظهر فورًا في دولة السلعة.':
    'Listings in this category are reviewed before they appear in other countries. They appear straight away in the item’s country.',
  // Prices in other countries
  'السعر في الدول الأخرى': 'Price in other countries',
  'السعر في {0}': 'Price in {0}',
  'السعر في {0} ({1})': 'Price in {0} ({1})',
  'تحويل تلقائي تقريبي': 'Auto-convert',
  'أحدد سعرًا خاصًا': 'My own price',
  'السعر الأصلي {0} {1}. التحويل تقريبي وتحدّثه الإدارة دوريًا، والمشتري يرى علامة «≈».':
    'Original price: {0} {1}. Converted prices are approximate and updated regularly. Buyers see “≈”.',
  // Listing quality
  'جودة إعلانك': 'Listing quality',
  '{0}/100 · {1}': '{0}/100 · {1}',
  'إعلان قوي': 'Strong',
  'جيد — يمكن تحسينه': 'Good, could be better',
  'يحتاج تحسينًا': 'Needs work',
  'إعلانك مكتمل وجاهز للنشر.': 'Your listing is complete and ready to publish.',
  'أضف صورة أخرى من زاوية مختلفة (الأمام، الخلف، العيوب إن وُجدت).':
    'Add another photo from a different angle (front, back, any flaws).',
  'أضف صورتين أخريين من زوايا مختلفة (الأمام، الخلف، العيوب إن وُجدت).':
    'Add 2 more photos from different angles (front, back, any flaws).',
  'أضف صورة واحدة على الأقل؛ الإعلانات بالصور تحصل على رسائل أكثر بكثير.':
    'Add at least one photo. Listings with photos get far more messages.',
  'اكتب عنوانًا من 5 أحرف على الأقل.': 'Enter a title of at least 5 characters.',
  'عنوان أوضح يبيع أسرع: اذكر النوع والماركة والموديل أو المساحة.':
    'A clear title sells faster: include the type, brand and model, or the size.',
  'العنوان طويل؛ اختصره واترك التفاصيل للوصف.':
    'This title is long. Shorten it and leave the details for the description.',
  'لا تضع رقم هاتف أو رابطًا في العنوان؛ وسيلة التواصل تظهر تلقائيًا.':
    'Don’t put a phone number or link in the title. Your contact details are shown automatically.',
  'تجنّب تكرار الحروف أو علامات التعجب في العنوان.':
    'Avoid repeated letters or exclamation marks in the title.',
  'اكتب وصفًا من سطرين على الأقل: الحالة، وسبب البيع، وما يشمله الإعلان.':
    'Write at least two lines: the condition, why you’re selling and what’s included.',
  'أضف تفاصيل أكثر للوصف (العيوب، الضمان، مدة الاستخدام) لتقل الأسئلة المتكررة.':
    'Add more details to the description (flaws, warranty, how long it was used) to get fewer questions.',
  'الروابط الخارجية في الوصف قد تُوقف الإعلان للمراجعة.':
    'Links in the description may delay your listing while we review it.',
  'حدّد سعرًا، أو اختر «مجاني / هدية» إن كنت ستعطيه بلا مقابل.':
    'Set a price, or choose “Free” if you’re giving it away.',
  'أكمل المواصفات ({0} من {1}): {2}.': 'Complete the details ({0} of {1}): {2}.',
  'يبدو أن لديك إعلانًا مشابهًا': 'You may already have a similar listing',
  'الإعلانات المكررة تُراجع وقد تُخفى. جدّد إعلانك القائم أو عدّله بدل نشر نسخة جديدة.':
    'Duplicate listings are reviewed and may be hidden. Renew or edit your existing listing instead of publishing it again.',
  // Barcodes
  'باركود من كتالوج متجري (اختياري)': 'Barcode from my store’s catalogue (optional)',
  'البحث بالباركود': 'Find by barcode',
  'قراءة صورة على الجهاز': 'Read from a photo',
  'مسح بالكاميرا': 'Scan with the camera',
  'اعتماد الماركة والموديل': 'Use this brand and model',
  'راجع رقم الباركود.': 'Check the barcode number.',
  'غير معروف في كتالوجك لهذا القسم.': 'Not in your catalogue for this category.',
  'اختر صورة تحوي باركودًا واحدًا واضحًا.': 'Choose a photo with one clear barcode.',
  'القراءة غير متاحة. يمكنك اختيار صورة أخرى أو إدخال الرقم.':
    'Couldn’t read the barcode. Try another photo or enter the number.',
};
