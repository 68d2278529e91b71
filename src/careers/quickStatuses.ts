import { hasKey } from '@/lib/collections';

/** How far a quick application is, in the order of the buttons. An employer may go from any to any. */
export const QUICK_STATUS_LABELS = {
  new: 'جديد',
  contacted: 'تم التواصل',
  shortlisted: 'قائمة قصيرة',
  rejected: 'مرفوض',
  hired: 'مقبول',
} as const;

export type QuickStatus = keyof typeof QUICK_STATUS_LABELS;

export const isQuickStatus = (status: unknown): status is QuickStatus =>
  hasKey(QUICK_STATUS_LABELS, status);

/** Where a call takes an application by itself. */
export const afterCall = (status: string): QuickStatus | null =>
  status === 'new' ? 'contacted' : null;
