/*
 * Writes an order's parcel label and receipt as plain text, one fact per line. Both mark trial
 * orders in their first line and share `itemsOf` for the goods; only the label consults
 * `hidesPrices`.
 */
import { money } from '@/core/amounts';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { isTrial, statusLabel } from './orderTexts';

/**
 * Hidden prices spread an empty array, so the total's line disappears without leaving a blank one.
 * A gift with `hidePrices` that is paid by "cod" still shows its total.
 */
export const shippingLabelText = (order: CommerceOrder): string =>
  [
    translate(isTrial(order) ? 'ملصق معاينة — ليس مستند شحن حقيقي' : 'ملصق الشحنة'),
    ...itemsOf(order),
    `${translate('العنوان:')} ${order.address}`,
    `${translate('التتبع:')} ${order.tracking || translate('لم تُجهز الشحنة')}`,
    ...(hidesPrices(order)
      ? []
      : [`${translate('الإجمالي:')} ${money(order.total, order.currency)}`]),
  ].join('\n');

/**
 * Prints the total even for a gift with hidden prices.
 */
export const receiptText = (order: CommerceOrder): string =>
  [
    translate(isTrial(order) ? 'إيصال معاينة تافريو — لا دفع حقيقي' : 'إيصال تافريو'),
    ...itemsOf(order),
    `${translate('الإجمالي')} ${money(order.total, order.currency)}`,
    `${say('الحالة', 'Status')} ${translate(statusLabel(order, order.status))}`,
  ].join('\n');

/** Whether to hide a gift's prices. The courier needs them to collect cash. */
export const hidesPrices = ({ commerce, payment }: CommerceOrder) =>
  commerce?.gift?.hidePrices === true && payment !== 'cod';

const itemsOf = ({ lines }: CommerceOrder) =>
  lines.map(({ title, quantity }) => `${title} × ${quantity}`);
