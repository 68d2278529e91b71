/** They travel as they are written. */
export const APPLICANT_STATUSES = ['قيد المراجعة', 'دعوة مقابلة', 'مقبول', 'مرفوض'] as const;
