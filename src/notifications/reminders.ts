import { serial } from '@/lib/serial';
import { getPreferences } from '@/locale/preferences';
import { notifications } from '@/platform/notifications';

import { CHANNEL_QUIET, ensureChannels } from './channels';
import { inQuietHours } from './quietHours';

/** Every reminder of a task or appointment begins with it, whoever it is for. */
export const REMINDER_PREFIX = 'tavrio-reminder:';

/** Reminders are brought up to date one change after another. */
export const reminderQueue = serial();

let cancellations = 0;

/** True until the next cancellation: a change that was asked for before it must do nothing. */
export function untilCancelled(): () => boolean {
  const mine = cancellations;
  return () => mine === cancellations;
}

/** Takes every reminder off the device, for a change of account. */
export async function cancelPrivateReminders(): Promise<void> {
  cancellations++;
  await reminderQueue(() => undefined);
  for (const { id } of await scheduledReminders()) await notifications.cancel(id);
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

/** After a change of the quiet hours: reminders due in them are silent, the others ring. */
export function refreshQuietReminders(): Promise<void> {
  return reminderQueue(async () => {
    await ensureChannels();
    for (const { id, title, body, data } of await scheduledReminders()) {
      const at = Number(data?.at);
      const silent = inQuietHours(at, getPreferences());
      if (!(at > Date.now()) || silent === Boolean(data?.silent)) continue;
      await notifications.cancel(id);
      await notifications.schedule(id, new Date(at), {
        title,
        body,
        data: { ...data, silent },
        ...(silent ? { channel: CHANNEL_QUIET } : { channel: CHANNEL_REMINDERS, sound: 'default' }),
      });
    }
  });
}

const CHANNEL_REMINDERS = 'tavrio-reminders';

const scheduledReminders = async () =>
  (await notifications.scheduled()).filter(({ id }) => id.startsWith(REMINDER_PREFIX));
