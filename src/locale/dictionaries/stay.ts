import type { Phrases } from './phrases';

/** Homes that are let by the night. */
export const STAY_PHRASES: Phrases = {
  'اختر إعلانًا أولًا.': 'Choose a listing first.',
  'لم يفعّل صاحب الإعلان الحجز بالتقويم بعد. تواصل معه بالرسائل.':
    'The owner takes no bookings by calendar yet. Send them a message.',
  '‹ السابق': '‹ Previous',
  'التالي ›': 'Next ›',
  'الأحمر محجوز أو مغلق. اختر يوم الوصول ثم يوم المغادرة.':
    'Red days are taken. Choose the day you arrive, then the day you leave.',
  'محجوز أو مغلق': 'taken',
  منتهٍ: 'past',
  '{0} — اختر يوم المغادرة': '{0} — choose the day you leave',
  // Guests
  'سعر الليلة المعلن: {0}': 'Price per night: {0}',
  'سعر الليلة المعلن: {0} · الإجمالي التقريبي {1}': 'Price per night: {0} · about {1} in total',
  'أقل مدة: {0}': 'At least {0}',
  'أقل مدة: {0} · حتى {1}': 'At least {0} · up to {1}',
  'عدد الضيوف': 'Guests',
  'ملاحظة للمالك (اختياري)': 'Note for the owner (optional)',
  'إرسال طلب الحجز': 'Request to book',
  'لا دفع عبر تافريو. بعد قبول المالك اتفقا على الاستلام، ولا تحوّل عربونًا قبل المعاينة.':
    'You pay nothing through Tavrio. Once the owner accepts, agree on the handover, and send no deposit before you have seen the place.',
  // Owners
  'ملاحظة الإغلاق (اختياري)': 'Why it is closed (optional)',
  'إغلاق هذه التواريخ': 'Close these days',
  'أُغلقت التواريخ.': 'The days are closed.',
  'إعدادات الحجز': 'Booking settings',
  'الحجز مفعّل': 'Takes bookings',
  متوقف: 'Paused',
  'سعر الليلة ({0})': 'Price per night ({0})',
  'أقل عدد ليالٍ': 'Minimum nights',
  'أقصى عدد ضيوف (0 بلا حد)': 'Maximum guests (0 for no limit)',
  'شروط الإقامة': 'House rules',
  'حفظ الإعدادات': 'Save settings',
  'حُفظت الإعدادات.': 'Settings saved.',
  'تواريخ مغلقة': 'Closed days',
  فتح: 'Open',
  'طلبات الحجز': 'Booking requests',
  'لا طلبات بعد.': 'No requests yet.',
  'تم القبول وأُبلغ الضيف.': 'Accepted. The guest has been told.',
  'تم الرفض.': 'Declined.',
  'بانتظار رد المالك': 'Waiting for the owner',
  // What the marketplace says
  'تقويم الحجز للإقامات القصيرة فقط.': 'The booking calendar is for short stays only.',
  'احفظ إعدادات الحجز أولًا.': 'Save the booking settings first.',
  'اختر يوم الوصول ثم يوم المغادرة.': 'Choose the day you arrive, then the day you leave.',
  'اختر تواريخ قادمة.': 'Choose dates in the future.',
  'اختر تواريخ خلال سنة من الآن.': 'Choose days within a year from now.',
  'هذه التواريخ محجوزة أو مغلقة. اختر تواريخ أخرى.': 'Some of these days are taken. Choose others.',
  'لا يمكنك الحجز في إعلانك.': 'You can’t book your own listing.',
  'لا يمكنك الحجز في هذا الإعلان.': 'You can’t book here.',
  'لا يستقبل هذا الإعلان حجوزات الآن.': 'This listing takes no bookings now.',
  'أقل مدة للحجز {0}.': 'The minimum stay is {0}.',
  'أقصى عدد للضيوف {0}.': 'At most {0} guests.',
  'لديك طلب على هذه التواريخ ينتظر رد المالك.':
    'You have a request for these days that waits for the owner.',
  'وصل طلبك إلى المالك، وسنخبرك حين يرد.':
    'The owner has your request. We’ll tell you when they answer.',
  'طلب الحجز غير موجود.': 'This booking request no longer exists.',
  'أُلغي الحجز وأُبلغ الطرف الآخر.': 'Cancelled. The other side has been told.',
  'راجع الأرقام.': 'Check the numbers.',
  'طلب حجز جديد': 'New booking request',
  'قبل المالك طلب حجزك': 'The owner accepted your booking',
  'اعتذر المالك عن طلب حجزك': 'The owner declined your booking',
  'أُلغي حجز': 'A booking was cancelled',
};
