/*
 * Handles complaints from opening through decision to appeal, and flags suspicious offers for the
 * staff. A member opens a case about an order in which they have a role; the staff decide it,
 * which notifies the reporter; the reporter may then appeal, and the staff can decide again. Each
 * step appends to the case's history, whose first entry marks the opening. Every reading of the
 * data works out the flags anew, and only for staff.
 */
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import { HOUR } from '@/lib/durations';
import { median } from '@/lib/figures';
import { orderRolesOf } from '@/studio/orders/steps';
import { CASE_STATUSES, DECISIONS } from '@/studio/team/caseStatuses';

import { refuse } from '../../http';
import { notify } from '../../notices';
import type { Context } from '../part';
import type { StoredCase } from './database';
import { LONG, requiredText } from './input';
import type { TeamPart } from './part';

const MAX_AN_HOUR = 5;
const DECISION_TEXTS: readonly string[] = DECISIONS.map((status) => CASE_STATUSES[status]);
/**
 * A case under appeal isn't final, so it blocks a new case about the same order just as an open
 * one does.
 */
const FINAL_STATUSES = ['decided', 'closed'];

/** Complaints about orders, which the staff decide. */
export const cases: TeamPart = {
  actions: {
    'ops.case'({ db, me, now, newId }, input) {
      const { cases: allCases } = db.team;
      const order = db.orders.find((order) => order.id === input.order);
      // An unknown order and one in which the member has no role get the same refusal.
      if (!order || !orderRolesOf(order, db.companies, me.id).length) {
        return refuse(403, 'اختر طلبًا تملكه.');
      }
      const ownCases = allCases.filter(({ reporter }) => reporter === me.id);
      const hasOpenCase = ownCases.some(
        (complaint) => complaint.order === order.id && !FINAL_STATUSES.includes(complaint.status),
      );
      if (hasOpenCase) refuse(409, 'توجد مراجعة مفتوحة لهذا الطلب.');
      const since = Date.parse(now) - HOUR;
      // The first history entry holds the opening time, so it must stay first. Decided and closed
      // cases count too; one opened exactly an hour ago no longer does.
      const recentCases = ownCases.filter(({ history }) => Date.parse(history[0]!.at) > since);
      // Five cases within the hour pass, the sixth is refused.
      if (recentCases.length >= MAX_AN_HOUR) refuse(429, 'وصلت لحد المراجعات خلال الساعة.');
      allCases.unshift({
        id: newId(),
        order: order.id,
        reporter: me.id,
        status: 'open',
        reason: requiredText(input.reason, LONG),
        decision: '',
        history: [{ at: now, body: CASE_STATUSES.open }],
      });
    },

    'ops.case.review'(context, input) {
      const { state, me, now } = context;
      if (!me.staffRole) refuse(403, 'المراجعة للمسؤول المخوّل فقط.');
      const complaint = caseIn(context, input);
      // Searching the list both rejects other statuses and gives the value its narrow type.
      const status = DECISIONS.find((option) => option === input.status);
      if (!status) return refuse(400, 'راجع الحقول وطول النص.');
      const decision = requiredText(input.decision, LONG);
      // The history shows the earlier decision, because the new one replaces it in `decision`.
      const earlierEntry = complaint.history.findLast(({ body }) => DECISION_TEXTS.includes(body));
      // Must run before the new decision is assigned, or the old text is lost. After decision A,
      // an appeal and decision B, the history reads: opened, A, the appeal, the label of B's
      // status.
      if (earlierEntry) earlierEntry.body = complaint.decision;
      Object.assign(complaint, { decision, status });
      complaint.history.push({ at: now, body: CASE_STATUSES[status] });
      notify(state, complaint.reporter, {
        title: 'تحديث في طلب المراجعة',
        body: complaint.decision,
        route: '/operations?section=review',
        kind: 'orders',
        tab: 'orders',
      });
    },

    'ops.case.appeal'(context, input) {
      const complaint = caseIn(context, input);
      // Staff can find any case through caseIn, but only its reporter can appeal.
      if (complaint.reporter !== context.me.id || complaint.status !== 'decided') {
        refuse(409, 'الاستئناف متاح بعد قرار لقضيتك.');
      }
      // A missing reason throws here, before the status changes.
      complaint.history.push({ at: context.now, body: requiredText(input.reason, LONG) });
      // Leaving "decided" means that a second appeal has to wait for a new decision.
      complaint.status = 'appeal';
    },
  },

  // Staff get all cases, others only their own. The order's id is left out of each.
  dataFor: ({ db, me }) => ({
    canReview: Boolean(me.staffRole),
    cases: db.team.cases
      .filter(({ reporter }) => reporter === me.id || me.staffRole)
      .map(({ order: _order, ...fields }) => fields),
    flags: me.staffRole ? flagsOn(db.offers) : [],
  }),
};

/**
 * Someone else's case gives the same 404 as one that doesn't exist.
 */
function caseIn({ db, me }: Context, { id }: Record<string, unknown>): StoredCase {
  const complaint = db.team.cases.find((complaint) => complaint.id === id);
  return complaint && (complaint.reporter === me.id || me.staffRole)
    ? complaint
    : refuse(404, 'القضية غير موجودة.');
}

/** The rules by which offers are flagged for the staff, who see the reason. The first that fits counts. */
const FLAGS: { reason: string; fits: (offer: CatalogOffer, usualPrice: number) => boolean }[] = [
  {
    reason: 'السعر أقل من نصف السعر المعتاد لهذا الموديل.',
    // With a usual price of 1000, 499 is flagged and 500 isn't.
    fits: ({ price }, usualPrice) => price < usualPrice / 2,
  },
  {
    reason: 'قطعة مستعملة دون ذكر عيوبها.',
    fits: ({ condition, defects }) => condition === 'used' && !defects,
  },
  {
    reason: 'جديد بلا ضمان مكتوب.',
    fits: ({ condition, warranty }) => condition === 'new' && !warranty,
  },
];

function flagsOn(offers: readonly CatalogOffer[]) {
  return offers.flatMap((offer) => {
    if (!offer.active) return [];
    // Includes the offer itself and inactive ones. An offer alone in its product and currency is
    // its own median, so the price rule can't fit it.
    const sameProduct = offers.filter(
      ({ product, currency }) => product === offer.product && currency === offer.currency,
    );
    const usualPrice = median(sameProduct.map(({ price }) => price));
    const flag = FLAGS.find(({ fits }) => fits(offer, usualPrice));
    return flag ? [{ offer: offer.id, title: offer.title, reason: flag.reason }] : [];
  });
}
