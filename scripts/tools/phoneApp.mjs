import path from 'node:path';

import { ensureApp } from './builtApp.mjs';
import { build } from './run.mjs';

/** The server of the builds that are only tested and measured: nobody lives there. */
export const testServer = { EXPO_PUBLIC_TAVRIO_ORIGIN: 'https://tavrio.example' };

/** The Android version as code that node can run too: the same that becomes the phone's bytecode. */
export const ensurePhoneApp = () =>
  ensureApp(
    path.join(build, 'phone'),
    'Building the app for Android',
    ['-p', 'android', '--no-bytecode', '--no-minify'],
    testServer,
  );
