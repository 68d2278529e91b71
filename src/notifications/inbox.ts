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
import { setUnreadNotifications, withBadge } from './badge';
import { ensureChannels } from './channels';
import { mayNotify } from './permission';
import { fcmActive } from './pushRegistration';
import { inQuietHours } from './quietHours';
import { refreshQuietReminders } from './reminders';
import { useNotificationTaps } from './taps';
import { registerInboxTask, unregisterInboxTask } from './task';

interface InboxSituation {
  onboarded: boolean;
  userId: number | undefined;
  pathname: string;
}

/** Keeps the inbox, its badge and its notices going for as long as the app is open. */
export function useInboxNotifications(situation: InboxSituation): void {
  const { onboarded, userId, pathname } = situation;
  const lastUser = useRef<number>(undefined);

  useEffect(() => {
    setActiveRoute(pathname);
    const clear = () => void clearNoticesOf(pathname).catch(() => undefined);
    clear();
    return appActivity.onActive(clear);
  }, [pathname]);

  // Ahead of the first look: after it, this would take the new count away.
  useEffect(() => setUnreadNotifications(0), [userId]);
  const look = usePoll(lookIntoInbox, { every: POLL_MS, about: userId });
  useEffect(() => {
    const before = lastUser.current;
    lastUser.current = userId;
    if (userId) return followInbox(look);
    if (before) forgetInbox();
    return undefined;
  }, [userId, look]);

  useNotificationTaps(onboarded && !!userId);
}

/** Looks into the inbox now, as the home screen does whenever it comes back. */
export function refreshInbox(): void {
  if (Date.now() - lastLook >= REFRESH_GAP_MS) lookNow();
}

/** Takes what was meant for one account out of the phone's tray, and any tap on it not yet followed. */
export async function clearAppNotifications(): Promise<void> {
  notifications.takeTap(isPersonal);
  for (const { id, data = {} } of await notifications.shown()) {
    if (isPersonal(data)) await notifications.dismiss(id);
  }
}

/** Who has opened what a notice leads to needs it no longer, whichever way they came. */
async function clearNoticesOf(route: string): Promise<void> {
  for (const { id, data } of await notifications.shown()) {
    if (data?.route === route) await notifications.dismiss(id);
  }
}

/** All but the news of a new version. */
const isPersonal = (data: Record<string, unknown>) => data.appUpdate !== '1';

const POLL_MS = 45_000;
const REFRESH_GAP_MS = 5000;
const ASK_AFTER_MS = 4000;

let lookNow = () => {};
let lastLook = 0;

async function lookIntoInbox(run: Run): Promise<void> {
  lastLook = Date.now();
  const owner = ownerOf(API_URL, currentToken());
  const page = await withBadge(() => fetchInbox(API_URL));
  if (!run.current) return;
  const show = !(await fcmActive());
  if (!run.current) return;
  const quiet = inQuietHours(Date.now(), getPreferences());
  await announceNew(page, { owner, show, quiet, openRoute: getActiveRoute() });
}

function followInbox(look: () => void): () => void {
  ensureChannels().catch(() => undefined);
  void registerInboxTask();
  // After a forced stop the phone still lists them, and rings for none.
  refreshQuietReminders().catch(() => undefined);
  lookNow = look;
  const question = setTimeout(() => void mayNotify().catch(() => undefined), ASK_AFTER_MS);
  return () => {
    lookNow = () => {};
    clearTimeout(question);
  };
}

function forgetInbox(): void {
  void unregisterInboxTask();
  void clearSeenNotifications();
  clearAppNotifications().catch(() => undefined);
}
