import { bundledOrigin } from '@/core/build';
import { loadToken } from '@/core/token';
import { isRecord } from '@/lib/collections';
import { appActivity } from '@/platform/appState';
import { backgroundTasks } from '@/platform/backgroundTask';
import { notifications } from '@/platform/notifications';
import { secureStore } from '@/platform/secureStore';

import { foregroundRule } from './activeRoute';
import { announceNew, fetchInbox, ownerOf } from './announce';
import { pushActive } from './push';
import { inQuietHours } from './quietHours';

export const INBOX_TASK = 'tavrio-inbox-check';

// Both must stand before the system calls on them, whatever it has started the app for.
backgroundTasks.define(INBOX_TASK, runInboxCheck);
notifications.setForegroundRule(foregroundRule);

const TIMEOUT_MS = 20_000;

/** Announces what has reached the inbox while the app was away. */
export async function runInboxCheck(): Promise<void> {
  if (appActivity.isActive()) return;
  const origin = bundledOrigin();
  const token = await loadToken();
  if (!origin || !token) return;
  const page = await fetchInbox(origin, TIMEOUT_MS);
  const [show, quiet] = [!(await pushActive()), await quietNow()];
  await announceNew(page, { owner: ownerOf(origin, token), show, quiet });
}

/** In the background nothing has loaded the preferences, and loading them may restart the app. */
async function quietNow(): Promise<boolean> {
  try {
    const stored: unknown = JSON.parse((await secureStore.get('zelqa.preferences.v3')) ?? '{}');
    if (!isRecord(stored)) return false;
    return inQuietHours(Date.now(), {
      quietEnabled: stored.quietEnabled === true,
      quietStart: hourOr(22, stored.quietStart),
      quietEnd: hourOr(8, stored.quietEnd),
    });
  } catch {
    return false;
  }
}

const hourOr = (usual: number, value: unknown) =>
  Number.isInteger(value) && (value as number) >= 0 && (value as number) < 24
    ? (value as number)
    : usual;
