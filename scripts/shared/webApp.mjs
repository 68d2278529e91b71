/*
 * Keeps the browser build in `web` under the build folder, through `ensureApp`.
 */
import path from 'node:path';

import { ensureApp } from './builtApp.mjs';
import { buildFolder } from './run.mjs';

export const ensureWebApp = () =>
  ensureApp(path.join(buildFolder, 'web'), 'Building the app for the browser', ['-p', 'web']);
