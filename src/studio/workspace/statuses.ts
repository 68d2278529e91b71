import { hasKey } from '@/lib/collections';
import { say } from '@/locale/say';

/** How requests, quotes, stages and auctions stand. */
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

/** Nothing for a state that the app doesn't know. */
export function statusText(status: string): string {
  // The dictionary knows the word from phones, which are "unlocked".
  if (status === 'open') return say('مفتوح', 'Open');
  return hasKey(STATUSES, status) ? STATUSES[status] : '';
}
