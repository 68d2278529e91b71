/*
 * Asks `expo-location` for permissions and positions and reduces its answers to the app's own
 * types. Failures of `turnOn`, `lastKnown` and `current` pass through `throwRenamed`, so callers
 * can compare their codes with the ones the browser's version uses.
 */
import {
  Accuracy,
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  hasServicesEnabledAsync,
  requestForegroundPermissionsAsync,
  type LocationObject,
} from 'expo-location';

import type { DeviceLocation, Position } from './types';

export const deviceLocation: DeviceLocation = {
  permission: () => getForegroundPermissionsAsync(),
  async askPermission() {
    const { granted, canAskAgain, android } = await requestForegroundPermissionsAsync();
    // True only if Android reports "coarse"; without Android's details it is false.
    return { granted, canAskAgain, isApproximate: android?.accuracy === 'coarse' };
  },
  isOn: () => hasServicesEnabledAsync(),
  turnOn: () => enableNetworkProviderAsync().catch(throwRenamed),
  async lastKnown(maxAge) {
    const location = await getLastKnownPositionAsync({ maxAge }).catch(throwRenamed);
    // Null, when no known position is recent enough, is passed on.
    return location && positionOf(location);
  },
  async current(accuracy) {
    const location = await getCurrentPositionAsync({
      accuracy: accuracy === 'high' ? Accuracy.High : Accuracy.Balanced,
      mayShowUserSettingsDialog: true,
    }).catch(throwRenamed);
    return positionOf(location);
  },
};

function positionOf({ coords }: LocationObject): Position {
  return { lat: coords.latitude, lng: coords.longitude };
}

/** Renames the codes of expo-location: the app expects "E_LOCATION_…" in place of "ERR_LOCATION_…". */
function throwRenamed(failure: unknown): never {
  // "ERR_LOCATION_UNAVAILABLE" becomes "E_LOCATION_UNAVAILABLE"; a code without the prefix stays
  // the same. The first error is kept as `cause`, and a failure without a code is thrown on
  // unchanged.
  if (failure instanceof Error && 'code' in failure) {
    const code = String(failure.code).replace(/^ERR_/, 'E_');
    throw Object.assign(new Error(failure.message, { cause: failure }), { code });
  }
  throw failure;
}
