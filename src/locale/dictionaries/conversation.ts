/*
 * Pairs the Arabic texts of a conversation between a buyer and a seller with their English
 * wording. The entries run from suggested public places through messages, price offers, meeting
 * suggestions and voice recordings to location sharing, and they mix button labels with status
 * lines, error messages and safety warnings. The table is plain data with no logic: the Arabic
 * text is the key, the English text is the value, and numbered placeholders stand where a changing
 * value belongs. Blank lines group related entries but have no effect on the object.
 */
import type { Phrases } from './phrases';

/**
 * Each key must match the Arabic text character for character, including diacritics, the ellipsis
 * and the middle dot, because a property lookup is exact. Keep the same placeholder numbers on
 * both sides: with 12 for {0}, the voice message entry reads “Voice message · 12 s”. English
 * values can repeat, as two keys give “Waiting for a reply” and two give “Decline”, so English
 * can't be turned back into one key. The 8 MB, 1 minute and 100 metre figures are fixed text and
 * won't follow a changed limit. Single-word keys can go unquoted; keys with spaces or punctuation
 * can't.
 */
export const CONVERSATION_PHRASES: Phrases = {
  'محطة مترو': 'Metro station',
  'مول تجاري': 'Shopping mall',
  'أمام فرع بنك': 'Outside a bank',
  'أمام قسم شرطة': 'Outside a police station',
  'كافيه عام': 'Public café',
  'محطة وقود': 'Petrol station',
  'مكان عام آخر': 'Another public place',
  'مكان عام': 'Public place',

  'قدّم عرض سعر': 'Make an offer',
  'يكتب الآن…': 'Typing…',
  'رسالة صوتية · {0} ث': 'Voice message · {0} s',
  'لا رسائل بعد': 'No messages yet',
  'اسأل عن الإعلان، أو قدّم عرض سعر.': 'Ask about the listing, or make an offer.',
  'تشغيل الرسالة الصوتية': 'Play voice message',
  'إيقاف الصوت': 'Pause',
  'مكان لقاء': 'Meeting place',
  'صفحة البائع': 'Seller’s profile',
  'إبلاغ عن المستخدم': 'Report user',
  'إبلاغ عن الرسالة': 'Report message',
  'اضغط مطولًا للإبلاغ عن الرسالة': 'Press and hold to report this message',
  'عرض الصورة': 'View photo',
  'الحد الأقصى لحجم الصورة 8 ميجابايت.': 'Photos can be up to 8 MB.',
  'جارٍ الإرسال…': 'Sending…',
  'رد تلقائي': 'Auto-reply',
  '✓✓ تمت القراءة': '✓✓ Read',

  قبول: 'Accept',
  رفض: 'Decline',
  'في انتظار الرد': 'Waiting for a reply',
  'تم قبول العرض': 'Offer accepted',
  'تم رفض العرض': 'Offer declined',

  'موقع محدد': 'Exact location',
  'موقع تقريبي': 'Approximate location',
  'افتح في الخرائط': 'Open in maps',

  'اقتراح لقاء في مكان عام': 'Meeting in a public place',
  'الموعد البديل:': 'Alternative time:',
  'بانتظار الرد': 'Waiting for a reply',
  'تم قبول الموعد': 'Meeting confirmed',
  'أُلغي الموعد': 'Meeting cancelled',
  'تم الاعتذار': 'Declined',
  'إلغاء الموعد': 'Cancel meeting',
  'قبول الموعد': 'Accept meeting',
  'قبول الموعد البديل': 'Accept alternative',
  اعتذار: 'Decline',

  'رسالة صوتية': 'Voice message',
  موقع: 'Location',
  'اقتراح اللقاء غير موجود.': 'This meeting suggestion no longer exists.',
  'هذا الموعد غير مؤكد.': 'This meeting hasn’t been confirmed.',
  'لا يمكنك الرد على اقتراحك. انتظر رد الطرف الآخر.':
    'You can’t reply to your own suggestion. Wait for the other person to reply.',
  'تم الرد على هذا الاقتراح.': 'This suggestion already has a reply.',
  'لا يوجد موعد بديل.': 'There’s no alternative time.',
  'اكتب اسم المكان بوضوح.': 'Enter a clear name for the place.',
  'اختر موعدًا صحيحًا.': 'Choose a valid date and time.',
  'الموقع غير صالح.': 'This location isn’t valid.',
  'اختر صورة صالحة.': 'Choose a valid photo.',
  'حجز البائع هذا الإعلان.': 'The seller has reserved this listing.',
  'ألغى البائع الحجز، والإعلان متاح من جديد.':
    'The seller cancelled the reservation. This listing is available again.',
  'تم بيع هذا الإعلان.': 'This listing has been sold.',
  'تم إهداء هذا الإعلان.': 'This listing has been given away.',
  'أعاد البائع نشر الإعلان، وهو متاح من جديد.':
    'The seller has republished this listing. It’s available again.',
  'لا تشارك رموز التحقق مع أي شخص. تافريو لا يطلبها منك أبدًا.':
    'Never share verification codes with anyone. Tavrio will never ask you for them.',
  'لا تحوّل عربونًا أو مقدمًا قبل أن تعاين السلعة وتقابل صاحبها.':
    'Never transfer a deposit before you’ve seen the item and met the seller.',

  'إرسال صورة': 'Send photo',
  'إرسال الرسالة الصوتية': 'Send voice message',
  'تسجيل رسالة صوتية (حتى دقيقة)': 'Record a voice message (up to 1 minute)',
  'جارٍ التسجيل…': 'Recording…',
  'إيقاف التسجيل للمراجعة': 'Stop and listen',
  'حذف التسجيل': 'Delete recording',
  'يلزم إذن الميكروفون لتسجيل الصوت.': 'Allow microphone access to record voice messages.',
  'تعذّر إرسال التسجيل. سجّل رسالتك من جديد.':
    'Couldn’t send the recording. Record your message again.',
  'الرسالة الصوتية غير موجودة.': 'This voice message no longer exists.',

  'سعر الإعلان: {0} {1}': 'Listed at {0} {1}',
  'عرضك ({0})': 'Your offer ({0})',
  'إرسال العرض': 'Send offer',

  'اقترح مكان لقاء آمن': 'Suggest a safe meeting place',
  'اسم المكان': 'Place name',
  'مثال: محطة مترو الدقي — البوابة الرئيسية': 'Example: Dokki metro station, main gate',
  'اليوم 6 م': 'Today 6 pm',
  'غدًا 12 ظ': 'Tomorrow 12 noon',
  'غدًا 5 م': 'Tomorrow 5 pm',
  'بعد غد 1 ظ': 'In two days, 1 pm',
  'ملاحظة (اختيارية)': 'Note (optional)',
  'إرسال الاقتراح': 'Send suggestion',

  'شارك موقعك': 'Share your location',
  'الموقع التقريبي يُقرَّب لنحو 100 متر لحماية خصوصيتك. شارك الموقع الدقيق فقط لمكان لقاء عام.':
    'An approximate location is rounded to about 100 metres to protect your privacy. Share your exact location only for a public meeting place.',
  'وصف المكان (اختياري)': 'Describe the place (optional)',
  'مثال: أمام مدخل المول': 'Example: outside the mall entrance',
  'مشاركة موقع تقريبي': 'Share approximate location',
  'مشاركة الموقع الدقيق': 'Share exact location',
  'لم تسمح بالوصول للموقع. يمكنك اقتراح مكان لقاء بالاسم بدلًا من ذلك.':
    'You haven’t allowed location access. You can suggest a meeting place by name instead.',
  'يعرف تافريو موقعك التقريبي فقط، وقد يبعد عنك كيلومترات. اسمح له بالموقع الدقيق من إعدادات الهاتف، أو اقترح مكان لقاء بالاسم.':
    'Tavrio only has your approximate location, which may be kilometres off. Turn on precise location in your phone’s settings, or suggest a meeting place by name.',
  'تعذّر تحديد موقعك الآن. يمكنك اقتراح مكان لقاء بالاسم بدلًا من ذلك.':
    'Couldn’t find your location right now. You can suggest a meeting place by name instead.',
};
