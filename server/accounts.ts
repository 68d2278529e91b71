/*
 * Registers members, signs them in and out, resets passwords and serves, edits and deletes the own
 * profile. A code is made by the `otp` route, kept in memory per purpose and phone number, and
 * used up by `spendCode` during registration or reset. `signIn` then stores a random token in
 * `state.tokens`, and later calls send it in the authorization header. Accounts, tokens and
 * listings belong to the shared state, while the codes belong to this router.
 */
import { Hono } from 'hono';

import type { SessionUser, SignedIn } from '@/core/wire/user';
import { asciiDigits } from '@/lib/digits';
import { normalizePhone, validPhone } from '@/locale/phones';

import { fields, idOf, iso, member, refuse, text, type Call, type Caller } from './http';
import type { Account, State } from './state';

const CODE_LIFE = 5 * 60_000;
const CODE_PAUSE = 60_000;
const WRONG_CODE = 'رمز التحقق غير صحيح أو انتهت صلاحيته.';

/**
 * Picks the fields one by one, so that the password and other internal fields of the account don't
 * get into a reply.
 */
function userRecord(account: Account): SessionUser {
  return {
    id: account.id,
    name: account.name,
    phone: account.phone,
    account_type: account.accountType,
    business_name: account.businessName,
    city_id: account.cityId,
    verified: account.verified,
    avatar: account.avatar,
    created_at: iso(account.createdAt),
  };
}

/** Signing in and out, registration, the own profile. */
export function accounts(state: State): Hono<Caller> {
  // The key is the purpose, a space and the number, so a code sent for a reset can't be used to
  // register.
  const codes = new Map<string, { code: string; at: number }>();

  const byPhone = (phone: string) =>
    [...state.accounts.values()].find((account) => account.phone === phone);

  function signIn(account: Account): SignedIn {
    const token = `t${account.id}.${crypto.randomUUID()}`;
    state.tokens.set(token, account.id);
    return { token, user: userRecord(account) };
  }

  // Refuses a code that was never sent, doesn't match or is older than five minutes, with the same
  // message for each. An accepted code is deleted, so it works once.
  function spendCode(phone: string, purpose: string, typed: unknown): void {
    const key = `${purpose} ${phone}`;
    const sent = codes.get(key);
    const code = asciiDigits(text(typed));
    if (!sent || sent.code !== code || state.now() - sent.at > CODE_LIFE) refuse(400, WRONG_CODE);
    codes.delete(key);
  }

  return new Hono<Caller>()
    .get('/api/m/auth/config', (call) => call.json({ otpRequired: true, resetAvailable: true }))

    .post('/api/m/auth/otp', async (call) => {
      const body = await fields(call);
      const phone = phoneOf(body.phone);
      const purpose = body.purpose === 'reset' ? 'reset' : 'register';
      if (purpose === 'register' && byPhone(phone))
        refuse(409, 'هذا الرقم مسجل بالفعل. سجّل الدخول.');
      if (purpose === 'reset' && !byPhone(phone)) refuse(404, 'لا يوجد حساب بهذا الرقم.');
      const key = `${purpose} ${phone}`;
      // Without an earlier code the sum is -Infinity, so there is no wait. With a code sent 20
      // seconds ago it is -20000 + 60000 = 40000 ms, and the reply asks for 40 seconds.
      const wait = (codes.get(key)?.at ?? -Infinity) + CODE_PAUSE - state.now();
      if (wait > 0) refuse(429, 'انتظر قليلًا قبل طلب رمز جديد.', Math.ceil(wait / 1000));
      // Starting at 100000 keeps the code at six digits without padding; the highest is 999999.
      const code = String(100_000 + Math.floor(Math.random() * 900_000));
      // A new code overwrites the previous one for the same key, so only the latest is accepted.
      codes.set(key, { code, at: state.now() });
      return call.json({ note: `هذا سوق تجريبي على جهازك، ورمزك هو ${code}` });
    })

    .post('/api/m/auth/login', async (call) => {
      const body = await fields(call);
      const account = byPhone(normalizePhone(text(body.phone)));
      if (!account || account.password !== body.password) {
        refuse(401, 'رقم الهاتف أو كلمة المرور غير صحيحة.');
      }
      return call.json(signIn(account));
    })

    .post('/api/m/auth/register', async (call) => {
      const body = await fields(call);
      const phone = phoneOf(body.phone);
      const name = text(body.name);
      const business = body.accountType === 'business';
      if (name.length < 2) refuse(400, 'اكتب اسمك من حرفين على الأقل.');
      if (business && text(body.businessName).length < 2) refuse(400, 'اكتب اسم الشركة أو النشاط.');
      if (byPhone(phone)) refuse(409, 'هذا الرقم مسجل بالفعل. سجّل الدخول.');
      const password = passwordOf(body);
      // The last step that can refuse. Everything else has been checked by then, so a bad name or
      // password doesn't cost the member the code.
      spendCode(phone, 'register', body.otp);
      const account: Account = {
        id: state.nextId(),
        name,
        phone,
        password,
        accountType: business ? 'business' : 'individual',
        businessName: business ? text(body.businessName) : null,
        cityId: null,
        market: call.get('market'),
        verified: false,
        avatar: null,
        createdAt: state.now(),
        rating: null,
        response: null,
      };
      state.accounts.set(account.id, account);
      return call.json(signIn(account));
    })

    .post('/api/m/auth/reset', async (call) => {
      const body = await fields(call);
      const phone = phoneOf(body.phone);
      const password = passwordOf(body);
      spendCode(phone, 'reset', body.otp);
      const account = byPhone(phone) ?? refuse(404, 'لا يوجد حساب بهذا الرقم.');
      account.password = password;
      // Has to run before `signIn`, or it would also delete the token that this reply hands out.
      signOutEverywhere(state, account.id);
      return call.json(signIn(account));
    })

    .post('/api/m/auth/logout', (call) => {
      state.tokens.delete(tokenOf(call));
      return call.json({});
    })

    .get('/api/m/me', (call) => call.json({ user: userRecord(member(call)) }))

    .patch('/api/m/me', async (call) => {
      // A field that is absent from the body stays as it is. `in` tells this apart from a field
      // sent empty, which clears the business name to null.
      const account = member(call);
      const body = await fields(call);
      if ('name' in body) {
        if (text(body.name).length < 2) refuse(400, 'اكتب اسمك من حرفين على الأقل.');
        account.name = text(body.name);
      }
      if ('city' in body) account.cityId = idOf(body.city);
      // Other values are ignored and not refused.
      if (body.accountType === 'individual' || body.accountType === 'business') {
        account.accountType = body.accountType;
      }
      if ('businessName' in body) account.businessName = text(body.businessName) || null;
      return call.json({ user: userRecord(account) });
    })

    .delete('/api/m/me', (call) => {
      // The id is read first, because the caller can't be identified any more once the tokens are
      // gone.
      const { id } = member(call);
      signOutEverywhere(state, id);
      state.accounts.delete(id);
      for (const listing of state.listings.values()) {
        // Listings stay in the state and are only marked, so their ids can still be looked up.
        if (listing.sellerId === id) listing.status = 'deleted';
      }
      return call.json({ reference: `DEL-${id}-${state.now().toString(36).toUpperCase()}` });
    });
}

/**
 * Only a prefix at the very start is removed. A header without it is taken as the token in full.
 */
const tokenOf = (call: Call) => (call.req.header('authorization') ?? '').replace(/^Bearer /, '');

function signOutEverywhere(state: State, account: number): void {
  // A JavaScript map may lose entries while it is being iterated, so no copy is needed.
  for (const [token, id] of state.tokens) if (id === account) state.tokens.delete(token);
}

/**
 * Validates the normalised number and returns that form. Accounts and codes are keyed or compared
 * by it, so other routes have to normalise before they look up a number.
 */
function phoneOf(value: unknown): string {
  const phone = normalizePhone(text(value));
  return validPhone(phone) ? phone : refuse(400, 'راجع رقم الهاتف.');
}

/**
 * The length counts UTF-16 units, and the password is kept exactly as typed, without trimming.
 */
function passwordOf({ password, confirm }: Record<string, unknown>): string {
  if (typeof password === 'string' && password.length >= 8 && password === confirm) return password;
  return refuse(400, 'اكتب كلمة مرور من 8 أحرف على الأقل وتأكيدًا مطابقًا.');
}
