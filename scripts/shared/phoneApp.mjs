import path from 'node:path';

import { ensureApp } from './builtApp.mjs';
import { buildFolder } from './run.mjs';

/** An invented address, for builds that are only tested and measured. */
export const testServer = { EXPO_PUBLIC_TAVRIO_ORIGIN: 'https://tavrio.example' };

/** Builds the Android app as code that node can run. The phone's bytecode is made from the same code. */
export const ensurePhoneApp = () =>
  ensureApp(
    path.join(buildFolder, 'phone'),
    'Building the app for Android',
    ['-p', 'android', '--no-bytecode', '--no-minify'],
    testServer,
  );
