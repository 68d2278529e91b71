import type { Tone } from '@/kit/tones';
import { hasKey } from '@/lib/collections';

/** Where a deal, a payment or a gift card stands; one that isn't known here is shown as it came. */
export const statusOf = (status: string): { label: string; tone: Tone } =>
  (hasKey(STATUS, status) && STATUS[status]) || { label: status, tone: 'navy' };

const STATUS: Record<string, { label: string; tone: Tone }> = {
  paid: { label: 'مدفوع', tone: 'green' },
  pending: { label: 'بانتظار الدفع', tone: 'amber' },
  created: { label: 'جديد', tone: 'blue' },
  failed: { label: 'لم يكتمل', tone: 'red' },
  expired: { label: 'انتهت المهلة', tone: 'grey' },
  requested: { label: 'مطلوب', tone: 'amber' },
  processing: { label: 'قيد التنفيذ', tone: 'blue' },
  rejected: { label: 'مرفوض', tone: 'red' },
  reversed: { label: 'مسترد', tone: 'grey' },
  active: { label: 'سارٍ', tone: 'green' },
  redeemed: { label: 'مستخدمة', tone: 'grey' },
  held: { label: 'محجوز', tone: 'amber' },
  shipped: { label: 'سُلّم/شُحن', tone: 'blue' },
  delivered: { label: 'وصل', tone: 'blue' },
  released: { label: 'متاح', tone: 'green' },
  disputed: { label: 'نزاع', tone: 'red' },
  return_requested: { label: 'طلب إرجاع', tone: 'red' },
  refunding: { label: 'جارٍ الاسترداد', tone: 'amber' },
  refunded: { label: 'مسترد', tone: 'grey' },
  cancelled: { label: 'ملغي', tone: 'grey' },
};
