import { bundledOrigin } from '@/core/build';
import { loadToken } from '@/core/token';
import { readPreferences } from '@/locale/preferences';
import { appActivity } from '@/platform/appState';
import { backgroundTasks } from '@/platform/backgroundTask';
import { notifications } from '@/platform/notifications';

import { foregroundRule } from './activeRoute';
import { announceNew, fetchInbox, ownerOf } from './announce';
import { fcmActive } from './pushRegistration';
import { inQuietHours } from './quietHours';

const INBOX_TASK = 'tavrio-inbox-check';

// Both must stand before the system calls on them, whatever it has started the app for.
backgroundTasks.define(INBOX_TASK, runInboxCheck);
notifications.setForegroundRule(foregroundRule);

const EVERY_MINUTES = 15;
const TIMEOUT_MS = 20_000;

/** For as long as somebody is signed in. Neither of the two ever fails. */
export const registerInboxTask = (): Promise<void> =>
  backgroundTasks.register(INBOX_TASK, EVERY_MINUTES).catch(() => undefined);

export const unregisterInboxTask = (): Promise<void> =>
  backgroundTasks.unregister(INBOX_TASK).catch(() => undefined);

/** Announces what has reached the inbox while the app was away. */
export async function runInboxCheck(): Promise<void> {
  if (appActivity.isActive()) return;
  const origin = bundledOrigin();
  const token = await loadToken();
  if (!token) return;
  const preferences = await readPreferences();
  const page = await fetchInbox(origin, TIMEOUT_MS);
  await announceNew(page, {
    owner: ownerOf(origin, token),
    show: !(await fcmActive()),
    quiet: inQuietHours(Date.now(), preferences),
  });
}
