/*
 * Opens addresses and settings through React Native's `Linking`; the newest link is read and
 * cleared through `expo-linking`.
 */
import { clearInitialURL, getLinkingURL } from 'expo-linking';
import { Linking } from 'react-native';

import type { Links } from './types';

export const links: Links = {
  open: (address) => Linking.openURL(address),
  leaveFor: (address) => Linking.openURL(address),
  openAppSettings: () => Linking.openSettings(),
  // `sendIntent` works only on Android.
  openLocationSettings: () => Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS'),
  newest: () => getLinkingURL(),
  forgetNewest: () => clearInitialURL(),
};
