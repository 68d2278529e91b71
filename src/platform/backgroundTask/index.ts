/*
 * Runs named tasks in the background through Expo. `define` ties a name to its code; `register`
 * and `unregister` schedule that name or cancel it.
 */
import {
  BackgroundTaskResult,
  BackgroundTaskStatus,
  getStatusAsync,
  registerTaskAsync,
  unregisterTaskAsync,
} from 'expo-background-task';
import { defineTask, isTaskRegisteredAsync } from 'expo-task-manager';

import type { BackgroundTasks } from './types';

export const backgroundTasks: BackgroundTasks = {
  define(name, run) {
    defineTask(name, async () => {
      try {
        await run();
        return BackgroundTaskResult.Success;
      } catch {
        return BackgroundTaskResult.Failed;
      }
    });
  },
  async register(name, everyMinutes) {
    if ((await getStatusAsync()) !== BackgroundTaskStatus.Available) return;
    // A registered task keeps its old interval, so a new `everyMinutes` has no effect until
    // `unregister` has run.
    if (await isTaskRegisteredAsync(name)) return;
    await registerTaskAsync(name, { minimumInterval: everyMinutes });
  },
  async unregister(name) {
    if (await isTaskRegisteredAsync(name)) await unregisterTaskAsync(name);
  },
};
