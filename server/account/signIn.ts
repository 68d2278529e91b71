/*
 * Registers members, signs them in and out and resets passwords. A code for a phone number comes
 * from the `otp` route, and `register` or `reset` spends it under the same purpose. Sign-in takes
 * the password, then the second factor, and a limit on failed guesses per phone number surrounds
 * both steps. The limit's counts live in memory with the router, while accounts, codes and tokens
 * are in the shared state.
 */
import { Hono } from 'hono';

import { normalizePhone } from '@/locale/phones';

import { fields, refuse, text, type HonoEnv } from '../http';
import type { State } from '../state';
import {
  accountWithPhone,
  createAccount,
  readName,
  readNewPassword,
  readPhone,
  readUnusedPhone,
  signIn,
  signOutEverywhere,
  tokenOf,
} from './accounts';
import { spendSecondFactor } from './secondFactor';

export function signInRoutes(state: State): Hono<HonoEnv> {
  const guesses = guessLimit(state.now);

  return new Hono<HonoEnv>()
    .get('/api/m/auth/config', (call) => call.json({ otpRequired: true, resetAvailable: true }))

    .post('/api/m/auth/otp', async (call) => {
      const body = await fields(call);
      const purpose = body.purpose === 'reset' ? 'reset' : 'register';
      // A registration needs a number without an account and a reset needs one with an account, so
      // the two purposes read the number differently.
      const phone =
        purpose === 'reset' ? readPhone(body.phone) : readUnusedPhone(state, body.phone);
      if (purpose === 'reset' && !accountWithPhone(state, phone)) {
        refuse(404, 'لا يوجد حساب بهذا الرقم.');
      }
      state.codes.send(purpose, phone);
      return call.json({});
    })

    .post('/api/m/auth/login', async (call) => {
      const body = await fields(call);
      const phone = normalizePhone(text(body.phone));
      // Has to come before the password is compared. Otherwise a blocked number could still be
      // tried.
      guesses.check(phone);
      const account = accountWithPhone(state, phone);
      if (!account || account.password !== body.password) {
        // A number without an account counts, too, just like a wrong password.
        guesses.add(phone);
        refuse(401, 'رقم الهاتف أو كلمة المرور غير صحيحة.');
      }
      // Counts as a failed sign-in at first. If the next line accepts the code, `forget` clears the count.
      if (text(body.totp)) guesses.add(phone);
      spendSecondFactor(account, body.totp, state.now());
      guesses.forget(phone);
      return call.json(signIn(state, account));
    })

    .post('/api/m/auth/register', async (call) => {
      const body = await fields(call);
      const isBusiness = body.accountType === 'business';
      if (isBusiness && text(body.businessName).length < 2)
        refuse(400, 'اكتب اسم الشركة أو النشاط.');
      // These fields are read before the code is spent, so a refused name or password leaves the
      // code unspent.
      const details = {
        name: readName(body.name),
        phone: readUnusedPhone(state, body.phone),
        password: readNewPassword(body),
        market: call.get('market'),
        accountType: isBusiness ? ('business' as const) : ('individual' as const),
        businessName: isBusiness ? text(body.businessName) : null,
      };
      state.codes.spend('register', details.phone, body.otp);
      return call.json(signIn(state, createAccount(state, details)));
    })

    .post('/api/m/auth/reset', async (call) => {
      const body = await fields(call);
      const phone = readPhone(body.phone);
      const password = readNewPassword(body);
      state.codes.spend('reset', phone, body.otp);
      const account = accountWithPhone(state, phone) ?? refuse(404, 'لا يوجد حساب بهذا الرقم.');
      account.password = password;
      // No token is passed here, because the caller of a reset isn't signed in yet. It happens
      // before `signIn`, so the new token isn't among those that end.
      signOutEverywhere(state, account.id);
      guesses.forget(phone);
      // The new password is already in force at this point. Only the automatic sign-in is
      // withheld, and the member continues on the login route.
      if (account.authenticator) refuse(428, SIGN_IN_AGAIN);
      return call.json(signIn(state, account));
    })

    .post('/api/m/auth/logout', (call) => {
      state.tokens.delete(tokenOf(call));
      return call.json({});
    });
}

/**
 * The reply to a password reset if the account has two-factor sign-in: a code by SMS or e-mail can't replace
 * the second factor.
 */
export const SIGN_IN_AGAIN = 'سجّل الدخول بكلمة المرور الجديدة ورمز تطبيق المصادقة.';

const MAX_GUESSES = 10;
const PAUSE_MS = 10 * 60_000;

/** After ten failed sign-ins with a phone number, the next one has to wait ten minutes. */
function guessLimit(now: () => number) {
  const failuresByPhone = new Map<string, { count: number; at: number }>();
  /** The failed sign-ins with a number, or none if the last one is ten minutes old. */
  const failuresOf = (phone: string) => {
    const failures = failuresByPhone.get(phone);
    // The pause runs from the latest failure, not the first, so failures less than ten minutes
    // apart add up. An expired count reads as zero, and the next `add` overwrites it.
    return failures && now() - failures.at < PAUSE_MS ? failures : { count: 0, at: now() };
  };
  return {
    check(phone: string) {
      const { count, at } = failuresOf(phone);
      if (count < MAX_GUESSES) return;
      // With the tenth failure at minute 0 and a new try at minute 4, the wait is 600 - 240 = 360
      // seconds. Refused tries don't reach `add`, so they don't prolong the pause.
      const waitSeconds = Math.ceil((at + PAUSE_MS - now()) / 1000);
      refuse(429, 'محاولات كثيرة. انتظر قليلًا ثم حاول مجددًا.', waitSeconds);
    },
    add: (phone: string) =>
      void failuresByPhone.set(phone, { count: failuresOf(phone).count + 1, at: now() }),
    forget: (phone: string) => void failuresByPhone.delete(phone),
  };
}
