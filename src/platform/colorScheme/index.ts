/*
 * Reads, watches and overrides the phone's light or dark mode through React Native's `Appearance`;
 * any scheme but 'dark' counts as light.
 */
import { Appearance } from 'react-native';

import type { ColorSchemeSetting } from './types';

export const colorScheme: ColorSchemeSetting = {
  isDark: () => Appearance.getColorScheme() === 'dark',
  onChange(listener) {
    const subscription = Appearance.addChangeListener((preferences) =>
      listener(preferences.colorScheme === 'dark'),
    );
    return () => subscription.remove();
  },
  override: (scheme) => Appearance.setColorScheme(scheme),
};
