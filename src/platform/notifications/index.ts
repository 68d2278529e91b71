/*
 * Connects the app's notification interface to expo-notifications. Notices go out through
 * `contentOf` and come back from the system through `toKeptNotice`, so callers handle only the
 * app's own shapes. A tap takes two steps: `onTap` merely signals it, and `takeTap` then reads the
 * last response, which the system keeps until a handler accepts it. The module holds no state of
 * its own.
 */
import {
  addNotificationResponseReceivedListener,
  addPushTokenListener,
  AndroidImportance,
  cancelScheduledNotificationAsync,
  clearLastNotificationResponse,
  dismissNotificationAsync,
  getAllScheduledNotificationsAsync,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  getPresentedNotificationsAsync,
  requestPermissionsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
  unregisterForNotificationsAsync,
  type NotificationContentInput,
  type NotificationRequest,
} from 'expo-notifications';

import type { KeptNotice, Notice, Notifications } from './types';

const importances = {
  high: AndroidImportance.HIGH,
  default: AndroidImportance.DEFAULT,
  low: AndroidImportance.LOW,
};

export const notifications: Notifications = {
  permission: () => getPermissionsAsync(),
  askPermission: () => requestPermissionsAsync(),

  // A null `vibration` switches vibrating off, while a missing one sets neither of its two keys.
  async createChannel({ id, name, description, importance, sound, vibration, lightColor, badge }) {
    await setNotificationChannelAsync(id, {
      name,
      importance: importances[importance],
      // Android takes an undefined value for "none", not for its default.
      ...(description !== undefined && { description }),
      ...(sound !== undefined && { sound }),
      ...(vibration !== undefined && {
        enableVibrate: vibration !== null,
        vibrationPattern: vibration,
      }),
      ...(lightColor !== undefined && { lightColor }),
      ...(badge !== undefined && { showBadge: badge }),
    });
  },
  setForegroundRule(rule) {
    setNotificationHandler({
      async handleNotification({ request }) {
        // The rule gets an empty object if the notification has no data. With `show` false it
        // stays out of both the banner and the list.
        const { show, sound } = rule(request.content.data ?? {});
        return {
          shouldShowBanner: show,
          shouldShowList: show,
          shouldPlaySound: sound,
          shouldSetBadge: false,
        };
      },
    });
  },

  // Neither trigger has a date, so both deliver at once. The channel can only be named in the
  // trigger, hence the object when there is one.
  async present(id, notice) {
    await scheduleNotificationAsync({
      identifier: id,
      content: contentOf(notice),
      trigger: notice.channel ? { channelId: notice.channel } : null,
    });
  },
  async schedule(id, date, notice) {
    await scheduleNotificationAsync({
      identifier: id,
      content: contentOf(notice),
      trigger: {
        type: SchedulableTriggerInputTypes.DATE,
        date,
        ...(notice.channel && { channelId: notice.channel }),
      },
    });
  },
  async listScheduled() {
    return (await getAllScheduledNotificationsAsync()).map(toKeptNotice);
  },
  cancel: (id) => cancelScheduledNotificationAsync(id),
  // Shown notifications wrap the request that `toKeptNotice` needs; scheduled ones are such
  // requests already.
  async listShown() {
    return (await getPresentedNotificationsAsync()).map(({ request }) => toKeptNotice(request));
  },
  dismiss: (id) => dismissNotificationAsync(id),

  onTap(listener) {
    const subscription = addNotificationResponseReceivedListener(() => listener());
    return () => subscription.remove();
  },
  takeTap(handle) {
    const tap = getLastNotificationResponse();
    // A refused tap stays for the next call, and an accepted one is cleared so that it isn't
    // handled twice.
    if (tap && handle(tap.notification.request.content.data ?? {})) clearLastNotificationResponse();
  },

  async pushToken() {
    const { data } = await getDevicePushTokenAsync();
    // A token that isn't a string counts as none here, and `onPushToken` skips it.
    return typeof data === 'string' ? data : null;
  },
  dropPushToken: () => unregisterForNotificationsAsync(),
  onPushToken(listener) {
    const subscription = addPushTokenListener(({ data }) => {
      if (typeof data === 'string') listener(data);
    });
    return () => subscription.remove();
  },
};

function toKeptNotice({
  identifier,
  content: { title, body, data },
}: NotificationRequest): KeptNotice {
  return { id: identifier, title: title ?? '', body: body ?? '', ...(data && { data }) };
}

function contentOf({ title, body, data, color, sound }: Notice): NotificationContentInput {
  // Leaves out missing keys instead of passing undefined. `channel` isn't content: `present` and
  // `schedule` put it into the trigger.
  return { title, body, ...(data && { data }), ...(color && { color }), ...(sound && { sound }) };
}
