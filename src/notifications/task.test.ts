/*
 * Runs the background inbox check against mocked phone storage and a mocked `fetch`, and looks at
 * the request headers and the posted notifications. Language, market and quiet hours all come from
 * the stored preferences, so one scenario covers how they reach the server and the texts.
 */
import { notifications } from '@/platform/notifications';

import { runInboxCheck } from './task';

/**
 * Jest moves `jest.mock` calls above the other code and lets their factories refer only to outer
 * variables whose names begin with `mock`.
 */
const mockPhone: Record<string, string> = {
  'zelqa.market.token': 't1',
  'zelqa.preferences.v3': '{"language":"en","market":"SA","quietEnabled":true,"quietStart":22}',
};
/**
 * An object, so that the test can change `active` later and the mocked `isActive` sees it.
 */
const mockApp = { active: false };

jest.mock('@/platform/appState', () => ({ appActivity: { isActive: () => mockApp.active } }));
jest.mock('@/platform/backgroundTask', () => ({ backgroundTasks: { define: jest.fn() } }));
jest.mock('@/platform/secureStore', () => ({
  secureStore: { get: async (key: string) => mockPhone[key] ?? null },
}));
jest.mock('@/platform/notifications', () => ({
  notifications: {
    setForegroundRule: jest.fn(),
    createChannel: async () => undefined,
    permission: async () => ({ granted: true, canAskAgain: true }),
    present: jest.fn(async () => undefined),
  },
}));

const present = jest.mocked(notifications.present);
const server = jest.spyOn(globalThis, 'fetch');

/**
 * Queues one answer for one check, with the ids 0 to `entryCount` - 1 and the current time on each
 * entry.
 */
function serveInbox(entryCount: number) {
  const at = new Date().toISOString();
  const items = Array.from({ length: entryCount }, (_, id) => ({ id, at, title: 'عرض جديد' }));
  server.mockResolvedValueOnce(
    new Response(JSON.stringify({ items }), { headers: { 'content-type': 'application/json' } }),
  );
}

test('the background check follows the user’s language, market and quiet hours', async () => {
  // 23:10 lies in the quiet hours stored above, which is why the quiet channel is expected below.
  jest.useFakeTimers({ now: new Date(2030, 0, 1, 23, 10), doNotFake: ['nextTick'] });
  serveInbox(0);
  await runInboxCheck();
  serveInbox(5);
  await runInboxCheck();

  expect(server.mock.lastCall?.[1]?.headers).toMatchObject({ 'x-tavrio-market': 'SA' });
  // The four calls are three single entries and a summary of the rest: 3 + 2 makes the five
  // entries served.
  expect(present).toHaveBeenCalledTimes(4);
  expect(present.mock.lastCall?.[1]).toMatchObject({
    title: 'New notifications from Tavrio',
    body: 'And 2 more in your notifications.',
    channel: 'tavrio-quiet',
  });

  // With the app active, the check returns before it reads the token, so the number of requests
  // stays at two.
  mockApp.active = true;
  await runInboxCheck();
  expect(server).toHaveBeenCalledTimes(2);
});
