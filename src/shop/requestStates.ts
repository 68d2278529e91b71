/** The labels for the status of a sample, a trade-in or a referral. */
export const STATUS: Readonly<Record<string, string>> = {
  requested: 'بانتظار البائع',
  sent: 'أُرسلت',
  delivered: 'وصلت',
  declined: 'اعتذر البائع',
  cancelled: 'ملغي',
  offered: 'عرض صالح 72 ساعة',
  accepted: 'مقبول — بانتظار الفحص',
  received: 'استلمه المتجر',
  completed: 'اكتمل',
  expired: 'منتهي',
  pending: 'بانتظار أول طلب مكتمل',
  rewarded: 'تمت المكافأة',
  rejected: 'مرفوضة',
  capped: 'بلغ الحد',
};
