/*
 * Turns two-factor sign-in on and off, renews backup codes and changes the password. Turning it on
 * takes two calls: `setup` creates a secret and shows it, and `enable` moves it to the account
 * once a code proves that the app knows it. Until then the secret waits in a map of this router
 * and has no effect on signing in. Turning it off and renewing the backup codes need both the
 * password and a second factor.
 */
import { randomInt } from 'node:crypto';

import { Hono } from 'hono';

import type { TwoFactorSetup, TwoFactorStatus } from '@/core/wire/security';
import { asciiDigits } from '@/lib/digits';

import { fields, member, refuse, text, UNKNOWN_ACTION, type HonoEnv } from '../http';
import type { State } from '../state';
import { checkPassword, readNewPassword, signOutEverywhere, tokenOf } from './accounts';
import { qrDrawing } from './qr';
import { spendSecondFactor } from './secondFactor';
import { newSecret, totpAddress, totpStep } from './totp';

/** Two-factor sign-in with an authenticator app, and changes of the password. */
export function twoFactor(state: State): Hono<HonoEnv> {
  /** New secrets that no code has confirmed yet, by account id. */
  const pendingSecrets = new Map<number, string>();

  return new Hono<HonoEnv>()
    .get('/api/m/two-factor', (call) => {
      const { authenticator } = member(call);
      return call.json({
        enabled: authenticator !== null,
        backupRemaining: authenticator?.backupCodes.size ?? 0,
      } satisfies TwoFactorStatus);
    })

    .post('/api/m/two-factor', async (call) => {
      const account = member(call);
      const body = await fields(call);

      // Every other action needs two-factor sign-in to be on already, so one flag decides both
      // refusals below.
      const turnsOn = body.action === 'setup' || body.action === 'enable';
      if (turnsOn && account.authenticator) refuse(409, 'المصادقة الثنائية مفعّلة بالفعل.');
      if (!turnsOn && !account.authenticator) refuse(409, 'المصادقة الثنائية غير مفعّلة.');

      if (body.action === 'setup') {
        checkPassword(account, body.password);
        const secret = newSecret();
        // A repeated `setup` replaces the earlier secret, so only the QR code shown last can be
        // confirmed.
        pendingSecrets.set(account.id, secret);
        const uri = totpAddress(secret, account.phone);
        return call.json({ uri, qr: qrDrawing(uri), secret } satisfies TwoFactorSetup);
      }

      if (body.action === 'enable') {
        const secret = pendingSecrets.get(account.id) ?? refuse(400, 'ابدأ التفعيل من جديد.');
        const lastStep = totpStep(secret, asciiDigits(text(body.code)), state.now());
        if (lastStep === null) refuse(400, 'الرمز غير صحيح. اكتب الرمز الظاهر الآن في التطبيق.');
        const backupCodes = newBackupCodes();
        // The step of the confirming code is stored as the last one used, so that this code can't
        // serve again as a second factor.
        account.authenticator = { secret, lastStep, backupCodes };
        pendingSecrets.delete(account.id);
        return call.json({ backupCodes: [...backupCodes] });
      }

      checkPassword(account, body.password);
      // Comes after the password check, so a wrong password doesn't use up a code.
      spendSecondFactor(account, body.code, state.now());
      if (body.action === 'disable') {
        account.authenticator = null;
        return call.json({});
      }
      if (body.action !== 'backup') refuse(400, UNKNOWN_ACTION);
      const backupCodes = newBackupCodes();
      // The whole set is replaced, which makes the remaining old codes worthless. The account has
      // an authenticator here, because the check at the top refused the others.
      account.authenticator!.backupCodes = backupCodes;
      return call.json({ backupCodes: [...backupCodes] });
    })

    .post('/api/m/password', async (call) => {
      const account = member(call);
      const body = await fields(call);
      checkPassword(account, body.current);
      // A refused new password throws before the assignment, so the old password and the sign-ins
      // stay as they were.
      account.password = readNewPassword(body);
      signOutEverywhere(state, account.id, tokenOf(call));
      return call.json({});
    });
}

/** Backup codes have only digits, so that they can be typed on any keyboard and read out on the phone. */
function newBackupCodes(): Set<string> {
  const codes = new Set<string>();
  // A set drops duplicates, so the loop runs until there are ten different codes. The upper bound
  // is exclusive: codes go from 10000000 to 99999999 and have eight digits.
  while (codes.size < 10) codes.add(String(randomInt(10_000_000, 100_000_000)));
  return codes;
}
