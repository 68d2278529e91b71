import { Platform } from 'react-native';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { motion } from '@/platform/motion';

/** True on Android, where busy JavaScript doesn't delay native animations. */
export const useNativeDriver = Platform.OS !== 'web';

// Read when the app starts, so that the setting is known before the first animation.
const reduced = createStore<boolean>(() => false);
const setReduced = (now: boolean) => reduced.setState(now, true);
motion.onChange(setReduced);
motion.isReduced().then(setReduced, () => undefined);

/** True while the phone's setting for reduced motion is on: animations should then last 0 ms. */
export const useReducedMotion = () => useStore(reduced);
