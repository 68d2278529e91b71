import type { Phrases } from './phrases';

/** The account tab, and what people tell of themselves and their business. */
export const PROFILE_PHRASES: Phrases = {
  // Rules
  ذكر: 'Male',
  أنثى: 'Female',
  'أفضّل عدم الذكر': 'Prefer not to say',
  'بلد آخر': 'Other country',
  'اختر الجنس من القائمة.': 'Choose a gender from the list.',
  'اختر نوع النشاط من القائمة.': 'Choose a type of business from the list.',
  'اختر النوع الفرعي للنشاط.': 'Choose the kind of business.',
  'النوع الفرعي لا يتبع نوع النشاط المختار.': "This kind doesn't belong to the type you chose.",
  'اختر فئات البيع من فئات تافريو.': 'Choose categories from the list.',
  'اختر بلد النشاط من القائمة.': 'Choose a country from the list.',
  'بيانات النشاط غير صحيحة.': "Something about the business isn't right.",
  'قائمة غير صحيحة في بيانات النشاط.': "A list about the business isn't right.",
  'تجاوزت الحد المسموح لأحد حقول النشاط.': 'A text about the business is too long.',
  'حتى {0} عناصر في القائمة، وكل عنصر {1} حرفًا.': 'Up to {0} items, each up to {1} letters.',
  'بيانات الملف غير صحيحة.': "Something in the profile isn't right.",
  'تجاوزت الحد المسموح لحقل {0}.': 'This text is too long: {0}.',
  'اختر صورة من جهازك.': 'Choose a picture from your phone.',
  'اكتب رابط موقع كاملًا يبدأ بـ https://': 'Enter a whole address that begins with https://',
  'رابط الموقع غير صالح.': "This address doesn't work.",
  'اختر مستوى ظهور صحيحًا.': 'Choose who may see this.',
  'قائمة غير صحيحة.': "This list isn't right.",
  'حتى 12 عنصرًا، وكل عنصر 60 حرفًا.': 'Up to 12 items, each up to 60 letters.',
  'اكتبي اسمك من حرفين على الأقل.': 'Enter your name, at least 2 letters.',
  'يُكتب الاسم من حرفين على الأقل.': 'Enter your name, at least 2 letters.',
};
