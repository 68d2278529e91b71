import type { Phrases } from './phrases';

/** The condition of devices and cars as their sellers tell it, and device repairs. */
export const CONDITION_PHRASES: Phrases = {
  // Parts of a car
  المحرك: 'Engine',
  الهيكل: 'Body frame',
  الإطارات: 'Tyres',
  الكهرباء: 'Electrics',
  'الوسائد الهوائية': 'Airbags',

  // Devices
  ممتاز: 'Excellent',
  'جيد جدًا': 'Very good',
  جيد: 'Good',
  'يحتاج إصلاحًا': 'Needs repair',
  'درجات المظهر بإقرار البائع: ممتاز بلا آثار ظاهرة، جيد جدًا بخدوش خفيفة، جيد بآثار استعمال واضحة، ويحتاج إصلاحًا عند وجود عطل. الصور ووصف العيوب جزء من القرار؛ الدرجة ليست ضمانًا.':
    'Sellers grade the looks themselves: excellent has no visible marks, very good has light scratches, good shows clear use, and needs repair has a fault. Look at the photos and the defects, too; a grade is no warranty.',
  'إضافة جهاز إلى الكتالوج': 'Add a device to the catalogue',
  'لا أجهزة معروضة الآن': 'No devices on offer right now',
  'لم يضف البائع تقرير الحالة بعد.': 'The seller hasn’t described its condition yet.',
  'تقرير الحالة والبطارية والضمان': 'Condition, battery and warranty',
  'طلب صيانة أو تركيب أو استبدال': 'Request repair, installation or trade-in',
  'إضافة موعد خدمة متاح': 'Offer a service time',
  'طلب فحص — معاينة': 'Request an inspection — preview',
  'غير معلنة': 'not stated',
  'الدرجة:': 'Grade:',
  'تاريخ القياس:': 'Measured on:',
  'إصلاحات سابقة:': 'Earlier repairs:',
  'عيوب:': 'Defects:',
  'رمز صورة التحقق:': 'Code for the photo:',
  'الرقم التسلسلي الخاص:': 'Private serial number:',
  'غير مسجل': 'not recorded',
  'إقرار بائع — غير معتمد من جهة فحص.': 'Stated by the seller — not certified by an inspector.',
  'إقرار بائع — غير معتمد من جهة فحص. طلب فحص تجريبي قيد الانتظار':
    'Stated by the seller — not certified by an inspector. A trial inspection is on its way',
  'إقرار بائع — غير معتمد من جهة فحص. اكتمل سيناريو الفحص التجريبي؛ لا يمثل نتيجة فحص حقيقية':
    'Stated by the seller — not certified by an inspector. The trial inspection is done; it is no real result',
  'صورة إقرار البائع وليست فحصًا معتمدًا': 'The seller’s own photo, not a certified inspection',

  // What a seller fills in
  'تقرير حالة الجهاز': 'Condition of the device',
  'درجة الحالة': 'Grade',
  'صحة البطارية % (اتركه فارغًا إن لم تعرف)': 'Battery health % (leave blank if unknown)',
  'تاريخ قياس البطارية YYYY-MM-DD': 'Battery measured on YYYY-MM-DD',
  'صورة دليل البطارية (اختياري)': 'Photo that proves the battery health (optional)',
  'إصلاحات وقطع مستبدلة': 'Repairs and replaced parts',
  'العيوب المعروفة': 'Known defects',
  'رقم تسلسلي / IMEI — لا يظهر للمشترين': 'Serial number / IMEI — hidden from buyers',
  'رابط صورة HTTPS للجهاز مع رمز التحقق': 'HTTPS link to a photo of the device with the code',
  'جهة الضمان وشروطه': 'Who gives the warranty, and its terms',
  'نهاية الضمان YYYY-MM-DD': 'Warranty ends on YYYY-MM-DD',
  'موعد صيانة أو تركيب': 'Time for repair or installation',
  'الوقت YYYY-MM-DDTHH:mm': 'Time YYYY-MM-DDTHH:mm',

  // Services
  'طلب خدمة من البائع': 'Request a service from the seller',
  'نوع الخدمة': 'Service',
  'وصف الجهاز والمشكلة أو القطعة التي تريد استبدالها':
    'Describe the device and the problem, or the part to replace',
  'لا طلبات خدمة بعد': 'No service requests yet',
  'اختر الجهاز لطلب صيانة أو تركيب أو استبدال، ثم تابع الطلب هنا.':
    'Choose a device to ask for repair, installation or trade-in, then follow it here.',
  'اختيار جهاز لطلب خدمة': 'Choose a device',
  'عرض تجريبي: {0}': 'Trial quote: {0}',
  'موعد الخدمة: {0} · {1}': 'Service time: {0} · {1}',
  'احجز موعد {0}': 'Book {0}',
  'عرض الخدمة': 'Quote',
  'قيمة العرض': 'Amount',
  'إرسال عرض السعر': 'Send a quote',
  'قبول العرض التجريبي': 'Accept the trial quote',
  'بدء الخدمة': 'Start work',

  // Cars
  'أدوات السيارات: أسعار الجديد، دليل المستعمل، القرض، جراجي، رقم القطعة':
    'Car tools: new prices, used guide, loan, my garage, part number',
  'تقارير الحالة إقرارات من البائع. طلب الفحص محاكاة، ولا يصدر شهادة أو يؤكد سلامة السيارة.':
    'Sellers describe the condition themselves. An inspection asked for here is simulated: it gives no certificate and proves nothing about the car.',
  'مواعيدي وتأكيدات المعاينة': 'My appointments and viewings',
  'لا سيارات معروضة الآن': 'No cars on offer right now',
  'لم يضف البائع تقرير حالة السيارة بعد.': 'The seller hasn’t described the car’s condition yet.',
  'قراءة العداد: {0} كم': 'Odometer: {0} km',
  'تاريخ فحص البائع: {0}': 'Checked by the seller: {0}',
  'آخر صيانة: {0}': 'Last service: {0}',
  'لم يُفصح البائع عن عيوب؛ هذا لا يثبت خلو السيارة منها.':
    'The seller names no defects; that doesn’t prove there are none.',
  'رقم الشاسيه الخاص:': 'Private chassis number:',
  'إقرار بائع غير معتمد': 'Stated by the seller, not certified',
  'طلب فحص تجريبي قيد الانتظار': 'A trial inspection is on its way',
  'اكتملت محاكاة الفحص؛ ليست نتيجة فحص حقيقية.':
    'The simulated inspection is done; it is no real result.',
  'حجز فحص احترافي بتقرير معتمد': 'Book a professional inspection with a certified report',
  'تحرير إقرار حالة السيارة': 'Describe the car’s condition',
  'حجز معاينة السيارة': 'Book a viewing of the car',
  'إقرار حالة السيارة': 'Condition of the car',
  'حفظ إقرار حالة السيارة': 'Save condition',
  'قراءة العداد بالكيلومتر': 'Odometer in kilometres',
  'تاريخ فحص البائع YYYY-MM-DD': 'Checked by you on YYYY-MM-DD',
  'آخر صيانة YYYY-MM-DD': 'Last service YYYY-MM-DD',
  'رقم الشاسيه الخاص — يظهر لك فقط': 'Chassis number — only you see it',
  'العيوب والحوادث والإصلاحات المعروفة': 'Known defects, accidents and repairs',
  'أدخل موعدًا صحيحًا.': 'Enter a valid time.',
  'مكان المعاينة العام': 'Public place to meet',
  'طلب موعد المعاينة': 'Ask for the viewing',
  'معاينة سيارة': 'Car viewing',

  // What the service says
  'هذا الجهاز ليس لك.': 'This device isn’t yours.',
  'هذا العرض لم يعد موجودًا.': 'This offer no longer exists.',
  'طلب فحص تجريبي': 'Trial inspection requested',
  'اكتمل الفحص التجريبي': 'Trial inspection done',
  'طلب الخدمة غير موجود.': 'This service request doesn’t exist.',
  'أضفت هذا الموعد من قبل.': 'You have added this time already.',
  'لا يمكنك طلب خدمة من نفسك.': 'You can’t request a service from yourself.',
  'لا يمكنك طلب خدمة من هذا البائع.': 'You can’t ask this seller for a service.',
  'صف الجهاز والمشكلة.': 'Describe the device and the problem.',
  'طلب خدمة جديد': 'New service request',
  'اكتب قيمة العرض.': 'Enter the amount.',
  'لم يعد هذا الموعد متاحًا.': 'This time is no longer available.',
  'حُجز موعد خدمة': 'A service time was booked',
  'وصلك عرض سعر للخدمة': 'You received a quote',
  'قُبل عرض السعر': 'Your quote was accepted',
  'بدأ العمل على جهازك': 'Work on your device has begun',
  'جهازك جاهز للاستلام': 'Your device is ready to collect',
  'استُلم الجهاز': 'The device was collected',
  'أُلغي طلب الخدمة': 'The service request was cancelled',
};
