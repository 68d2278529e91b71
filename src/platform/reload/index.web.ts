/*
 * Restarts the app in a browser by reloading the page; the `reason` isn't used here.
 */
import type { ReloadApp } from './types';

export const reloadApp: ReloadApp = async () => window.location.reload();
