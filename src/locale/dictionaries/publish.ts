/*
 * Maps the Arabic texts of the listing form to English, following a seller from the first steps
 * through contact choices, photos and price to the result screen, and ends with replies that come
 * from the server. The Arabic sentence itself is the key, so there are no separate message ids,
 * and a text is found only if it matches its key character for character. The table is plain data
 * with no logic: numbers, currencies and place names stay as numbered placeholders in both
 * languages. Texts for the form's side panels, such as choosing countries and listing quality, are
 * in PUBLISH_PANEL_PHRASES.
 */
import type { Phrases } from './phrases';

/**
 * Rewording an Arabic text means changing its key here too; the string index type accepts any key,
 * so a mismatch still compiles. Punctuation counts: the upload progress key has "%", the price
 * drop key "٪". Limits such as 8 MB or 5 to 120 characters are written out in key and translation,
 * so a new limit changes both, while the photo limit arrives through "{0}": 10 gives "You can add
 * up to 10 photos." In the price range text, "{3}" must bring its own noun, such as "12 listings".
 * “Where should your listing appear?” quotes a heading in PUBLISH_PANEL_PHRASES, so the two must
 * stay the same.
 */
export const PUBLISH_PHRASES: Phrases = {
  // Steps
  تفاصيل: 'Details',
  'إضافة الصور': 'Photos',
  'اختر القسم أولًا.': 'Choose a category first.',
  'أكمل حقل {0}.': 'Fill in “{0}”.',
  'اختر القسم الفرعي والمدينة واكتب عنوانًا من 5 أحرف على الأقل.':
    'Choose a subcategory and a city, and enter a title of at least 5 characters.',
  'أدخل سعرًا صحيحًا بعملة السوق المختار.':
    'Enter a valid price in the currency of the selected country.',

  // Contact
  'رسائل تافريو فقط': 'Tavrio messages only',
  'لا يظهر رقمك، ويراسلك المشترون داخل التطبيق.':
    'Your number stays hidden. Buyers message you in the app.',
  'الرسائل والاتصال': 'Messages and calls',
  'يراسلك المشترون أو يتصلون بك.': 'Buyers message or call you.',
  'مخفي حتى الضغط': 'Hidden until tapped',
  'لا يظهر الرقم مكتوبًا؛ يتصل المشتري بزر «اتصال» أو يضغط «إظهار الرقم».':
    'Your number isn’t displayed. Buyers tap “Call” or “Show number”.',
  'ظاهر في الإعلان': 'Shown in the listing',
  'يظهر رقمك مباشرة في بطاقة التواصل.': 'Buyers see your number straight away.',

  // The form
  'إضافة إعلان': 'New listing',
  'هذا الإعلان ليس ضمن إعلاناتك': 'This isn’t your listing',
  'حُفظت المسودة على هذا الجهاز. النشر يحتاج تأكيدك.':
    'Draft saved on this device. It isn’t published until you confirm.',
  'لم تُحفظ المسودة: ربما امتلأت ذاكرة هاتفك. يمكنك النشر كالمعتاد.':
    'Couldn’t save the draft: your phone’s storage may be full. You can still publish as usual.',
  'استعدنا مسودتك وصورها المحفوظة على هذا الجهاز.':
    'We’ve restored your draft and its photos from this device.',
  'القسم الفرعي': 'Subcategory',
  'اكتب عنوانًا واضحًا لمنتجك': 'Write a clear title',
  'وصف المنتج': 'Description',
  'مكان السلعة في {0}': 'Item location in {0}',
  'يبدو أنك في {0}، والسلعة في {1}. اختر المدينة بنفسك، أو غيّر «أين يظهر إعلانك؟».':
    'You seem to be in {0}, but the item is in {1}. Choose the city yourself, or change “Where should your listing appear?”.',
  'لم نجد مدينة قريبة منك. حدّد المدينة بنفسك.':
    'We couldn’t find a city near you. Choose the city yourself.',
  'الحي أو المنطقة (اختياري)': 'District (optional)',
  'الشارع (اختياري، لا يظهر للعامة)': 'Street (optional, not shown publicly)',
  'أو اكتب المدينة إن لم تجدها': 'Or enter the city if it isn’t listed',
  'المحافظة أو المنطقة': 'Province or region',
  'أدخل المدينة والمنطقة أو الإمارة.': 'Enter the city and the region or emirate.',

  // Photos
  'يمكنك إضافة {0} صور بحد أقصى.': 'You can add up to {0} photos.',
  'تُقبل صور JPG وPNG وWEBP حتى 8 ميجا للصورة.': 'Photos can be JPG, PNG or WEBP, up to 8 MB each.',
  'صور المنتج': 'Item photos',
  'رفع صور المنتج': 'Add photos',
  'حتى {0} صور، 8 ميجا للصورة': 'Up to {0} photos, 8 MB each',
  'حذف الصورة الحالية': 'Remove current photo',
  'حذف الصورة المختارة': 'Remove selected photo',
  'اختر صورًا واضحة تُظهر تفاصيل المنتج. اضغط على الصورة لإزالتها.':
    'Choose clear photos that show the details. Tap a photo to remove it.',
  'رفع الصور: {0}%': 'Uploading photos: {0}%',

  // Price
  'السعر ({0})': 'Price ({0})',
  'اقتراح نطاق السعر من إعلانات المنطقة': 'Suggest a price from listings nearby',
  'لا توجد إعلانات مشابهة كافية في هذه المدينة لاقتراح موثوق.':
    'There aren’t enough similar listings in this city to suggest a reliable price.',
  'بين {0} و{1} {2}، من {3} في القسم والمدينة. قارن الحالة والمواصفات؛ هذه أسعار عرض وليست مبيعات مؤكدة.':
    'Between {0} and {1} {2}, based on {3} of this type in the city. Compare condition and specs: these are asking prices, not confirmed sales.',
  'المزاد والخفض التلقائي يُداران من صفحة الإعلان ← «أدوات البيع».':
    'Manage auctions and automatic price drops from the listing page, under “Selling tools”.',
  'الخفض التلقائي يُدار من صفحة الإعلان ← «أدوات البيع».':
    'Manage automatic price drops from the listing page, under “Selling tools”.',
  'أقل زيادة لكل مزايدة ({0})': 'Minimum bid increase ({0})',
  'سعر احتياطي اختياري ({0}) — لا يراه المزايدون': 'Hidden reserve price ({0}, optional)',
  'لا دفع عبر تافريو: عند انتهاء المزاد تُفتح محادثة مع الفائز لإتمام الصفقة بينكما.':
    'No payment goes through Tavrio. When the auction ends, a chat with the winner opens so you can complete the deal together.',
  'يُخفض السعر {0}٪ كل {1} حتى {2} {3}، ويُبلَّغ من حفظ الإعلان في المفضلة.':
    'The price drops by {0}% every {1}, down to {2} {3}. People who saved the listing are notified.',

  // Review and result
  'طريقة التواصل مع المشترين': 'How buyers can contact you',
  'رقم الهاتف في الإعلان': 'Phone number in the listing',
  'رقم التواصل': 'Contact number',
  'رقم التواصل (لا يظهر للمشترين)': 'Contact number (hidden from buyers)',
  'أدخل رقم هاتف صحيحًا مع رمز الدولة للرقم الدولي.':
    'Enter a valid phone number. International numbers need a country code.',
  'راجع البيانات قبل نشر الإعلان.': 'Check everything before you publish.',
  'راجع البيانات قبل حفظ التعديلات.': 'Check everything before you save.',
  'سيظهر رقم التواصل للمشترين.': 'Buyers will see your contact number.',
  'إعلانك قيد المراجعة': 'Your listing is under review',
  'إعلانك قيد المراجعة قبل ظهوره للمشترين.': 'We’re reviewing your listing before buyers see it.',
  'تم حفظ تعديلات إعلانك': 'Your changes have been saved',
  'تمت إضافة إعلانك الجديد بنجاح': 'Your new listing is live',
  'يمكنك الاطلاع عليه من قائمة إعلاناتي': 'You can find it in “My listings”',
  'مشاهدة إعلاني': 'View my listing',
  'إضافة إعلان آخر': 'Add another listing',
  'متابعة التصفح': 'Keep browsing',

  // Sent by the server
  'اختر القسم الفرعي.': 'Choose a subcategory.',
  'اكتب عنوانًا من 5 إلى 120 حرفًا.': 'Enter a title of 5 to 120 characters.',
  'الوصف أطول من 4000 حرف.': 'The description can be up to 4,000 characters.',
  'أدخل سعرًا صحيحًا.': 'Enter a valid price.',
  'أعلى سعر يمكن نشره {0}.': 'The maximum price is {0}.',
  'تعذّر حفظ الصور. أضفها من جديد.': 'Couldn’t save the photos. Add them again.',
  'لم يكتمل رفع إحدى الصور. حاول مجددًا.': 'One photo didn’t finish uploading. Try again.',
  'تعذّر حفظ الإعلان. راجع بياناته وحاول مجددًا.':
    'Couldn’t save the listing. Check its details and try again.',
  'لا يمكنك تغيير السعر أثناء المزاد.': 'You can’t change the price during an auction.',
  'في إعلانك رابط خارجي. نراجعه قبل ظهوره للمشترين.':
    'Your listing contains an external link. We’ll check it before buyers see it.',
  'اكتملت مراجعة إعلانك': 'Your listing has been reviewed',
};
