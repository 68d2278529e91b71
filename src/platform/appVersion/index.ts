/*
 * Takes the installed app's version from Expo; a missing build version becomes 0, then null.
 */
import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';

import type { AppVersion } from './types';

const code = Number(nativeBuildVersion);

export const appVersion: AppVersion = {
  name: nativeApplicationVersion,
  code: Number.isSafeInteger(code) && code > 0 ? code : null,
};
