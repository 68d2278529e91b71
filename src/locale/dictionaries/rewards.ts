import type { Phrases } from './phrases';

/** Points, requests to the shop, and what shoppers have at home. */
export const REWARD_PHRASES: Phrases = {
  'بانتظار البائع': 'Waiting for the seller',
  أُرسلت: 'Sent',
  وصلت: 'Arrived',
  'اعتذر البائع': 'Declined by the seller',
  'عرض صالح 72 ساعة': 'Offer valid for 72 hours',
  'مقبول — بانتظار الفحص': 'Accepted — waiting for inspection',
  'استلمه المتجر': 'Received by the store',
  'بانتظار أول طلب مكتمل': 'Waiting for the first completed order',
  'تمت المكافأة': 'Rewarded',
  مرفوضة: 'Rejected',
  'بلغ الحد': 'Limit reached',
  اكتمل: 'Completed',

  // Points
  'الحضور اليومي': 'Daily check-in',
  'عجلة الحظ': 'Prize wheel',
  'نقاط طلب مكتمل': 'Completed order',
  'مكافأة الانضمام بدعوة': 'Joined by invitation',
  'مكافأة دعوة صديق': 'Invited a friend',
  'كود الإحالة غير صحيح.': 'That referral code doesn’t exist.',
  'سجّلت كود إحالة من قبل.': 'You have already used a referral code.',
  'هذا كودك أنت.': 'That is your own code.',
  'أكواد الإحالة للحسابات الجديدة فقط.': 'Referral codes are for new accounts only.',
  'الحسابان على الجهاز نفسه': 'Both accounts are on the same device',

  // Rooms and devices
  العرض: 'Width',
  'الطول/العمق': 'Length/depth',
  'عرض الباب': 'Door width',
  'ارتفاع الباب': 'Door height',
  'اكتب اسم المساحة.': 'Enter a name for the space.',
  'اكتب ماركة الجهاز وموديله.': 'Enter the device’s brand and model.',
  'يمكنك حفظ {0} على الأكثر.': 'You can save {0} at most.',
  '{0}: اكتب المقاس بالسنتيمتر، من 1 إلى {1}.':
    '{0}: enter the size in centimetres, from 1 to {1}.',
};
