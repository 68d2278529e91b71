import { router } from 'expo-router';
import { useEffect } from 'react';

import { Api } from '@/core/marketApi';
import { API_URL } from '@/core/settings';
import { currentToken } from '@/core/token';
import { openUpdateDownload } from '@/core/update';
import { readInboxChange } from '@/core/wire/notification';
import { safeRoute } from '@/kit/frames/links';
import { notifications } from '@/platform/notifications';

import { ownerOf } from './announce';
import { withBadge } from './badge';

type Payload = Record<string, unknown>;

/**
 * Opens the page of a tapped notification. A tap before the sign-in waits. Nothing else may listen for taps.
 */
export function useNotificationTaps(signedIn: boolean): void {
  useEffect(() => {
    const takeTap = () => notifications.takeTap((data) => openTap(data, signedIn));
    takeTap();
    return notifications.onTap(takeTap);
  }, [signedIn]);
}

/** Handles a tap. Returns false if it is of an unknown kind or has to wait for the sign-in. */
export function openTap(data: Payload, signedIn: boolean): boolean {
  if (data.appUpdate === '1') {
    void openUpdateDownload(data.url);
    return true;
  }
  if (!signedIn) return false;
  // The notification was posted for somebody who has signed out since.
  if (data.owner !== undefined && data.owner !== ownerOf(API_URL, currentToken())) return true;
  if (data.inbox === '1') {
    markRead(data.id);
    openInboxRoute(data.route);
    return true;
  }
  if (data.remote === '1' || data.remote === 1) {
    openInboxRoute(data.route);
    return true;
  }
  if (typeof data.route === 'string' && REMINDER_ROUTES.includes(data.route)) {
    router.push(data.route);
    return true;
  }
  return false;
}

/** Opens the screen that a notification leads to. Returns false if the app has no such screen. */
export function openNotificationRoute(address: unknown): boolean {
  const route = safeRoute(address);
  if (!route) return false;
  // Searches open on the home tab.
  router.push(route.replace(/^\/\(tabs\)\/search(?=\?|$)/, '/(tabs)'));
  return true;
}

const REMINDER_ROUTES = [
  '/workspace',
  '/workspace?section=daily',
  '/studio',
  '/specialists?section=appointments',
  '/specialists?section=services',
];

function openInboxRoute(route: unknown): void {
  if (!openNotificationRoute(route)) router.push('/notifications');
}

function markRead(rawId: unknown): void {
  const id = Number(rawId);
  if (!Number.isSafeInteger(id) || id <= 0) return;
  withBadge(() => Api.readNotifications(id).then(readInboxChange)).catch(() => undefined);
}
