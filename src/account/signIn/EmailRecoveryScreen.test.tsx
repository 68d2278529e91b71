/*
 * Runs the recovery by e-mail against a simulated marketplace whose first reply to the new
 * password gets lost. `recover` verifies an address, requests a code, and presses the button once
 * with the fault and once without it. The two tests differ in whether the account has two-factor
 * sign-in, and so in where the second press leads.
 */
import { alerts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { totpAt } from '../../../server/account/totp';
import { DEMO_ACCOUNTS } from '../../../server/marketplace';
import { EmailRecoveryScreen } from './EmailRecoveryScreen';

const EMAIL = 'sara@example.com';

/** Resets the buyer's password by e-mail. The first reply gets lost, so the button is pressed twice. */
async function recover(prepare = async (_buyer: ReturnType<typeof visitorsOf>['buyer']) => {}) {
  const app = await showScreen(<EmailRecoveryScreen />);
  const { marketplace, code } = app;
  const { buyer } = visitorsOf(marketplace);
  await buyer.ask('account/security', { action: 'email.add', email: EMAIL });
  await buyer.ask('account/security', { action: 'email.verify', email: EMAIL, code: code() });
  // Runs after the address is verified and before the recovery starts, so a test can change the
  // account in between.
  await prepare(buyer);

  write('البريد الإلكتروني', EMAIL);
  await press('إرسال الرمز');
  write('رمز الاستعادة', code());
  write('كلمة المرور الجديدة', 'another-1');
  write('تأكيد كلمة المرور', 'another-1');
  // Set after the code was requested, so the fault hits just the request for the new password.
  marketplace.misbehave({ path: '/api/m/auth/email-reset', how: 'lost' });
  await press('تعيين كلمة المرور والدخول');
  // Leaves 20 seconds for the first try to end before the fault is lifted and the button is
  // pressed again.
  await wait(20_000);
  marketplace.behave();
  await press('تعيين كلمة المرور والدخول');
  return app;
}

test('if the reply to the new password is lost, the next press signs in', async () => {
  const { session } = await recover();
  expect(session.getState().user).toMatchObject({ name: 'سارة محمود' });
});

test('if the reply is lost and the account has two-factor sign-in, an alert says that the password is set', async () => {
  const { address } = await recover(async (buyer) => {
    const { password } = DEMO_ACCOUNTS.buyer;
    const { json } = await buyer.ask('two-factor', { action: 'setup', password });
    await buyer.ask('two-factor', { action: 'enable', code: totpAt(json.secret, Date.now()) });
  });
  // The title comes from `openSignInIfNeeded`, which then calls the screen's callback that opens
  // `/auth`.
  expect(alerts.at(-1)!.title).toBe('تم تعيين كلمة المرور');
  expect(address()).toBe('/auth');
});
