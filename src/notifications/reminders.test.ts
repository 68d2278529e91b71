/*
 * Runs the reminder functions against a map that plays the phone's list of scheduled
 * notifications. Scheduling and cancelling change the map, and the next call reads it back, just
 * as the code compares its plan with what the phone holds. The tests check the remaining ids, the
 * channel and sound of each notice, and how many writes were needed.
 */
import { setPreferences } from '@/locale/preferences';
import { notifications } from '@/platform/notifications';
import type { Notice } from '@/platform/notifications/types';

import {
  cancelAllReminders,
  enableReminders,
  rescheduleReminders,
  syncDeviceReminders,
  type ReminderSource,
} from './reminders';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockScheduled = new Map<string, Notice>();
const mockAsk = jest.fn();

jest.mock('@/platform/notifications', () => ({
  notifications: {
    schedule: jest.fn(
      async (id: string, _at: Date, notice: Notice) => void mockScheduled.set(id, notice),
    ),
    listScheduled: async () => [...mockScheduled].map(([id, notice]) => ({ id, ...notice })),
    cancel: jest.fn(async (id: string) => void mockScheduled.delete(id)),
    createChannel: async () => {},
    permission: async () => ({ granted: true }),
    // Wrapped in a function because the factory runs during the imports, before `mockAsk` has its
    // value.
    askPermission: () => mockAsk(),
  },
}));

const schedule = jest.mocked(notifications.schedule);
/**
 * Counts both kinds of change, so an equal count before and after proves that a sync left the
 * phone's list alone.
 */
const writes = () =>
  schedule.mock.calls.length + jest.mocked(notifications.cancel).mock.calls.length;

const STUDIO: ReminderSource = { userId: 1, mode: 'live', document: 'studio' };
const PREFIX = 'tavrio-reminder:live:1:studio:';

/**
 * A full hour on the device's clock, which the quiet hours also go by. Being tomorrow, it is still
 * ahead, as `rescheduleReminders` skips past times.
 */
function tomorrow(hour: number): number {
  const day = new Date();
  day.setDate(day.getDate() + 1);
  return day.setHours(hour, 0, 0, 0);
}

const task = (id: string, at = tomorrow(12)) => ({ id, at, route: '/studio' });

// Preferences outlive a test, so quiet hours are switched off again. `clearAllMocks` forgets the
// calls but keeps the implementations given to `jest.fn`.
beforeEach(async () => {
  mockScheduled.clear();
  jest.clearAllMocks();
  await setPreferences({ quietEnabled: false });
});

test('syncDeviceReminders schedules a document’s reminders and touches only those that changed', async () => {
  // The same reminder id in another document must stay apart. Only the prefix separates the two,
  // and this one has to survive every later sync of the studio document.
  await syncDeviceReminders({ ...STUDIO, document: 'specialists' }, [task('a')], true);
  await syncDeviceReminders(STUDIO, [task('a'), task('b')], true);
  expect(mockScheduled.get(`${PREFIX}a`)).toMatchObject({
    title: 'تذكير من تافريو',
    channel: 'tavrio-reminders',
    sound: 'default',
    data: { route: '/studio', at: tomorrow(12), silent: false },
  });

  const before = writes();
  await syncDeviceReminders(STUDIO, [task('a'), task('b')], true);
  expect(writes()).toBe(before);

  // Reminder a has a new time, so it is cancelled and scheduled again; b is missing from the new
  // list, so it is removed.
  await syncDeviceReminders(STUDIO, [task('a', tomorrow(13))], true);
  expect(mockScheduled.get(`${PREFIX}a`)?.data?.at).toBe(tomorrow(13));
  expect(mockScheduled.has(`${PREFIX}b`)).toBe(false);

  await syncDeviceReminders(STUDIO, [task('a')], false);
  expect([...mockScheduled.keys()]).toEqual(['tavrio-reminder:live:1:specialists:a']);
});

test('cancelAllReminders removes all reminders, including those being scheduled, but no later ones', async () => {
  await notifications.schedule('tavrio-app-update', new Date(), { title: '', body: '' });
  await syncDeviceReminders(STUDIO, [task('a')], true);
  // Not awaited, so that the cancellation arrives while this change is unfinished. It took its
  // count before the cancellation and must no longer schedule b. The sync for user 2 is requested
  // afterwards, so it keeps d.
  void syncDeviceReminders(STUDIO, [task('b')], true);
  const cancelled = cancelAllReminders();
  const next = syncDeviceReminders({ ...STUDIO, userId: 2 }, [task('d')], true);
  await cancelled;
  await next;
  expect([...mockScheduled.keys()]).toEqual([
    'tavrio-app-update',
    'tavrio-reminder:live:2:studio:d',
  ]);
});

test('reminders due in the quiet hours become silent; past and unreadable ones stay unchanged', async () => {
  await syncDeviceReminders(STUDIO, [task('a', tomorrow(23))], true);
  // The time 5 lies in 1970, and 'soon' becomes NaN, which is not later than now either. Both are
  // skipped and so get no channel.
  mockScheduled.set('tavrio-reminder:b', { title: '', body: '', data: { at: 5 } });
  mockScheduled.set('tavrio-reminder:c', { title: '', body: '', data: { at: 'soon' } });

  await setPreferences({ quietEnabled: true, quietStart: 22, quietEnd: 8 });
  await rescheduleReminders();
  const silent = { channel: 'tavrio-quiet', data: { silent: true, route: '/studio' } };
  expect(mockScheduled.get(`${PREFIX}a`)).toMatchObject(silent);
  // Checked separately because `toMatchObject` ignores properties that it isn't told about.
  expect(mockScheduled.get(`${PREFIX}a`)?.sound).toBeUndefined();
  expect(mockScheduled.get('tavrio-reminder:b')?.channel).toBeUndefined();
  expect(mockScheduled.get('tavrio-reminder:c')?.channel).toBeUndefined();

  await setPreferences({ quietEnabled: false });
  await rescheduleReminders();
  const loud = { channel: 'tavrio-reminders', sound: 'default', data: { silent: false } };
  expect(mockScheduled.get(`${PREFIX}a`)).toMatchObject(loud);
});

test('after a force stop, which silences the reminders, all are scheduled again', async () => {
  await syncDeviceReminders(STUDIO, [task('a')], true);
  schedule.mockClear();
  await rescheduleReminders();
  // Nothing about the reminder has changed, and a sync would skip it, but here it must be written
  // again. The empty object matches whatever the notice contains.
  expect(schedule.mock.calls).toMatchObject([[`${PREFIX}a`, new Date(tomorrow(12)), {}]]);
});

test('enableReminders fails without permission', async () => {
  mockAsk.mockResolvedValue({ granted: false });
  await expect(enableReminders()).rejects.toThrow('لم تسمح بإشعارات الجهاز');
});
