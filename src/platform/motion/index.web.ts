import { InteractionManager } from 'react-native';

import type { MotionSetting } from './types';

// Lists draw their next rows when `InteractionManager` finds no animation running. Without a deadline it
// also waits until the browser is idle, and a busy page may never be.
InteractionManager.setDeadline(16);

const reducedMotion = window.matchMedia('(prefers-reduced-motion: reduce)');

export const motion: MotionSetting = {
  isReduced: async () => reducedMotion.matches,
  onChange(listener) {
    const notify = () => listener(reducedMotion.matches);
    reducedMotion.addEventListener('change', notify);
    return () => reducedMotion.removeEventListener('change', notify);
  },
};
