/*
 * Maps Arabic interface text to its English wording for search, category browsing,
 * recommendations, promotions and demo-market banners. Each key is the complete Arabic string and
 * each value the complete English one, so the table holds plain data and runs no logic.
 */
import type { Phrases } from './phrases';

/**
 * The Arabic text itself is the key, so changing a letter, a diacritic or the punctuation on the
 * left creates a different entry, and a lookup with the old text no longer finds it. Arrows follow
 * reading direction: the Arabic "all categories" ends in ← and its English value in →, so the
 * key's arrow must stay as it is.
 */
export const HOME_PHRASES: Phrases = {
  'ماذا تريد أن تنجز اليوم؟': 'What do you need today?',
  'إغلاق البحث': 'Close search',
  'جارٍ التحميل': 'Loading',
  'تصفح الأقسام': 'Browse categories',
  'كل الأقسام ←': 'All categories →',
  'اكتشف الجديد': 'Discover',
  'حسب اهتماماتك والأنشطة التي تتابعها': 'Based on your interests and the businesses you follow',
  'لا توجد إعلانات مطابقة في منطقتك حاليًا.': 'No matching listings in your area right now.',
  'أقل من سعر السوق': 'Below market price',
  'فرص قريبة منك': 'Near you',
  'وظائف وفرص عمل': 'Jobs',
  'عرض الكل': 'See all',
  'المزيد من الإعلانات لك': 'More listings for you',
  // Promotions
  'عندك حاجة للبيع؟': 'Have something to sell?',
  'ابدأ بإعلانك الأول على تافريو': 'Publish your first listing on Tavrio',
  'عندك منتجات وتريد عرضها؟': 'Have products to showcase?',
  'افتح متجرك واعرض منتجاتك على تافريو': 'Open your store and showcase your products on Tavrio',
  'تبحث عن وظيفة؟': 'Looking for a job?',
  'تصفّح أحدث فرص العمل القريبة منك': 'Browse the latest jobs near you',
  'عندك شيء لا تحتاجه؟': 'Got something you don’t need?',
  'اعرضه للبيع؛ فهناك من يحتاجه': 'List it for sale; someone needs it',
  'هل تبحث عن موظفين؟': 'Looking for employees?',
  'أنشئ ملف صاحب العمل وانشر وظائفك وتابع المتقدمين':
    'Set up your employer profile, post jobs and track applicants',
  // Banners of the demo market
  'جهّز بيتك قبل رمضان': 'Get your home ready for Ramadan',
  'غرف نوم وجلوس وطعام بأسعار من أصحابها مباشرة':
    'Bedrooms, sofas and dining sets direct from their owners',
  'تصفّح الأثاث': 'Browse furniture',
  'وظائف جديدة كل يوم': 'New jobs every day',
  'شركات توظّف الآن بالقرب منك': 'Companies hiring now in your area',
  'شاهد الوظائف': 'See jobs',
  'افحص قبل ما تشتري': 'Check before you buy',
  'اسأل البائع عن سجل الصيانة واطلب معاينة في مركز تثق به':
    'Ask for the service history and an inspection at a garage you trust',
};
