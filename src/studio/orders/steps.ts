import { ADMIN, FINANCE, holdsRole, mayActFor, SALES } from '@/core/companies';
import type { StudioCompany } from '@/core/wire/studio/companies';
import type { CommerceOrder } from '@/core/wire/studio/orders';

/** What somebody may be to an order, several at once too. */
export type Party = 'buyer' | 'sales' | 'finance' | 'admin' | 'approver';

export interface OrderStep {
  action: string;
  /** For "order.approve": what was decided. */
  approve?: boolean;
  label: string;
  /** For an order that is really paid. */
  paidLabel?: string;
  by: readonly Party[];
  from: readonly string[];
  /** Only for orders that are sent, or that are fetched. */
  method?: 'shipping' | 'pickup';
  to: string;
  /** The goods leave the seller: their money has to be there. */
  handsOver?: boolean;
  /** Not what the page is there for. */
  outline?: boolean;
  /** Can't be taken back: who presses is asked first. */
  final?: boolean;
  /** What has to be told first. */
  asks?: 'code' | 'reason' | 'items';
}

/** The life of an order: who moves it, from where to where. The screen and the server go by it. */
const ORDER_STEPS: readonly OrderStep[] = [
  {
    action: 'order.approve',
    approve: true,
    label: 'اعتماد مشتريات الشركة',
    by: ['approver'],
    from: ['approval'],
    to: 'held',
  },
  {
    action: 'order.approve',
    approve: false,
    label: 'رفض الطلب',
    by: ['approver'],
    from: ['approval'],
    to: 'cancelled',
    outline: true,
    final: true,
  },
  {
    action: 'order.ship',
    label: 'تأكيد الشحن التجريبي',
    paidLabel: 'تأكيد الشحن',
    by: ['sales'],
    from: ['held'],
    method: 'shipping',
    to: 'shipped',
    handsOver: true,
  },
  {
    action: 'order.complete',
    label: 'تأكيد رمز التسليم',
    by: ['sales'],
    from: ['held'],
    method: 'pickup',
    to: 'completed',
    handsOver: true,
    asks: 'code',
  },
  {
    action: 'order.deliver',
    label: 'وصل الطلب التجريبي',
    paidLabel: 'وصلني الطلب',
    by: ['buyer'],
    from: ['shipped'],
    to: 'delivered',
  },
  {
    action: 'order.complete',
    label: 'تأكيد إتمام الطلب',
    by: ['buyer'],
    from: ['delivered'],
    to: 'completed',
  },
  {
    action: 'order.cancel',
    label: 'إلغاء وإعادة الكمية للمخزون',
    by: ['buyer', 'sales'],
    from: ['held', 'approval'],
    to: 'cancelled',
    outline: true,
    final: true,
  },
  {
    action: 'order.dispute',
    label: 'مشكلة أو طلب إرجاع',
    by: ['buyer'],
    from: ['held', 'shipped', 'delivered', 'completed'],
    to: 'disputed',
    outline: true,
    asks: 'reason',
  },
  {
    action: 'order.refund',
    label: 'استرداد عناصر — معاينة',
    paidLabel: 'رد ثمن قطع',
    by: ['finance'],
    from: ['disputed'],
    // Once nothing is left of it: before, it goes on from where the complaint stopped it.
    to: 'refunded',
    asks: 'items',
  },
];

export const stepsFor = (
  { status, method }: Pick<CommerceOrder, 'status' | 'method'>,
  parties: readonly Party[],
): OrderStep[] =>
  ORDER_STEPS.filter(
    (step) =>
      step.from.includes(status) &&
      (!step.method || step.method === method) &&
      step.by.some((party) => parties.includes(party)),
  );

export function partiesOf(
  order: Pick<CommerceOrder, 'buyer' | 'seller' | 'company' | 'buyerCompany'>,
  companies: readonly StudioCompany[],
  user: number | undefined,
): Party[] {
  const parties: Record<Party, boolean> = {
    buyer: order.buyer === user,
    sales: mayActFor(companies, order, user, SALES),
    finance: mayActFor(companies, order, user, FINANCE),
    admin: holdsRole(companies, order.company, user, ADMIN),
    approver: holdsRole(companies, order.buyerCompany, user, ADMIN),
  };
  return (Object.keys(parties) as Party[]).filter((party) => parties[party]);
}

/** Nothing happens to such an order any more. */
export const isOver = (status: string): boolean =>
  ['cancelled', 'completed', 'refunded'].includes(status);
