import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { StudioState } from '@/core/wire/studio/document';
import { timeOf, timeOnDay } from '@/lib/dates';

/** A reminder that the phone shows at its time, without the server. */
export interface DeviceReminder {
  /** Unique within its document. */
  id: string;
  at: number;
  /** Path that a tap opens. */
  route: string;
}

/** Reminders of open tasks and recurring orders. */
export const studioReminders = (
  { hub: { tasks }, recurring }: Pick<StudioState, 'hub' | 'recurring'>,
  now = Date.now(),
): DeviceReminder[] =>
  soonest(now, [
    ...tasks
      .filter(({ done, archived, remind }) => !done && !archived && remind)
      .map(({ id, due }) => reminder(`task-${id}`, due, '/workspace?section=daily')),
    ...recurring
      .filter(({ active }) => active)
      .map(({ id, next }) => reminder(`repeat-${id}`, timeOnDay(next, '09:00'), '/studio')),
  ]);

/** Reminders of confirmed appointments, and of visits for device repairs. */
export const specialistReminders = (
  { appointments, services }: Pick<SpecialistsState, 'appointments' | 'services'>,
  now = Date.now(),
): DeviceReminder[] =>
  soonest(now, [
    ...appointments
      .filter(({ status }) => status === 'confirmed')
      .map(({ id, at }) => reminder(`appointment-${id}`, at, '/specialists?section=appointments')),
    ...services
      .filter(({ status }) => status !== 'completed' && status !== 'cancelled')
      .map(({ id, appointment }) =>
        reminder(`service-${id}`, appointment?.at, '/specialists?section=services'),
      ),
  ]);

const MAX_REMINDERS = 25;

/** Without a time it gets 0, and `soonest` drops it. */
const reminder = (id: string, time: string | number | null | undefined, route: string) => ({
  id,
  at: timeOf(time) ?? 0,
  route,
});

/** Returns the next reminders. Phones limit the number of an app's alarms. */
const soonest = (now: number, reminders: DeviceReminder[]) =>
  reminders
    .filter(({ at }) => at > now)
    .sort((a, b) => a.at - b.at)
    .slice(0, MAX_REMINDERS);
