import { asciiDigits } from '@/lib/digits';

import { refuse, text } from '../http';
import type { Account } from '../state';
import { totpStep } from './totp';

/**
 * Marks the code as used: an authenticator's code or a backup code. Refuses a missing or wrong one, unless the
 * account has no second factor.
 */
export function spendSecondFactor({ authenticator }: Account, input: unknown, now: number): void {
  if (!authenticator) return;
  const code = asciiDigits(text(input));
  if (!code) {
    refuse(428, 'حسابك محمي بالمصادقة الثنائية. اكتب الرمز من تطبيق المصادقة أو رمزًا احتياطيًا.');
  }
  if (authenticator.backupCodes.delete(code)) return;
  const step = totpStep(authenticator.secret, code.replace(/\s/g, ''), now);
  if (step === null || step <= authenticator.lastStep) {
    refuse(400, 'رمز المصادقة غير صحيح أو استُخدم من قبل. اكتب الرمز الظاهر الآن.');
  }
  authenticator.lastStep = step;
}
