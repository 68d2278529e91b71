/*
 * Writes a preview label and a preview receipt for an order as plain text. Both put a fixed
 * heading first, which says that the paper is not real, then the goods, and join everything with
 * line breaks. Neither looks at how the order is paid.
 */
import { money } from '@/core/amounts';
import { statusNames } from '@/core/statusNames';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { labelOf } from '@/lib/collections';
import { translate } from '@/locale/translate';

/** For the parcel. */
export const labelText = (order: CommerceOrder): string =>
  [
    translate('ملصق معاينة — ليس مستند شحن حقيقي'),
    ...itemsOf(order),
    `${translate('العنوان:')} ${order.address}`,
    `${translate('التتبع:')} ${order.tracking || translate('لم تُجهز الشحنة')}`,
    `${translate('الإجمالي:')} ${money(order.total, order.currency)}`,
  ].join('\n');

/** For whoever wants to know what was bought. */
export const receiptText = (order: CommerceOrder): string =>
  [
    translate('إيصال معاينة تافريو — لا دفع حقيقي'),
    ...itemsOf(order),
    `${translate('الإجمالي')} ${money(order.total, order.currency)}`,
    `${translate('الحالة')} ${translate(labelOf(statusNames, order.status))}`,
  ].join('\n');

/**
 * One string per line of the order, such as "Lamp × 2"; callers spread them so that each gets its
 * own row.
 */
const itemsOf = ({ lines }: CommerceOrder) =>
  lines.map(({ title, quantity }) => `${title} × ${quantity}`);
