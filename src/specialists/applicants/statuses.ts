/** The server stores these Arabic texts. */
export const APPLICANT_STATUSES = ['قيد المراجعة', 'دعوة مقابلة', 'مقبول', 'مرفوض'] as const;
