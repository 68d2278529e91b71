import type { DataMode } from '@/core/settings';
import { serial } from '@/lib/serial';
import { getPreferences } from '@/locale/preferences';
import { translate } from '@/locale/translate';
import { notifications } from '@/platform/notifications';
import type { KeptNotice } from '@/platform/notifications/types';

import { CHANNEL_QUIET, ensureChannels } from './channels';
import { inQuietHours } from './quietHours';
import type { DeviceReminder } from './reminderPlans';

/** The ids of all reminders begin with this, whichever account they belong to. */
const REMINDER_PREFIX = 'tavrio-reminder:';

/** Runs the changes of reminders one after another. */
const reminderQueue = serial();

let cancellations = 0;

/**
 * Returns a function that returns true until the next cancellation. Changes that were requested before a
 * cancellation must do nothing.
 */
function untilCancelled(): () => boolean {
  const count = cancellations;
  return () => count === cancellations;
}

/** Removes all reminders from the phone: when they are turned off, and when the account changes. */
export function cancelAllReminders(): Promise<void> {
  cancellations++;
  return reminderQueue(async () => {
    for (const { id } of await scheduledReminders()) await notifications.cancel(id);
  });
}

/** Asks for the notification permission. Rejects with a text for the user if it is refused. */
export async function enableReminders(): Promise<void> {
  await notifications.createChannel({
    id: CHANNEL_REMINDERS,
    name: 'مواعيد ومهام تافريو',
    importance: 'default',
  });
  const { granted } = await notifications.askPermission();
  if (!granted) throw new Error('لم تسمح بإشعارات الجهاز. يمكنك تفعيلها من إعداداته.');
}

/** The document that reminders come from, and its user. */
export interface ReminderSource {
  userId: number;
  mode: DataMode;
  document: 'studio' | 'specialists';
}

/**
 * Replaces the reminders of one document, or removes them unless `enabled`. Unchanged ones aren't touched.
 */
export function syncDeviceReminders(
  { userId, mode, document }: ReminderSource,
  reminders: readonly DeviceReminder[],
  enabled: boolean,
): Promise<void> {
  const isWanted = untilCancelled();
  return reminderQueue(async () => {
    if (!isWanted()) return;
    await ensureChannels();
    const prefix = `${REMINDER_PREFIX}${mode}:${userId}:${document}:`;
    const plannedReminders = (enabled ? reminders : []).map(({ id, at, route }) => ({
      id: prefix + id,
      ...TEXTS,
      data: { route, at, silent: isSilent(at) },
    }));
    const unchangedIds = new Set<string>();
    for (const { id, data } of await scheduledReminders()) {
      if (!id.startsWith(prefix)) continue;
      const planned = plannedReminders.find((reminder) => reminder.id === id)?.data;
      const isUnchanged =
        planned && planned.at === data?.at && planned.silent === Boolean(data.silent);
      if (isUnchanged) unchangedIds.add(id);
      else await notifications.cancel(id);
    }
    if (!enabled || !(await notifications.permission()).granted) return;
    for (const reminder of plannedReminders) {
      if (!isWanted()) return;
      if (!unchangedIds.has(reminder.id)) await schedule(reminder);
    }
  });
}

/** Schedules all reminders again: those due in the quiet hours silently, the others with sound. */
export function rescheduleReminders(): Promise<void> {
  return reminderQueue(async () => {
    await ensureChannels();
    for (const { id, title, body, data } of await scheduledReminders()) {
      const time = Number(data?.at);
      if (!(time > Date.now())) continue;
      await schedule({ id, title, body, data: { ...data, at: time, silent: isSilent(time) } });
    }
  });
}

const CHANNEL_REMINDERS = 'tavrio-reminders';

/** Anybody can read these on a locked phone, so they never say what is due. */
const TEXTS = {
  title: 'تذكير من تافريو',
  body: 'لديك موعد أو مهمة قريبة. افتح التطبيق للتفاصيل.',
};

const isSilent = (time: number) => inQuietHours(time, getPreferences());

const scheduledReminders = async () =>
  (await notifications.listScheduled()).filter(({ id }) => id.startsWith(REMINDER_PREFIX));

function schedule({
  id,
  title,
  body,
  data,
}: KeptNotice & { data: { at: number; silent: boolean } }): Promise<void> {
  return notifications.schedule(id, new Date(data.at), {
    title: translate(title),
    body: translate(body),
    data,
    ...(data.silent
      ? { channel: CHANNEL_QUIET }
      : { channel: CHANNEL_REMINDERS, sound: 'default' }),
  });
}
