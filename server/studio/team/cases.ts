import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import { HOUR } from '@/lib/durations';
import { median } from '@/lib/figures';
import { partiesOf } from '@/studio/orders/steps';
import { CASE_STATUSES, DECISIONS } from '@/studio/team/caseStatuses';

import { refuse } from '../../http';
import { notify } from '../../notices';
import type { Context } from '../part';
import type { StoredCase } from './database';
import { LONG, requiredText } from './input';
import type { TeamPart } from './part';

const MAX_AN_HOUR = 5;
const ANNOUNCED: readonly string[] = DECISIONS.map((status) => CASE_STATUSES[status]);
const OVER = ['decided', 'closed'];

/** Complaints about orders, which the staff decide. */
export const cases: TeamPart = {
  actions: {
    'ops.case'({ db, me, now, id }, sent) {
      const { cases: all } = db.team;
      const order = db.orders.find((one) => one.id === sent.order);
      if (!order || !partiesOf(order, db.companies, me.id).length) {
        return refuse(403, 'اختر طلبًا تملكه.');
      }
      const own = all.filter(({ reporter }) => reporter === me.id);
      const isOpen = own.some((one) => one.order === order.id && !OVER.includes(one.status));
      if (isOpen) refuse(409, 'توجد مراجعة مفتوحة لهذا الطلب.');
      const since = Date.parse(now) - HOUR;
      const recent = own.filter(({ history }) => Date.parse(history[0]!.at) > since);
      if (recent.length >= MAX_AN_HOUR) refuse(429, 'وصلت لحد المراجعات خلال الساعة.');
      all.unshift({
        id: id(),
        order: order.id,
        reporter: me.id,
        status: 'open',
        reason: requiredText(sent.reason, LONG),
        decision: '',
        history: [{ at: now, body: CASE_STATUSES.open }],
      });
    },

    'ops.case.review'(context, sent) {
      const { state, me, now } = context;
      if (!me.staffRole) refuse(403, 'المراجعة للمسؤول المخوّل فقط.');
      const found = caseIn(context, sent);
      const status = DECISIONS.find((one) => one === sent.status);
      if (!status) return refuse(400, 'راجع الحقول وطول النص.');
      const decision = requiredText(sent.decision, LONG);
      // The history shows the earlier decision, because the new one replaces it in `decision`.
      const earlier = found.history.findLast(({ body }) => ANNOUNCED.includes(body));
      if (earlier) earlier.body = found.decision;
      Object.assign(found, { decision, status });
      found.history.push({ at: now, body: CASE_STATUSES[status] });
      notify(state, found.reporter, {
        title: 'تحديث في طلب المراجعة',
        body: found.decision,
        route: '/operations?section=review',
        kind: 'orders',
        tab: 'orders',
      });
    },

    'ops.case.appeal'(context, sent) {
      const found = caseIn(context, sent);
      if (found.reporter !== context.me.id || found.status !== 'decided') {
        refuse(409, 'الاستئناف متاح بعد قرار لقضيتك.');
      }
      found.history.push({ at: context.now, body: requiredText(sent.reason, LONG) });
      found.status = 'appeal';
    },
  },

  dataFor: ({ db, me }) => ({
    canReview: Boolean(me.staffRole),
    cases: db.team.cases
      .filter(({ reporter }) => reporter === me.id || me.staffRole)
      .map(({ order: _order, ...fields }) => fields),
    flags: me.staffRole ? flagsOn(db.offers) : [],
  }),
};

function caseIn({ db, me }: Context, { id }: Record<string, unknown>): StoredCase {
  const found = db.team.cases.find((one) => one.id === id);
  return found && (found.reporter === me.id || me.staffRole)
    ? found
    : refuse(404, 'القضية غير موجودة.');
}

/** The offers that are flagged for the staff, with the reason that the staff see. */
const FLAGS: { reason: string; fits: (offer: CatalogOffer, usualPrice: number) => boolean }[] = [
  {
    reason: 'السعر أقل من نصف السعر المعتاد لهذا الموديل.',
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
    const sameProduct = offers.filter(
      ({ product, currency }) => product === offer.product && currency === offer.currency,
    );
    const usualPrice = median(sameProduct.map(({ price }) => price));
    const flag = FLAGS.find(({ fits }) => fits(offer, usualPrice));
    return flag ? [{ offer: offer.id, title: offer.title, reason: flag.reason }] : [];
  });
}
