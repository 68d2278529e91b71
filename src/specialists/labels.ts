import { labelOf } from '@/lib/collections';
import { say } from '@/locale/say';

/** The labels of the server's codes for appointments, services and device checks. */
const SPECIALIST_LABELS = {
  proposed: 'بانتظار التأكيد',
  confirmed: 'مؤكد',
  cancelled: 'ملغي',
  done: 'تم',
  interview: 'مقابلة',
  viewing: 'معاينة',
  service: 'خدمة',
  requested: 'طلب جديد',
  quoted: 'عرض سعر',
  accepted: 'مقبول',
  working: 'قيد العمل',
  ready: 'جاهز للاستلام',
  completed: 'مكتمل',
  repair: 'صيانة',
  installation: 'تركيب',
  tradein: 'استبدال',
  warranty: 'مطالبة ضمان تجريبية',
  screen: 'الشاشة',
  camera: 'الكاميرا',
  audio: 'الصوت',
  charging: 'الشحن',
  network: 'الشبكة',
  activation: 'قفل التفعيل',
  pass: 'سليم بحسب البائع',
  fail: 'به عيب',
  unknown: 'غير مختبر',
} as const;

export const specialistLabel = (code: string) =>
  // The dictionary translates "عرض سعر" for chats, as "Offer".
  code === 'quoted'
    ? say(SPECIALIST_LABELS.quoted, 'Quote sent')
    : labelOf(SPECIALIST_LABELS, code);

/** Codes as the items of a choice. */
export const labelledItems = <const Code extends keyof typeof SPECIALIST_LABELS>(
  codes: readonly Code[],
) => codes.map((value) => ({ value, label: SPECIALIST_LABELS[value] }));

export const YES_NO = [
  { value: 'true', label: 'نعم' },
  { value: 'false', label: 'لا' },
] as const;
