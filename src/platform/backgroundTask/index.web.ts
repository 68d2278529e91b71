import type { BackgroundTasks } from './types';

/** A closed page can't run anything. */
export const backgroundTasks: BackgroundTasks = {
  define() {},
  register: async () => {},
  unregister: async () => {},
};
