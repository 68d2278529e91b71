/*
 * Changes two lists in the shop database, the recurring orders and the branch tasks, and gives
 * each member their own entries of both. A recurring entry belongs to the user who saved it, while
 * a branch task is opened by a manager of the order's company and from then on belongs to its
 * assignee. The actions finish their checks before they write, so a refusal leaves the lists as
 * they were. Whether a task's order has ended is worked out at each read and not stored.
 */
import { MANAGER_ROLES, holdsRole } from '@/core/companies';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { DAY } from '@/lib/durations';
import { readInteger } from '@/shop/rules/input';
import { isOver } from '@/studio/orders/steps';

import { iso, orRefuse, refuse } from '../http';
import { refuseUnavailable } from './cart';
import type { Context, StudioPart } from './part';

/** Recurring orders, and orders that a branch can't deliver. */
export const afterSale: StudioPart = {
  actions: {
    'recurring.save'(context, input) {
      const { db, me, newId } = context;
      const offer = db.offers.find((offer) => offer.id === input.offer);
      if (!offer) return refuse(404, 'العرض غير موجود.');
      if (offer.condition === 'used') refuse(409, 'التذكير بإعادة الطلب غير متاح للقطع المستعملة.');
      // The reminder is for later, so the offer needn't be in stock now.
      refuseUnavailable(context, offer, 0);
      const next = Date.parse(String(input.next));
      // Date.parse gives NaN for a missing or unreadable date, and a comparison with NaN is false.
      // The negated test therefore refuses such input too, which `next <= now` would let through.
      if (!(next > Date.parse(context.now))) refuse(400, 'اختر موعدًا قادمًا للتذكير.');
      const quantity = orRefuse(() => readInteger(input.quantity, 1, 1000, 'الكمية'));
      const days = orRefuse(() => readInteger(input.days, 1, 3650, 'عدد الأيام'));
      const terms = { quantity, days, next: iso(next), active: true };

      // A subscription to the same offer is kept beside the reminder, because it places orders by itself.
      const reminder = db.recurring.find(
        (recurring) => recurring.user === me.id && recurring.offer === offer.id && !recurring.auto,
      );
      // Saving again for the same offer overwrites the terms under the old id. As the terms
      // include `active: true`, this also revives a reminder that was stopped.
      if (reminder) Object.assign(reminder, terms);
      else db.recurring.push({ id: newId(), user: me.id, offer: offer.id, ...terms });
    },
    'recurring.skip'(context, input) {
      const recurring = ownRecurring(context, input.id);
      // Counts from the planned date, not from today: with 30 days, a reminder that is due in 2
      // days moves to 32 days from now.
      recurring.next = iso(Date.parse(recurring.next) + recurring.days * DAY);
    },
    'recurring.stop'(context, input) {
      ownRecurring(context, input.id).active = false;
    },

    'branch.assign'({ db, me }, { order: id, offer, assignee, reason }) {
      const order = db.orders.find((order) => order.id === id);
      const branch = order?.commerce?.branch;
      const line = order?.lines.find((line) => line.offer === offer);
      // An unknown order, one without a branch, an offer that isn't in it and a caller without a
      // manager's role all get the same 404, so the reply doesn't tell which it was.
      if (
        !order ||
        !branch ||
        !line ||
        !holdsRole(db.companies, order.company, me.id, MANAGER_ROLES)
      ) {
        return refuse(404, 'الطلب غير موجود.');
      }
      if (isOver(order.status)) refuse(409, 'انتهى هذا الطلب.');
      if (reason !== 'stock' && reason !== 'holiday' && reason !== 'count') {
        return refuse(400, 'اختر السبب.');
      }
      const company = db.companies.find((company) => company.id === order.company);
      // Comparing as text accepts the assignee as a number or a string. The task then stores the
      // member's own `user` value, because `branch.resolve` and `dataFor` compare it strictly with
      // `me.id`.
      const member = company?.members.find(
        ({ user, active }) => active && String(user) === String(assignee),
      );
      if (!member) return refuse(400, 'اختر مسؤول المتابعة.');
      // Assigning the same line again replaces its task, so the new one is open even if the old
      // one was done.
      db.branchWork = [
        ...db.branchWork.filter((work) => work.order !== order.id || work.offer !== line.offer),
        {
          order: order.id,
          offer: line.offer,
          branch: branch.id,
          branchName: branch.name,
          title: line.title,
          quantity: line.quantity,
          reason,
          state: 'open',
          assignee: member.user,
        },
      ];
    },
    'branch.resolve'({ db, me }, { order, offer }) {
      const work = db.branchWork.find(
        (work) => work.order === order && work.offer === offer && work.assignee === me.id,
      );
      if (!work) return refuse(404, 'هذه المهمة ليست مسندة إليك.');
      work.state = 'done';
    },
  },

  dataFor({ db, me }) {
    const orders = new Map(db.orders.map((order) => [order.id, order]));
    return {
      recurring: db.recurring.filter(({ user }) => user === me.id),
      branchWork: db.branchWork
        .filter(({ assignee }) => assignee === me.id)
        .map(({ assignee: _assignee, ...work }) => ({
          ...work,
          ended: hasEnded(orders.get(work.order), work.offer),
        })),
    };
  },
};

/**
 * An entry of another member is refused in the same way as an unknown id.
 */
const ownRecurring = ({ db, me }: Context, id: unknown) =>
  db.recurring.find((recurring) => recurring.id === id && recurring.user === me.id) ??
  refuse(404, 'هذا التذكير غير موجود.');

/**
 * A task also ends when all its pieces came back: 3 returned of 3 ends it, 2 of 3 doesn't. A
 * missing order or line counts as ended.
 */
function hasEnded(order: CommerceOrder | undefined, offerId: string): boolean {
  const line = order?.lines.find((line) => line.offer === offerId);
  return !order || !line || isOver(order.status) || line.returned >= line.quantity;
}
