import { hasKey } from '@/lib/collections';
import { say } from '@/locale/say';

/** The labels for the status of a request, quote, stage or auction. */
const STATUSES = {
  pending: 'بانتظار التسليم',
  submitted: 'بانتظار المراجعة',
  approved: 'تم الاعتماد تجريبيًا',
  disputed: 'مطلوب تعديل',
  closed: 'مغلق',
  awarded: 'تمت الترسية',
  accepted: 'مقبول',
  rejected: 'مرفوض',
  cancelled: 'ملغي',
};

/** The label of a status; empty for an unknown one. */
export function statusText(status: string): string {
  // The dictionary translates this word as "Unlocked", for phones.
  if (status === 'open') return say('مفتوح', 'Open');
  return hasKey(STATUSES, status) ? STATUSES[status] : '';
}
