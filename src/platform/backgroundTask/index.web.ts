import type { BackgroundTasks } from './types';

/** A closed page does no work. */
export const backgroundTasks: BackgroundTasks = {
  define() {},
  register: async () => {},
  unregister: async () => {},
};
