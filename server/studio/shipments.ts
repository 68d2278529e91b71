/*
 * Handles a courier's shipment for an order: booking it, correcting a failed address, and reading
 * its state. `handleShipment` finds the action's step, runs it as a change of the shops' data if
 * the member has the required role, and then answers with the shipment. A correction takes two
 * sides: the buyer proposes an address, and sales accepts it.
 */
import type { Shipment } from '@/core/wire/payments';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { DAY } from '@/lib/durations';
import { orderRolesOf, type OrderRole } from '@/studio/orders/steps';

import { iso, refuse, text } from '../http';
import type { Account, State } from '../state';
import { changeShops } from './context';
import { paymentStatusOf } from './orderMoney';
import { changeStatus, trackingOf } from './orders';
import type { Context } from './part';

interface ShipmentStep {
  by: OrderRole;
  take: (context: Context, order: CommerceOrder, input: Record<string, unknown>) => void;
}

/** The steps of a courier's shipment, and who can take them. */
export const SHIPMENT_STEPS = {
  'shipment.get': null,
  'shipment.order': { by: 'sales', take: bookCourier },
  'shipment.correction': { by: 'buyer', take: correctAddress },
  'shipment.review': { by: 'sales', take: acceptCorrection },
} satisfies Record<string, ShipmentStep | null>;

export function handleShipment(
  state: State,
  me: Account,
  action: keyof typeof SHIPMENT_STEPS,
  input: Record<string, unknown>,
): Shipment {
  const id = text(input.ref) || text(input.id);
  /** The shipment's order. Only its `party` can get it; without `party`, everybody who has a part in it. */
  const orderIn = (orders: readonly CommerceOrder[], party?: OrderRole) => {
    // A missing order and one that the member has no part in get the same answer, so the reply
    // doesn't reveal which orders exist.
    const order = orders.find((order) => order.id === id);
    const parties = order ? orderRolesOf(order, state.studio.companies, me.id) : [];
    const isAllowed = party ? parties.includes(party) : parties.length > 0;
    return order && isAllowed ? order : refuse(404, 'الشحنة غير موجودة.');
  };
  const step: ShipmentStep | null = SHIPMENT_STEPS[action];
  // `shipment.get` has no step and goes straight to reading. A step works on the order in
  // `context.db`, the data it may change.
  if (step) {
    changeShops(state, me.id, (context) =>
      step.take(context, orderIn(context.db.orders, step.by), input),
    );
  }
  // Looked up again after the step, so that the answer shows its result.
  const order = orderIn(state.studio.orders);
  const shipment = state.studio.shipments[id];
  if (shipment) return shipment;
  // An order can have a tracking number without a booked courier; it then gets a plain shipment
  // without events.
  const tracking = order.tracking ?? refuse(409, 'لم تُجهز الشحنة بعد.');
  return { tracking, status: order.status, events: [] };
}

/** Books a courier. Repeating it changes nothing. */
function bookCourier(
  context: Context,
  order: CommerceOrder,
  { city }: Record<string, unknown>,
): void {
  const { state, db } = context;
  // Must come before the status check: after the first booking the order is no longer `held`, so a
  // repeat would be refused instead of ignored.
  if (db.shipments[order.id]) return;
  const paymentStatus = paymentStatusOf(state, db, order) ?? '';
  if (
    order.status !== 'held' ||
    order.method !== 'shipping' ||
    !['paid', 'cod'].includes(paymentStatus)
  ) {
    refuse(409, 'الشحن متاح للطلبات المدفوعة التي لم تُشحن بعد.');
  }
  if (text(city).length < 2) refuse(400, 'اكتب مدينة المشتري.');
  order.tracking = trackingOf(order);
  order.carrier = 'تافريو إكسبريس';
  // Simulates a failed delivery if the address has no house number.
  const hasHouseNumber = /[\d\u0660-\u0669]/.test(order.address);
  // Any digit in the address, Western or Arabic-Indic, counts as a house number.
  db.shipments[order.id] = {
    tracking: order.tracking,
    status: hasHouseNumber ? 'shipped' : 'exception',
    events: hasHouseNumber
      ? [{ status: 'shipped', note: '' }]
      : [
          {
            status: 'exception',
            note: 'لم يجد المندوب رقم العقار في العنوان.',
            followUpAt: iso(state.now() + DAY),
          },
        ],
  };
  // The order becomes `shipped` even when the delivery failed; only the shipment records the
  // exception.
  changeStatus(context, order, 'shipped');
}

function correctAddress(
  { db }: Context,
  order: CommerceOrder,
  { address }: Record<string, unknown>,
): void {
  const shipment = db.shipments[order.id];
  const lastEvent = shipment?.events.at(-1);
  // The shipment stays in `exception` while a correction waits, so the last event is what blocks a
  // second request.
  if (shipment?.status !== 'exception' || lastEvent?.status === 'correction_requested') {
    return refuse(409, 'لا يمكن تصحيح عنوان هذه الشحنة الآن.');
  }
  const note = text(address);
  if (note.length < 5 || note.length > 400) refuse(400, 'اكتب العنوان كاملًا.');
  // The proposed address is kept only in the event's note; the order's address stays until sales
  // accepts it.
  shipment.events.push({ status: 'correction_requested', note });
}

function acceptCorrection({ db }: Context, order: CommerceOrder): void {
  const shipment = db.shipments[order.id];
  const lastEvent = shipment?.events.at(-1);
  if (!shipment || lastEvent?.status !== 'correction_requested') {
    return refuse(409, 'لا يوجد طلب تصحيح لمراجعته.');
  }
  order.address = lastEvent.note;
  shipment.status = 'shipped';
  // This becomes the last event, so accepting the same correction twice is refused.
  shipment.events.push({ status: 'correction_reviewed', note: '' });
}
