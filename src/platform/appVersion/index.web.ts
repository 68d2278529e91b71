import Constants from 'expo-constants';

import type { AppVersion } from './types';

/** The browser version has the version code 1, so that it is offered an update. */
export const appVersion: AppVersion = {
  name: Constants.expoConfig?.version ?? null,
  code: 1,
};
