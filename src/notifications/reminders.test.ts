import { notifications } from '@/platform/notifications';

import { cancelPrivateReminders, reminderQueue, untilCancelled } from './reminders';

jest.mock('@/platform/notifications', () => {
  const scheduled = new Set<string>();
  return {
    notifications: {
      schedule: async (id: string) => void scheduled.add(id),
      scheduledIds: async () => [...scheduled],
      cancel: async (id: string) => void scheduled.delete(id),
    },
  };
});

const schedule = (id: string) => notifications.schedule(id, new Date(), { title: '', body: '' });

test('a cancellation takes every reminder, also one that is still being scheduled', async () => {
  await schedule('tavrio-app-update');
  await schedule('tavrio-reminder:live:1:studio:task-1');
  void reminderQueue(() => schedule('tavrio-reminder:live:1:studio:task-2'));
  reminderQueue(() => Promise.reject(new Error('refused'))).catch(() => undefined);
  const wanted = untilCancelled();
  await cancelPrivateReminders();
  expect(await notifications.scheduledIds()).toEqual(['tavrio-app-update']);
  expect(wanted()).toBe(false);
});
