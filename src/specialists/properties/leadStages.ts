/** The stages of a sale or rental to a visitor. */
export const LEAD_STAGES = ['مهتم', 'تمت المعاينة', 'تفاوض', 'حجز تجريبي', 'مغلق'] as const;
