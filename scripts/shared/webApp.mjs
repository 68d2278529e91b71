import path from 'node:path';

import { ensureApp } from './builtApp.mjs';
import { build } from './run.mjs';

export const ensureWebApp = () =>
  ensureApp(path.join(build, 'web'), 'Building the app for the browser', ['-p', 'web']);
