import { InteractionManager } from 'react-native';

import type { MotionSetting } from './types';

// Lists draw their next rows once no animation runs. Without a deadline they would also wait for an
// idle moment of the browser, and a busy page may never have one.
InteractionManager.setDeadline(16);

const wish = window.matchMedia('(prefers-reduced-motion: reduce)');

export const motion: MotionSetting = {
  isReduced: async () => wish.matches,
  onChange(listener) {
    const tell = () => listener(wish.matches);
    wish.addEventListener('change', tell);
    return () => wish.removeEventListener('change', tell);
  },
};
