/*
 * Runs the whole profile page against a test marketplace, signed in as its buyer. Each test
 * renders the page, sometimes after changing the server's data or making requests fail, and then
 * looks for texts and labels as a user would. The expected numbers depend on the marketplace's
 * test data, so changing that data can break these tests.
 */
import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { setPreferences } from '@/locale/preferences';
import { alerts, setForeground } from '@/testing/device';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import type { Marketplace } from '../../../server/marketplace';
import { ProfileScreen } from './ProfileScreen';

/**
 * Builds a prepare step that answers matching requests with status 500.
 */
const fails = (path: RegExp) => (market: Marketplace) =>
  void market.misbehave({ path, how: { status: 500 } });

test('ProfileScreen shows numbers about the account and what is missing in the profile', async () => {
  await showScreen(<ProfileScreen />, { as: 'buyer' });
  for (const label of ['إعلانات نشطة', 'مشاهدات', 'المحفوظة', 'متابعون']) {
    expect(screen.getByLabelText(new RegExp(`^${label}: \\d+$`))).toBeOnTheScreen();
  }
  // A quarter of the buyer's steps are done. The city isn't asked for until it is emptied, as in
  // the next test.
  expect(screen.getByText(/25%/)).toBeOnTheScreen();
  expect(screen.queryByText('حدّد مدينتك')).toBeNull();
  expect(screen.getByText('حساب شخصي')).toBeOnTheScreen();
});

test('only users in the Egyptian market are asked for their city', async () => {
  await showScreen(<ProfileScreen />, {
    as: 'buyer',
    async prepare(market, session) {
      await visitorsOf(market).buyer.ask('PATCH me', { city: '' });
      // The city was changed directly on the server, so the session has to read the user again.
      await session.getState().reload();
    },
  });
  expect(screen.getByText('حدّد مدينتك')).toBeOnTheScreen();
  await act(() => setPreferences({ market: 'MA' }));
  expect(screen.queryByText('حدّد مدينتك')).toBeNull();
  // The card itself must stay: only the step for the city depends on the market.
  expect(screen.getByText('أكمل ملفك الشخصي')).toBeOnTheScreen();
});

test('numbers and steps that fail to load are left out', async () => {
  // The pattern covers two requests, the user's listings and the profile's details. The number of
  // saved ads doesn't depend on them and still appears, while the card with the steps needs the
  // details.
  await showScreen(<ProfileScreen />, {
    as: 'buyer',
    prepare: fails(/my\/listings|profile-details/),
  });
  expect(screen.queryByLabelText(/^(إعلانات نشطة|مشاهدات):/)).toBeNull();
  expect(screen.getByLabelText('المحفوظة: 3')).toBeOnTheScreen();
  expect(screen.queryByText('أكمل ملفك الشخصي')).toBeNull();
});

test('a user who was verified in the meantime is no longer asked for it after returning to the page', async () => {
  const { marketplace, session } = await showScreen(<ProfileScreen />, { as: 'buyer' });
  // Leaves through the router and comes back, waiting each time for the page to settle.
  const leaveAndReturn = async () => {
    act(() => router.push('/elsewhere'));
    await wait();
    act(() => router.back());
    await wait();
  };
  const asksToVerify = () => screen.queryByText('وثّق حسابك لزيادة ثقة المشترين') !== null;
  replaceInReplies(marketplace, /\/me$/, { verified: true });
  // Kept to show later that a failed check changes nothing in the session.
  const before = session.getState();
  marketplace.misbehave({ path: '/api/m/me', how: { status: 500 } });
  await leaveAndReturn();
  // The server's reply was an error, so the page still asks and the session is as before.
  expect([asksToVerify(), session.getState()]).toEqual([true, before]);
  marketplace.behave();
  // Now that requests work again, sending the app to the background and back triggers the next
  // check.
  act(() => setForeground(false));
  await act(async () => setForeground(true));
  await wait();
  expect(asksToVerify()).toBe(false);
  // The user was updated without a new revision of the session.
  expect(session.getState().revision).toBe(before.revision);
});

test('signing out asks for confirmation', async () => {
  const { session, address } = await showScreen(<ProfileScreen />, { as: 'buyer' });
  // The button to sign out is added to the page only after a delay.
  await wait(200);
  await press('تسجيل خروج');
  // Presses a button of the latest alert, so the second round answers the new question and not the
  // first one.
  const answer = async (text: string) => {
    alerts
      .at(-1)
      ?.buttons.find((button) => button.text === text)
      ?.onPress?.();
    await wait();
  };
  await answer('إلغاء');
  expect(session.getState().user).not.toBeNull();
  await press('تسجيل خروج');
  // The button that confirms has the same text as the one on the page.
  await answer('تسجيل خروج');
  expect(session.getState().user).toBeNull();
  expect(address()).toBe('/welcome');
});
