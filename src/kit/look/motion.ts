import { Platform } from 'react-native';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { motion } from '@/platform/motion';

/** Animations run beside the interface thread wherever there is one beside it. */
export const useNativeDriver = Platform.OS !== 'web';

// Asked as soon as the app runs, so that its first movement knows the answer.
const reduced = createStore<boolean>(() => false);
const learn = (now: boolean) => reduced.setState(now, true);
motion.onChange(learn);
motion.isReduced().then(learn, () => undefined);

/** True while the system asks for less movement: animations then last 0 ms. */
export const useReducedMotion = () => useStore(reduced);
