import type { Phrases } from './phrases';

export const PUBLISH_PHRASES: Phrases = {
  // Steps
  تفاصيل: 'Details',
  'إضافة الصور': 'Photos',
  السعر: 'Price',
  'نشر الإعلان': 'Publish',
  'اختر القسم أولًا.': 'Choose a category first.',
  'أكمل حقل {0}.': 'Fill in {0}.',
  'اختر القسم الفرعي والمدينة واكتب عنوانًا من 5 أحرف على الأقل.':
    'Choose a subcategory and a city, and write a title of at least 5 letters.',
  'أدخل سعرًا صحيحًا بعملة السوق المختار.':
    'Enter a valid price in the currency of the chosen market.',

  // Contact
  'رسائل تافريو فقط': 'Tavrio messages only',
  'لا يظهر رقمك، ويراسلك المشترون داخل التطبيق.':
    'Your number stays hidden; buyers write to you in the app.',
  'الرسائل والاتصال': 'Messages and calls',
  'يراسلك المشترون أو يتصلون بك.': 'Buyers write to you or call you.',
  'مخفي حتى الضغط': 'Hidden until pressed',
  'لا يظهر الرقم مكتوبًا؛ يتصل المشتري بزر «اتصال» أو يضغط «إظهار الرقم».':
    'The number isn’t written out; buyers press “Call” or “Show number”.',
  'ظاهر في الإعلان': 'Shown in the listing',
  'يظهر رقمك مباشرة في بطاقة التواصل.': 'Your number stands on the contact card.',
};
