import type { Phrases } from './phrases';

/** The business studio. */
export const STUDIO_PHRASES: Phrases = {
  'بانتظار موافقة الشركة': 'Waiting for company approval',
  'تم حجز المخزون — دفع تجريبي': 'Stock reserved — test payment',
  'تم الشحن تجريبيًا': 'Shipped (test)',
  'تم تأكيد الوصول': 'Arrival confirmed',
  مكتمل: 'Completed',
  'نزاع مفتوح — التسوية متوقفة': 'Dispute open — settlement on hold',
  ملغي: 'Canceled',
  مسترد: 'Refunded',
  مجدد: 'Refurbished',
  مالك: 'Owner',
  مدير: 'Manager',
  مخزون: 'Inventory',
  مالية: 'Finance',
  مشتريات: 'Purchasing',
  'موظف مهام فرع': 'Branch staff',
  توظيف: 'Recruiting',
};
