export const CASE_STATUSES = {
  open: 'طلب مراجعة',
  review: 'قيد المراجعة',
  decided: 'صدر قرار',
  appeal: 'استئناف',
  closed: 'مغلق',
} as const;

/** The statuses that a reviewer can choose. */
export const DECISIONS = ['review', 'decided', 'closed'] as const;
