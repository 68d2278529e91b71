import { HOUR } from '@/lib/durations';

import type { AppUpdateState } from './update';

const mockStored = new Map<string, string>();
const mockVersion: { code: number | null } = { code: 10 };
const mockGet = jest.fn();
const mockOpen = jest.fn(async (_address: string) => undefined);

jest.mock('@/platform/secureStore', () => ({
  secureStore: {
    get: async (key: string) => mockStored.get(key) ?? null,
    set: async (key: string, value: string) => void mockStored.set(key, value),
  },
}));
jest.mock('@/platform/appVersion', () => ({ appVersion: mockVersion }));
jest.mock('@/platform/links', () => ({ links: { open: mockOpen } }));
jest.mock('./requests', () => ({ get: mockGet }));

const notifier = { post: jest.fn(async () => true), remove: jest.fn(async () => undefined) };

/** Loads the module anew, as after a restart of the app. */
function start(): typeof import('./update') {
  jest.resetModules();
  const update = require('./update') as typeof import('./update');
  update.setUpdateNotifier(notifier);
  return update;
}

beforeEach(() => {
  jest.useFakeTimers({ now: Date.UTC(2026, 0, 1) });
  jest.clearAllMocks();
  mockStored.clear();
  mockVersion.code = 10;
  mockGet.mockReset().mockResolvedValue({ versionCode: 12, prompt: true });
});
afterEach(() => jest.useRealTimers());

test.each<
  [
    string,
    number | null,
    { prompt?: boolean; least?: number },
    { available: boolean; forced: boolean; due: boolean },
  ]
>([
  ['no update for the newest build', 12, {}, { available: false, forced: false, due: false }],
  [
    'an available update for an older build',
    10,
    {},
    { available: true, forced: false, due: false },
  ],
  [
    'a prompt if the server asks for it',
    10,
    { prompt: true },
    { available: true, forced: false, due: true },
  ],
  [
    'a forced update below the minimum version',
    10,
    { least: 11 },
    { available: true, forced: true, due: true },
  ],
  [
    'no forced update for an unknown build',
    null,
    { least: 11 },
    { available: true, forced: false, due: false },
  ],
])('there is %s', (_what, installed, { prompt = false, least = null }, expected) => {
  mockVersion.code = installed;
  const { updateAvailable, updateForced, updatePromptDue } = start();
  const state: AppUpdateState = {
    release: {
      versionCode: 12,
      versionName: null,
      minVersionCode: least,
      downloadUrl: '',
      notes: null,
    },
    prompt,
    snoozeCode: null,
    snoozeUntil: 0,
    now: 0,
  };
  expect({
    available: updateAvailable(state),
    forced: updateForced(state),
    due: updatePromptDue(state),
  }).toEqual(expected);
});

test('checkForUpdate ignores invalid fields of a release, and a release without a valid number', async () => {
  const { checkForUpdate, updateStore, openUpdateDownload } = start();
  mockGet.mockResolvedValueOnce({
    versionCode: 12,
    versionName: 'v'.repeat(40),
    minVersionCode: '11',
    downloadUrl: 'https://user:secret@example.com/app',
    notes: '  ',
    prompt: 'true',
  });
  await checkForUpdate();
  const { release, prompt } = updateStore.getState();
  expect(prompt).toBe(false);
  expect(release).toEqual({
    versionCode: 12,
    versionName: 'v'.repeat(32),
    minVersionCode: null,
    downloadUrl: expect.stringMatching(/^https:\/\/[^@]+\/download\/android$/),
    notes: null,
  });
  await openUpdateDownload('http://example.com/app');
  expect(mockOpen).toHaveBeenCalledWith(release?.downloadUrl);

  mockGet.mockResolvedValueOnce({ versionCode: '12' });
  await checkForUpdate(true);
  expect(updateStore.getState().release).toBeNull();
  expect(notifier.remove).toHaveBeenCalled();
});

test('checkForUpdate asks every six hours, sooner if forced or after a failure, and once at a time', async () => {
  const { checkForUpdate } = start();
  mockGet.mockRejectedValueOnce(new Error('offline'));
  await checkForUpdate();
  await Promise.all([checkForUpdate(), checkForUpdate(true), checkForUpdate()]);
  expect(mockGet).toHaveBeenCalledTimes(2);

  jest.advanceTimersByTime(6 * HOUR - 1);
  await checkForUpdate();
  expect(mockGet).toHaveBeenCalledTimes(2);
  jest.advanceTimersByTime(1);
  await checkForUpdate();
  expect(mockGet).toHaveBeenCalledTimes(3);
});

test('snoozeUpdate hides the prompt for a day, even after a restart, but not for a newer release', async () => {
  const first = start();
  await first.checkForUpdate();
  first.snoozeUpdate();
  expect(first.updatePromptDue(first.updateStore.getState())).toBe(false);

  const second = start();
  const isDue = () => second.updatePromptDue(second.updateStore.getState());
  await second.checkForUpdate();
  expect(isDue()).toBe(false);

  jest.advanceTimersByTime(24 * HOUR);
  expect(isDue()).toBe(false);
  second.refreshUpdateClock();
  expect(isDue()).toBe(true);

  second.snoozeUpdate();
  mockGet.mockResolvedValue({ versionCode: 13, prompt: true });
  await second.checkForUpdate(true);
  expect(isDue()).toBe(true);
});

test('a release is announced once, as soon as the user allows notifications', async () => {
  notifier.post.mockResolvedValueOnce(false);
  const { checkForUpdate } = start();
  await checkForUpdate(true);
  await checkForUpdate(true);
  await checkForUpdate(true);
  await start().checkForUpdate();
  expect(notifier.post).toHaveBeenCalledTimes(2);

  mockGet.mockResolvedValue({ versionCode: 13 });
  await checkForUpdate(true);
  expect(notifier.post).toHaveBeenCalledTimes(2);
  expect(notifier.remove).not.toHaveBeenCalled();
});
