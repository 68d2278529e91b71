import { useEffect, useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import { message } from '@/kit/data/errors';
import { usePreferences } from '@/locale/preferences';

import type { DeviceReminder } from './reminderPlans';
import { syncDeviceReminders, type ReminderScope } from './reminders';

/**
 * Lets the phone remind of what a document says, each time a new one arrives. `plan` stays the same
 * function. Gives what went wrong with that, in words.
 */
export function useDeviceReminders<T>(
  scope: ReminderScope['scope'],
  state: T | null,
  plan: (state: T) => DeviceReminder[],
): string {
  const { userId, mode } = useSession(({ user, mode }) => ({ userId: user?.id, mode }));
  const enabled = usePreferences((preferences) => preferences.localReminders);
  const [fault, setFault] = useState('');
  useEffect(() => {
    if (!state || !userId) return;
    syncDeviceReminders({ userId, mode, scope }, plan(state), enabled)
      .then(() => setFault(''))
      .catch((failure: unknown) => setFault(message(failure)));
  }, [state, userId, mode, enabled, scope, plan]);
  return fault;
}
