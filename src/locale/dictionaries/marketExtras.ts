import type { Phrases } from './phrases';

/** The page "Marketplace tools": recommendations, the user's store, CV and reports. */
export const MARKET_EXTRAS_PHRASES: Phrases = {
  'مزايا السوق': 'Marketplace tools',
  'لك والمتابعات': 'For you',
  'متجري والترويج': 'My store and promotion',
  'السيرة والتقديم': 'CV and applications',
  'التقارير والتسويات': 'Reports',
  'المزايا المتصلة المتاحة تظهر هنا؛ خدمات الدفع والشحن والفحص تحتاج تفعيل مزوديها.':
    'Available features appear here. Payment, shipping and inspections are coming later.',

  'اختيارات تناسبك': 'Picks for you',
  'تفعيل التوصيات من المفضلة': 'Turn on personal recommendations',
  'إيقاف تخصيص التوصيات': 'Turn off personal recommendations',
  'تُرتب حسب أقسام إعلاناتك المفضلة ثم الأحدث.':
    'Sorted by the categories of your saved listings, then newest first.',
  'متجر مروّج تجريبيًا: {0}': 'Promoted store (test): {0}',
  'زيارة المتجر المروّج': 'Visit promoted store',
  'بائعون أتابعهم': 'Sellers I follow',
  'تابع بائعًا من ملفه لتظهر إعلاناته الجديدة هنا.':
    'Follow a seller from their profile to see their new listings here.',
  'زيارة البائع': 'View seller',
  'تشغيل تنبيهات البائع': 'Turn on seller alerts',
  'إيقاف تنبيهات البائع': 'Turn off seller alerts',

  'اسم المتجر': 'Store name',
  'وصف المتجر': 'Store description',
  'خصم مجموعات متجرك % (0–30)': 'Multi-item discount (0–30%)',
  'رد التوفر المقترح': 'Saved reply about availability',
  'حفظ المتجر وقالب الرد': 'Save store and reply',
  'تم حفظ المتجر.': 'Store saved.',
  'تفعيل رد التوفر التلقائي التجريبي': 'Turn on auto-reply (test)',
  'إيقاف رد التوفر التلقائي': 'Turn off auto-reply',
  'الباقة: {0}': 'Plan: {0}',
  'احترافي تجريبي': 'Professional (test)',
  'الباقة: {0} حتى {1}': 'Plan: {0} until {1}',
  'إدارة باقات الشركة وحدود الاستخدام': 'Manage company plans',
  'الباقة السابقة محفوظة في السجل. إدارة الأعضاء والعروض والتقارير من باقات الشركة.':
    'Your previous plan is kept on record. Manage members, products and reports under company plans.',
  'معاينة صفحة متجري': 'Preview my store page',
  'الترويج المدفوع وتمييز الإعلانات قريبًا.':
    'Paid promotion and featured listings are coming soon.',

  'سيرتي الذاتية': 'My CV',
  'وسيلة التواصل': 'Contact details',
  'حفظ السيرة': 'Save CV',
  'تم حفظ السيرة.': 'CV saved.',
  'بالضغط على التقديم توافق على مشاركة نسخة سيرتك مع معلن الوظيفة. في المعاينة تُحفظ محليًا فقط.':
    'By applying, you agree to share a copy of your CV with the employer. In the test version, it’s only saved on this device.',
  'أوافق وأتقدم لهذه الوظيفة': 'Agree and apply',
  'وصل طلبك إلى المعلن.': 'Your application has reached the employer.',
  'المتقدمون لوظائفي': 'Applicants for my jobs',
  'طلبات التقديم': 'Applications',

  'تقارير حسابي': 'Account report',
  'المشاهدات: {0} • المحادثات: {1} • الرسائل: {2}': 'Views: {0} • Chats: {1} • Messages: {2}',
  'مشاركة تقرير CSV': 'Share CSV report',

  'أنت لا تتابع هذا البائع.': 'You don’t follow this seller.',
  'اكتب اسم المتجر.': 'Enter the store name.',
  'الخصم من 0 إلى 30%.': 'The discount must be between 0% and 30%.',
  'الرد التلقائي متاح في المعاينة فقط حاليًا؛ يمكنك استخدام قالب الرد يدويًا.':
    'Auto-reply is only available in the test version for now. You can send the saved reply yourself.',
  'الوظيفة غير متاحة.': 'This job isn’t available.',
};
