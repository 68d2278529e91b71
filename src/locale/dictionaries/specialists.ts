import type { Phrases } from './phrases';

/** The specialists' workspace and its appointments. */
export const SPECIALISTS_PHRASES: Phrases = {
  'الخدمات المتخصصة': 'Specialist services',
  'الفحص والضمان والدفع تجارب معاينة. المواعيد والطلبات محفوظة داخل حسابك.':
    'Inspections, warranties and payments are only tests. Appointments and requests are saved in your account.',
  سيرتي: 'My CV',
  التوظيف: 'Hiring',
  المواعيد: 'Appointments',
  'اختيار صورة الجهاز مع الرمز': 'Choose a photo of the device with the code',
  'اختيار صورة دليل البطارية': 'Choose a photo showing battery health',

  // Statuses and kinds that the server sends
  'بانتظار التأكيد': 'Awaiting confirmation',
  مؤكد: 'Confirmed',
  تم: 'Done',
  مقابلة: 'Interview',
  معاينة: 'Viewing',
  خدمة: 'Service',
  مقبول: 'Accepted',
  'قيد العمل': 'In progress',
  'جاهز للاستلام': 'Ready to collect',
  صيانة: 'Repair',
  استبدال: 'Trade-in',
  'مطالبة ضمان تجريبية': 'Test warranty claim',
  الصوت: 'Sound',
  الشحن: 'Charging',
  الشبكة: 'Network',
  'سليم بحسب البائع': 'OK (checked by seller)',
  'به عيب': 'Has a fault',
  'غير مختبر': 'Not tested',

  // Appointments
  'لا مواعيد بعد.': 'No appointments yet.',
  'إعلان {0}': 'Listing {0}',
  'دعوة مقابلة': 'Interview invitation',
  'ستجدها في «المواعيد»، ويتأكد الموعد عندما يقبلها المتقدم.':
    'Find it under “Appointments”. It’s confirmed once the applicant accepts.',
  'حُفظ الرد.': 'Reply saved.',
  'تظهر هنا المعاينات التي تطلبها ودعوات المقابلات.':
    'Your viewing requests and interview invitations appear here.',
  'التاريخ والساعة YYYY-MM-DDTHH:mm (توقيت الجهاز)': 'Date and time (your local time)',
  'المدة بالدقائق': 'Duration (minutes)',
  'المكان أو رابط المقابلة': 'Location or interview link',
  'تأكيد الموعد': 'Confirm appointment',
  'تمت المقابلة / المعاينة': 'Mark as done',
  'اكتب موعدًا صحيحًا.': 'Enter a valid date and time.',
  'اختر موعدًا قادمًا.': 'Choose a time in the future.',
  'اختر مدة من 5 دقائق إلى 8 ساعات.': 'Choose a duration from 5 minutes to 8 hours.',
  'يمكنك دعوة من تقدّم إلى وظيفتك فقط.': 'You can only invite people who applied for your job.',
  'لا يمكنك طلب موعد من نفسك.': 'You can’t request an appointment with yourself.',
  'لا يمكنك طلب موعد من هذا المعلن.': 'You can’t request an appointment with this seller.',
  'دعوة إلى مقابلة': 'You’re invited to an interview',
  'طلب معاينة': 'Request a viewing',
  'طلب معاينة جديد': 'New viewing request',
  'سبق طلب هذا الموعد.': 'This appointment has already been requested.',
  'الموعد غير موجود.': 'Appointment not found.',
  'تغيّرت حالة الموعد، ولم تعد هذه الخطوة ممكنة.':
    'The appointment has been updated, so this step is no longer available.',
  'تأكد موعدك': 'Your appointment is confirmed',
  'أُلغي موعدك': 'Your appointment was cancelled',
  'اكتمل موعدك': 'Your appointment is complete',
};
