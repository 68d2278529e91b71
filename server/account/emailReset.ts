import { Hono } from 'hono';

import { fields, refuse, Refusal, type HonoEnv } from '../http';
import type { State } from '../state';
import { readEmail, readNewPassword, signIn, signOutEverywhere } from './accounts';
import { SIGN_IN_AGAIN } from './signIn';

/** Resets the password of members who lost their phone number, if they confirmed an e-mail address before. */
export function emailReset(state: State): Hono<HonoEnv> {
  const accountWith = (email: string) =>
    [...state.accounts.values()].find((account) => account.email?.toLowerCase() === email);

  return new Hono<HonoEnv>().post('/api/m/auth/email-reset', async (call) => {
    const body = await fields(call);
    const email = readEmail(body.email);
    const account = accountWith(email);
    if (body.action === 'request') {
      if (account) sendQuietly(state, email);
      return call.json({});
    }
    const password = readNewPassword(body);
    state.codes.spend('recover', email, body.code);
    if (!account) refuse(400, 'رمز التحقق غير صحيح أو انتهت صلاحيته.');
    account.password = password;
    signOutEverywhere(state, account.id);
    if (account.authenticator) refuse(428, SIGN_IN_AGAIN);
    return call.json(signIn(state, account));
  });
}

/** Sends a code. The refusal of a second one within a minute would reveal that the address has an account. */
function sendQuietly(state: State, email: string): void {
  try {
    state.codes.send('recover', email);
  } catch (failure) {
    if (!(failure instanceof Refusal)) throw failure;
  }
}
