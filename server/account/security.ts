/*
 * Shows a member's phone number, e-mail address, linked providers and identity status, and changes
 * the first three. One POST route looks up the body's `action` in a table of handlers, while the
 * phone number has a route of its own. A new e-mail address takes two calls: `email.add` sends a
 * code and holds the address as pending, then `email.verify` spends that code and writes the
 * address to the account. Pending addresses and digest choices are kept in maps that belong to the
 * router, not to the account.
 */
import { Hono } from 'hono';

import { readEmailDigest, type EmailDigest, type SecurityOverview } from '@/core/wire/security';
import { SOCIAL_LABEL } from '@/core/wire/signIn';
import { hasKey } from '@/lib/collections';
import { maybe } from '@/lib/read';

import { fields, member, refuse, text, UNKNOWN_ACTION, type HonoEnv } from '../http';
import type { Account, State } from '../state';
import {
  accountWithPhone,
  checkPassword,
  readEmail,
  readPhone,
  signOutEverywhere,
  tokenOf,
} from './accounts';
import { identityStatusOf } from './identity';

type Body = Record<string, unknown>;

/** The account's ways to sign in: phone number, e-mail address and linked providers. */
export function security(state: State): Hono<HonoEnv> {
  /** New e-mail addresses that aren't confirmed yet, by account id. */
  const pendingEmails = new Map<number, string>();
  const digests = new Map<number, EmailDigest>();

  // In this router an address reaches `account.email` only through `email.verify`, so a non-null
  // one counts as verified.
  const overview = (account: Account): SecurityOverview => ({
    phone: account.phone,
    phoneVerified: account.phoneVerified,
    otpAvailable: true,
    email: {
      email: account.email,
      pendingEmail: pendingEmails.get(account.id) ?? null,
      verified: account.email !== null,
      available: true,
      digest: digests.get(account.id) ?? 'off',
    },
    social: {
      available: Object.keys(SOCIAL_LABEL),
      linked: [...account.social].map(([provider, email]) => ({ provider, email })),
    },
    identity: identityStatusOf(account),
  });

  const actions: Record<string, (account: Account, body: Body) => object> = {
    'email.add'(account, body) {
      const email = readEmail(body.email);
      if (email === account.email) refuse(400, 'هذا البريد مؤكد على حسابك بالفعل.');
      state.codes.send('email', email);
      pendingEmails.set(account.id, email);
      return { sent: true };
    },
    'email.verify'(account, body) {
      const email = readEmail(body.email);
      // Codes are sent and spent by address alone. This comparison is what ties the address to the
      // account that asked for it.
      if (pendingEmails.get(account.id) !== email) refuse(400, 'اطلب رمزًا لهذا البريد أولًا.');
      state.codes.spend('email', email, body.code);
      // Checked after the code, so that nobody else can find out whether an address has an account.
      const isTaken = [...state.accounts.values()].some((other) => other.email === email);
      if (isTaken) refuse(409, 'هذا البريد مرتبط بحساب آخر.');
      pendingEmails.delete(account.id);
      account.email = email;
      return {};
    },
    'email.digest'(account, body) {
      const digest = maybe(readEmailDigest)(body.digest) ?? refuse(400, 'اختر موعد الملخص.');
      // A pending address isn't enough for a digest.
      if (!account.email) refuse(400, 'أكّد بريدك أولًا.');
      digests.set(account.id, digest);
      return {};
    },
    'email.remove'(account) {
      account.email = null;
      pendingEmails.delete(account.id);
      // Without this, an address added later would take over the old digest instead of starting at
      // 'off'.
      digests.delete(account.id);
      return {};
    },
    'social.unlink'(account, body) {
      account.social.delete(text(body.provider));
      return {};
    },
  };

  // Runs both when the code is sent and when it is spent, because another account may take the
  // number in between. The password comes first, so a caller without it doesn't learn whether a
  // number is in use.
  function readNewPhone(account: Account, body: Body): string {
    checkPassword(account, body.password);
    const phone = readPhone(body.phone);
    if (phone === account.phone) refuse(400, 'هذا هو رقمك الحالي.');
    if (accountWithPhone(state, phone)) refuse(409, 'هذا الرقم مستخدم في حساب آخر.');
    return phone;
  }

  return new Hono<HonoEnv>()
    .get('/api/m/account/security', (call) => call.json(overview(member(call))))

    .post('/api/m/account/security', async (call) => {
      const account = member(call);
      const body = await fields(call);
      const action = text(body.action);
      // The handler lookup below relies on this check: its `!` is valid only for a key of the
      // table.
      if (!hasKey(actions, action)) return refuse(400, UNKNOWN_ACTION);
      return call.json(actions[action]!(account, body));
    })

    .post('/api/m/account/phone', async (call) => {
      const account = member(call);
      const body = await fields(call);
      const isChange = body.purpose === 'change';
      // Without the purpose 'change', a number in the body is ignored and the account's own number
      // gets confirmed.
      const phone = isChange ? readNewPhone(account, body) : account.phone;
      const purpose = isChange ? 'change' : 'verify';
      if (body.action === 'send') {
        state.codes.send(purpose, phone);
        return call.json({});
      }
      // Any action other than 'send' ends up here and needs a valid code.
      state.codes.spend(purpose, phone, body.code);
      account.phone = phone;
      account.phoneVerified = true;
      if (isChange) signOutEverywhere(state, account.id, tokenOf(call));
      return call.json({});
    });
}
