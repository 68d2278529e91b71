import type { Phrases } from './phrases';

/** Condition reports on devices and cars, and device repairs. */
export const CONDITION_PHRASES: Phrases = {
  // Parts of a car
  المحرك: 'Engine',
  الهيكل: 'Body',
  الإطارات: 'Tyres',
  الكهرباء: 'Electrics',
  'الوسائد الهوائية': 'Airbags',

  // Devices
  ممتاز: 'Excellent',
  'جيد جدًا': 'Very good',
  جيد: 'Good',
  'يحتاج إصلاحًا': 'Needs repair',
  'درجات المظهر بإقرار البائع: ممتاز بلا آثار ظاهرة، جيد جدًا بخدوش خفيفة، جيد بآثار استعمال واضحة، ويحتاج إصلاحًا عند وجود عطل. الصور ووصف العيوب جزء من القرار؛ الدرجة ليست ضمانًا.':
    'Sellers grade the condition themselves: excellent means no visible marks, very good means light scratches, good means clear signs of use, and needs repair means there’s a fault. Check the photos and listed defects too. The grade isn’t a warranty.',
  'إضافة جهاز إلى الكتالوج': 'Add a device to the catalogue',
  'لا أجهزة معروضة الآن': 'No devices for sale right now',
  'لم يضف البائع تقرير الحالة بعد.': 'The seller hasn’t added a condition report yet.',
  'تقرير الحالة والبطارية والضمان': 'Edit condition report',
  'طلب صيانة أو تركيب أو استبدال': 'Request repair, installation or trade-in',
  'إضافة موعد خدمة متاح': 'Add an available time',
  'طلب فحص — معاينة': 'Request test inspection',
  'غير معلنة': 'not stated',
  'الدرجة:': 'Grade:',
  'تاريخ القياس:': 'Measured on:',
  'إصلاحات سابقة:': 'Previous repairs:',
  'عيوب:': 'Defects:',
  'رمز صورة التحقق:': 'Photo verification code:',
  'الرقم التسلسلي الخاص:': 'Serial number (hidden from buyers):',
  'غير مسجل': 'not recorded',
  'إقرار بائع — غير معتمد من جهة فحص.': 'Stated by the seller — not certified by an inspector.',
  'إقرار بائع — غير معتمد من جهة فحص. طلب فحص تجريبي قيد الانتظار':
    'Stated by the seller — not certified by an inspector. Test inspection pending',
  'إقرار بائع — غير معتمد من جهة فحص. اكتمل سيناريو الفحص التجريبي؛ لا يمثل نتيجة فحص حقيقية':
    'Stated by the seller — not certified by an inspector. Test inspection complete (not a real result)',
  'صورة إقرار البائع وليست فحصًا معتمدًا': 'The seller’s own photo, not a certified inspection',

  // The seller's form
  'تقرير حالة الجهاز': 'Device condition',
  'درجة الحالة': 'Grade',
  'صحة البطارية % (اتركه فارغًا إن لم تعرف)': 'Battery health (%, leave blank if unknown)',
  'تاريخ قياس البطارية YYYY-MM-DD': 'Battery measured on',
  'صورة دليل البطارية (اختياري)': 'Photo showing battery health (optional)',
  'إصلاحات وقطع مستبدلة': 'Repairs and replaced parts',
  'العيوب المعروفة': 'Known defects',
  'رقم تسلسلي / IMEI — لا يظهر للمشترين': 'Serial number / IMEI (hidden from buyers)',
  'رابط صورة HTTPS للجهاز مع رمز التحقق':
    'Photo of the device with the verification code (https link)',
  'جهة الضمان وشروطه': 'Warranty provider and terms',
  'نهاية الضمان YYYY-MM-DD': 'Warranty ends on',
  'موعد صيانة أو تركيب': 'Available time for repair or installation',
  'الوقت YYYY-MM-DDTHH:mm': 'Date and time',

  // Repairs and trade-ins
  'طلب خدمة من البائع': 'Request a service from the seller',
  'نوع الخدمة': 'Service',
  'وصف الجهاز والمشكلة أو القطعة التي تريد استبدالها':
    'Describe the device and the problem, or the part to replace',
  'لا طلبات خدمة بعد': 'No service requests yet',
  'اختر الجهاز لطلب صيانة أو تركيب أو استبدال، ثم تابع الطلب هنا.':
    'Choose a device to request repair, installation or trade-in, then track your request here.',
  'اختيار جهاز لطلب خدمة': 'Choose a device',
  'عرض تجريبي: {0}': 'Test quote: {0}',
  'موعد الخدمة: {0} · {1}': 'Appointment: {0} · {1}',
  'احجز موعد {0}': 'Book {0}',
  'عرض الخدمة': 'Service quote',
  'قيمة العرض': 'Amount',
  'إرسال عرض السعر': 'Send a quote',
  'قبول العرض التجريبي': 'Accept test quote',
  'بدء الخدمة': 'Start work',

  // Cars
  'أدوات السيارات: أسعار الجديد، دليل المستعمل، القرض، جراجي، رقم القطعة': 'Car tools',
  'تقارير الحالة إقرارات من البائع. طلب الفحص محاكاة، ولا يصدر شهادة أو يؤكد سلامة السيارة.':
    'Sellers report the condition themselves. Inspections requested here are only tests: they don’t give a certificate or confirm that the car is in good condition.',
  'مواعيدي وتأكيدات المعاينة': 'My appointments',
  'لا سيارات معروضة الآن': 'No cars for sale right now',
  'لم يضف البائع تقرير حالة السيارة بعد.':
    'The seller hasn’t added a condition report for this car yet.',
  'قراءة العداد: {0} كم': 'Odometer: {0} km',
  'تاريخ فحص البائع: {0}': 'Checked by the seller: {0}',
  'آخر صيانة: {0}': 'Last service: {0}',
  'لم يُفصح البائع عن عيوب؛ هذا لا يثبت خلو السيارة منها.':
    'The seller hasn’t listed any defects. That doesn’t prove there are none.',
  'رقم الشاسيه الخاص:': 'Chassis number (only you see it):',
  'إقرار بائع غير معتمد': 'Stated by the seller, not certified',
  'طلب فحص تجريبي قيد الانتظار': 'Test inspection pending',
  'اكتملت محاكاة الفحص؛ ليست نتيجة فحص حقيقية.':
    'The test inspection is complete. This isn’t a real result.',
  'حجز فحص احترافي بتقرير معتمد': 'Book a professional inspection with a certified report',
  'تحرير إقرار حالة السيارة': 'Edit condition report',
  'حجز معاينة السيارة': 'Book a car viewing',
  'إقرار حالة السيارة': 'Car condition',
  'حفظ إقرار حالة السيارة': 'Save report',
  'قراءة العداد بالكيلومتر': 'Odometer (km)',
  'تاريخ فحص البائع YYYY-MM-DD': 'Condition checked on',
  'آخر صيانة YYYY-MM-DD': 'Last service',
  'رقم الشاسيه الخاص — يظهر لك فقط': 'Chassis number (only you see it)',
  'العيوب والحوادث والإصلاحات المعروفة': 'Known defects, accidents and repairs',
  'أدخل موعدًا صحيحًا.': 'Enter a valid date and time.',
  'مكان المعاينة العام': 'Public place to meet',
  'طلب موعد المعاينة': 'Request viewing',
  'معاينة سيارة': 'Car viewing',

  // Sent by the server
  'هذا الجهاز ليس لك.': 'This device isn’t yours.',
  'هذا العرض لم يعد موجودًا.': 'This product no longer exists.',
  'طلب فحص تجريبي': 'Test inspection requested',
  'اكتمل الفحص التجريبي': 'Test inspection complete',
  'طلب الخدمة غير موجود.': 'Service request not found.',
  'أضفت هذا الموعد من قبل.': 'You’ve already added this time.',
  'لا يمكنك طلب خدمة من نفسك.': 'You can’t request a service from yourself.',
  'لا يمكنك طلب خدمة من هذا البائع.': 'You can’t request a service from this seller.',
  'صف الجهاز والمشكلة.': 'Describe the device and the problem.',
  'طلب خدمة جديد': 'New service request',
  'اكتب قيمة العرض.': 'Enter the amount.',
  'لم يعد هذا الموعد متاحًا.': 'This time is no longer available.',
  'حُجز موعد خدمة': 'Service appointment booked',
  'وصلك عرض سعر للخدمة': 'You’ve received a quote',
  'قُبل عرض السعر': 'Your quote was accepted',
  'بدأ العمل على جهازك': 'Work on your device has started',
  'جهازك جاهز للاستلام': 'Your device is ready to collect',
  'استُلم الجهاز': 'The device has been collected',
  'أُلغي طلب الخدمة': 'The service request was cancelled',
};
