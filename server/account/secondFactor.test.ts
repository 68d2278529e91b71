/*
 * Follows one account through a missing code, a code used twice, the next code and a backup code.
 */
import type { Account } from '../state';
import { proveTwice } from './secondFactor';
import { newSecret, totpAt } from './totp';

test('a protected account takes each code once', () => {
  const secret = newSecret();
  const now = Date.UTC(2026, 0, 1);
  // Step 0 lies far before the test's date, so the first code counts as new.
  const authenticator = { secret, lastStep: 0, backupCodes: new Set(['spare-one1']) };
  const prove = (code: string, after = 0) =>
    proveTwice({ authenticator } as Account, code, now + after);

  expect(() => prove('')).toThrow(/المصادقة الثنائية/);
  const code = totpAt(secret, now);
  prove(code);
  expect(() => prove(code)).toThrow(/استُخدم من قبل/);
  // Codes change every 30 seconds, so this one belongs to the next step.
  prove(totpAt(secret, now + 30_000), 30_000);

  prove('spare-one1');
  expect(() => prove('spare-one1')).toThrow(/غير صحيح/);
});
