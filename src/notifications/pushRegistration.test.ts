/*
 * Drives the hook and `unregisterPush` against in-memory replacements for the phone's storage, its
 * push token and the server. Signing in, switching accounts and signing out are rerenders with
 * another user id, and the results are read from the recorded requests and from `fcmActive`. The
 * tested module, the stored values and the device token live on from test to test. Each test
 * therefore unmounts its hook, and the setup signs out whatever the previous test left registered.
 */
import { act, renderHook } from '@testing-library/react-native';

import { loadCapabilities, UNKNOWN_CAPABILITIES } from '@/core/capabilities';
import { retryWaiting } from '@/core/connection';
import { send } from '@/core/requests';
import { notifications } from '@/platform/notifications';
import { secureStore } from '@/platform/secureStore';

import { fcmActive, unregisterPush, usePushRegistration } from './pushRegistration';

type Listener = (token: string) => void;

// The code compares with `UNKNOWN_CAPABILITIES` by identity. A test that resolves with a fresh
// `{}` thus means a known server without push messages, while this very object means no answer
// yet.
jest.mock('@/core/capabilities', () => ({ loadCapabilities: jest.fn(), UNKNOWN_CAPABILITIES: {} }));
jest.mock('@/core/requests', () => ({ send: jest.fn() }));
jest.mock('@/platform/appVersion', () => ({ appVersion: { name: '1.0.0' } }));
jest.mock('@/platform/secureStore', () => {
  const values = new Map<string, string>();
  return {
    secureStore: {
      get: async (key: string) => values.get(key) ?? null,
      set: async (key: string, value: string) => void values.set(key, value),
      delete: async (key: string) => void values.delete(key),
    },
  };
});
jest.mock('@/platform/notifications', () => {
  const listeners = new Set<Listener>();
  const notifications = {
    token: 'device-1',
    createChannel: async () => undefined,
    permission: async () => ({ granted: true, canAskAgain: true }),
    // As on a phone, asking for the token also reports it to the listeners.
    async pushToken() {
      // The report comes in a later task, so it queues a second registration behind the running
      // one. That one finds the token already confirmed for the user and sends nothing.
      setTimeout(() => listeners.forEach((listener) => listener(notifications.token)));
      return notifications.token;
    },
    onPushToken(listener: Listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    dropPushToken: jest.fn(async () => void (notifications.token += ' anew')),
    // Stands for the phone replacing the token by itself: listeners hear of it although nobody
    // asked.
    renew(token: string) {
      notifications.token = token;
      listeners.forEach((listener) => listener(token));
    },
  };
  return { notifications };
});

const { renew } = notifications as unknown as { renew(token: string): void };
const server = jest.mocked(send);
/**
 * Real time has to pass, because the queue, the promises and the delayed token report all need
 * their turn. 20 ms is far below `RETRY_MS`, so the tests call `retryWaiting` instead of waiting
 * for a retry.
 */
const settled = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));
const requests = () =>
  server.mock.calls.map(([method, , body]) => [method, (body as { token: string }).token]);

function signIn(userId: number | undefined) {
  return renderHook<void, { userId: number | undefined }>(
    (props) => usePushRegistration(props.userId),
    { initialProps: { userId } },
  );
}

// The server must answer again before `unregisterPush` runs, or its DELETE would fail and leave
// the signed-out flag for the next test. `mockClear` then forgets that DELETE but keeps the
// successful reply.
beforeEach(async () => {
  server.mockReset().mockResolvedValue({});
  jest.mocked(loadCapabilities).mockResolvedValue({ pushAndroid: true });
  await unregisterPush();
  server.mockClear();
});

test('a device registers once, and again with a new token', async () => {
  const { unmount } = signIn(1);
  await settled();
  expect(requests()).toEqual([['POST', 'device-1']]);
  expect(await fcmActive()).toBe(true);
  renew('device-2');
  await settled();
  expect(requests()).toEqual([
    ['POST', 'device-1'],
    ['POST', 'device-2'],
  ]);
  // Without a listener, the second `renew` sends nothing and only gives the shared token its first
  // value back for the following tests.
  unmount();
  renew('device-1');
});

test('the next account registers the same device anew', async () => {
  const { rerender, unmount } = signIn(1);
  await settled();
  // The token is the same, but it was confirmed for user 1, so it doesn't count as registered for
  // user 2.
  rerender({ userId: 2 });
  await settled();
  expect(server).toHaveBeenCalledTimes(2);
  unmount();
});

test('after a switch to an account without push messages the app posts notifications itself', async () => {
  const { rerender, unmount } = signIn(1);
  await settled();
  server.mockRejectedValue(new Error('down'));
  rerender({ userId: 2 });
  await settled();
  // `register` deletes user 1's flag before it contacts the server, so the failed request can't
  // leave it standing for user 2.
  expect(await fcmActive()).toBe(false);
  unmount();
});

test('signing out during a registration withdraws it', async () => {
  let arrive: (reply: unknown) => void = () => {};
  // Holds back only the reply to the first POST; the DELETE that follows gets the usual successful
  // one.
  server.mockImplementationOnce(() => new Promise((resolve) => (arrive = resolve)));
  const { unmount } = signIn(1);
  await settled();
  const signedOut = unregisterPush();
  await settled();
  // Must be saved before the reply, since the app may be closed at this moment.
  const flag = await secureStore.get('tavrio.push.fcm');
  arrive({});
  await signedOut;
  expect(flag).toBe('left');
  await settled();
  expect(requests()).toEqual([
    ['POST', 'device-1'],
    ['DELETE', 'device-1'],
  ]);
  // Signing out stopped the run, so the late success doesn't write the active flag over the
  // signed-out one, and the DELETE then clears that.
  expect(await fcmActive()).toBe(false);
  unmount();
});

test('signing out without a connection deletes the push token, so no more messages arrive', async () => {
  const { rerender, unmount } = signIn(1);
  await settled();
  server.mockRejectedValue(new Error('offline'));
  // Only the first deletion fails. The retry succeeds and changes the token to 'device-1 anew',
  // which the last check relies on.
  const drop = jest.mocked(notifications.dropPushToken).mockRejectedValueOnce(new Error('offline'));
  await unregisterPush();
  rerender({ userId: undefined });
  await settled();
  expect(drop).toHaveBeenCalledTimes(1);
  retryWaiting();
  await settled();
  // The successful deletion has cleared the flag, so another retry must not delete a token again:
  // the count stays at 2.
  retryWaiting();
  await settled();
  expect(drop).toHaveBeenCalledTimes(2);

  server.mockReset().mockResolvedValue({});
  rerender({ userId: 2 });
  await settled();
  expect(requests()).toEqual([['POST', 'device-1 anew']]);
  unmount();
});

test('signing out also deletes a token whose registration got no answer', async () => {
  const drop = jest.mocked(notifications.dropPushToken).mockClear();
  server.mockRejectedValue(new Error('offline'));
  const { rerender, unmount } = signIn(1);
  await settled();
  // The token is remembered before the request goes out, since the server may have accepted it
  // without the reply arriving. This is why signing out has work to do here although the active
  // flag was never set.
  await unregisterPush();
  rerender({ userId: undefined });
  await settled();
  expect(drop).toHaveBeenCalledTimes(1);
  unmount();
});

test('a new sign-in is registered only once the old token could be deleted', async () => {
  const { rerender, unmount } = signIn(1);
  await settled();
  server.mockRejectedValueOnce(new Error('offline'));
  await unregisterPush();
  server.mockClear();
  const drop = jest.mocked(notifications.dropPushToken).mockRejectedValueOnce(new Error('offline'));
  // `mockClear` drops only the recorded calls; the rejection set up just before stays in place.
  drop.mockClear();
  rerender({ userId: 2 });
  await settled();
  expect([drop.mock.calls.length, requests()]).toEqual([1, []]);
  retryWaiting();
  await settled();
  // Successful deletions in earlier tests have lengthened the shared token too, so only its ending
  // is compared.
  expect(requests()).toEqual([['POST', expect.stringMatching(/ anew$/)]]);
  expect(await fcmActive()).toBe(true);
  unmount();
});

test('in a market without push messages the app posts notifications itself', async () => {
  const { rerender, unmount } = signIn(1);
  await settled();
  jest.mocked(loadCapabilities).mockResolvedValue({});
  // The effect depends on the user id alone, so the id has to change and return before the
  // capabilities are loaded again.
  rerender({ userId: undefined });
  rerender({ userId: 1 });
  await settled();
  expect(await fcmActive()).toBe(false);
  unmount();
});

test('the app posts notifications itself until it knows that the server sends push messages', async () => {
  // Stands for a flag kept from an earlier start of the app.
  await secureStore.set('tavrio.push.fcm', '1');
  jest.mocked(loadCapabilities).mockResolvedValue(UNKNOWN_CAPABILITIES);
  const { unmount } = signIn(1);
  await settled();
  expect(await fcmActive()).toBe(false);
  jest.mocked(loadCapabilities).mockResolvedValue({ pushAndroid: true });
  retryWaiting();
  await settled();
  expect(await fcmActive()).toBe(true);
  unmount();
});
