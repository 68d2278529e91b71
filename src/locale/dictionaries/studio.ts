import type { Phrases } from './phrases';

/** Order statuses, conditions and team roles in the studio. */
export const STUDIO_PHRASES: Phrases = {
  'بانتظار موافقة الشركة': 'Waiting for company approval',
  'تم حجز المخزون — دفع تجريبي': 'Items reserved — test payment',
  'تم الشحن تجريبيًا': 'Shipped (test)',
  'تم تأكيد الوصول': 'Delivery confirmed',
  مكتمل: 'Completed',
  'نزاع مفتوح — التسوية متوقفة': 'Dispute open — money on hold',
  ملغي: 'Cancelled',
  مجدد: 'Refurbished',
  مالك: 'Owner',
  مدير: 'Manager',
  مخزون: 'Stock',
  مالية: 'Finance',
  مشتريات: 'Purchasing',
  'موظف مهام فرع': 'Branch staff',
  توظيف: 'Recruiting',
  '{0} عمليات بحث عن «{1}» من {2} باحثين خلال آخر 7 أيام في {3}.':
    '{0} searches for “{1}” by {2} people over the last 7 days in {3}.',
};
