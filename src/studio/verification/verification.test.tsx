/*
 * Checks, as a staff member, what happens to a request in the review queue once it is decided,
 * either on this screen or by someone else first.
 */
import { screen } from '@testing-library/react-native';

import type { StudioState } from '@/core/wire/studio/document';
import { alerts } from '@/testing/device';
import { press, showScreen, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { VerificationScreen } from './VerificationScreen';

test('a decided verification request leaves the queue', async () => {
  const { marketplace } = await showScreen(<VerificationScreen />, { as: 'staff' });
  write('نتيجة المراجعة ومراجع التحقق', 'أرسل السجل كاملًا');
  await press('إعادة الطلب للتصحيح');
  // Asks the marketplace itself, so the test doesn't depend on what the screen shows.
  expect((await visitorsOf(marketplace).staff.call('studio')).verificationQueue).toEqual([]);
});

test('a verification request that a colleague has decided goes, and an alert says why', async () => {
  const { marketplace } = await showScreen(<VerificationScreen />, { as: 'staff' });
  const { staff } = visitorsOf(marketplace);
  const [company] = ((await staff.ask('studio')).json as StudioState).verificationQueue;
  const { id, name, verification } = company!;
  const decision = { id, requestedAt: verification!.requestedAt, reason: 'أرسل السجل كاملًا' };
  // Decides behind the screen's back: the page was loaded before, so it still shows the card.
  await staff.ask('studio', { action: 'company.verification.review', approve: false, ...decision });

  // This second decision refers to a request that is no longer pending. The card must go, and the
  // alert must remain to explain it.
  await press('إعادة الطلب للتصحيح');
  expect(screen.queryByText(name)).toBeNull();
  expect(alerts.at(-1)?.text).toMatch(/^تغيّر هذا الطلب/);
});
