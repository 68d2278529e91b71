/** @jest-environment jsdom */
import { deviceLocation } from './index.web';

/**
 * The second callback of `getCurrentPosition`, with just the two fields that `deviceLocation`
 * reads.
 */
type OnError = (failure: { code: number; message: string }) => void;

const ask = jest.fn();
// The state is "prompt" in all tests, so `permission` reports that nothing is granted but that the
// app can ask again.
Object.assign(navigator, {
  geolocation: { getCurrentPosition: ask },
  permissions: { query: async () => ({ state: 'prompt' }) },
});

test.each([
  [1, 'E_LOCATION_UNAUTHORIZED'],
  [2, 'E_LOCATION_UNAVAILABLE'],
  [3, 'E_LOCATION_TIMEOUT'],
])('the browser’s error %i becomes %s', async (code, name) => {
  ask.mockImplementation((_, onError: OnError) => onError({ code, message: '' }));
  await expect(deviceLocation.current('balanced')).rejects.toMatchObject({ code: name });
});

test('askPermission grants nothing if the user closes the question without an answer', async () => {
  // Code 1 is a refusal, so `granted` is false, while the "prompt" state keeps `canAskAgain` true.
  ask.mockImplementation((_, onError: OnError) => onError({ code: 1, message: '' }));
  expect(await deviceLocation.askPermission()).toEqual({ granted: false, canAskAgain: true });
});

test('lastKnown returns no position older than asked for', async () => {
  const coords = { latitude: 30.04, longitude: 31.24 };
  // This reading is a minute old: too old for a limit of 30 seconds, but returned when no limit is
  // given.
  ask.mockImplementation((onSuccess) => onSuccess({ coords, timestamp: Date.now() - 60_000 }));
  // Must run first, as it stores the reading that `lastKnown` returns.
  await deviceLocation.current('high');
  expect(await deviceLocation.lastKnown(30_000)).toBeNull();
  expect(await deviceLocation.lastKnown()).toEqual({ lat: 30.04, lng: 31.24 });
});
