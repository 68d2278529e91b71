/** @jest-environment node */
import { DAY } from '@/lib/durations';

import { oneTimeCodes } from '../account/codes';
import { seedState } from '../seed/seed';
import type { Account, State } from '../state';
import { referrals, rewardOrder } from './referrals';

/**
 * Worth 50 points when paid in Egyptian pounds, as the totals below show.
 */
const ORDER = 50_000;

/**
 * Starts a seeded shop on a clock that moves only through `pass`. The friend's code is requested
 * here because codes are created on first request, and `referral.apply` finds only those that
 * exist.
 */
function open() {
  let now = Date.parse('2026-03-01T09:00:00Z');
  const time = () => now;
  const state = seedState(
    time,
    oneTimeCodes(time, () => undefined),
  );
  const program = referrals(state);
  const [, friend] = [...state.accounts.values()] as [Account, Account];
  const { code } = program.of(friend);
  const apply = (me: Account, usedCode = code) =>
    program.actions['referral.apply'](me, { code: usedCode });
  const balance = ({ id }: Account) => state.points.balanceOf(id);
  return { state, program, friend, apply, balance, pass: (ms: number) => void (now += ms) };
}

/**
 * Copies a seeded account under a new id. It's created at the current test time, so it counts as
 * new until the clock moves on.
 */
function newcomer({ accounts, nextId, now }: State, phoneVerified = true): Account {
  const [someone] = accounts.values();
  const account = { ...someone!, id: nextId(), createdAt: now(), phoneVerified };
  accounts.set(account.id, account);
  return account;
}

test('an invitation earns both members points for the first order after the invited one’s phone number is verified', () => {
  const { state, program, friend, apply, balance } = open();
  const me = newcomer(state, false);
  const before = balance(friend);
  apply(me);
  // Applying the same code again must succeed and change nothing.
  apply(me);
  rewardOrder(state, { buyer: me.id, currency: 'EGP' }, ORDER);
  // The order itself earns 50 points even without a verified phone, but the invitation stays
  // pending.
  expect([balance(me), balance(friend)]).toEqual([50, before]);
  me.phoneVerified = true;
  rewardOrder(state, { buyer: me.id, currency: 'EGP' }, ORDER);
  rewardOrder(state, { buyer: me.id, currency: 'EGP' }, ORDER);
  // Three orders give 3 × 50 = 150. The rewards of 100 and 200 come once, with the second order,
  // and the third adds none.
  expect([balance(me), balance(friend)]).toEqual([150 + 100, before + 200]);
  expect(program.of(friend)).toMatchObject({ pending: 0, rewarded: 1 });
  expect(program.of(me).referredBy?.status).toBe('rewarded');
});

test('inviting a second account on the same phone earns no points', () => {
  const { state, program, friend, apply, balance } = open();
  const me = newcomer(state);
  // Both installs must be recorded before the code is used, because the devices are compared at
  // that moment and not when the order is rewarded.
  program.recordInstall(friend, 'phone');
  program.recordInstall(me, 'phone');
  apply(me);
  const before = balance(friend);
  rewardOrder(state, { buyer: me.id, currency: 'EGP' }, ORDER);
  expect(balance(friend)).toBe(before);
  expect(program.of(me).referredBy).toMatchObject({
    status: 'rejected',
    reason: expect.any(String),
  });
});

test('five invitations a day are rewarded, and only new accounts can use a code', () => {
  const { state, program, friend, apply, pass } = open();
  // The clock stands still, so all six orders fall on one day. The sixth is capped, which the
  // profile counts as rejected.
  for (let count = 0; count < 6; count++) {
    const me = newcomer(state);
    apply(me);
    rewardOrder(state, { buyer: me.id, currency: 'EGP' }, ORDER);
  }
  expect(program.of(friend)).toMatchObject({ rewarded: 5, rejected: 1 });
  expect(() => apply(friend)).toThrow('لا يمكنك استخدام كود');
  // The account must be created before the clock moves: it's then 31 days old, over the limit of
  // 30.
  const oldMember = newcomer(state);
  pass(31 * DAY);
  expect(() => apply(oldMember)).toThrow('للحسابات الجديدة');
  expect(() => apply(newcomer(state), 'AAAAAAAA')).toThrow('غير صحيح');
});
