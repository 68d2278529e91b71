/*
 * Checks what people type about themselves, creates accounts, and starts and ends their sessions.
 * Accounts and tokens live in maps of the shared `State`, and a session points to its account by
 * id. The readers return a cleaned value or end the request through `refuse`, so callers can use
 * the result without another check.
 */
import type { SessionUser, SignInReply } from '@/core/wire/user';
import { normalizePhone, validPhone } from '@/locale/phones';

import { iso, refuse, text, type Call } from '../http';
import type { Account, State } from '../state';

/** The account in the format that its owner receives. */
export function userRecord(account: Account): SessionUser {
  // Fields are picked one by one, so that the password and other inner fields stay on the server.
  // A new field reaches the owner only when it is added here.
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

/**
 * Compares exact strings, so the number must already have the form that `readPhone` gives, both
 * here and in the stored account.
 */
export const accountWithPhone = (state: State, phone: string): Account | undefined =>
  [...state.accounts.values()].find((account) => account.phone === phone);

export function readUnusedPhone(state: State, value: unknown): string {
  const phone = readPhone(value);
  if (accountWithPhone(state, phone)) refuse(409, 'هذا الرقم مسجل بالفعل. سجّل الدخول.');
  return phone;
}

export function readName(value: unknown): string {
  const name = text(value);
  return name.length >= 2 && name.length <= 60
    ? name
    : refuse(400, 'اكتب اسمك من حرفين على الأقل.');
}

type NewAccount = Pick<Account, 'name' | 'phone' | 'password' | 'market'> & Partial<Account>;

export function createAccount(state: State, details: NewAccount): Account {
  // `details` is spread last and so replaces any default, even `id`. A key that is present but
  // undefined replaces it, too.
  const account: Account = {
    id: state.nextId(),
    phoneVerified: true,
    contactPolicy: 'public',
    accountType: 'individual',
    businessName: null,
    cityId: null,
    verified: false,
    avatar: null,
    createdAt: state.now(),
    rating: null,
    email: null,
    social: new Map(),
    authenticator: null,
    identityRequest: null,
    response: null,
    ...details,
  };
  state.accounts.set(account.id, account);
  return account;
}

/**
 * 90 days in milliseconds.
 */
const SIGN_IN_MS = 90 * 86_400_000;

/**
 * Each call adds a token of its own, so sessions on other devices go on. A suspended account is
 * refused before a token exists.
 */
export function signIn(state: State, account: Account): SignInReply {
  if (account.suspended) refuse(403, `أوقفنا هذا الحساب: ${account.suspended.reason}`);
  const token = `t${account.id}.${crypto.randomUUID()}`;
  const now = state.now();
  state.tokens.set(token, {
    id: state.nextId(),
    account: account.id,
    at: now,
    expires: now + SIGN_IN_MS,
  });
  return { token, user: userRecord(account) };
}

export const tokenOf = (call: Call): string =>
  (call.req.header('authorization') ?? '').replace(/^Bearer /, '');

/** Signs the account out on all devices, except for one if its token is given. */
export function signOutEverywhere(state: State, accountId: number, keptToken?: string): void {
  // A Map allows deleting during its own loop. Without `keptToken` no token is equal to it, so all
  // of the account's sessions go.
  for (const [token, session] of state.tokens) {
    if (session.account === accountId && token !== keptToken) state.tokens.delete(token);
  }
}

export function readPhone(value: unknown): string {
  const phone = normalizePhone(text(value));
  return validPhone(phone) ? phone : refuse(400, 'راجع رقم الهاتف.');
}

export function readEmail(value: unknown): string {
  const email = text(value).toLowerCase();
  const isValid = email.length <= 200 && /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email);
  return isValid ? email : refuse(400, 'اكتب بريدًا صحيحًا، مثل name@example.com.');
}

export function readNewPassword({ password, confirm }: Record<string, unknown>): string {
  if (typeof password === 'string' && password.length >= 8 && password === confirm) return password;
  return refuse(400, 'اكتب كلمة مرور من 8 أحرف على الأقل وتأكيدًا مطابقًا.');
}

/** Sensitive actions ask for the password again, in case somebody else holds the phone. */
export function checkPassword(account: Account, password: unknown): void {
  if (account.password !== password) refuse(400, 'كلمة المرور الحالية غير صحيحة.');
}
