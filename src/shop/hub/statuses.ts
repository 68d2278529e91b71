/*
 * Turns a status code into an Arabic label with a colour tone for the payments pages. The lookup
 * goes through one table shared by payments, deals, payouts, subscriptions and gift cards, so a
 * code reads the same for each of them. Two codes then have their label passed through `say` with
 * an English wording of their own.
 */
import { statusLabelOf, type StatusLabel } from '@/kit/content/statusLabel';
import { hasKey } from '@/lib/collections';
import { say } from '@/locale/say';

/** The label for the status of a payment, protected deal, payout, subscription or gift card. */
export function statusOf(status: string): StatusLabel {
  // The spread keeps the tone and replaces only the label: `held` stays amber but gets the English
  // "Held", while `paid` is returned just as it was looked up.
  const statusLabel = statusLabelOf(STATUS_AR, status);
  return hasKey(ENGLISH_LABELS, status)
    ? { ...statusLabel, label: say(statusLabel.label, ENGLISH_LABELS[status]) }
    : statusLabel;
}

/** English for two labels that the dictionary translates for listings, as "Reserved" and "Available". */
const ENGLISH_LABELS = { held: 'Held', released: 'Released' } as const;

/**
 * Different codes may share a label on purpose of display, as `pending` and `awaiting_payment` do,
 * so compare codes and not labels. The keys are plain strings, so the compiler doesn't report a
 * code that has no entry here.
 */
export const STATUS_AR: Readonly<Record<string, StatusLabel>> = {
  paid: { label: 'مدفوع', tone: 'green' },
  pending: { label: 'بانتظار الدفع', tone: 'amber' },
  awaiting_payment: { label: 'بانتظار الدفع', tone: 'amber' },
  created: { label: 'جديد', tone: 'blue' },
  cod: { label: 'عند الاستلام', tone: 'blue' },
  failed: { label: 'لم يكتمل', tone: 'red' },
  expired: { label: 'انتهت المهلة', tone: 'grey' },
  requested: { label: 'مطلوب', tone: 'amber' },
  processing: { label: 'قيد التنفيذ', tone: 'blue' },
  rejected: { label: 'مرفوض', tone: 'red' },
  reversed: { label: 'مسترد', tone: 'grey' },
  active: { label: 'سارٍ', tone: 'green' },
  past_due: { label: 'متأخر السداد', tone: 'red' },
  redeemed: { label: 'مستخدمة', tone: 'grey' },
  held: { label: 'محجوز', tone: 'amber' },
  owed: { label: 'حصّلت النقد بنفسك — العمولة مستحقة', tone: 'amber' },
  shipped: { label: 'سُلّم/شُحن', tone: 'blue' },
  delivered: { label: 'وصل', tone: 'blue' },
  released: { label: 'متاح', tone: 'green' },
  disputed: { label: 'نزاع', tone: 'red' },
  return_requested: { label: 'طلب إرجاع', tone: 'red' },
  refunding: { label: 'جارٍ الاسترداد', tone: 'amber' },
  refunded: { label: 'مسترد', tone: 'grey' },
  partially_refunded: { label: 'مسترد جزئيًا', tone: 'grey' },
  cancelled: { label: 'ملغي', tone: 'grey' },
};
