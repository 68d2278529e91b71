import type { Memory, Notice } from './memory';

/** A notice as the system hands it back to the app. */
const noticeOf = (identifier: string, content: Notice) => ({
  date: 0,
  request: { identifier, content, trigger: null },
});

/** The phone's tray, for an app that its owner lets use it. */
export function noticeModules({ tray, tap, notices }: Pick<Memory, 'tray' | 'tap' | 'notices'>) {
  // The second refusal is for good.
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
        // What waits for its time never comes: the tests are short.
        if (!trigger || !('type' in trigger) || trigger.type === 'channel') tray.set(id, content);
        return id;
      },
      getAllScheduledNotificationsAsync: async () => [],
    },
    ExpoNotificationPresenter: {
      getPresentedNotificationsAsync: async () => [...tray].map(([id, one]) => noticeOf(id, one)),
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
