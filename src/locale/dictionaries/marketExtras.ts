import type { Phrases } from './phrases';

/** What a member has beside their listings. */
export const MARKET_EXTRAS_PHRASES: Phrases = {
  'مزايا السوق': 'Market extras',
  'لك والمتابعات': 'For you and following',
  'متجري والترويج': 'My store and promotion',
  'السيرة والتقديم': 'CV and applying',
  'التقارير والتسويات': 'Reports and settlements',
  'المزايا المتصلة المتاحة تظهر هنا؛ خدمات الدفع والشحن والفحص تحتاج تفعيل مزوديها.':
    'Connected features appear here once available; payment, shipping and inspection need their providers to be activated.',

  'اختيارات تناسبك': 'Picks for you',
  'تفعيل التوصيات من المفضلة': 'Recommend from my favourites',
  'إيقاف تخصيص التوصيات': 'Stop personal recommendations',
  'تُرتب حسب أقسام إعلاناتك المفضلة ثم الأحدث.':
    'Sorted by the categories of your favourites, then newest first.',
  'متجر مروّج تجريبيًا: {0}': 'Store promoted as a trial: {0}',
  'زيارة المتجر المروّج': 'Visit the promoted store',
  'بائعون أتابعهم': 'Sellers I follow',
  'تابع بائعًا من ملفه لتظهر إعلاناته الجديدة هنا.':
    'Follow a seller from their profile to see their new listings here.',
  'زيارة البائع': 'Visit the seller',
  'تشغيل تنبيهات البائع': 'Turn on seller alerts',
  'إيقاف تنبيهات البائع': 'Turn off seller alerts',

  'اسم المتجر': 'Store name',
  'وصف المتجر': 'Store description',
  'خصم مجموعات متجرك % (0–30)': 'Discount on several of your items, % (0–30)',
  'رد التوفر المقترح': 'Suggested reply about availability',
  'حفظ المتجر وقالب الرد': 'Save the store and the reply',
  'تم حفظ المتجر.': 'Store saved.',
  'تفعيل رد التوفر التلقائي التجريبي': 'Turn on the trial automatic reply',
  'إيقاف رد التوفر التلقائي': 'Turn off the automatic reply',
  'الباقة: {0}': 'Plan: {0}',
  'احترافي تجريبي': 'Professional (trial)',
  'الباقة: {0} حتى {1}': 'Plan: {0} until {1}',
  'إدارة باقات الشركة وحدود الاستخدام': 'Manage company plans and limits',
  'الباقة السابقة محفوظة في السجل. إدارة الأعضاء والعروض والتقارير من باقات الشركة.':
    'The earlier plan is kept in the records. Members, offers and reports are managed in the company plans.',
  'معاينة صفحة متجري': 'Preview my store page',
  'الترويج المدفوع وتمييز الإعلانات قريبًا.':
    'Paid promotion and featured listings are coming soon.',

  'سيرتي الذاتية': 'My CV',
  'وسيلة التواصل': 'Contact details',
  'حفظ السيرة': 'Save CV',
  'تم حفظ السيرة.': 'CV saved.',
  'بالضغط على التقديم توافق على مشاركة نسخة سيرتك مع معلن الوظيفة. في المعاينة تُحفظ محليًا فقط.':
    'By applying you agree to share a copy of your CV with whoever posted the job. In the preview it is only kept locally.',
  'أوافق وأتقدم لهذه الوظيفة': 'I agree and apply for this job',
  'وصل طلبك إلى المعلن.': 'Your application has reached the employer.',
  'المتقدمون لوظائفي': 'Applicants for my jobs',
  'طلبات التقديم': 'Applications',

  'تقارير حسابي': 'My account’s figures',
  'المشاهدات: {0} • المحادثات: {1} • الرسائل: {2}':
    'Views: {0} • Conversations: {1} • Messages: {2}',
  'مشاركة تقرير CSV': 'Share a CSV report',

  'أنت لا تتابع هذا البائع.': 'You don’t follow this seller.',
  'اكتب اسم المتجر.': 'Enter the store’s name.',
  'الخصم من 0 إلى 30%.': 'The discount is from 0 to 30%.',
  'الرد التلقائي متاح في المعاينة فقط حاليًا؛ يمكنك استخدام قالب الرد يدويًا.':
    'Automatic replies are only a preview for now; you can use the saved reply by hand.',
  'الوظيفة غير متاحة.': 'The job isn’t available.',
};
