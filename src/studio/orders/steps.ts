import { FINANCE_ROLES, holdsRole, MANAGER_ROLES, mayActFor, SALES_ROLES } from '@/core/companies';
import type { StudioCompany } from '@/core/wire/studio/companies';
import type { CommerceOrder } from '@/core/wire/studio/orders';

/** The roles that somebody can have in an order, several at once. */
export type OrderRole = 'buyer' | 'sales' | 'finance' | 'admin' | 'approver';

export interface OrderStep {
  action: string;
  /** For "order.approve": whether the order is approved. */
  approve?: boolean;
  label: string;
  /** The label for orders with a real payment. */
  paidLabel?: string;
  by: readonly OrderRole[];
  from: readonly string[];
  /** Set if the step exists only for shipped orders, or only for pickup. */
  method?: 'shipping' | 'pickup';
  to: string;
  /** Whether the seller hands over the goods in this step: the order must have been paid by then. */
  handsOver?: boolean;
  /** Whether the button is a secondary one. */
  outline?: boolean;
  /** Whether the step can't be undone: the user is asked to confirm it. */
  final?: boolean;
  /** The form that has to be filled in first. */
  asks?: 'code' | 'reason' | 'items';
}

/** All steps of an order: who can take them, and the statuses before and after. The server uses them, too. */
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
    // Only once all items are refunded. Before that, the order returns to its status before the dispute.
    to: 'refunded',
    asks: 'items',
  },
];

export const stepsFor = (
  { status, method }: Pick<CommerceOrder, 'status' | 'method'>,
  roles: readonly OrderRole[],
): OrderStep[] =>
  ORDER_STEPS.filter(
    (step) =>
      step.from.includes(status) &&
      (!step.method || step.method === method) &&
      step.by.some((role) => roles.includes(role)),
  );

export function orderRolesOf(
  order: Pick<CommerceOrder, 'buyer' | 'seller' | 'company' | 'buyerCompany'>,
  companies: readonly StudioCompany[],
  userId: number | undefined,
): OrderRole[] {
  const hasRole: Record<OrderRole, boolean> = {
    buyer: order.buyer === userId,
    sales: mayActFor(companies, order, userId, SALES_ROLES),
    finance: mayActFor(companies, order, userId, FINANCE_ROLES),
    admin: holdsRole(companies, order.company, userId, MANAGER_ROLES),
    approver: holdsRole(companies, order.buyerCompany, userId, MANAGER_ROLES),
  };
  return (Object.keys(hasRole) as OrderRole[]).filter((role) => hasRole[role]);
}

export const isOver = (status: string): boolean =>
  ['cancelled', 'completed', 'refunded'].includes(status);
