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
    return { granted, canAskAgain, onlyArea: android?.accuracy === 'coarse' };
  },
  servicesOn: () => hasServicesEnabledAsync(),
  turnOn: () => enableNetworkProviderAsync().catch(renamed),
  async lastKnown(maxAge) {
    const found = await getLastKnownPositionAsync({ maxAge }).catch(renamed);
    return found && positionOf(found);
  },
  async current(accuracy) {
    const found = await getCurrentPositionAsync({
      accuracy: accuracy === 'high' ? Accuracy.High : Accuracy.Balanced,
      mayShowUserSettingsDialog: true,
    }).catch(renamed);
    return positionOf(found);
  },
};

function positionOf({ coords }: LocationObject): Position {
  return { lat: coords.latitude, lng: coords.longitude };
}

/** Renames the codes of expo-location: the app expects "E_LOCATION_…" in place of "ERR_LOCATION_…". */
function renamed(failure: unknown): never {
  if (failure instanceof Error && 'code' in failure) {
    const code = String(failure.code).replace(/^ERR_/, 'E_');
    throw Object.assign(new Error(failure.message, { cause: failure }), { code });
  }
  throw failure;
}
