import { Linking } from 'react-native';

import type { Links } from './types';

export const links: Links = {
  open: (address) => Linking.openURL(address),
  leaveFor: (address) => Linking.openURL(address),
  openAppSettings: () => Linking.openSettings(),
  openLocationSettings: () => Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS'),
  initial: () => Linking.getInitialURL(),
  onOpen(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
