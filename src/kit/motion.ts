import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

import { motion } from '@/platform/motion';

/** Animations run beside the interface thread wherever there is one beside it. */
export const useNativeDriver = Platform.OS !== 'web';

/** True while the system asks for less movement: animations then last 0 ms. */
export function useReducedMotion(): boolean {
  const [reduced, setReduced] = useState(false);
  useEffect(() => {
    let here = true;
    motion.isReduced().then(
      (now) => here && setReduced(now),
      () => undefined,
    );
    const stop = motion.onChange(setReduced);
    return () => {
      here = false;
      stop();
    };
  }, []);
  return reduced;
}
