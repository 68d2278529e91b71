/*
 * Checks how `locateMe` chooses between a recent, a current and an old position, and which failure
 * kind it reports if it has none. The device is replaced by mocks: before each test they play a
 * phone that grants permission, has location on and is in Cairo, and a test overrides just the
 * steps it is about. The tests of the ten-second limit switch to fake timers before they call
 * `locateMe`, so that its timer starts on the fake clock.
 */
import { deviceLocation } from '@/platform/location';

import { locateMe, LocationFailure, toLocationFailure } from './position';

jest.mock('@/platform/location', () => ({
  deviceLocation: {
    permission: jest.fn(),
    askPermission: jest.fn(),
    isOn: jest.fn(),
    turnOn: jest.fn(),
    lastKnown: jest.fn(),
    current: jest.fn(),
  },
}));

const device = jest.mocked(deviceLocation);
const cairo = { lat: 30.04444, lng: 31.23566 };
const neverResolves = () => new Promise<never>(() => {});
/**
 * Without an argument the `code` is undefined, which `toLocationFailure` turns into 'unavailable'.
 */
const coded = (code?: string) => Object.assign(new Error('native'), { code });

beforeEach(() => {
  // This also removes the implementations, so the defaults are set again below. `turnOn` then
  // returns undefined, which counts as success when awaited.
  jest.resetAllMocks();
  device.permission.mockResolvedValue({ granted: true, canAskAgain: true });
  device.isOn.mockResolvedValue(true);
  device.lastKnown.mockResolvedValue(null);
  device.current.mockResolvedValue(cairo);
});

afterEach(() => jest.useRealTimers());

test('locateMe returns a recent position at once, without asking the user', async () => {
  device.lastKnown.mockResolvedValue(cairo);
  // Both coordinates are rounded to three decimals: 30.04444 becomes 30.044 and 31.23566 becomes
  // 31.236.
  expect(await locateMe()).toEqual({ lat: 30.044, lng: 31.236, stale: false });
  expect(device.askPermission).not.toHaveBeenCalled();
  expect(device.current).not.toHaveBeenCalled();
});

test('locateMe returns an old position if there is no new one in time', async () => {
  jest.useFakeTimers();
  // `findPosition` asks twice: first with a maximum age, which finds nothing here, then without
  // one after the timeout, which finds Cairo.
  device.lastKnown.mockImplementation(async (maxAge) => (maxAge ? null : cairo));
  device.current.mockImplementation(neverResolves);
  const located = locateMe();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await located).toMatchObject({ stale: true });
});

test('locateMe fails after ten seconds without any position', async () => {
  jest.useFakeTimers();
  // A failed look-up counts as no position, so the timeout is reported and not this error.
  device.lastKnown.mockRejectedValue(coded());
  device.current.mockImplementation(neverResolves);
  // The rejection is caught before the clock moves, or it would be unhandled while the timers
  // advance.
  const failure = locateMe().catch((error: unknown) => error);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await failure).toMatchObject({ kind: 'timeout' });
});

test.each([
  ['once', true, true, 'denied'],
  ['for the second time, or without an answer', true, false, 'denied'],
  ['before, and the phone no longer asks', false, false, 'blocked'],
])('locateMe fails if permission was refused %s', async (_, before, after, kind) => {
  device.permission.mockResolvedValue({ granted: false, canAskAgain: before });
  device.askPermission.mockResolvedValue({ granted: false, canAskAgain: after });
  await expect(locateMe()).rejects.toMatchObject({ kind });
  // A refusal isn't remembered: the next call asks again and succeeds.
  device.askPermission.mockResolvedValue({ granted: true, canAskAgain: true });
  expect(await locateMe()).toMatchObject({ stale: false });
});

test('locateMe has the system offer to switch location on', async () => {
  device.isOn.mockResolvedValue(false);
  expect(await locateMe()).toMatchObject({ stale: false });
  // The error has no known code, so 'services-off' can only come from the `catch` in
  // `ensureServices`.
  device.turnOn.mockRejectedValue(coded());
  await expect(locateMe()).rejects.toMatchObject({ kind: 'services-off' });
});

test.each([
  ['E_LOCATION_SETTINGS_UNSATISFIED', 'services-off'],
  ['E_NO_PERMISSIONS', 'denied'],
  ['E_LOCATION_TIMEOUT', 'timeout'],
  [undefined, 'unavailable'],
])('toLocationFailure turns the code %s into %s', (code, kind) => {
  expect(toLocationFailure(coded(code)).kind).toBe(kind);
  expect(toLocationFailure(null)).toBeInstanceOf(LocationFailure);
});
