import { readWhole } from '@/lib/digits';
import { appLocale, translate } from '@/locale/translate';

/** Paid services that live inside the app: promotion, digital goods. */
export const DIGITAL_PURCHASES: boolean = true;

/** Stands where this build may not sell them. */
export const DIGITAL_OFF = 'المشتريات الرقمية غير متاحة في هذه النسخة.';

/** Whether what is paid for lives inside the app. */
export const isDigitalPayment = (purpose: string) =>
  ['product', 'topup', 'giftcard'].includes(purpose);

/** An amount in minor units, as the shop writes its prices: 950 → "9.5 ج.م". */
export const egp = (amount: number) =>
  `${new Intl.NumberFormat(appLocale()).format(Math.round(amount) / 100)} ${translate('ج.م')}`;

/** What was typed in whole pounds; 0 for anything else. */
export const minorOfPounds = (typed: string) => (readWhole(typed) || 0) * 100;
