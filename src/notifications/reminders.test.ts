import { setPreferences } from '@/locale/preferences';
import { notifications } from '@/platform/notifications';
import type { Notice } from '@/platform/notifications/types';

import {
  cancelPrivateReminders,
  enableReminders,
  refreshQuietReminders,
  reminderQueue,
  untilCancelled,
} from './reminders';

const mockScheduled = new Map<string, Notice>();
const mockAsk = jest.fn();

jest.mock('@/platform/notifications', () => ({
  notifications: {
    schedule: async (id: string, _at: Date, notice: Notice) => void mockScheduled.set(id, notice),
    scheduled: async () => [...mockScheduled].map(([id, notice]) => ({ id, ...notice })),
    cancel: async (id: string) => void mockScheduled.delete(id),
    createChannel: async () => {},
    askPermission: () => mockAsk(),
  },
}));

const schedule = (id: string, data = {}) =>
  notifications.schedule(id, new Date(), { title: '', body: '', data });

beforeEach(() => mockScheduled.clear());

test('a cancellation takes every reminder, also one that is still being scheduled', async () => {
  await schedule('tavrio-app-update');
  await schedule('tavrio-reminder:live:1:studio:task-1');
  void reminderQueue(() => schedule('tavrio-reminder:live:1:studio:task-2'));
  reminderQueue(() => Promise.reject(new Error('refused'))).catch(() => undefined);
  const wanted = untilCancelled();
  await cancelPrivateReminders();
  expect([...mockScheduled.keys()]).toEqual(['tavrio-app-update']);
  expect(wanted()).toBe(false);
});

test('reminders follow the quiet hours; those that are over or unreadable stay', async () => {
  const tonight = new Date();
  tonight.setDate(tonight.getDate() + 1);
  tonight.setHours(23, 0, 0, 0);
  await schedule('tavrio-reminder:a', { at: tonight.getTime(), route: '/studio' });
  await schedule('tavrio-reminder:b', { at: 5 });
  await schedule('tavrio-reminder:c', { at: 'soon' });

  await setPreferences({ quietEnabled: true, quietStart: 22, quietEnd: 8 });
  await refreshQuietReminders();
  const silent = { channel: 'tavrio-quiet', data: { silent: true, route: '/studio' } };
  expect(mockScheduled.get('tavrio-reminder:a')).toMatchObject(silent);
  expect(mockScheduled.get('tavrio-reminder:b')?.channel).toBeUndefined();
  expect(mockScheduled.get('tavrio-reminder:c')?.channel).toBeUndefined();

  await setPreferences({ quietEnabled: false });
  await refreshQuietReminders();
  const loud = { channel: 'tavrio-reminders', sound: 'default', data: { silent: false } };
  expect(mockScheduled.get('tavrio-reminder:a')).toMatchObject(loud);
});

test('without permission there are no reminders', async () => {
  mockAsk.mockResolvedValue({ granted: false });
  await expect(enableReminders()).rejects.toThrow('لم تسمح بإشعارات الجهاز');
});
