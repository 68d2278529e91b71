import type { Phrases } from './phrases';

/** Decision files: what is wanted, verified and compared. */
export const EXPERT_PHRASES: Phrases = {
  'قرار أوضح، لكل احتياج': 'A clearer decision, whatever you need',
  'متطلبات، مقارنة حتى أربعة اختيارات، فحص ومتابعة محفوظة في حسابك.':
    'What you want, up to four choices compared, checks and progress, all kept in your account.',
  'ابحث عن تخصص': 'Search topics',
  'عرض كل التخصصات': 'Show all topics',
  ملفاتي: 'My files',
  'ابدأ ملفًا متخصصًا': 'Start a decision file',
  'لا يوجد تخصص بهذا الاسم': 'No topic has this name',
  'ملخص معاينة صرّح به صاحب الملف · {0}': 'Viewing summary, as declared by the file’s owner · {0}',
  '{0} مواصفات · {1} بنود فحص · {2} مراحل': 'Details: {0} · Checks: {1} · Stages: {2}',
  'المساحات المتخصصة': 'Specialist spaces',
  'وصلك ملخص معاينة': 'You received a viewing summary',

  // What is worked out
  'أدخل الاستهلاك السنوي وسعر الوحدة لحساب التشغيل.':
    'Enter the yearly consumption and the price per unit to work out running costs.',
  'تكلفة تشغيل سنوية تقديرية: {0}': 'Estimated yearly running cost: {0}',
  'التشغيل خلال {0}: {1}': 'Running for {0}: {1}',
  'الشراء والتشغيل: {0}': 'Buying and running: {0}',
  'الحساب بتعريفتك المدخلة، دون افتراض سعر كهرباء أو تغيره مستقبلًا.':
    'Based on the tariff you entered; no price or future change is assumed.',
  'أدخل أبعاد القطعة والمساحة الستة.': 'Enter all six measurements of the piece and the space.',
  'الأبعاد المدخلة تقع داخل المساحة بالاتجاه نفسه.':
    'The measurements entered fit the space, placed the same way round.',
  'القطعة تتجاوز بعدًا واحدًا أو أكثر في المساحة المدخلة.':
    'The piece is larger than the space in at least one direction.',
  'هذا فحص أبعاد مستطيلة، لا يحسب دوران القطعة أو الأبواب أو مسافة الحركة.':
    'This compares boxes only: it doesn’t turn the piece, or count doors and room to move.',
  'أدخل رقمي OEM للمقارنة.': 'Enter both OEM numbers to compare them.',
  'رقما OEM المدخلان متطابقان.': 'The two OEM numbers are the same.',
  'رقما OEM مختلفان.': 'The two OEM numbers differ.',
  'المطابقة النصية ليست ضمان توافق. راجع المحرك والإصدار ومرجع المصنع.':
    'The same text doesn’t guarantee a fit. Check the engine, the version and the maker’s reference.',
  'أدخل السعر وحجم العبوة ووحدتها.': 'Enter the price, the pack size and its unit.',
  'سعر الوحدة: {0} لكل {1}': 'Price per unit: {0} per {1}',
  'أدخل السعر لحساب التكلفة.': 'Enter the price to work out the cost.',
  'السعر مع الشحن والرسوم المدخلة: {0}': 'Price with the shipping and fees entered: {0}',
  'أي رسم غير مدخل غير مشمول.': 'Fees that weren’t entered aren’t included.',

  // A file
  'مقارنة الاختيارات': 'Comparing the choices',
  'التكلفة تشمل السعر والشحن والرسوم المدخلة فقط؛ الفراغ يعني أن التكلفة غير معلومة.':
    'The cost covers only the price, shipping and fees entered; a blank means it isn’t known.',
  'إضافة الإعلان إلى المقارنة': 'Add this listing to the comparison',
  'إضافة اختيار للمقارنة': 'Add a choice to compare',
  'إظهار الاختلافات فقط': 'Only show differences',
  'سعر محفوظ من الإعلان وقت الإضافة': 'Price in the listing when it was added',
  'إدخال يدوي': 'Entered by hand',
  'السعر {0} · الشحن {1} · الرسوم {2}': 'Price {0} · Shipping {1} · Fees {2}',
  'داخل الميزانية للتكاليف المدخلة': 'Within budget, for the costs entered',
  'أعلى من الميزانية': 'Over budget',
  'إزالة من المقارنة': 'Remove from comparison',
  'سيُحذف ملف القرار واختياراته وملاحظاته.':
    'The decision file will be deleted with its choices and notes.',
  '{0} / {1} بنود فحص · {2} / 4 اختيارات': 'Checks: {0} / {1} · Choices: {2} / 4',
  'ميزانية: {0}': 'Budget: {0}',
  'تعديل المتطلبات والملاحظات': 'Edit requirements and notes',
  متطلباتك: 'What you want',
  'قائمة الفحص الخاصة بك': 'Your checklist',
  'تسجيلك للبنود لا يمثل اعتمادًا أو فحصًا من تافريو.':
    'Ticking these isn’t an inspection or approval by Tavrio.',
  'سجل المراحل': 'Stage log',
  'حذف هذا الملف': 'Delete this file',
  'مشاركة ملخص المعاينة': 'Share the viewing summary',
  'يرى المستلم عنوان الملف والبنود التي علّمتها مكتملة والتاريخ.':
    'They see the file’s title, the checks you have ticked, and the date.',
  'المستلم والإعلان': 'Recipient and listing',
  'مدة الإذن': 'Access lasts',
  'مشاركة البنود المكتملة': 'Share completed checks',
  'سحب إذن ينتهي {0}': 'Withdraw access that ends {0}',
  'تفاصيل ملف القرار': 'Decision file details',
  'عملة المقارنة': 'Currency of the comparison',
  'اختيار إعلان متاح أو إدخال يدوي': 'Choose a listing, or enter by hand',
  'اسم الاختيار': 'Name of the choice',
  'اكتب اسم الاختيار.': 'Write a name for the choice.',
  'الشحن المعلوم': 'Known shipping',
  'الرسوم المعلومة': 'Known fees',
  'حفظ الملف': 'Save file',
  'اترك المعلومة غير المعروفة فارغة. الأسعار بالعملة المختارة، ولا يُجرى تحويل عملات.':
    'Leave blank what you don’t know. Prices are in the chosen currency; nothing is converted.',
  'عنوان الملف': 'File title',
  'اكتب عنوانًا من حرفين على الأقل.': 'Write a title of at least two letters.',
  'الميزانية الاختيارية': 'Budget (optional)',
  'ملاحظات خاصة': 'Private notes',

  // Refusals
  'أدخل رقمًا صالحًا غير سالب.': 'Enter a valid number that isn’t negative.',
  'أدخل نصًا صحيحًا.': 'Enter valid text.',
  'النص أطول من الحد المسموح.': 'The text is longer than allowed.',
  'التخصص غير موجود.': 'There is no such topic.',
  'راجع المواصفات.': 'Check the details.',
  'النسبة لا تتجاوز 100.': 'A percentage can’t be above 100.',
  'أدخل تاريخًا صحيحًا YYYY-MM-DD.': 'Enter a valid date as YYYY-MM-DD.',
  'اختر قيمة من القائمة.': 'Choose a value from the list.',
  'الملف غير موجود أو لا تملكه.': 'The file doesn’t exist or isn’t yours.',
  'تغير الملف. حدّث الصفحة قبل الحفظ.': 'The file has changed. Refresh the page before saving.',
  'عملية غير مدعومة.': 'This action isn’t supported.',
  'اختر تخصصًا واكتب عنوان الملف.': 'Choose a topic and write a title for the file.',
  'الحد الأقصى 100 ملف.': 'You can have 100 files at most.',
  'اختر عملة صحيحة.': 'Choose a valid currency.',
  'إنشاء الملف': 'File created',
  'بند الفحص غير صالح.': 'That check isn’t valid.',
  'مرحلة غير صالحة.': 'That stage isn’t valid.',
  'الاختيار غير موجود.': 'That choice doesn’t exist.',
  'قارن حتى 4 اختيارات داخل الملف.': 'Compare up to 4 choices in a file.',
  'الإعلان من فئة مختلفة عن الملف.': 'The listing is in a different category from the file.',
  'الإعلان موجود بالفعل.': 'The listing is already there.',
  'عملة الإعلان مختلفة عن عملة الملف.': 'The listing’s currency isn’t the file’s.',
  'الإعلان غير متاح.': 'The listing isn’t available.',
  'اختر مستلمًا ومدة مشاركة صحيحة.': 'Choose a valid recipient and duration.',
  'حدد بنود المعاينة المنجزة أولًا.': 'Tick the checks you have done first.',
  'اسحب إحدى المشاركات النشطة أولًا.': 'Withdraw one of your active shares first.',
};
