import { arabicDigits, decimalText, readWhole } from '@/lib/digits';
import { say } from '@/locale/say';

/** Whether this build sells digital services. Google Play allows those only through its own billing. */
export const DIGITAL_PURCHASES: boolean = true;

/** The message in place of digital services in builds that don't sell them. */
export const DIGITAL_OFF = 'المشتريات الرقمية غير متاحة في هذه النسخة.';

export const isDigitalPayment = (purpose: string) =>
  ['product', 'topup', 'giftcard'].includes(purpose);

/** Formats the amount of a payment, given in piastres: 950 → "٩٫٥ ج.م", in English "9.5 EGP". */
export function egp(piastres: number): string {
  const pounds = decimalText(Math.round(piastres) / 100, 2);
  return say(`${arabicDigits(pounds)} ج.م`, `${pounds} EGP`);
}

/** Converts typed whole pounds to piastres; 0 if the text isn't a whole number. */
export const piastresOf = (pounds: string) => (readWhole(pounds) || 0) * 100;
