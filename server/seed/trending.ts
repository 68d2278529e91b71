import type { MarketCode } from '@/locale/markets';

/** The most frequent searches of each market. */
export const TRENDING: { [market in MarketCode]?: string[] } = {
  EG: [
    'آيفون 13',
    'شقة للإيجار مدينة نصر',
    'هيونداي إلنترا',
    'بلايستيشن 5',
    'غسالة أوتوماتيك',
    'أنتريه مودرن',
    'لابتوب',
    'سكوتر',
    'شاليه العين السخنة',
    'قطط شيرازي',
  ],
  SA: ['لاندكروزر', 'شقة للإيجار', 'آيفون', 'مكيف', 'كامري'],
  AE: ['استوديو دبي مارينا', 'باترول', 'جالاكسي', 'أثاث مستعمل'],
};
