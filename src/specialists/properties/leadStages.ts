/** How far the sale or rental to a visitor has come. */
export const LEAD_STAGES = ['مهتم', 'تمت المعاينة', 'تفاوض', 'حجز تجريبي', 'مغلق'] as const;
