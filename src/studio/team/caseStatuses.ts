/** How far a review is. */
export const CASE_STATUSES = {
  open: 'طلب مراجعة',
  review: 'قيد المراجعة',
  decided: 'صدر قرار',
  appeal: 'استئناف',
  closed: 'مغلق',
} as const;

export type CaseStatus = keyof typeof CASE_STATUSES;

/** What a reviewer can bring it to. */
export const DECISIONS = ['review', 'decided', 'closed'] as const;
