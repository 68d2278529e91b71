/*
 * Answers the location functions through the browser's geolocation and gives its failures the
 * app's codes. A successful `current` stores its reading in `lastReading`, from which `lastKnown`
 * answers without asking the browser, so that returns null until a first reading has succeeded.
 */
import type { DeviceLocation, Position } from './types';

/** The app's error codes, in the order of the browser's error numbers. */
const CODES = [
  'E_LOCATION_UNAVAILABLE',
  'E_LOCATION_UNAUTHORIZED',
  'E_LOCATION_UNAVAILABLE',
  'E_LOCATION_TIMEOUT',
];

let lastReading: { position: Position; at: number } | null = null;

export const deviceLocation: DeviceLocation = {
  async permission() {
    const { state } = await navigator.permissions.query({ name: 'geolocation' });
    return { granted: state === 'granted', canAskAgain: state !== 'denied' };
  },
  // A browser asks for permission only when the page requests a position.
  async askPermission() {
    // Only a refusal counts as one: after a timeout or an unavailable position, `granted` is still
    // true.
    const refused = await deviceLocation.current('balanced').then(
      () => false,
      ({ code }: { code: string }) => code === 'E_LOCATION_UNAUTHORIZED',
    );
    // The query comes after the user's answer, so `canAskAgain` takes it into account. `granted`
    // must stand last to replace the queried one.
    return { ...(await deviceLocation.permission()), granted: !refused };
  },
  isOn: async () => 'geolocation' in navigator,
  async turnOn() {
    if (await deviceLocation.isOn()) return;
    throw locationError('E_LOCATION_SERVICES_DISABLED', 'This browser tells no position.');
  },
  // Without a limit a reading of any age will do; with 30,000 ms, one from a minute ago gives
  // null.
  lastKnown: async (maxAgeMs = Infinity) =>
    lastReading && Date.now() - lastReading.at <= maxAgeMs ? lastReading.position : null,
  current: (accuracy) =>
    new Promise((resolve, reject) =>
      navigator.geolocation.getCurrentPosition(
        ({ coords, timestamp }) => {
          lastReading = {
            position: { lat: coords.latitude, lng: coords.longitude },
            at: timestamp,
          };
          resolve(lastReading.position);
        },
        ({ code, message }) => reject(locationError(CODES[code] ?? CODES[0]!, message)),
        { enableHighAccuracy: accuracy === 'high' },
      ),
    ),
};

function locationError(code: string, message: string): Error {
  return Object.assign(new Error(message), { code });
}
