import type { Phrases } from './phrases';

export const PUBLISH_PHRASES: Phrases = {
  // Steps
  تفاصيل: 'Details',
  'إضافة الصور': 'Photos',
  'اختر القسم أولًا.': 'Choose a category first.',
  'أكمل حقل {0}.': 'Fill in {0}.',
  'اختر القسم الفرعي والمدينة واكتب عنوانًا من 5 أحرف على الأقل.':
    'Choose a subcategory and a city, and write a title of at least 5 letters.',
  'أدخل سعرًا صحيحًا بعملة السوق المختار.':
    'Enter a valid price in the currency of the chosen market.',

  // Contact
  'رسائل تافريو فقط': 'Tavrio messages only',
  'لا يظهر رقمك، ويراسلك المشترون داخل التطبيق.':
    'Your number stays hidden; buyers write to you in the app.',
  'الرسائل والاتصال': 'Messages and calls',
  'يراسلك المشترون أو يتصلون بك.': 'Buyers write to you or call you.',
  'مخفي حتى الضغط': 'Hidden until pressed',
  'لا يظهر الرقم مكتوبًا؛ يتصل المشتري بزر «اتصال» أو يضغط «إظهار الرقم».':
    'The number isn’t written out; buyers press “Call” or “Show number”.',
  'ظاهر في الإعلان': 'Shown in the listing',
  'يظهر رقمك مباشرة في بطاقة التواصل.': 'Your number stands on the contact card.',

  // The form
  'إضافة إعلان': 'New listing',
  'هذا الإعلان ليس ضمن إعلاناتك': 'This listing isn’t one of yours',
  'حُفظت المسودة على هذا الجهاز. النشر يحتاج تأكيدك.':
    'Draft saved on this device. Publishing is up to you.',
  'لم تُحفظ المسودة: ربما امتلأت ذاكرة هاتفك. يمكنك النشر كالمعتاد.':
    'The draft was not saved: your phone may be full. You can publish as usual.',
  'استعدنا مسودتك وصورها المحفوظة على هذا الجهاز.':
    'Your draft and its photos are back, as saved on this device.',
  'القسم الفرعي': 'Subcategory',
  'اكتب عنوانًا واضحًا لمنتجك': 'Write a clear title',
  'وصف المنتج': 'Description',
  'مكان السلعة في {0}': 'Where the item is in {0}',
  'يبدو أنك في {0}، والسلعة في {1}. اختر المدينة بنفسك، أو غيّر «أين يظهر إعلانك؟».':
    'You seem to be in {0}, and the item is in {1}. Choose the city yourself, or change “Where is your listing shown?”.',
  'لم نجد مدينة قريبة منك. حدّد المدينة بنفسك.':
    'We know no city near you. Enter the city yourself.',
  'الحي أو المنطقة (اختياري)': 'District (optional)',
  'الشارع (اختياري، لا يظهر للعامة)': 'Street (optional, not shown to the public)',
  'أو اكتب المدينة إن لم تجدها': 'Or type the city if it isn’t listed',
  'المحافظة أو المنطقة': 'Province or region',
  'أدخل المدينة والمنطقة أو الإمارة.': 'Enter the city and the region or emirate.',

  // Photos
  'يمكنك إضافة {0} صور بحد أقصى.': 'You can add up to {0} photos.',
  'تُقبل صور JPG وPNG وWEBP حتى 8 ميجا للصورة.': 'Photos may be JPG, PNG or WEBP, up to 8 MB each.',
  'صور المنتج': 'Photos of the item',
  'رفع صور المنتج': 'Add photos',
  'حتى {0} صور، 8 ميجا للصورة': 'Up to {0} photos, 8 MB each',
  'حذف الصورة الحالية': 'Remove current photo',
  'حذف الصورة المختارة': 'Remove chosen photo',
  'اختر صورًا واضحة تُظهر تفاصيل المنتج. اضغط على الصورة لإزالتها.':
    'Choose clear photos that show the details. Press a photo to remove it.',
  'رفع الصور: {0}%': 'Uploading photos: {0}%',

  // Price
  'السعر ({0})': 'Price ({0})',
  'اقتراح نطاق السعر من إعلانات المنطقة': 'Suggest a price from listings nearby',
  'لا توجد إعلانات مشابهة كافية في هذه المدينة لاقتراح موثوق.':
    'There aren’t enough similar listings in this city for a sound suggestion.',
  'بين {0} و{1} {2}، من {3} في القسم والمدينة. قارن الحالة والمواصفات؛ هذه أسعار عرض وليست مبيعات مؤكدة.':
    'Between {0} and {1} {2}, from {3} of this kind in the city. Compare condition and specs: these are asking prices, not confirmed sales.',
  'المزاد والخفض التلقائي يُداران من صفحة الإعلان ← «أدوات البيع».':
    'Auctions and automatic price drops are managed on the listing’s page, under “Selling tools”.',
  'الخفض التلقائي يُدار من صفحة الإعلان ← «أدوات البيع».':
    'Automatic price drops are managed on the listing’s page, under “Selling tools”.',
  'أقل زيادة لكل مزايدة ({0})': 'Smallest raise for each bid ({0})',
  'سعر احتياطي اختياري ({0}) — لا يراه المزايدون':
    'Reserve price, optional ({0}) — bidders don’t see it',
  'لا دفع عبر تافريو: عند انتهاء المزاد تُفتح محادثة مع الفائز لإتمام الصفقة بينكما.':
    'No payment through Tavrio: when the auction ends, a conversation with the winner opens, and you close the deal between you.',
  'يُخفض السعر {0}٪ كل {1} حتى {2} {3}، ويُبلَّغ من حفظ الإعلان في المفضلة.':
    'The price drops by {0}% every {1} down to {2} {3}, and people who saved the listing are told.',

  // Review and result
  'طريقة التواصل مع المشترين': 'How buyers reach you',
  'رقم الهاتف في الإعلان': 'Phone number in the listing',
  'رقم التواصل': 'Contact number',
  'رقم التواصل (لا يظهر للمشترين)': 'Contact number (hidden from buyers)',
  'أدخل رقم هاتف صحيحًا مع رمز الدولة للرقم الدولي.':
    'Enter a valid phone number, with the country code for one from abroad.',
  'راجع البيانات قبل نشر الإعلان.': 'Check everything before you publish.',
  'راجع البيانات قبل حفظ التعديلات.': 'Check everything before you save.',
  'سيظهر رقم التواصل للمشترين.': 'Buyers will see the contact number.',
  'إعلانك قيد المراجعة': 'Your listing is in review',
  'إعلانك قيد المراجعة قبل ظهوره للمشترين.': 'Your listing is being reviewed before buyers see it.',
  'تم حفظ تعديلات إعلانك': 'Your changes are saved',
  'تمت إضافة إعلانك الجديد بنجاح': 'Your new listing is live',
  'يمكنك الاطلاع عليه من قائمة إعلاناتي': 'You can find it under My listings',
  'مشاهدة إعلاني': 'See my listing',
  'إضافة إعلان آخر': 'Add another listing',
  'متابعة التصفح': 'Keep browsing',

  // What the server says
  'اختر القسم الفرعي.': 'Choose a subcategory.',
  'اكتب عنوانًا من 5 إلى 120 حرفًا.': 'Write a title of 5 to 120 letters.',
  'الوصف أطول من 4000 حرف.': 'The description is longer than 4,000 letters.',
  'أدخل سعرًا صحيحًا.': 'Enter a valid price.',
  'أعلى سعر يمكن نشره {0}.': 'The highest price that can be published is {0}.',
  'تعذّر حفظ الصور. أضفها من جديد.': 'The photos couldn’t be saved. Add them again.',
  'لم يكتمل رفع إحدى الصور. حاول مجددًا.': 'One photo didn’t arrive whole. Try again.',
  'تعذّر حفظ الإعلان. راجع بياناته وحاول مجددًا.':
    'The listing couldn’t be saved. Check its details and try again.',
  'لا يمكنك تغيير السعر أثناء المزاد.': 'You can’t change the price during an auction.',
  'في إعلانك رابط خارجي. نراجعه قبل ظهوره للمشترين.':
    'Your listing holds an outside link. We check it before buyers see it.',
  'اكتملت مراجعة إعلانك': 'Your listing has been reviewed',
};
