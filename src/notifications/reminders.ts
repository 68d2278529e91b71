import { serial } from '@/lib/serial';
import { notifications } from '@/platform/notifications';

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
  for (const id of await notifications.scheduledIds()) {
    if (id.startsWith(REMINDER_PREFIX)) await notifications.cancel(id);
  }
}
