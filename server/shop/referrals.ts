import type { ShopperProfile } from '@/core/wire/shopper';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { DAY } from '@/lib/durations';
import { EARN_PER_MINOR } from '@/shop/rules/loyalty';

import { refuse, text } from '../http';
import { getOrCreate, type Account, type State } from '../state';
import type { ShopActions } from './commerce';

const RULES = { referrerPoints: 200, refereePoints: 100, dailyCap: 5, totalCap: 50 };
/** An account counts as new for this long. */
const NEW_ACCOUNT_MS = 30 * DAY;

export interface Referral {
  /** The account that sent the invitation. */
  referrer: number;
  status: 'pending' | 'rewarded' | 'rejected' | 'capped';
  reason: string;
  /** When the points were given; 0 before. */
  rewardedAt: number;
}

/** Invitations to the shop. Both members get points once the invited one has bought something. */
export function referrals(state: State) {
  const codes = new Map<number, string>();
  const codeOf = ({ id }: Account) => getOrCreate(codes, id, newReferralCode);
  const allReferrals = state.referrals;
  /** The installations of the app on which each account was used. */
  const installs = new Map<number, Set<string>>();
  const installsOf = (accountId: number) => getOrCreate(installs, accountId, () => new Set());

  const actions = {
    'referral.apply'(me, body) {
      const code = text(body.code).toUpperCase();
      const referrerId = [...codes.keys()].find((accountId) => codes.get(accountId) === code);
      if (referrerId === undefined) return refuse(404, 'كود الإحالة غير صحيح.');
      const referral = allReferrals.get(me.id);
      // A repeated request must succeed: the reply to the first one may have been lost.
      if (referral?.referrer === referrerId) return {};
      if (referral) refuse(409, 'سجّلت كود إحالة من قبل.');
      if (referrerId === me.id) refuse(400, 'لا يمكنك استخدام كود الإحالة الخاص بك.');
      if (state.now() - me.createdAt > NEW_ACCOUNT_MS)
        refuse(409, 'أكواد الإحالة للحسابات الجديدة فقط.');

      const referrerInstalls = installsOf(referrerId);
      const isSameDevice = [...installsOf(me.id)].some((install) => referrerInstalls.has(install));
      allReferrals.set(me.id, {
        referrer: referrerId,
        status: isSameDevice ? 'rejected' : 'pending',
        reason: isSameDevice ? 'الحسابان على الجهاز نفسه' : '',
        rewardedAt: 0,
      });
      return {};
    },
  } satisfies ShopActions;

  return {
    actions,

    recordInstall({ id }: Account, install: unknown): void {
      if (text(install)) installsOf(id).add(text(install));
    },

    of(me: Account): ShopperProfile['referral'] {
      const invitations = referralsBy(state, me.id);
      const count = (expected: Referral['status']) =>
        invitations.filter(({ status }) => status === expected).length;
      const referral = allReferrals.get(me.id);
      return {
        code: codeOf(me),
        rules: RULES,
        pending: count('pending'),
        rewarded: count('rewarded'),
        rejected: count('rejected') + count('capped'),
        ...(referral && { referredBy: { status: referral.status, reason: referral.reason } }),
      };
    },
  };
}

const referralsBy = (state: State, accountId: number) =>
  [...state.referrals.values()].filter(({ referrer }) => referrer === accountId);

/** Gives points for a completed order. The first one also rewards the member who invited the shopper. */
export function rewardOrder(state: State, order: EarningOrder, paidAmount: number): void {
  const { buyer } = order;
  const earnedPoints = pointsFor(order, paidAmount);
  if (earnedPoints) state.points.add(buyer, 'نقاط طلب مكتمل', earnedPoints);

  const referral = state.referrals.get(buyer);
  if (referral?.status !== 'pending' || !state.accounts.get(buyer)?.phoneVerified) return;
  const rewardedReferrals = referralsBy(state, referral.referrer).filter(
    ({ status }) => status === 'rewarded',
  );
  const rewardedToday = rewardedReferrals.filter(
    ({ rewardedAt }) => state.now() - rewardedAt < DAY,
  );
  if (rewardedReferrals.length >= RULES.totalCap || rewardedToday.length >= RULES.dailyCap) {
    referral.status = 'capped';
    return;
  }
  referral.status = 'rewarded';
  referral.rewardedAt = state.now();
  state.points.add(buyer, 'مكافأة الانضمام بدعوة', RULES.refereePoints);
  state.points.add(referral.referrer, 'مكافأة دعوة صديق', RULES.referrerPoints);
}

/** Takes back the points for the refunded part of a completed order. */
export function unrewardOrder(
  state: State,
  order: EarningOrder,
  paidBefore: number,
  paidAfter: number,
): void {
  const lostPoints = pointsFor(order, paidBefore) - pointsFor(order, paidAfter);
  if (lostPoints) state.points.add(order.buyer, 'نقاط طلب مسترد', -lostPoints);
}

type EarningOrder = Pick<CommerceOrder, 'buyer' | 'currency'>;

/** Only orders in Egyptian pounds earn points. */
const pointsFor = ({ currency }: EarningOrder, paidAmount: number) =>
  currency === 'EGP' ? Math.floor(paidAmount / EARN_PER_MINOR) : 0;

/** Letters and digits that aren't easily confused. */
const CODE_CHARACTERS = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789';

export const newReferralCode = () =>
  Array.from(
    crypto.getRandomValues(new Uint8Array(8)),
    (byte) => CODE_CHARACTERS[byte % CODE_CHARACTERS.length],
  ).join('');
