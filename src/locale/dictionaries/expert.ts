import type { Phrases } from './phrases';

/** Comparisons that help the user to decide: requirements, options and checks. */
export const EXPERT_PHRASES: Phrases = {
  'قرار أوضح، لكل احتياج': 'Decide with confidence',
  'متطلبات، مقارنة حتى أربعة اختيارات، فحص ومتابعة محفوظة في حسابك.':
    'List what you need, compare up to four options and track your checks. Everything is saved in your account.',
  'ابحث عن تخصص': 'Search topics',
  'عرض كل التخصصات': 'Show all topics',
  ملفاتي: 'My comparisons',
  'ابدأ ملفًا متخصصًا': 'Start a comparison',
  'لا يوجد تخصص بهذا الاسم': 'No matching topics',
  'ملخص معاينة صرّح به صاحب الملف · {0}':
    'Viewing notes shared by the owner of this comparison · {0}',
  '{0} مواصفات · {1} بنود فحص · {2} مراحل': 'Details: {0} · Checks: {1} · Stages: {2}',
  'المساحات المتخصصة': 'Compare and decide',
  'وصلك ملخص معاينة': 'You received viewing notes',

  // Calculations
  'أدخل الاستهلاك السنوي وسعر الوحدة لحساب التشغيل.':
    'Enter the yearly consumption and the unit price to estimate running costs.',
  'تكلفة تشغيل سنوية تقديرية: {0}': 'Estimated yearly running cost: {0}',
  'التشغيل خلال {0}: {1}': 'Running cost over {0}: {1}',
  'الشراء والتشغيل: {0}': 'Purchase and running costs: {0}',
  'الحساب بتعريفتك المدخلة، دون افتراض سعر كهرباء أو تغيره مستقبلًا.':
    'Based on the tariff you entered. Future price changes aren’t included.',
  'أدخل أبعاد القطعة والمساحة الستة.': 'Enter all six measurements of the piece and the space.',
  'الأبعاد المدخلة تقع داخل المساحة بالاتجاه نفسه.':
    'The piece fits the space when placed this way round.',
  'القطعة تتجاوز بعدًا واحدًا أو أكثر في المساحة المدخلة.':
    'The piece is larger than the space in at least one direction.',
  'هذا فحص أبعاد مستطيلة، لا يحسب دوران القطعة أو الأبواب أو مسافة الحركة.':
    'This only compares the outer dimensions. It doesn’t allow for turning the piece, doorways or room to move.',
  'أدخل رقمي OEM للمقارنة.': 'Enter both OEM numbers to compare them.',
  'رقما OEM المدخلان متطابقان.': 'The OEM numbers match.',
  'رقما OEM مختلفان.': 'The OEM numbers don’t match.',
  'المطابقة النصية ليست ضمان توافق. راجع المحرك والإصدار ومرجع المصنع.':
    'Matching numbers don’t guarantee a fit. Check the engine, version and manufacturer’s part number.',
  'أدخل السعر وحجم العبوة ووحدتها.': 'Enter the price, pack size and unit.',
  'سعر الوحدة: {0} لكل {1}': 'Unit price: {0} per {1}',
  'أدخل السعر لحساب التكلفة.': 'Enter the price to work out the cost.',
  'السعر مع الشحن والرسوم المدخلة: {0}': 'Price including shipping and fees: {0}',
  'أي رسم غير مدخل غير مشمول.': 'Fees you didn’t enter aren’t included.',

  // A comparison
  'مقارنة الاختيارات': 'Compare your options',
  'التكلفة تشمل السعر والشحن والرسوم المدخلة فقط؛ الفراغ يعني أن التكلفة غير معلومة.':
    'The cost only includes the price, shipping and fees you entered. Blank means the cost isn’t known.',
  'إضافة الإعلان إلى المقارنة': 'Add listing to comparison',
  'إضافة اختيار للمقارنة': 'Add an option',
  'إظهار الاختلافات فقط': 'Only show differences',
  'سعر محفوظ من الإعلان وقت الإضافة': 'Listing price when added',
  'إدخال يدوي': 'Entered manually',
  'السعر {0} · الشحن {1} · الرسوم {2}': 'Price: {0} · Shipping: {1} · Fees: {2}',
  'داخل الميزانية للتكاليف المدخلة': 'Within budget, based on the costs entered',
  'أعلى من الميزانية': 'Over budget',
  'إزالة من المقارنة': 'Remove from comparison',
  'سيُحذف ملف القرار واختياراته وملاحظاته.':
    'This deletes the comparison with its options and notes.',
  '{0} / {1} بنود فحص · {2} / 4 اختيارات': 'Checks: {0} / {1} · Options: {2} / 4',
  'ميزانية: {0}': 'Budget: {0}',
  'تعديل المتطلبات والملاحظات': 'Edit requirements and notes',
  متطلباتك: 'Your requirements',
  'قائمة الفحص الخاصة بك': 'Your checklist',
  'تسجيلك للبنود لا يمثل اعتمادًا أو فحصًا من تافريو.':
    'This is your own checklist, not an inspection by Tavrio.',
  'سجل المراحل': 'Stage history',
  'حذف هذا الملف': 'Delete comparison',
  'مشاركة ملخص المعاينة': 'Share viewing checklist',
  'يرى المستلم عنوان الملف والبنود التي علّمتها مكتملة والتاريخ.':
    'The recipient sees the title, the checks you’ve ticked and the date.',
  'المستلم والإعلان': 'Share with',
  'مدة الإذن': 'Share for',
  'مشاركة البنود المكتملة': 'Share completed checks',
  'سحب إذن ينتهي {0}': 'Stop sharing (ends {0})',
  'تفاصيل ملف القرار': 'Comparison details',
  'عملة المقارنة': 'Currency',
  'اختيار إعلان متاح أو إدخال يدوي': 'Choose a listing or enter an option yourself',
  'اسم الاختيار': 'Option name',
  'اكتب اسم الاختيار.': 'Enter a name for this option.',
  'الشحن المعلوم': 'Shipping, if known',
  'الرسوم المعلومة': 'Fees, if known',
  'حفظ الملف': 'Save',
  'اترك المعلومة غير المعروفة فارغة. الأسعار بالعملة المختارة، ولا يُجرى تحويل عملات.':
    'Leave anything you don’t know blank. Prices are in the selected currency and aren’t converted.',
  'عنوان الملف': 'Title',
  'اكتب عنوانًا من حرفين على الأقل.': 'Enter a title of at least 2 characters.',
  'الميزانية الاختيارية': 'Budget (optional)',
  'ملاحظات خاصة': 'Private notes',

  // The server's error messages
  'أدخل رقمًا صالحًا غير سالب.': 'Enter 0 or more.',
  'أدخل نصًا صحيحًا.': 'Enter valid text.',
  'النص أطول من الحد المسموح.': 'This text is too long.',
  'التخصص غير موجود.': 'Topic not found.',
  'راجع المواصفات.': 'Check the details.',
  'النسبة لا تتجاوز 100.': 'Enter a percentage of 100 or less.',
  'أدخل تاريخًا صحيحًا YYYY-MM-DD.': 'Enter a valid date as YYYY-MM-DD.',
  'اختر قيمة من القائمة.': 'Choose a value from the list.',
  'الملف غير موجود أو لا تملكه.': 'Comparison not found.',
  'تغير الملف. حدّث الصفحة قبل الحفظ.':
    'This comparison has changed. Refresh the page before saving.',
  'عملية غير مدعومة.': 'This action isn’t supported.',
  'اختر تخصصًا واكتب عنوان الملف.': 'Choose a topic and enter a title.',
  'الحد الأقصى 100 ملف.': 'You can have up to 100 comparisons.',
  'اختر عملة صحيحة.': 'Choose a valid currency.',
  'إنشاء الملف': 'Comparison created',
  'بند الفحص غير صالح.': 'Choose a check from the list.',
  'مرحلة غير صالحة.': 'Choose a stage from the list.',
  'الاختيار غير موجود.': 'This option no longer exists.',
  'قارن حتى 4 اختيارات داخل الملف.': 'You can compare up to 4 options.',
  'الإعلان من فئة مختلفة عن الملف.': 'This listing is in a different category.',
  'الإعلان موجود بالفعل.': 'This listing is already in the comparison.',
  'عملة الإعلان مختلفة عن عملة الملف.': 'This listing is in a different currency.',
  'الإعلان غير متاح.': 'This listing isn’t available.',
  'اختر مستلمًا ومدة مشاركة صحيحة.': 'Choose who to share with and for how long.',
  'حدد بنود المعاينة المنجزة أولًا.': 'First tick the checks you’ve done.',
  'اسحب إحدى المشاركات النشطة أولًا.':
    'You’ve reached the sharing limit. Stop sharing with someone first.',
};
