/** How far somebody who saw a unit has come. */
export const LEAD_STAGES = ['مهتم', 'تمت المعاينة', 'تفاوض', 'حجز تجريبي', 'مغلق'] as const;
