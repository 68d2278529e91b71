import { use, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import type { View } from 'react-native';

import { Box } from '../look/primitives';
import { KeepVisibleContext } from './keepVisible';

interface ScrollIntoViewProps {
  when: boolean;
  /** Each new value scrolls, if `when` is true. Forms use the number of refused attempts. */
  trigger: unknown;
  children: ReactNode;
}

/** Scrolls its content into view, such as the field with the first error. */
export function ScrollIntoView({ when, trigger, children }: ScrollIntoViewProps) {
  const box = useRef<View>(null);
  const keepVisible = use(KeepVisibleContext);
  const scrollToBox = useEffectEvent(() => when && keepVisible(box.current));
  useEffect(() => void scrollToBox(), [trigger]);
  return (
    <Box ref={box} style={styles.field}>
      {children}
    </Box>
  );
}

const styles = { field: { gap: 6 } } as const;
