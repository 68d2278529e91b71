import Constants from 'expo-constants';

import type { AppVersion } from './types';

/** The preview plays the first build, so that a newer one can be offered to it. */
export const appVersion: AppVersion = {
  name: Constants.expoConfig?.version ?? null,
  code: 1,
};
