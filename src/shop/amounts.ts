import { appLocale, translate } from '@/locale/translate';

/** Paid services that live inside the app: promotion, digital goods. */
export const DIGITAL_PURCHASES = true;

/** An amount in minor units, as the shop writes its prices: 950 → "9.5 ج.م". */
export const egp = (amount: number) =>
  `${new Intl.NumberFormat(appLocale()).format(Math.round(amount) / 100)} ${translate('ج.م')}`;
