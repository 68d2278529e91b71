/** How far a review is. */
export const CASE_STATUSES = {
  open: 'طلب مراجعة',
  review: 'قيد المراجعة',
  decided: 'صدر قرار',
  appeal: 'استئناف',
  closed: 'مغلق',
} as const;

/** What a reviewer can bring it to. */
export const DECISIONS = ['review', 'decided', 'closed'] as const;
