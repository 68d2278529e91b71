import type { DataMode } from '@/core/settings';
import { serial } from '@/lib/serial';
import { getPreferences } from '@/locale/preferences';
import { translate } from '@/locale/translate';
import { notifications } from '@/platform/notifications';
import type { KeptNotice } from '@/platform/notifications/types';

import { CHANNEL_QUIET, ensureChannels } from './channels';
import { inQuietHours } from './quietHours';
import type { DeviceReminder } from './reminderPlans';

/** Every reminder of a task or appointment begins with it, whoever it is for. */
const REMINDER_PREFIX = 'tavrio-reminder:';

/** Reminders are brought up to date one change after another. */
const reminderQueue = serial();

let cancellations = 0;

/** True until the next cancellation: a change that was asked for before it must do nothing. */
function untilCancelled(): () => boolean {
  const mine = cancellations;
  return () => mine === cancellations;
}

/** Takes every reminder off the device, for a change of account. */
export function cancelPrivateReminders(): Promise<void> {
  cancellations++;
  return reminderQueue(async () => {
    for (const { id } of await scheduledReminders()) await notifications.cancel(id);
  });
}

/** Asks for what reminders need; rejects with a sentence when the person says no. */
export async function enableReminders(): Promise<void> {
  await notifications.createChannel({
    id: CHANNEL_REMINDERS,
    name: 'مواعيد ومهام تافريو',
    importance: 'default',
  });
  const { granted } = await notifications.askPermission();
  if (!granted) throw new Error('لم تسمح بإشعارات الجهاز. يمكنك تفعيلها من إعداداته.');
}

/** Which document reminders come from, and whose it is. */
export interface ReminderScope {
  userId: number;
  mode: DataMode;
  scope: 'studio' | 'specialists';
}

/**
 * Makes the reminders of one document those given here, or none unless `enabled`. What is there
 * already isn't touched.
 */
export function syncDeviceReminders(
  { userId, mode, scope }: ReminderScope,
  reminders: readonly DeviceReminder[],
  enabled: boolean,
): Promise<void> {
  const wanted = untilCancelled();
  return reminderQueue(async () => {
    if (!wanted()) return;
    await ensureChannels();
    const prefix = `${REMINDER_PREFIX}${mode}:${userId}:${scope}:`;
    const due = (enabled ? reminders : []).map(({ id, at, route }) => ({
      id: prefix + id,
      ...TEXTS,
      data: { route, at, silent: isSilent(at) },
    }));
    const kept = new Set<string>();
    for (const { id, data } of await scheduledReminders()) {
      if (!id.startsWith(prefix)) continue;
      const same = due.find((one) => one.id === id)?.data;
      if (same && same.at === data?.at && same.silent === Boolean(data.silent)) kept.add(id);
      else await notifications.cancel(id);
    }
    if (!enabled || !(await notifications.permission()).granted) return;
    for (const reminder of due) {
      if (!wanted()) return;
      if (!kept.has(reminder.id)) await schedule(reminder);
    }
  });
}

/** Sets all reminders of the phone's list again: those due in the quiet hours are silent, the others ring. */
export function refreshQuietReminders(): Promise<void> {
  return reminderQueue(async () => {
    await ensureChannels();
    for (const { id, title, body, data } of await scheduledReminders()) {
      const at = Number(data?.at);
      if (!(at > Date.now())) continue;
      await schedule({ id, title, body, data: { ...data, at, silent: isSilent(at) } });
    }
  });
}

const CHANNEL_REMINDERS = 'tavrio-reminders';

/** On a locked phone anybody can read them: they never say what is due. */
const TEXTS = {
  title: 'تذكير من تافريو',
  body: 'لديك موعد أو مهمة قريبة. افتح التطبيق للتفاصيل.',
};

const isSilent = (at: number) => inQuietHours(at, getPreferences());

const scheduledReminders = async () =>
  (await notifications.scheduled()).filter(({ id }) => id.startsWith(REMINDER_PREFIX));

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
