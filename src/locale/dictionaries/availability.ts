import type { Phrases } from './phrases';

/** Whether an item is still in stock. Only whole texts are looked up here. */
export const AVAILABILITY_PHRASES: Phrases = {
  'تأكيد التوفر': 'Confirm availability',
  'تم تأكيد التوفر': 'Availability confirmed',
  'آخر تأكيد من البائع': 'Last confirmed by seller',
  'التوفر غير مؤكد بعد': 'Availability not confirmed yet',
  'هل وجدت السلعة متاحة؟': 'Was the item available?',
  'وجدتها متاحة': 'It was available',
  'وجدتها غير متاحة': 'It wasn’t available',
  'حُفظت ملاحظتك': 'Thanks for your answer',
  'الاحتفاظ بالحالة الحالية': 'Keep current availability',
  'أظهر الأسبوع الماضي طلبًا لم يجد نتائج في الإلكترونيات. أضف سلعة متاحة أو أكّد مخزون إعلانك استجابةً لهذا الطلب.':
    'Last week, people searched for electronics and found nothing. Add an item you have, or confirm your listing’s stock to meet this demand.',
  'هل ما زالت سلعتك متاحة؟': 'Is your item still available?',
  'كتم تذكير التوفر': 'Mute reminder',
};
