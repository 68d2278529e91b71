/*
 * Lets staff list the codes meant for phone numbers, mark one as sent by hand, or issue a new one.
 * Both routes work on the codes in `state.codes`, narrowed to the purposes in `PURPOSES`. The GET
 * turns them into entries with ready WhatsApp and SMS links, and the POST chooses its step by
 * `action`. Marking a code as sent just records who did it and when; it sends nothing.
 */
import { Hono } from 'hono';

import type { ActivationEntry, Activations } from '@/core/wire/staff';
import { hasKey } from '@/lib/collections';
import { whatsAppLink } from '@/locale/phones';

import { accountWithPhone, readPhone } from '../account/accounts';
import type { SentCode } from '../account/codes';
import { fields, idOf, iso, refuse, UNKNOWN_ACTION, type Call, type HonoEnv } from '../http';
import type { Account, State } from '../state';

/** The purposes of codes that are sent to phone numbers. */
const PURPOSES = {
  register: 'تسجيل حساب جديد',
  reset: 'استعادة كلمة المرور',
  verify: 'توثيق الرقم',
  change: 'تغيير الرقم',
};

const MAX_SHOWN = 100;

/**
 * Codes with other purposes are kept out of the list, the count and the lookup by id.
 */
const phoneCodes = ({ codes }: State) =>
  codes.all.filter(({ purpose }) => hasKey(PURPOSES, purpose));

export const countWaitingCodes = (state: State): number =>
  phoneCodes(state).filter(state.codes.isValid).length;

/** The codes sent to phone numbers. If an SMS doesn't arrive, the staff can send its code by hand. */
export function activations(state: State, staffMember: (call: Call) => Account): Hono<HonoEnv> {
  // Use is checked first, so a used code stays "used" after its time runs out.
  function statusOf(code: SentCode) {
    if (code.usedAt) return 'used';
    return state.codes.isValid(code) ? 'waiting' : 'expired';
  }

  // The code itself, the minutes left and the links are given just while the code is waiting;
  // otherwise `code` is empty. Minutes are rounded up, so 61 seconds left shows as 2.
  function entryOf(sentCode: SentCode): ActivationEntry {
    const { id, purpose, to, code, at, expires, auto, usedAt, sentByHand } = sentCode;
    const status = statusOf(sentCode);
    const message = encodeURIComponent(`رمز تافريو: ${code}`);
    return {
      id,
      state: status,
      purpose,
      purposeLabel: hasKey(PURPOSES, purpose) ? PURPOSES[purpose] : purpose,
      route: to.startsWith('+') ? 'intl' : 'eg',
      createdAt: iso(at),
      name: accountWithPhone(state, to)?.name ?? '',
      phone: to,
      code: status === 'waiting' ? code : '',
      ...(usedAt && { usedAt: iso(usedAt) }),
      ...(auto && { auto: 'sent' }),
      ...(sentByHand && { sentAt: iso(sentByHand.at), sentBy: sentByHand.by }),
      ...(status === 'waiting' && {
        leftMinutes: Math.ceil((expires - state.now()) / 60_000),
        wa: `${whatsAppLink(to)}?text=${message}`,
        sms: `sms:${to}?body=${message}`,
      }),
    };
  }

  return new Hono<HonoEnv>()
    .get('/api/m/activations', (call) => {
      staffMember(call);
      const filter = call.req.query('filter') ?? 'all';
      // The filter runs before the cut, so the limit counts matching codes. The last 100 are kept
      // and then reversed, which puts the last one first.
      const items = phoneCodes(state)
        .filter((code) => filter === 'all' || statusOf(code) === filter)
        .slice(-MAX_SHOWN)
        .map(entryOf)
        .toReversed();
      // `waiting` ignores the filter and the limit.
      return call.json({
        items,
        waiting: countWaitingCodes(state),
        canIssue: true,
      } satisfies Activations);
    })

    .post('/api/m/activations', async (call) => {
      const me = staffMember(call);
      const { action, id, phone, purpose } = await fields(call);
      if (action === 'sent') {
        const code = phoneCodes(state).find((code) => code.id === idOf(id));
        if (!code) return refuse(404, 'الرمز غير موجود.');
        // `??=` keeps the first record if the code is marked again.
        code.sentByHand ??= { at: state.now(), by: me.name };
      } else if (action === 'issue') {
        if (!hasKey(PURPOSES, purpose)) return refuse(400, 'اختر الغرض من الرمز.');
        const to = readPhone(phone);
        const hasAccount = accountWithPhone(state, to) !== undefined;
        // `register` and `change` need a number without an account; `reset` and `verify` need one
        // that has an account.
        const needsNewPhone = purpose === 'register' || purpose === 'change';
        // The same rules as when members request the code themselves.
        if (needsNewPhone && hasAccount) refuse(409, 'لهذا الرقم حساب بالفعل.');
        if (!needsNewPhone && !hasAccount) refuse(409, 'لا يوجد حساب بهذا الرقم.');
        state.codes.issue(purpose, to);
      } else {
        refuse(400, UNKNOWN_ACTION);
      }
      return call.json({});
    });
}
