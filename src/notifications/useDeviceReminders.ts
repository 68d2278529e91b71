/*
 * Passes the reminders planned from a document's state to `syncDeviceReminders` whenever the
 * state, the user, the mode or the preference changes. The outcome comes back as text: a success
 * clears it, a failure fills it.
 */
import { useEffect, useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import { message } from '@/kit/data/errors';
import { usePreferences } from '@/locale/preferences';

import type { DeviceReminder } from './reminderPlans';
import { syncDeviceReminders, type ReminderSource } from './reminders';

/** Schedules a document's reminders. `plan` must stay the same function. Returns an error text, or ''. */
export function useDeviceReminders<T>(
  document: ReminderSource['document'],
  state: T | null,
  plan: (state: T) => DeviceReminder[],
): string {
  // Only the user's id is selected, so other changes to the user do not rerun the effect.
  const { userId, mode } = useSession(({ user, mode }) => ({ userId: user?.id, mode }));
  const enabled = usePreferences((preferences) => preferences.localReminders);
  const [fault, setFault] = useState('');
  useEffect(() => {
    // Without a state or a user nothing is synced, and an earlier error text stays. A disabled
    // preference does not stop here: it is passed on to the sync.
    if (!state || !userId) return;
    syncDeviceReminders({ userId, mode, document }, plan(state), enabled)
      .then(() => setFault(''))
      .catch((failure: unknown) => setFault(message(failure)));
  }, [state, userId, mode, enabled, document, plan]);
  return fault;
}
