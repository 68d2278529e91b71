import { arabicDigits, decimalText, readWhole } from '@/lib/digits';
import { say } from '@/locale/say';

/** Paid services that live inside the app: promotion, digital goods. */
export const DIGITAL_PURCHASES: boolean = true;

/** Stands where this build may not sell them. */
export const DIGITAL_OFF = 'المشتريات الرقمية غير متاحة في هذه النسخة.';

/** Whether what is paid for lives inside the app. */
export const isDigitalPayment = (purpose: string) =>
  ['product', 'topup', 'giftcard'].includes(purpose);

/** An amount of a payment, in piastres: 950 → "٩٫٥ ج.م", in English "9.5 EGP". */
export function egp(amount: number): string {
  const pounds = decimalText(Math.round(amount) / 100, 2);
  return say(`${arabicDigits(pounds)} ج.م`, `${pounds} EGP`);
}

/** What was typed in whole pounds; 0 for anything else. */
export const minorOfPounds = (typed: string) => (readWhole(typed) || 0) * 100;
