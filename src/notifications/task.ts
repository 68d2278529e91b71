import { bundledOrigin } from '@/core/build';
import { loadToken } from '@/core/token';
import { restorePreferences } from '@/locale/preferences';
import { appActivity } from '@/platform/appState';
import { backgroundTasks } from '@/platform/backgroundTask';
import { notifications } from '@/platform/notifications';

import { foregroundRule } from './activeRoute';
import { announceNew, fetchInbox, ownerOf } from './announce';
import { fcmActive } from './pushRegistration';
import { inQuietHours } from './quietHours';

const INBOX_TASK = 'tavrio-inbox-check';

// Both must be set as soon as the code loads: Android may start the app only to call them.
backgroundTasks.define(INBOX_TASK, runInboxCheck);
notifications.setForegroundRule(foregroundRule);

const EVERY_MINUTES = 15;
const TIMEOUT_MS = 20_000;

/** Lets Android run the inbox check while somebody is signed in. Never fails. */
export const registerInboxTask = (): Promise<void> =>
  backgroundTasks.register(INBOX_TASK, EVERY_MINUTES).catch(() => undefined);

export const unregisterInboxTask = (): Promise<void> =>
  backgroundTasks.unregister(INBOX_TASK).catch(() => undefined);

/** Announces new inbox entries while the app is in the background. */
export async function runInboxCheck(): Promise<void> {
  if (appActivity.isActive()) return;
  const origin = bundledOrigin();
  const token = await loadToken();
  if (!token) return;
  const preferences = await restorePreferences();
  const page = await fetchInbox(origin, TIMEOUT_MS);
  await announceNew(page, {
    owner: ownerOf(origin, token),
    show: !(await fcmActive()),
    quiet: inQuietHours(Date.now(), preferences),
  });
}
