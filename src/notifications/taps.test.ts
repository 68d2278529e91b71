/*
 * Checks which screen a tapped notification opens, both by calling `openTap` directly and through
 * the hook. The platform mock holds at most one waiting tap and hands it to whoever calls
 * `takeTap`, which lets the tests post a tap before the hook is mounted. Router, API and update
 * download are mocks too, so the results are read from their recorded calls.
 */
import { renderHook } from '@testing-library/react-native';
import { router } from 'expo-router';

import { Api } from '@/core/marketApi';
import { API_URL } from '@/core/settings';
import { openUpdateDownload } from '@/core/update';
import { notifications } from '@/platform/notifications';

import { ownerOf } from './announce';
import { openTap, useNotificationTaps } from './taps';

jest.mock('expo-router', () => ({ router: { push: jest.fn() } }));
// The promise never settles, so nothing after the request runs; the tests look only at the ids it
// was called with.
jest.mock('@/core/marketApi', () => ({
  Api: { readNotifications: jest.fn(() => new Promise(() => undefined)) },
}));
jest.mock('@/core/update', () => ({ openUpdateDownload: jest.fn() }));
// Mirrors the contract that the hook relies on: a tap stays waiting until a handler returns true
// for it.
jest.mock('@/platform/notifications', () => {
  let waiting: object | null = null;
  const listeners = new Set<() => void>();
  return {
    notifications: {
      takeTap(handle: (data: object) => boolean) {
        if (waiting && handle(waiting)) waiting = null;
      },
      // The returned function is the hook's effect cleanup. Without it, a listener with an old
      // `signedIn` value would stay registered after a rerender.
      onTap(listener: () => void) {
        listeners.add(listener);
        return () => listeners.delete(listener);
      },
      // The tap is stored before the listeners are called. With no listener yet, as at launch, it
      // simply waits.
      tap(data: object) {
        waiting = data;
        for (const listener of listeners) listener();
      },
    },
  };
});

/**
 * `tap` exists only in the mock above, hence the cast.
 */
const { tap } = notifications as unknown as { tap(data: object): void };
const push = jest.mocked(router.push);

// Clears the recorded calls but keeps the implementations, so `readNotifications` still returns
// its promise.
beforeEach(() => jest.clearAllMocks());

// The rows cover a missing route, both forms of the `remote` flag, the search route that moves to
// the home tab, addresses outside the app that fall back to the inbox, and a reminder route that
// has no flag at all.
test.each([
  [{ inbox: '1', route: '/listing/9' }, '/listing/9'],
  [{ inbox: '1', id: null }, '/notifications'],
  [{ remote: 1, route: '/(tabs)/search?q=فيلا' }, '/(tabs)?q=فيلا'],
  [{ remote: '1', route: '/(tabs)/searches' }, '/(tabs)/searches'],
  [{ remote: '1', route: 'https://elsewhere.example' }, '/notifications'],
  [{ remote: '1', route: '//elsewhere.example' }, '/notifications'],
  [{ route: '/workspace?section=daily' }, '/workspace?section=daily'],
])('a tap on %j opens %s', (data, route) => {
  expect(openTap(data, true)).toBe(true);
  expect(push.mock.calls).toEqual([[route]]);
});

test('an inbox entry is marked as read, when it has a number', () => {
  // 17 and '18' become positive whole numbers. 0 and null both give 0, and 'x' gives NaN, so these
  // three send no request.
  for (const id of [17, '18', 0, null, 'x']) openTap({ inbox: '1', id }, true);
  expect(jest.mocked(Api.readNotifications).mock.calls).toEqual([[17], [18]]);
});

test('a notification for an earlier sign-in opens nothing and is dropped', () => {
  const notice = { inbox: '1', route: '/chat/7' };
  // The result is true although nothing opens: false would keep the tap waiting for the next
  // sign-in.
  expect(openTap({ ...notice, owner: ownerOf(API_URL, 'somebody else') }, true)).toBe(true);
  expect(push).not.toHaveBeenCalled();
  openTap({ ...notice, owner: ownerOf(API_URL, null) }, true);
  expect(push).toHaveBeenCalledWith('/chat/7');
});

test('a notification of an unknown kind opens nothing', () => {
  // Without an `inbox` or `remote` flag, only the listed reminder routes are accepted, and this is
  // not one of them.
  expect(openTap({ route: '/wallet' }, true)).toBe(false);
  expect(push).not.toHaveBeenCalled();
});

test('the tap that launched the app waits for the sign-in, and opens its screen once', () => {
  tap({ remote: '1', route: '/orders' });
  const { rerender } = renderHook<void, { signedIn: boolean }>(
    ({ signedIn }) => useNotificationTaps(signedIn),
    { initialProps: { signedIn: false } },
  );
  expect(push).not.toHaveBeenCalled();
  // The first `true` consumes the tap. The later changes run the effect again but find nothing
  // waiting, so there is exactly one push.
  rerender({ signedIn: true });
  rerender({ signedIn: false });
  rerender({ signedIn: true });
  expect(push.mock.calls).toEqual([['/orders']]);
});

test('the notification of a new version leads to its download, signed in or not', () => {
  renderHook(() => useNotificationTaps(false));
  // The update branch comes before the check of the sign-in, so the tap is handled although the
  // hook was given false.
  tap({ appUpdate: '1', url: 'https://tavrio.example/new.apk' });
  expect(openUpdateDownload).toHaveBeenCalledWith('https://tavrio.example/new.apk');
});
