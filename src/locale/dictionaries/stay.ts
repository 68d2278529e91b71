import type { Phrases } from './phrases';

/** The booking calendar of short stays. */
export const STAY_PHRASES: Phrases = {
  'اختر إعلانًا أولًا.': 'Choose a listing first.',
  'لم يفعّل صاحب الإعلان الحجز بالتقويم بعد. تواصل معه بالرسائل.':
    'The owner doesn’t take bookings through the calendar yet. Message them instead.',
  '‹ السابق': '‹ Previous',
  'التالي ›': 'Next ›',
  'الأحمر محجوز أو مغلق. اختر يوم الوصول ثم يوم المغادرة.':
    'Red days are unavailable. Choose your check-in day, then your check-out day.',
  'محجوز أو مغلق': 'unavailable',
  منتهٍ: 'past',
  '{0} — اختر يوم المغادرة': '{0} — choose your check-out day',
  // Guests
  'سعر الليلة المعلن: {0}': 'Price per night: {0}',
  'سعر الليلة المعلن: {0} · الإجمالي التقريبي {1}': 'Price per night: {0} · about {1} in total',
  'أقل مدة: {0}': 'Minimum stay: {0}',
  'أقل مدة: {0} · حتى {1}': 'Minimum stay: {0} · up to {1}',
  'عدد الضيوف': 'Guests',
  'ملاحظة للمالك (اختياري)': 'Note for the owner (optional)',
  'إرسال طلب الحجز': 'Request to book',
  'لا دفع عبر تافريو. بعد قبول المالك اتفقا على الاستلام، ولا تحوّل عربونًا قبل المعاينة.':
    'You don’t pay through Tavrio. Once the owner accepts, arrange check-in together. Don’t send a deposit before you’ve seen the place.',
  // Owners
  'ملاحظة الإغلاق (اختياري)': 'Reason for blocking (optional)',
  'إغلاق هذه التواريخ': 'Block these dates',
  'أُغلقت التواريخ.': 'Dates blocked.',
  'إعدادات الحجز': 'Booking settings',
  'الحجز مفعّل': 'Taking bookings',
  متوقف: 'Paused',
  'سعر الليلة ({0})': 'Price per night ({0})',
  'أقل عدد ليالٍ': 'Minimum nights',
  'أقصى عدد ضيوف (0 بلا حد)': 'Maximum guests (0 for no limit)',
  'شروط الإقامة': 'House rules',
  'حفظ الإعدادات': 'Save settings',
  'حُفظت الإعدادات.': 'Settings saved.',
  'تواريخ مغلقة': 'Blocked dates',
  فتح: 'Unblock',
  'طلبات الحجز': 'Booking requests',
  'لا طلبات بعد.': 'No requests yet.',
  'تم القبول وأُبلغ الضيف.': 'Accepted. The guest has been notified.',
  'تم الرفض.': 'Declined.',
  'بانتظار رد المالك': 'Waiting for the owner',
  // Sent by the server
  'تقويم الحجز للإقامات القصيرة فقط.': 'The booking calendar is for short stays only.',
  'احفظ إعدادات الحجز أولًا.': 'Save the booking settings first.',
  'اختر يوم الوصول ثم يوم المغادرة.': 'Choose your check-in day, then your check-out day.',
  'اختر تواريخ قادمة.': 'Choose future dates.',
  'اختر تواريخ خلال سنة من الآن.': 'Choose dates within the next year.',
  'هذه التواريخ محجوزة أو مغلقة. اختر تواريخ أخرى.':
    'Some of these dates are unavailable. Choose other dates.',
  'لا يمكنك الحجز في إعلانك.': 'You can’t book your own listing.',
  'لا يمكنك الحجز في هذا الإعلان.': 'You can’t book this listing.',
  'لا يستقبل هذا الإعلان حجوزات الآن.': 'This listing isn’t taking bookings right now.',
  'أقل مدة للحجز {0}.': 'The minimum stay is {0}.',
  'أقصى عدد للضيوف {0}.': 'The maximum number of guests is {0}.',
  'لديك طلب على هذه التواريخ ينتظر رد المالك.':
    'You already have a request for these dates. Wait for the owner to reply.',
  'وصل طلبك إلى المالك، وسنخبرك حين يرد.':
    'The owner has your request. We’ll notify you when they reply.',
  'طلب الحجز غير موجود.': 'This booking request no longer exists.',
  'أُلغي الحجز وأُبلغ الطرف الآخر.': 'Booking cancelled. The other person has been notified.',
  'راجع الأرقام.': 'Check the numbers.',
  'طلب حجز جديد': 'New booking request',
  'قبل المالك طلب حجزك': 'The owner accepted your booking',
  'اعتذر المالك عن طلب حجزك': 'The owner declined your booking',
  'أُلغي حجز': 'A booking was cancelled',
};
