import { hasKey } from '@/lib/collections';

/** The statuses of a quick application. Employers may set any of them at any time. */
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

/** The new status of an application after a call; null if it stays the same. */
export const statusAfterCall = (status: string): QuickStatus | null =>
  status === 'new' ? 'contacted' : null;
