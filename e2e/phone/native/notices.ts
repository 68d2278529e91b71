import type { Memory, Notice } from './memory';

/** A notification as Android returns it to the app. */
const noticeOf = (identifier: string, content: Notice) => ({
  date: 0,
  request: { identifier, content, trigger: null },
});

/** Fakes of Expo's native modules for notifications. `tray` holds the notifications that are shown. */
export function noticeModules({ tray, tap, notices }: Pick<Memory, 'tray' | 'tap' | 'notices'>) {
  // After the second refusal Android doesn't ask again.
  const getPermissionsAsync = async () => ({
    granted: notices.allowed,
    canAskAgain: notices.refusals < 2,
    status: notices.allowed ? 'granted' : 'denied',
  });
  return {
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync,
      requestPermissionsAsync() {
        if (!notices.allowed) notices.refusals++;
        return getPermissionsAsync();
      },
    },
    ExpoNotificationScheduler: {
      async scheduleNotificationAsync(id: string, content: Notice, trigger: object | null) {
        // Scheduled notifications never appear: the tests are too short for them.
        if (!trigger || !('type' in trigger) || trigger.type === 'channel') tray.set(id, content);
        return id;
      },
      getAllScheduledNotificationsAsync: async () => [],
    },
    ExpoNotificationPresenter: {
      getPresentedNotificationsAsync: async () =>
        [...tray].map(([id, notice]) => noticeOf(id, notice)),
      dismissNotificationAsync: async (id: string) => void tray.delete(id),
    },
    ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'push address' },
    ExpoNotificationsEmitter: {
      getLastNotificationResponse: () =>
        tap.on && {
          actionIdentifier: 'default',
          notification: noticeOf(tap.on.id, tap.on.content),
        },
      clearLastNotificationResponse: () => void (tap.on = null),
    },
  };
}
