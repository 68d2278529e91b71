/*
 * Passes on the phone's reduced-motion setting; `onChange` returns a function that removes the
 * listener again.
 */
import { AccessibilityInfo } from 'react-native';

import type { MotionSetting } from './types';

export const motion: MotionSetting = {
  isReduced: () => AccessibilityInfo.isReduceMotionEnabled(),
  onChange(listener) {
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', listener);
    return () => subscription.remove();
  },
};
