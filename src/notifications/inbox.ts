import { useEffect, useRef } from 'react';

import { API_URL } from '@/core/settings';
import { currentToken } from '@/core/token';
import { usePoll } from '@/kit/data/usePoll';
import type { Run } from '@/lib/latest';
import { getPreferences } from '@/locale/preferences';
import { appActivity } from '@/platform/appState';
import { notifications } from '@/platform/notifications';

import { getActiveRoute, setActiveRoute } from './activeRoute';
import { announceNew, clearSeenNotifications, fetchInbox, ownerOf } from './announce';
import { setUnreadCount, withBadge } from './badge';
import { ensureChannels } from './channels';
import { requestPermission } from './permission';
import { fcmActive } from './pushRegistration';
import { inQuietHours } from './quietHours';
import { rescheduleReminders } from './reminders';
import { useNotificationTaps } from './taps';
import { registerInboxTask, unregisterInboxTask } from './task';

interface InboxSituation {
  onboarded: boolean;
  userId: number | undefined;
  pathname: string;
}

/** Checks the inbox regularly while the app is open, and updates the badge and the phone's tray. */
export function useInboxNotifications(situation: InboxSituation): void {
  const { onboarded, userId, pathname } = situation;
  const lastUser = useRef<number>(undefined);

  useEffect(() => {
    setActiveRoute(pathname);
    const clearNotices = () => void clearNoticesOf(pathname).catch(() => undefined);
    clearNotices();
    return appActivity.onActive(clearNotices);
  }, [pathname]);

  // Must run before the first check, or it would reset the new count.
  useEffect(() => setUnreadCount(0), [userId]);
  const check = usePoll(checkInbox, { everyMs: POLL_MS, active: userId });
  useEffect(() => {
    const previousUser = lastUser.current;
    lastUser.current = userId;
    if (userId) return followInbox(check);
    if (previousUser) forgetInbox();
    return undefined;
  }, [userId, check]);

  useNotificationTaps(onboarded && !!userId);
}

/** Checks the inbox now, unless that has just happened. Called whenever the home screen is shown again. */
export function refreshInbox(): void {
  if (Date.now() - lastCheck >= REFRESH_GAP_MS) checkNow();
}

/** Removes an account's notifications from the phone's tray, and forgets a tap that wasn't handled yet. */
export async function clearPersonalNotifications(): Promise<void> {
  notifications.takeTap(isPersonal);
  for (const { id, data = {} } of await notifications.listShown()) {
    if (isPersonal(data)) await notifications.dismiss(id);
  }
}

/** Removes the notifications that lead to a page once this page is open. */
async function clearNoticesOf(route: string): Promise<void> {
  for (const { id, data } of await notifications.listShown()) {
    if (data?.route === route) await notifications.dismiss(id);
  }
}

/** All notifications belong to an account, except the one about a new version. */
const isPersonal = (data: Record<string, unknown>) => data.appUpdate !== '1';

const POLL_MS = 45_000;
const REFRESH_GAP_MS = 5000;
const ASK_AFTER_MS = 4000;

let checkNow = () => {};
let lastCheck = 0;

async function checkInbox(run: Run): Promise<void> {
  lastCheck = Date.now();
  const owner = ownerOf(API_URL, currentToken());
  const page = await withBadge(() => fetchInbox(API_URL));
  if (!run.current) return;
  const show = !(await fcmActive());
  if (!run.current) return;
  const quiet = inQuietHours(Date.now(), getPreferences());
  await announceNew(page, { owner, show, quiet, openRoute: getActiveRoute() });
}

function followInbox(check: () => void): () => void {
  ensureChannels().catch(() => undefined);
  void registerInboxTask();
  // After a force stop Android still lists the scheduled reminders but no longer shows them.
  rescheduleReminders().catch(() => undefined);
  checkNow = check;
  const timer = setTimeout(() => void requestPermission().catch(() => undefined), ASK_AFTER_MS);
  return () => {
    checkNow = () => {};
    clearTimeout(timer);
  };
}

function forgetInbox(): void {
  void unregisterInboxTask();
  void clearSeenNotifications();
  clearPersonalNotifications().catch(() => undefined);
}
