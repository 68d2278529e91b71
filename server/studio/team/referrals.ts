/*
 * Lets members create invitation codes, claim someone else's, and see what they earned. A claim
 * only links the invited account to the code's owner; no points are stored. dataFor checks the
 * links against the orders on each reading, so a reward appears once an order qualifies and
 * disappears if something from that order is returned and no other qualifies.
 */
import { refuse, text } from '../../http';
import { newReferralCode } from '../../shop/referrals';
import type { ShopDatabase } from '../database';
import type { TeamPart } from './part';

const MAX_CODES = 3;
const POINTS = { referrer: 100, invited: 50 };

/** Invitation codes whose points are only for show. Those in `server/shop/referrals.ts` earn real points. */
export const referrals: TeamPart = {
  actions: {
    'ops.referral.code'({ db, me }) {
      const { codes } = db.team;
      if (codes.filter(({ owner }) => owner === me.id).length >= MAX_CODES) {
        refuse(409, `لديك ${MAX_CODES} أكواد بالفعل. شارك واحدًا منها.`);
      }
      codes.push({ code: newReferralCode(), owner: me.id });
    },

    'ops.referral.claim'({ db, me }, input) {
      // Codes typed in small letters match too, as long as the stored ones are in capitals.
      const code = text(input.code).toUpperCase();
      const referrerId = db.team.codes.find((entry) => entry.code === code)?.owner;
      if (referrerId === undefined) return refuse(404, 'الكود غير موجود.');
      if (referrerId === me.id) refuse(400, 'لا يمكنك استخدام كود الإحالة الخاص بك.');
      // Looks in the history, not at the current status, so an order that was completed once still
      // counts after it has moved on.
      const hasBought = db.orders.some(
        ({ buyer, history }) =>
          buyer === me.id && history.some(({ status }) => status === 'completed'),
      );
      if (hasBought || db.team.referrerOf[me.id]) {
        refuse(409, 'الكود للحساب الذي لم يكمل طلبًا ولم يستخدم إحالة من قبل.');
      }
      // One referrer for each invited account: the check above keeps this from overwriting an
      // earlier claim.
      db.team.referrerOf[me.id] = referrerId;
    },
  },

  dataFor: ({ db, me }) => ({
    referrals: db.team.codes.filter(({ owner }) => owner === me.id).map(({ code }) => ({ code })),
    rewards: Object.entries(db.team.referrerOf)
      .map(([invited, referrer]) => ({ invited: Number(invited), referrer }))
      .filter((referral) => hasEarned(db, referral))
      .flatMap(({ invited, referrer }) => {
        // The referrer gets 100 for each invited member who qualifies, so two give two entries;
        // the invited member gets 50.
        if (referrer === me.id) return [{ points: POINTS.referrer }];
        return invited === me.id ? [{ points: POINTS.invited }] : [];
      }),
  }),
};

/** Whether the invited member has completed an order from anyone but the referrer, and returned none of it. */
const hasEarned = (
  { orders }: ShopDatabase,
  { invited, referrer }: { invited: number; referrer: number },
): boolean =>
  orders.some(
    ({ buyer, seller, status, lines }) =>
      buyer === invited &&
      seller !== referrer &&
      status === 'completed' &&
      lines.every(({ returned }) => !returned),
  );
