import type { BackgroundTasks } from './types';

/** Does nothing, since a closed page can't run anything. */
export const backgroundTasks: BackgroundTasks = {
  define() {},
  register: async () => {},
  unregister: async () => {},
};
